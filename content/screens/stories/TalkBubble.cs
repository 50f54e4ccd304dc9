using Content.Art;
using Engine;
using zub.Story;

namespace Content.Screens.Stories;

/// <summary>Where people in stories say their lines.</summary>
internal static class TalkBubble
{
    /// <summary>The room for words.</summary>
    public const float Width = 590, Height = 128;

    /// <summary>The templates, as the client asks for them.</summary>
    public const string Root = "StoryUIRoot", Name = "StoryTalkUI";

    private const float Margin = 36;

    /// <summary>Above the pop-up texts, below all dialogs.</summary>
    private const int Order = -5;

    public static SceneObject ComposeRoot()
    {
        var root = Blocks.Screen(Root);
        var canvas = root.Add<Canvas>();
        (canvas.Mode, canvas.SortingOrder) = (CanvasMode.Camera, Order);
        root.FitsScreen();
        root.Child("UIRoot", Width, Height).HangsOn(0.5f, 0).At(0, 200).Add<CanvasGroup>();
        return root;
    }

    public static SceneObject Compose(Blocks blocks)
    {
        var bubble = Blocks.Screen(Name);
        (bubble.Rect!.anchorMin, bubble.Rect.anchorMax) = (new(0.5f, 0.5f), new(0.5f, 0.5f));
        bubble.Size(Width + 2 * (Margin + Widgets.PanelShadow), Height + 2 * (Margin + Widgets.PanelShadow));
        blocks.Picture(bubble, "panel");
        var words = blocks.Body(bubble, "Words", "", Width, Height);
        words.Object.Add<StoryTalkUIBehaviour>();
        var typewriter = words.Object.Add<TypewriterEffect>();
        // Words keep their places while the rest of the line comes.
        (typewriter.delayOnSpace, typewriter.fullLowAlpha) = (0, true);
        return bubble;
    }
}
