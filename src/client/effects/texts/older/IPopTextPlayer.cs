/*
 * Lets callers show floating texts at places of the world, prepare, pause or clear them together,
 * and filter them by battle type or style.
 */
using System.Numerics;
using Engine;
using zub.config;

namespace zub.anim;

/// <summary>Shows numbers over places of the world.</summary>
public interface IPopTextPlayer
{
    Action<Transform> ReleaseCallback { set; }

    void AddUIPopText(string txt, Vector3 pos, bool isAdd);

    void AddPopText(string txt, Vector3 pos, ColorTableConfig? cfg, int ubpoptext);

    void DisposeAllText();

    void OnPause(bool pause);

    void PreloadPopText();

    void SetBattleType(int tp);

    void SetShowIds(string s);
}
