/*
 * Builds a badge and dresses it for a number. Make creates the object with three named parts, and
 * the constructor finds them again in it or in a copy. Show and Select then change only colours
 * and text, so one badge can stand for any number in turn.
 */
namespace Gallery;

/// <summary>A keeper's badge, as long lists show them by their numbers.</summary>
public sealed class BadgeLook
{
    public const int Width = 122, Height = 150;

    private const int Count = 10_000;

    private static readonly string[] names = ["阿澜", "小满", "老礁", "星禾", "渡川", "灯婆", "海棠"];
    private static readonly Color[] colors = [Shapes.Sea, Shapes.Gold, Shapes.Coral, Shapes.Warm];

    private readonly Image back;
    private readonly Image disc;
    private readonly UiText name;

    /// <summary>
    /// The part names must match those given in Make; a missing part fails here, not later in Show.
    /// </summary>
    public BadgeLook(SceneObject badge)
    {
        (back, disc, name) = (Part<Image>("back"), Part<Image>("disc"), Part<UiText>("name"));
        (disc.Sprite, back.Color, name.Alignment) = (Shapes.Disc, Shapes.Night, 4);

        T Part<T>(string part) where T : Component => badge.Transform.Find(part)!.Object.Get<T>()!;
    }

    /// <summary>Ten thousand of them.</summary>
    public static object[] Numbers() => [.. Enumerable.Range(0, Count).Cast<object>()];

    public static SceneObject Make(Transform? parent = null)
    {
        var badge = new SceneObject("badge", parent, rect: true);
        badge.Rect!.sizeDelta = new(Width, Height);
        Panel.PutImage(badge.Transform, null, 0, 0, Width, Height).Object.Name = "back";
        Panel.PutImage(badge.Transform, null, 21, 15, 80, 80).Object.Name = "disc";
        Panel.PutText(badge.Transform, "", 0, 102, Width, 40, 26).Object.Name = "name";
        return badge;
    }

    /// <summary>
    /// Needs a number of zero or more, as a negative remainder would be an invalid index. Number 9
    /// gets colour 1 and name 2; the pairs repeat after 28.
    /// </summary>
    public void Show(int number)
    {
        disc.Color = colors[number % colors.Length];
        name.text = names[number % names.Length];
    }

    /// <summary>
    /// Touches only the back, which Show leaves alone, so the two can be called in any order.
    /// </summary>
    public void Select(bool isSelected) => back.Color = isSelected ? Shapes.Coral : Shapes.Night;
}
