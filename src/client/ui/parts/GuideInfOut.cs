using Engine;

namespace zub.ui.ext;

/// <summary>Carries the state of the player's guide from one script to another, as one text.</summary>
[LuaClass("zub.ui.ext.GuideInfOut"), Stored("zub.ui.ext.GuideInfOut")]
public sealed class GuideInfOut : Component
{
    private const string None = "0";

    [Lua, Stored] public string IsOn { get; set; } = "1";

    [Lua, Stored] public string CurTp { get; set; } = None;

    [Lua] public void SetOn(string ison) => IsOn = ison;

    [Lua] public void SetTp(string curtp) => CurTp = curtp;

    [Lua] public void SetNone() => (IsOn, CurTp) = (None, None);

    [Lua] public string GetGuideInfo() => IsOn + "_" + CurTp;
}
