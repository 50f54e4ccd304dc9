/*
 * Lists the user interface classes that scripts see, from events and canvases to controls and
 * layout. Names that several classes have in common stand in constants, which are joined into the
 * strings before Exposed splits them at white space.
 */
namespace Engine;

internal static partial class Exposed
{
    /// <summary>
    /// Used by ScrollView and SizeElement. It has no space at either end, so the text before it
    /// must bring one: without the space after IgnoresLayout, the first name would be read as
    /// IgnoresLayoutminWidth.
    /// </summary>
    private const string Sizes = "minWidth preferredWidth flexibleWidth minHeight preferredHeight flexibleHeight";

    /// <summary>
    /// Used by LineGroup and SizeFitter, and joined with a space in the same way.
    /// </summary>
    private const string LayoutSteps = "SetLayoutHorizontal SetLayoutVertical";

    /// <summary>
    /// UiEvent and UiEvent&lt;&gt; are two keys and get two script names, because the Name of an
    /// open generic type ends with a backtick and its number of parameters.
    /// </summary>
    private static Dictionary<Type, string> Interface => new()
    {
        [typeof(UiEvent)] = "Add Remove Invoke",
        [typeof(UiEvent<>)] = "Add Remove Invoke",
        [typeof(PointerEvent)] = "Pointer Button Clicks Position Delta PressPosition Current Pressed DragTarget Dragging",
        [typeof(EventSystem)] = "Current Selected Select IsOverUi",
        [typeof(Canvas)] = "SortingOrder SortingLayer OverrideSorting ScaleFactor",
        [typeof(CanvasGroup)] = "Alpha Interactable TakesHits",
        [typeof(Graphic)] = "Color Material TakesPointer UseNativeSize",
        [typeof(Image)] = "Sprite Kind FillWay FillAmount",
        [typeof(ImageKind)] = "",
        [typeof(FillWay)] = "",
        [typeof(RawImage)] = "Texture UvRect",
        [typeof(UiText)] = "text Font Size Style LineSpacing Alignment RichText Wraps Truncates BestFit MinSize MaxSize preferredWidth preferredHeight",
        [typeof(TextStyle)] = "",
        [typeof(Pressable)] = "Interactable",
        [typeof(Button)] = "Clicked Press",
        [typeof(Toggle)] = "On Group Changed",
        [typeof(ToggleGroup)] = "MayBeEmpty",
        [typeof(Slider)] = "Min Max Value Changed",
        [typeof(Scrollbar)] = "Value Size Changed",
        [typeof(InputField)] = "text Limit IsWriting Begin Finish Changed Ended Entered",
        [typeof(ScrollView)] = $"""
            normalizedPosition horizontalNormalizedPosition verticalNormalizedPosition Content Viewport Horizontal Vertical
            Velocity StopMovement Changed {Sizes} layoutPriority
            """,
        [typeof(LayoutGroup)] = "Padding Alignment",
        [typeof(LineGroup)] = "Spacing ExpandWidth ExpandHeight CalculateLayoutInputHorizontal CalculateLayoutInputVertical " + LayoutSteps,
        [typeof(GridGroup)] = "CellSize Spacing Constraint ConstraintCount",
        [typeof(Padding)] = "New Left Right Top Bottom",
        [typeof(SizeElement)] = "IgnoresLayout " + Sizes,
        [typeof(SizeFitter)] = "Horizontal Vertical " + LayoutSteps,
        [typeof(FitMode)] = "",
        [typeof(Layout)] = "Mark RebuildNow",
        [typeof(UiSpace)] = "ScreenToLocal ScreenToWorld Contains",
    };
}
