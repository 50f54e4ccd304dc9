/*
 * Draws the object tree of one scene in the upper half of the window and hands the selected object
 * to DrawComponents for the lower half. DepthDraw walks the tree from each root, and a press there
 * sets both the folding state and _selectedObj, which the same draw then uses below.
 */
using System.Numerics;
using Engine;
using Qelix;
using Teskor;

/// <summary>The open scenes with their objects, and the members of a component.</summary>
public sealed partial class SceneObjectViewer : DebugWindowBase
{
    /// <summary>
    /// Keyed by object id; an object without an entry counts as folded.
    /// </summary>
    private readonly Dictionary<int, bool> _opendObj = [];
    private int _selectedScene;
    private int _selectedComponent;
    private Vector2 _scrollPos;
    private Vector2 _scrollPos2;
    private SceneObject? _selectedObj;

    public override void OnDrawWindow(int id)
    {
        var scenes = Scenes.Open;
        // Index 0 stands for the kept objects and n for scenes[n - 1], so the count itself is
        // still valid. With 2 selected, closing one of two scenes gives 2 > 1 and falls back to 0.
        if (_selectedScene > scenes.Count) _selectedScene = 0;
        using (Gui.Row())
        {
            Gui.Label("选择场景", new GuiBox { Width = 60 });
            _selectedScene = Gui.Toolbar(_selectedScene, ["DontDestroy", .. scenes.Select(scene => scene.Name.Length > 0 ? scene.Name : "-")], new GuiBox { Tight = true });
        }
        var half = (_windowRect.Height - 2 * TitleHeight) / 2;
        using (Gui.Scroll(ref _scrollPos, new GuiBox { Height = half }))
        {
            foreach (var root in _selectedScene == 0 ? Scenes.Kept : scenes[_selectedScene - 1].Roots) DepthDraw(root, 0);
        }
        // The object may have been destroyed since it was selected.
        if (!_selectedObj.Alive()) return;
        DrawComponents(_selectedObj);
    }

    /// <summary>An object with a switch for its activity, and below it its children if it is unfolded.</summary>
    public void DepthDraw(SceneObject node, int depth)
    {
        // Leaves out the whole branch, as the children are reached from here.
        if (node.HiddenInTools) return;
        var isOpen = _opendObj.GetValueOrDefault(node.Id);
        using (Gui.Row(style: GuiStyle.Of("box")))
        {
            Gui.Space(depth * 10);
            if (node == _selectedObj) Gui.BackColor = DebugStyles.Green;
            var sign = node.Transform.ChildCount == 0 ? "   " : isOpen ? "▼ " : "▶ ";
            if (Gui.Button(sign + LuaUtil.AsTyped(node.Name), new GuiBox { MaxWidth = _windowRect.Width - 70, Tight = true }, DebugStyles.LeftButton))
            {
                // Selecting and folding are one press. The local isOpen keeps its old value, so
                // the children follow at the next draw.
                _opendObj[node.Id] = !isOpen;
                _selectedObj = node;
            }
            // Reset here so that the green of the selection does not tint the Active button, which
            // sets its own colour.
            Gui.BackColor = Color.White;
            Gui.Flexible();
            // Shows and flips the object's own switch, whatever the state of its parents.
            if (DebugStyles.Lit(node.ActiveSelf, "Active", new GuiBox { Width = 50 })) node.SetActive(!node.ActiveSelf);
        }
        if (!isOpen || node.Transform.ChildCount == 0) return;
        using var children = Gui.Column();
        for (var i = 0; i < node.Transform.ChildCount; i++) DepthDraw(node.Transform.Child(i).Object, depth + 1);
    }
}
