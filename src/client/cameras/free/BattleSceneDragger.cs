using Engine;

namespace zub.view;

/// <summary>Takes the drags over a battle, which move nothing.</summary>
[LuaClass("zub.view.BattleSceneDragger")]
public sealed class BattleSceneDragger : Component, IBeginDrag, IDrag, IEndDrag
{
    public void OnBeginDrag(PointerEvent e)
    {
    }

    public void OnDrag(PointerEvent e)
    {
    }

    public void OnEndDrag(PointerEvent e)
    {
    }
}
