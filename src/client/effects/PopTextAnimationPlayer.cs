using System.Numerics;
using Engine;
using zub.config;
using zub.model;

namespace zub.anim;

/// <summary>Shows the floating texts of a battle: numbers over the units, and the names of skills and buffs.</summary>
public sealed partial class PopTextAnimationPlayer : Component
{
    /// <summary>Whether the kinds of text that the configuration lists stay hidden.</summary>
    public static bool OpenState { get; set; }

    /// <summary>The type of the battle that is shown; some hide their texts.</summary>
    public int currentSceneType { get; set; }

    public void SetBattleType(int tp) => currentSceneType = tp;

    /// <summary>Shows a text over a head, unless one with the same <paramref name="uid"/> has just been shown.</summary>
    public void AddPopText(string uid, string txt, Transform head, int colorCfgId, int aniGroup, battleSide side, string header, bool replaceFont)
    {
    }

    public void AddPopText(string txt, Transform head, int cfgid, int aniGroup, battleSide side, bool showHeader, bool replaceFont)
    {
    }

    /// <summary>The header "_" stands for that of the text's style.</summary>
    public void AddPopTextById(string txt, Transform head, int colorCfgId, int aniGroup, battleSide side, string header, bool replaceFont)
    {
    }

    public void AddPopBuff(NewColorTableConfig row, Transform head)
    {
    }

    public void AddPopName(int skillID, string nameTxt, Transform head, string icon, int num)
    {
    }

    public void OnPause(bool pause)
    {
    }

    public void DisposeAllText()
    {
    }

    public void PreloadPopText()
    {
    }

    public void SetShowIds(string s)
    {
    }

    /// <summary>The interface has no floating texts.</summary>
    public void AddUIPopText(string txt, Vector3 pos, bool isAdd)
    {
    }
}
