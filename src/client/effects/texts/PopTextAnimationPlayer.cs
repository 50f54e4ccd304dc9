using System.Globalization;
using System.Numerics;
using Engine;
using Qelix;
using zub.cfgutil;
using zub.config;
using zub.evt;
using zub.game.service.ModelRes;
using zub.model;
using zub.util;

namespace zub.anim;

/// <summary>
/// Shows the floating texts of a battle: numbers and words over the units' heads, and banners with the names of skills and
/// buffs. How a text looks and finds its place is a row of the tables. It lives as long as the process.
/// </summary>
public sealed partial class PopTextAnimationPlayer : Component
{
    private const string OwnHeader = "_";
    private const int SpareStyle = 999;
    private const int DemoBattle = 9967, DoorBattle = 124;
    private const int HiddenKinds = 812;

    /// <summary>Seconds in which an equal text is one too many.</summary>
    private const float RepeatSeconds = 0.3f;

    /// <summary>In heights of the screen.</summary>
    private static readonly Vector3 OutOfSight = new(0, -10, 0);

    private static int[]? _constArr;

    private readonly Dictionary<string, PopTextItems> _items = [];
    private readonly Dictionary<int, List<RunningItem>> _runningItems = [];
    private readonly Dictionary<string, float> _uniquePop = [];
    private Transform _textPoolTrans = null!;
    private bool isPaused;

    /// <summary>Whether the kinds of text that the configuration lists stay hidden.</summary>
    public static bool OpenState { get; set; }

    /// <summary>The type of the battle that is shown; some hide their texts.</summary>
    public int currentSceneType { get; set; }

    /// <summary>Only keeps its value.</summary>
    public Action<Transform>? ReleaseCallback { get; set; }

    public void SetBattleType(int tp) => currentSceneType = tp;

    /// <summary>Shows a text over a head, unless one with the same <paramref name="uid"/> has just been shown.</summary>
    public void AddPopText(string uid, string txt, Transform head, int colorCfgId, int aniGroup, battleSide side, string header, bool replaceFont)
    {
        if (_uniquePop.TryGetValue(uid, out var shownAt) && Clock.Now - shownAt < RepeatSeconds) return;
        _uniquePop[uid] = Clock.Now;
        AddPopTextById(txt, head, colorCfgId, aniGroup, side, header, replaceFont);
    }

    public void AddPopText(string txt, Transform head, int cfgid, int aniGroup, battleSide side, bool showHeader, bool replaceFont) =>
        AddPopTextById(txt, head, cfgid, aniGroup, side, showHeader ? OwnHeader : "", replaceFont);

    /// <param name="header">"_" stands for that of the text's style.</param>
    /// <param name="replaceFont">Whether the style's other template is used, if it has one.</param>
    public void AddPopTextById(string txt, Transform head, int colorCfgId, int aniGroup, battleSide side, string header, bool replaceFont)
    {
        // A hidden player has no frames in which texts could end.
        if (!this.IsActive()) return;
        txt = WithoutDecimals(txt);
        if (StyleOf(colorCfgId, side) is not { } style || IsHidden(style)) return;
        if (IsBanner(style))
        {
            AddPopBuff(style, head);
            return;
        }
        var template = replaceFont && !string.IsNullOrEmpty(style.font) ? style.font : style.assetPrefab;
        if (string.IsNullOrEmpty(template)) return;
        if (!_items.TryGetValue(template, out var items)) _items[template] = items = new PopTextItems(template, _textPoolTrans);
        if (items.IsLoading) BeginLater(items, style, txt, new ModelUse(head), header);
        else Begin(items.Next(), style, txt, new ModelUse(head), header);
    }

    /// <summary>What begins during a pause stands still until it ends.</summary>
    public void OnPause(bool pause)
    {
        isPaused = pause;
        foreach (var running in _runningItems.Values)
        {
            foreach (var item in running) item.Pause(pause);
        }
        PauseBanners(pause);
    }

    /// <summary>Ends everything at once, also what waits for its template. Templates that could not be loaded are tried again.</summary>
    public void DisposeAllText()
    {
        _uniquePop.Clear();
        foreach (var running in _runningItems.Values)
        {
            foreach (var item in running) item.Owner.GiveBack(item);
            running.Clear();
        }
        foreach (var (name, items) in _items)
        {
            items.StopWaiting();
            if (items.HasFailed) _items.Remove(name);
        }
        DisposeBanners();
        TextAnimationPool.Dispose();
    }

    /// <summary>Empty by design, as the next two: scripts call them.</summary>
    public void PreloadPopText()
    {
    }

    public void SetShowIds(string s)
    {
    }

    public void AddUIPopText(string txt, Vector3 pos, bool isAdd)
    {
    }

    /// <summary>The next game has other packages.</summary>
    internal void Forget()
    {
        DisposeAllText();
        _items.Clear();
        ForgetBanners();
        for (var i = _textPoolTrans.ChildCount - 1; i >= 0; i--) Life.Destroy(_textPoolTrans.Child(i).Object);
        (_constArr, currentSceneType, isPaused) = (null, 0, false);
        ListenToBlur();
    }

    protected override void WhenCreated()
    {
        var pool = new SceneObject("_pool", Transform, rect: true);
        pool.SetActive(false);
        _textPoolTrans = pool.Transform;
        TextAnimationPool.Instance.PoolTrans.SetParent(Transform, keepWorld: false);
        ListenToBlur();
    }

    protected override void WhenDestroyed() => Messenger.RemoveListener<int>(UILayerEvent.UI_CHANGE_BLUR_LAYER, OnChangeUIBlurLayer);

    /// <summary>After the camera, or a cut would show them for a frame where they were seen before.</summary>
    protected override void EachLateFrame()
    {
        foreach (var running in _runningItems.Values) Step(running);
        StepBanners();
    }

    private void ListenToBlur() => Messenger.AddListener<int>(UILayerEvent.UI_CHANGE_BLUR_LAYER, OnChangeUIBlurLayer);

    /// <summary>Texts lie above a blurred background, not in it.</summary>
    private void OnChangeUIBlurLayer(int ignored)
    {
        if (UIBgBlur.IsInit) GameObjectUtil.ChangeObjLayer(Transform, Layers.Number("UIBlur"));
    }

    /// <summary>Numbers are rounded. Whole ones stay as they are: they may have more digits than a number can keep.</summary>
    private static string WithoutDecimals(string txt)
    {
        if (!txt.Contains('.') || !txt.IsNum() || !double.TryParse(txt, CultureInfo.InvariantCulture, out var number)) return txt;
        var rounded = number.ToString("f0", CultureInfo.InvariantCulture);
        return rounded == "-0" ? "0" : rounded;
    }

    private static NewColorTableConfig? StyleOf(int id) =>
        ConfigAsset.Instance.GetById<NewColorTableConfig>(id) ?? ConfigAsset.Instance.GetById<NewColorTableConfig>(SpareStyle);

    /// <summary>For the player's own side another style can stand in, and a third one for that. Each is followed once.</summary>
    private NewColorTableConfig? StyleOf(int id, battleSide side)
    {
        var style = StyleOf(id);
        if (side != battleSide.SELF || style is not { image: not 0 }) return style;
        var followed = new HashSet<int> { id };
        while (style is { image: not 0 } && !IsHidden(style) && !IsBanner(style) && followed.Add(style.image)) style = StyleOf(style.image);
        return style;
    }

    private static bool IsBanner(NewColorTableConfig style) => !OpenState && !string.IsNullOrEmpty(style.buff);

    private bool IsHidden(NewColorTableConfig style)
    {
        if (style.showInDemo == 0 && currentSceneType == DemoBattle || style.showInDoor == 0 && currentSceneType == DoorBattle) return true;
        if (!OpenState) return false;
        _constArr ??= [.. ConstantsConfigUtil.GetVal(HiddenKinds).Split('|', StringSplitOptions.RemoveEmptyEntries)
            .Select(static kind => int.TryParse(kind, CultureInfo.InvariantCulture, out var known) ? known : 0)];
        return _constArr.Contains(style.textType);
    }

    private void Step(List<RunningItem> running)
    {
        for (var i = running.Count - 1; i >= 0; i--)
        {
            var item = running[i];
            if (item.head.Held is { } head && AnchorOf(head) is { } anchor) item.Group.Transform.LocalPosition = TextPlacing.InWindow(Transform, anchor + item.ScreenOffset, item.Width);
            else item.Stop();
            item.Step();
            if (!item.IsDispose) continue;
            item.Owner.GiveBack(item);
            running.RemoveAt(i);
        }
    }

    private void BeginLater(PopTextItems items, NewColorTableConfig style, string txt, ModelUse head, string header) =>
        items.Wait(item => Begin(item, style, txt, head, header));

    private void Begin(RunningItem? item, NewColorTableConfig style, string txt, ModelUse head, string header)
    {
        if (item == null) return;
        if (!head.GoesOn || AnchorOf(head.Target) is not { } anchor)
        {
            item.Owner.GiveBack(item);
            return;
        }
        var group = item.Group;
        group.Transform.SetParent(Transform, keepWorld: false);
        group.Transform.LocalScale = new Vector3(style.scale);
        RestoreFont(group.line1);
        RestoreFont(group.line2);
        Write(group, style, txt, header);

        if (!_runningItems.TryGetValue(style.type, out var others)) _runningItems[style.type] = others = [];
        var birth = BirthOf(style, anchor);
        item.Begin(head, anchor, birth, TextPlacing.Place(style, birth, others, isBanner: false));
        item.Pause(isPaused);
        others.Add(item);
    }

    /// <summary>Somebody may have lent the line another sheet.</summary>
    private static void RestoreFont(TextAnimator? line)
    {
        if (line != null && line.font != line.SourceFont) line.font = line.SourceFont;
    }

    private static void Write(TAGroup group, NewColorTableConfig style, string txt, string header)
    {
        if (!string.IsNullOrEmpty(style.value)) txt = Localization.GetLanguageCfg(style.value).Replace("{0}", txt);
        if (string.IsNullOrEmpty(style.front))
        {
            if (group.line1 is { } only) only.text = txt;
            if (group.line2 is { } none) none.text = "";
            return;
        }
        if (group.line1 is { } first) first.text = header == OwnHeader ? Localization.GetLanguageCfg(style.front) : header;
        if (group.line2 is { } second) second.text = txt;
    }

    private static Vector3 BirthOf(NewColorTableConfig style, Vector3 anchor) =>
        anchor with { Z = 0 } + (style.offset is [var angle, var distance] ? TextPlacing.Direction(angle) * distance : Vector3.Zero);

    /// <summary>The place of a head on the screen, in the units of this object; far below it while the head is behind the camera.</summary>
    private Vector3? AnchorOf(Transform head)
    {
        if (CameraManager.FightCamera is not { } eye || CameraManager.UICamera is not { } ui) return null;
        var seen = eye.WorldToViewport(head.Position);
        if (seen.Z <= 0) seen = OutOfSight;
        return Transform.PointToLocal(ui.ViewportToWorld(seen));
    }
}
