using System.Globalization;
using System.Net;
using Engine;
using Server;
using Server.game;
using Server.web;
using zub;

// The servers of the sample game, for this machine only, until their input ends. A folder may be named, where the players
// are kept, and the first of three ports.
var webPort = args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 7000;
var (loginPort, gatewayPort) = (webPort + 1, webPort + 2);

var folder = Directory.CreateDirectory(args.FirstOrDefault() ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "lantern-server"));
var published = Path.GetFullPath("../published", Folders.Packaged);
await using var servers = new GameServers(Deployment.Text("socketKey"), folder.FullName, GameTables.Read(published));
await using var web = new WebServices(published, Deployment.Text("configKey"), servers);
try
{
    await servers.Start(loginPort, gatewayPort);
    await web.Start(webPort);
}
catch (IOException failure)
{
    Console.Error.WriteLine("The servers did not start, perhaps because others run already: " + failure.Message);
    return 1;
}
await using var payments = new TestPayments(Deployment.Text("testPayProductKey"), servers);
try
{
    // The game's scripts can read the key too, and would pay with it in a player's client.
    if (Deployment.Text("client") == "debug") await payments.Start(IPAddress.Loopback);
}
catch (IOException)
{
    Console.WriteLine($"There are no test payments: another program uses port {TestPayments.Port}.");
}
Console.WriteLine($"Web on http://127.0.0.1:{webPort}, login on ws://127.0.0.1:{loginPort}, players in {folder.FullName}");
// The runtime compiles much of the server at the first request, and nobody waits for this one.
_ = Engine.WebRequest.Get($"http://127.0.0.1:{webPort}/getcfg.php");

var console = new ServerConsole(servers);
Console.WriteLine(ServerConsole.Help);
while (Console.ReadLine() is { } line) Console.WriteLine(await console.Run(line));
return 0;
