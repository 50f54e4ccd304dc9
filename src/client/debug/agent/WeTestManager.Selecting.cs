using Engine;
using zub.test;

// Choosing parts of the interface by a press, also those that the pointer passes through.
public sealed partial class WeTestManager
{
    private static readonly Type[] kinds = [typeof(UiText), typeof(InputField), typeof(Image), typeof(RawImage), typeof(Button), typeof(Toggle), typeof(Slider)];

    private readonly List<HitRecord> hits = [];
    private ClickMode clickMode;
    private Type selectType = typeof(UiText);
    private SceneObject? lastSelGo;

    /// <summary>An unknown kind changes nothing.</summary>
    private void Switch(string mode, string kind)
    {
        if (mode != "select") clickMode = mode == "record" ? ClickMode.RECORD : ClickMode.NORMAL;
        else if (Array.Find(kinds, known => known.Name == kind || known.FullName == kind) is { } found) (clickMode, selectType) = (ClickMode.SELECT, found);
    }

    /// <summary>Presses on one place go through all that lies there, from the top down and round again.</summary>
    private void SelectByPress()
    {
        if (!Input.Down(0) || Input.Touches.Count > 1) return;
        var ofFields = selectType == typeof(InputField);
        EventSystem.HitAll(new(Input.Pointer.X, Input.Pointer.Y), hits, graphic => ofFields ? graphic is UiText : graphic.Object.Get(selectType) != null);
        var found = hits.Select(hit => ofFields ? hit.Object!.GetUp<InputField>()?.Object : hit.Object).OfType<SceneObject>().Distinct().ToList();
        if (found.Count == 0) return;
        lastSelGo = found[(found.IndexOf(lastSelGo!) + 1) % found.Count];
        Send(new() { tp = "select", data = ObjectPath.Of(lastSelGo), data2 = ValueOf(lastSelGo.Get(selectType)) });
    }

    private static string ValueOf(Component? part) => part switch
    {
        UiText shown => shown.text,
        InputField field => field.text,
        Image image => (image.Sprite ?? image.Replacement)?.Name ?? "",
        _ => "",
    };
}
