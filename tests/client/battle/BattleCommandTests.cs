using System.Numerics;
using System.Reflection;
using Client.Tests.res;
using Engine;
using zub.BattleScene;
using zub.util;

namespace Client.Tests.Battle;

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

    private static IEnumerable<MethodInfo> Commands =>
        typeof(FightUtil).GetMethods(BindingFlags.Public | BindingFlags.Static).Where(command => command.GetCustomAttribute<LuaAttribute>() != null && !command.IsSpecialName);

    [Fact]
    public void Without_a_battle_commands_do_nothing() => Assert.Equal(
        [
            "PlayEffect logs PlayEffect error:", "SetActiveScene raises", "ShowBattleLog raises", "TestTime logs GetCurTime realtimeSinceStartup:",
            "WeaponNames raises",
        ],
        CallAll(isFought: false));

    /// <summary>Units that nobody knows are passed over, unless they leave something; tables without their fields fail, and the script goes on.</summary>
    [Fact]
    public void In_a_battle_what_fails_is_logged_and_stops_no_script() => Assert.Equal(
        [
            "OnCreateBaoXiang raises", "OnCreateQianDai raises", "OnUnitAdd logs OnUnitAdd error:",
            "OnUnitBuffChange logs OnUnitBuffChange error:", "OnUnitChange logs OnUnitChange error:", "OnUnitPropChange logs OnUnitChange error:",
            "SetActiveScene raises", "ShowBattleLog raises", "StartGoldAndExpFly raises", "StopGoldFly raises",
            "TestTime logs GetCurTime realtimeSinceStartup:", "WeaponNames raises",
        ],
        CallAll(isFought: true));

    /// <summary>What each command that does not pass in silence says: to the script, or in the log.</summary>
    private IEnumerable<string> CallAll(bool isFought)
    {
        // These ask for files, which fail on their own.
        string[] others = [nameof(FightUtil.StartScene), nameof(FightUtil.PreloadSpriteCat), nameof(FightUtil.PreloadRes), nameof(FightUtil.PreloadAudioRes)];
        foreach (var command in Commands.Where(command => !others.Contains(command.Name)).OrderBy(static command => command.Name, StringComparer.Ordinal))
        {
            if (isFought && FightUtil.curScene == null) rig.Begin();
            var values = string.Join(", ", command.GetParameters().Select(parameter => Sample(parameter.ParameterType)));
            var answer = scripts.DoString($"local ok, answer = pcall(zub.BattleScene.FightUtil.{command.Name}{(values.Length > 0 ? ", " : "")}{values}) return ok and '' or answer")[0];
            if (answer is string { Length: > 0 }) yield return command.Name + " raises";
            foreach (var line in Logged()) yield return $"{command.Name} logs {line[..(line.IndexOf(':') + 1)]}";
        }
    }

    /// <summary>The client's log is written by a thread of its own, in order.</summary>
    private List<string> Logged()
    {
        const string End = "end of the command";
        LoggerHelper.Error(End, false);
        Store.Until(() => rig.Complaints.Exists(static line => line.Contains(End, StringComparison.Ordinal)));
        var lines = rig.Complaints.SkipLast(1).Select(static line => line[(line.IndexOf("]: ", StringComparison.Ordinal) + 3)..]).ToList();
        rig.Complaints.Clear();
        return lines;
    }

    private static string Sample(Type type) =>
        type == typeof(string) ? "'7'"
        : type == typeof(bool) ? "true"
        : type == typeof(LuaTable) ? "{}"
        : type == typeof(Vector2) ? "Vector2.New(1, 2)"
        : type == typeof(Vector3) ? "Vector3.New(1, 2, 3)"
        : type.IsPrimitive ? "7"
        : "nil";
}
