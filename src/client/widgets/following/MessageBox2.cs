using System.Numerics;
using Engine;
using zub;
using zub.res;
using zub.util;

/// <summary>
/// Texts that fly out beside something: what the player gains or loses, or what a skill does. They lie on the object that
/// carries this component; those that come at once stand below each other.
/// </summary>
[LuaClass("MessageBox2"), Stored("MessageBox2")]
public sealed class MessageBox2 : Component
{
    private const string ColorGreen = "2bff0e";
    private const string ColorRed = "d62418";
    private const int FontSize = 20;
    private const string Template = "LableUIPop";
    private const string TemplatePackage = "prefab02/common/lableuipop.qpk";
    private const int AboveTarget = 30;

    private static readonly List<SceneObject> pools = [];

    private static Transform? root;

    /// <summary>Of the label taken last: its place among all.</summary>
    private static int order;

    /// <summary>Ends all texts at once.</summary>
    [Lua]
    public static void Init()
    {
        order = 0;
        foreach (var label in pools)
        {
            if (!label.Alive()) continue;
            label.Get<LableUIPop>()!.Stop();
            label.SetActive(false);
        }
    }

    /// <summary>Beside a part of the interface, in the colour of gains.</summary>
    [Lua]
    public static void ShowUIPop(string str, SceneObject target) => ShowUIPop(str, target, FontSize, ColorGreen);

    [Lua]
    public static void ShowUIPop(string str, SceneObject target, int fontSize, bool isAdd) =>
        ShowUIPop(str, target, fontSize, isAdd ? ColorGreen : ColorRed);

    /// <param name="fontSize">The label keeps its own.</param>
    /// <param name="fontColor">Six hexadecimal digits, rrggbb.</param>
    [Lua]
    public static void ShowUIPop(string str, SceneObject target, int fontSize, string fontColor)
    {
        var color = CommonUtil.HexToColor(fontColor);
        if (target.Alive()) fetchOne()?.Show(str, target, fontSize, color, order);
    }

    /// <summary>Over something in the scene, with the picture of a skill.</summary>
    [Lua]
    public static void ShowSkillUIPop(string str, string icon, SceneObject target)
    {
        if (!target.Alive() || CameraManager.FightCamera is not { } eye || CameraManager.UICamera is not { } ui) return;
        var place = target.Transform.Position;
        if (eye.WorldToViewport(place).Z <= 0 || fetchOne() is not { } label) return;
        UGUIUtil.OverlayPosition2(label.Transform, place, eye, ui, 0, AboveTarget);
        label.ShowSkill(str, icon, target, FontSize, CommonUtil.HexToColor(ColorGreen), order);
    }

    /// <summary>The next game has other packages.</summary>
    internal static void Forget()
    {
        foreach (var label in pools) Life.Destroy(label);
        pools.Clear();
        order = 0;
    }

    protected override void WhenStarted() => root = Transform;

    /// <summary>A label that shows nothing, made when all are in use; null without a place or a template for it.</summary>
    private static LableUIPop? fetchOne()
    {
        pools.RemoveAll(static label => !label.Alive());
        order = pools.FindIndex(static label => !label.ActiveSelf);
        if (order >= 0) return pools[order].Get<LableUIPop>();
        order = pools.Count;
        if (!root.Alive() || AssetLoader2.Instance?.LoadUI(TemplatePackage, Template, typeof(SceneObject), null) is not { } made) return null;
        made.Transform.SetParent(root, keepWorld: false);
        (made.Transform.LocalPosition, made.Transform.LocalScale) = (default, Vector3.One);
        pools.Add(made);
        return made.Get<LableUIPop>();
    }
}
