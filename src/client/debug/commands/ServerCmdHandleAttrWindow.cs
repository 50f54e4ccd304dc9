/*
 * Draws one recorded command as a foldable tree, anew at each OnGUI call. OnGUI hands the top
 * nodes to Draw, which chooses by the node's class; Fold calls Draw again for the children, so
 * closed branches cost nothing to draw. What must last between calls lives in _showFields and
 * _originalValues. Both go by the identity of the nodes, which holds because the command builds
 * them at the first read of Data and then keeps them.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Teskor;
using zub;

/// <summary>Shows a recorded command as a tree whose lists and records unfold.</summary>
public sealed class ServerCmdHandleAttrWindow
{
    /// <summary>Children of one node that are drawn; a picture in a message has tens of thousands.</summary>
    private const int MostShown = 300;

    /// <summary>Its texts are black and light green, which both read well on this.</summary>
    private static readonly Color paper = new(2.6f, 2.55f, 2.35f);

    private readonly Dictionary<int, bool> _showFields = [];
    /// <summary>
    /// The value from before the toggle; a field has an entry from one toggle until the next.
    /// </summary>
    private readonly Dictionary<CmdDataField, string?> _originalValues = [];
    private Vector2 _scrollRect;

    public ServerCmdDataNew? _data { get; set; }

    /// <summary>
    /// The length counts every character: "1700000000" passes, nine digits don't, and "-123456789"
    /// passes because the sign takes a place.
    /// </summary>
    public static bool IsTimestampCandidate(string value) =>
        value.Length == 10 && long.TryParse(value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);

    public void ShowWin(ServerCmdDataNew data) => _data = data;

    public void IsShow(int key, bool value) => _showFields[key] = value;

    public bool IsShow(int key) => _showFields.GetValueOrDefault(key);

    /// <summary>Shows ten digits as the time that they mean, and back.</summary>
    public void ToggleTimestampConversion(CmdDataField field)
    {
        // Remove both tests for an entry and takes it out, so the second toggle restores the text
        // and a third converts again.
        if (_originalValues.Remove(field, out var original))
        {
            field.Value = original;
            return;
        }
        _originalValues[field] = field.Value;
        if (field.Value is { } value && IsTimestampCandidate(value))
        {
            // Ten characters fit both long and the range of DateTimeOffset, so a candidate can't
            // overflow here.
            field.Value = DateTimeOffset.FromUnixTimeSeconds(long.Parse(value, CultureInfo.InvariantCulture)).LocalDateTime.ToString(CultureInfo.CurrentCulture);
        }
    }

    public void OnGUI(float width, float height)
    {
        if (_data is not { } command) return;
        using var scroll = Gui.Scroll(ref _scrollRect);
        Gui.BackColor = paper;
        using (Gui.Column(style: GuiStyle.Of("box")))
        {
            Head("Key:", command.Key);
            Head("Type:", command.TypeName);
            foreach (var node in command.Data) Draw(node);
        }
        Gui.BackColor = Color.White;

        static void Head(string name, string value)
        {
            using var row = Gui.Row();
            Gui.Label($"<color=#000000>{name}</color>", new GuiBox { Width = 40 });
            Gui.Label($"<color=#000000>{value}</color>");
        }
    }

    private static bool AddFoldout(int tuck, bool foldout, string content)
    {
        using var row = Gui.Row();
        Gui.Space(tuck * 10);
        // The button is true only when pressed, so a press returns the opposite state and
        // otherwise the state comes back unchanged.
        return Gui.Button((foldout ? "▼ " : "▶ ") + content, style: GuiStyle.Of("label")) ? !foldout : foldout;
    }

    private void Draw(ICmdData node)
    {
        switch (node)
        {
            case CmdDataList list:
                Fold(list, list.Data, $"<color=#000000>List {list.FieldName}</color>  <color=#66FF99>{list.Length}</color>");
                break;
            case CmdDataObj record:
                Fold(record, record.Data, $"<color=#000000>{record.TypeName} {record.FieldName}</color>");
                break;
            case CmdDataField field:
                DrawField(field);
                break;
        }
    }

    private void Fold(ICmdData node, List<ICmdData> children, string title)
    {
        // The hash comes from the object itself, not its content, so two lists with equal elements
        // don't share a state by being equal.
        var key = RuntimeHelpers.GetHashCode(node);
        var isOpen = AddFoldout(node.Tuck, IsShow(key), title);
        IsShow(key, isOpen);
        if (!isOpen) return;
        using var box = Gui.Column(style: GuiStyle.Of("box"));
        // Of 1000 children, 300 are drawn and the label below says "… 700".
        foreach (var child in children.Take(MostShown)) Draw(child);
        if (children.Count > MostShown) Gui.Label($"<color=#000000>… {children.Count - MostShown}</color>");
    }

    /// <summary>A press on what may be a time turns it into one.</summary>
    private void DrawField(CmdDataField field)
    {
        using var row = Gui.Row();
        Gui.Space(field.Tuck * 10 + 12);
        var text = $"<color=#000000>{field.TypeName} {field.FieldName}</color> <color=#66FF99>{LuaUtil.AsTyped(field.Value)}</color>";
        // A converted text may no longer look like ten digits; its entry in _originalValues keeps
        // it a button, so that a press can bring the digits back.
        var isTime = field.Value is { } value && IsTimestampCandidate(value) || _originalValues.ContainsKey(field);
        if (!isTime) Gui.Label(text);
        else if (Gui.Button(text, style: GuiStyle.Of("label"))) ToggleTimestampConversion(field);
    }
}
