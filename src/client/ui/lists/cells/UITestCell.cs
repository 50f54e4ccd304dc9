using Engine;

namespace Orvy;

/// <summary>Writes its item into the text of the child "Text".</summary>
public sealed class UITestCell : IUIListCell
{
    public override void OnData(object? data)
    {
        if (Obj.Transform.Find("Text")?.Object.Get<UiText>() is { } label) label.text = data?.ToString() ?? "";
    }
}
