using System.Numerics;
using Engine;
using Teskor;

namespace zub.ui.ext;

/// <summary>A page of a tab strip: it knows its place, and its scripts hear when it comes and goes.</summary>
[Stored("zub.ui.ext.TabItem")]
public sealed class TabItem : UiComponent
{
    // Of all three only x and y count.
    public Vector3 anchorPos;
    public Vector3 offsetMin;
    public Vector3 offsetMax;

    public void Position()
    {
        OwnRect.anchoredPosition = new Vector2(anchorPos.X, anchorPos.Y);
        OwnRect.offsetMax = new Vector2(offsetMax.X, offsetMax.Y);
        OwnRect.offsetMin = new Vector2(offsetMin.X, offsetMin.Y);
    }

    public void OnTabSwitch(bool on, string id, object? context) =>
        Object.Get<LuaBehaviour>()?.CallMethod(on ? "OnTabOn" : "OnTabOff", id, context);
}
