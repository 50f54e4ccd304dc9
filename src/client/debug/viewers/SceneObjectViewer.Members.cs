/*
 * Draws the lower part of the scene viewer: a grid of buttons for the object's components, three
 * switches, and the fields and properties of the chosen component. DrawMembers takes the member
 * list from Members, which reflects once per type and visibility and keeps the result, and reads
 * each value anew through ValueOf at every draw. Getters of the inspected component thus run as
 * long as it is shown.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using Engine;
using Qelix;
using Teskor;

// The members of the chosen component, with their values.
public sealed partial class SceneObjectViewer
{
    private const int LongestValue = 200;
    private const BindingFlags Public = BindingFlags.Instance | BindingFlags.Public;
    /// <summary>
    /// Reflection leaves out the private members of base classes, so those appear under neither
    /// heading.
    /// </summary>
    private const BindingFlags Private = BindingFlags.Instance | BindingFlags.NonPublic;

    /// <summary>
    /// Keyed by visibility too, since the public and non-public members of a type are listed
    /// separately.
    /// </summary>
    private static readonly Dictionary<(Type, BindingFlags), MemberInfo[]> known = [];
    private static readonly GuiStyle richField = DebugStyles.Copy("text field", static style => style.RichText = true);

    private readonly List<Component> components = [];
    private bool _showPrivate = true;
    private bool _showPublic = true;
    private bool _showProperty = true;

    private void DrawComponents(SceneObject shown)
    {
        using var details = Gui.Scroll(ref _scrollPos2);
        shown.GetAll(components);
        // The index outlives a change of object, and the next one may have fewer components.
        if (_selectedComponent >= components.Count) _selectedComponent = 0;
        // A window 650 wide gives 5 columns. Below 200 the result is 0 or less, and the loop's
        // first test then keeps it from running with a step that makes no progress.
        var columns = (int)(_windowRect.Width / 100) - 1;
        for (var first = 0; columns > 0 && first < components.Count; first += columns)
        {
            using var row = Gui.Row();
            for (var i = first; i < Math.Min(first + columns, components.Count); i++)
            {
                var name = components[i].GetType().Name;
                // The chosen component's toggle also returns true, which merely assigns the same
                // index again. A press on a Canvas leaves the choice as it was.
                if (Gui.Toggle(i == _selectedComponent, name, new GuiBox { Width = 100 }, DebugStyles.LeftButton) && name != "Canvas") _selectedComponent = i;
            }
        }
        using (Gui.Row())
        {
            _showPrivate = Gui.Toggle(_showPrivate, "私有属性", new GuiBox { Tight = true }, DebugStyles.Button);
            _showPublic = Gui.Toggle(_showPublic, "公有属性", new GuiBox { Tight = true }, DebugStyles.Button);
            _showProperty = Gui.Toggle(_showProperty, "显示属性", new GuiBox { Tight = true }, DebugStyles.Button);
        }
        // Reached with an object that has no components. It must leave before the controls are
        // disabled, or they would stay so.
        if (_selectedComponent >= components.Count) return;
        // Makes the value fields read-only. ValueOf catches what getters throw, so a failing one
        // does not skip the line that enables the controls again.
        Gui.Enabled = false;
        if (_showPublic) DrawMembers(components[_selectedComponent], Public, "公有");
        if (_showPrivate) DrawMembers(components[_selectedComponent], Private, "私有");
        Gui.Enabled = true;
    }

    private void DrawMembers(Component owner, BindingFlags which, string title)
    {
        Gui.TextField(title + "字段--------------------", 0);
        foreach (var field in Members(owner, which).OfType<FieldInfo>()) DrawMember(field.Name, field.FieldType, ValueOf(() => field.GetValue(owner)));
        if (!_showProperty) return;
        Gui.TextField(title + "属性--------------------", 0);
        foreach (var property in Members(owner, which).OfType<PropertyInfo>())
        {
            // A property without a getter would make GetValue throw, so it gets a fixed text.
            DrawMember(property.Name, property.PropertyType, property.CanRead ? ValueOf(() => property.GetValue(owner)) : "Unreachable");
        }
    }

    /// <summary>
    /// The field's result is ignored, so this displays without writing back. Type names are the
    /// .NET ones, such as Int32 for an int.
    /// </summary>
    private static void DrawMember(string name, Type type, string value) =>
        Gui.TextField($"<color=white>{name}</color> <color=yellow>{type.Name}</color> <color=#B7FF4D>{LuaUtil.AsTyped(value)}</color>", 0, style: richField);

    /// <summary>The value as one line. A getter that fails shows why.</summary>
    private static string ValueOf(Func<object?> read)
    {
        string text;
        try
        {
            text = read()?.ToString() ?? "null";
        }
        catch (Exception failure)
        {
            // Reflection wraps what a getter throws; the inner exception holds the message worth
            // showing.
            text = (failure is TargetInvocationException { InnerException: { } cause } ? cause : failure).Message;
        }
        // Cuts first and then replaces line endings, so the text has at most 200 characters and
        // the ellipsis.
        return (text.Length > LongestValue ? text[..LongestValue] + "…" : text).ReplaceLineEndings(" ");
    }

    /// <summary>
    /// Without what is obsolete, what the compiler made, and what cannot be read without a change: the materials of a
    /// renderer become its own by looking at them.
    /// </summary>
    private static MemberInfo[] Members(Component owner, BindingFlags which)
    {
        var type = owner.GetType();
        if (known.TryGetValue((type, which), out var members)) return members;
        // Indexers are left out because they need arguments, and ref-like types such as Span
        // because reflection cannot box them.
        return known[(type, which)] =
        [
            .. type.GetFields(which).Where(IsShown),
            .. type.GetProperties(which).Where(property => IsShown(property) && property.GetIndexParameters().Length == 0 && !property.PropertyType.IsByRefLike
                && !(property.DeclaringType == typeof(Renderer) && property.Name is nameof(Renderer.Own) or nameof(Renderer.OwnAll))),
        ];

        // The compiler's mark is found, for instance, on the backing fields of auto-properties,
        // whose values already appear under the property.
        static bool IsShown(MemberInfo member) => !member.IsDefined(typeof(ObsoleteAttribute)) && !member.IsDefined(typeof(CompilerGeneratedAttribute));
    }
}
