/*
 * Turns one typed line into a change at the running servers and returns the text to print. Run
 * splits the line into words and picks a command by their number and the first of them. Commands
 * for a listener go on to Fail, which sets that listener's Faults or restarts it. A line that fits
 * no command gets the help text back and changes nothing.
 */
using Server.game;

namespace Server;

/// <summary>Commands that a developer types while the servers run, most of them to see how the client takes a failure.</summary>
internal sealed class ServerConsole(GameServers servers)
{
    public const string Help = """
        sign-in NAME                      opens a session for an account and prints it
        refuse CODE                       refuses every login with this code, 0 to stop
        login|gateway refuse on|off       refuses new connections
        login|gateway delay MS            holds every frame back
        login|gateway drop|damage COUNT   loses or damages the next frames
        login|gateway restart SECONDS     breaks all connections and is away for a while
        """;

    public async Task<string> Run(string line)
    {
        switch (line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            case ["sign-in", var account]:
                return servers.Accounts.Open(account);
            case ["refuse", var text] when int.TryParse(text, out var code):
                // The code 0 becomes null, which ends the refusal: "refuse 7" turns logins away
                // with 7, "refuse 0" lets them in again.
                servers.Refusal = code == 0 ? null : code;
                return "ok";
            case ["login", var action, var value]:
                return await Fail(servers.Login, action, value);
            case ["gateway", var action, var value]:
                return await Fail(servers.Gateway, action, value);
            default:
                return Help;
        }
    }

    private static async Task<string> Fail(GameListener listener, string action, string value)
    {
        if (action == "refuse" && value is "on" or "off")
        {
            listener.Faults.Refuse = value == "on";
            return "ok";
        }
        // "refuse maybe" ends here, while "refuse 3" passes and ends at the default case below;
        // both give the help.
        if (!int.TryParse(value, out var number) || number < 0) return Help;
        switch (action)
        {
            case "delay": listener.Faults.Delay = TimeSpan.FromMilliseconds(number); break;
            // The number replaces what is left of an earlier command, so 0 ends the losses.
            case "drop": listener.Faults.Drop = number; break;
            case "damage": listener.Faults.Damage = number; break;
            // The caller waits for the result before it reads on, so "restart 30" holds the
            // console for at least 30 seconds.
            case "restart": await listener.Restart(TimeSpan.FromSeconds(number)); break;
            default: return Help;
        }
        return "ok";
    }
}
