/*
 * Calls the public static methods of FightUtil that carry LuaAttribute through a real script, and
 * compares their answers and log lines with one expected table. CallAll runs the whole set for one
 * situation; before each command Prepare restores that situation, since the command before may
 * have begun or ended a battle. The answer comes back from the script as text, and Logged adds
 * what the client complained about meanwhile. BattleRig supplies packages, tables and the battle
 * itself.
 */
using System.Numerics;
using System.Reflection;
using Client.Tests.res;
using Engine;
using zub.BattleScene;
using zub.util;

namespace Client.Tests.battle;

/// <summary>Every command that scripts have for battles, called as scripts call it.</summary>
[Collection("engine")]
public sealed class BattleCommandTests : IDisposable
{
    private readonly BattleRig rig = new();
    private readonly LuaState scripts = new(new LuaReader());

    public BattleCommandTests()
    {
        scripts.Register();
        scripts.Start();
    }

    public void Dispose()
    {
        scripts.Dispose();
        rig.Dispose();
    }

    /// <summary>
    /// IsSpecialName leaves out the accessors of properties. Overloads stay separate entries here
    /// and are joined by name in CallAll.
    /// </summary>
    private static IEnumerable<MethodInfo> Commands =>
        typeof(FightUtil).GetMethods(BindingFlags.Public | BindingFlags.Static).Where(command => command.GetCustomAttribute<LuaAttribute>() != null && !command.IsSpecialName);

    /// <summary>
    /// What each command says to the script, or in the log: without a battle, in one whose units are unknown, and for a unit whose model is
    /// missing. The others pass in silence. Tables come without their fields, and what has a default is left out.
    /// </summary>
    [Fact]
    public void A_command_without_what_it_needs_stops_no_script_unless_it_must()
    {
        // Null stands for no battle, the empty text for a battle without units, and the last for
        // unit 7 with hero 3, whose model is lost.
        var (alone, among, bodiless) = (CallAll(null), CallAll(""), CallAll(BattleRig.Unit(7, 3)));
        var said = Commands.Select(static command => command.Name).Distinct().Order(StringComparer.Ordinal)
            .Select(name => $"{name}: {alone[name]} | {among[name]} | {bodiless[name]}").Where(static line => !line.EndsWith(": - | - | -", StringComparison.Ordinal));
        // Positions in unit tables are in thousandths: BattleRig.Unit sets posx=0 and posy=2000,
        // so GetRolePos says (0, 2) for the unit that exists and (0, 0) otherwise. A new command
        // that answers or logs anything needs a line here, in ordinal order.
        Assert.Equal(
            $"""
            AnimStrToHash: {Names.Hash("7")} | {Names.Hash("7")} | {Names.Hash("7")}
            CanReleaseMainSkill: 0 | 0 | 0
            CanReleaseSuperMainSkill: 0 | 0 | 0
            ChangeRoleWhenDebar: - | - | MoveRole2 error:
            CheckSceneLoaded: false | false | false
            CreateDeBarOverEffect: 0 | 0 | 0, CreateDeBarOverEffect error:
            DoHitAnim: (0, 0, 0) | (0, 0, 0) | (0, 0, 0), DoHitAnim error:
            GetRole: - | - | zub.Role
            GetRolePos: (0, 0) | (0, 0) | (0, 2)
            OnCreateBaoXiang: - | an error | -
            OnCreateQianDai: - | an error | -
            OnUnitAdd: - | OnUnitAdd error: | OnUnitAdd error:
            OnUnitBuffChange: - | OnUnitBuffChange error: | OnUnitBuffChange error:
            OnUnitChange: - | OnUnitChange error: | OnUnitChange error:
            OnUnitPropChange: - | OnUnitChange error: | OnUnitChange error:
            PlayEffect: 0, PlayEffect error: | 0 | 0, PlayEffect error:
            SetActiveScene: an error | an error | an error
            ShowBattleLog: an error | an error | an error
            ShowRoleObjVisible: false | false | false
            StartGoldAndExpFly: - | an error | an error
            StartScene: 场景配置错误: | 场景配置错误: | 场景配置错误:
            StopGoldFly: - | an error | an error
            StopWalk: (0, 0, 0) | (0, 0, 0) | (0, 0, 2)
            TestTime: GetCurTime realtimeSinceStartup: | GetCurTime realtimeSinceStartup: | GetCurTime realtimeSinceStartup:
            WeaponNames: an error | an error | an error
            """,
            string.Join("\n", said));
    }

    private Dictionary<string, string> CallAll(string? unit)
    {
        var said = new Dictionary<string, string>();
        foreach (var command in Commands.OrderBy(static command => command.Name, StringComparer.Ordinal))
        {
            Prepare(unit);
            var values = string.Join(", ", command.GetParameters().Where(static value => !value.IsOptional).Select(value => Sample(value.ParameterType)));
            // pcall turns a failure into the text 'an error' so that the run goes on. An answer of
            // false is compared with nil first and so stays 'false', while nil becomes the empty
            // text.
            var answer = scripts.DoString($"""
                local ok, answer = pcall(zub.BattleScene.FightUtil.{command.Name}{(values.Length > 0 ? ", " : "")}{values})
                return not ok and 'an error' or answer ~= nil and tostring(answer) or ''
                """)[0];
            // Overloads append to the same entry, and a complaint that one call repeats is listed
            // once.
            said[command.Name] = said.GetValueOrDefault(command.Name) + string.Join(", ", Logged().Prepend((string)answer!).Where(static word => word.Length > 0).Distinct());
        }
        // The dash can be set only now, when all overloads of a name have had their turn.
        foreach (var name in said.Keys.Where(name => said[name].Length == 0).ToArray()) said[name] = "-";
        return said;
    }

    /// <summary>Commands begin and end battles, and remove units.</summary>
    private void Prepare(string? unit)
    {
        if (unit == null && FightUtil.curScene != null) FightUtil.QuitScene(true);
        if (unit != null && FightUtil.curScene == null) rig.Begin();
        // The empty text asks for a battle alone, and unit 7 may still be there from the command
        // before.
        if (string.IsNullOrEmpty(unit) || rig.Scene.GetRoleById(7) != null) return;
        rig.PutAll(unit);
        // Throws away the complaints about the lost model, which would otherwise be counted
        // against the next command.
        Logged();
    }

    /// <summary>What the client has logged, without its details. It is written by a thread of its own, in order; files that are missing tell of it later.</summary>
    private List<string> Logged()
    {
        const string End = "end of the command";
        // Because the log keeps its order, everything logged before this marker is in the list as
        // soon as the marker is.
        LoggerHelper.Error(End, false);
        Store.Until(() => rig.Complaints.Exists(static line => line.Contains(End, StringComparison.Ordinal)));
        // Cuts each line down to the part between the "]: " of its prefix and the next colon, as
        // in "MoveRole2 error:". A line without such a colon becomes empty, and CallAll drops it.
        var lines = rig.Complaints.Where(static line => !line.Contains(End, StringComparison.Ordinal) && !line.Contains("failed to get", StringComparison.Ordinal))
            .Select(static line => line[(line.IndexOf("]: ", StringComparison.Ordinal) + 3)..]).Select(static line => line[..(line.IndexOf(':') + 1)]).ToList();
        // This removes the marker too, so the next call waits for its own.
        rig.ForgetComplaints();
        return lines;
    }

    /// <summary>
    /// Gives Lua source, not values. The number 7 is also the unit that Prepare puts on the field,
    /// so commands that take an id find it. Bool has to come before IsPrimitive, which is true for
    /// it as well.
    /// </summary>
    private static string Sample(Type type) =>
        type == typeof(string) ? "'7'"
        : type == typeof(bool) ? "true"
        : type == typeof(LuaTable) ? "{}"
        : type == typeof(Vector2) ? "Vector2.New(1, 2)"
        : type == typeof(Vector3) ? "Vector3.New(1, 2, 3)"
        : type.IsPrimitive ? "7"
        : "nil";
}
