/*
 * Turns a text, a place and a style into a pooled floating number. AddPopText takes a text from
 * under poolroot, or copies the template; then Place settles its position, Fill hands it the
 * style, and activating and clicking it starts the show. A text that ends calls Rest through its
 * disposeHandler and goes back under poolroot. An object's name is its key in listPopText, so the
 * two have to stay in step. WhenCreated has to run first, as it makes poolroot.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using zub.config;
using zub.evt;
using zub.util;
using zub.view;

namespace zub.anim;

/// <summary>
/// The player of floating numbers that <see cref="PopTextAnimationPlayer"/> has replaced, for scenes that still carry it. It
/// makes all its texts from the template "PopText".
/// </summary>
public sealed class PopTextPlayer : Component, IPopTextPlayer
{
    private const string TemplateName = "PopText";
    private const int DemoBattle = 9967;
    private const int GainStyle = 21, LossStyle = 22;
    private const int Multi = 2;
    private const int Spread = 1, OneASide = 2, BuildUp = 3;
    private const int PreparedTexts = 20;

    /// <summary>Seconds in which texts of the same place build up.</summary>
    private const float BuildUpSeconds = 0.1f;

    /// <summary>For how long delayed texts wait.</summary>
    private const float DelaySeconds = 0.15f;

    private static readonly Vector3 farAway = new(100000, 1000000, 10000);

    /// <summary>Every text that was ever made, by its number, which is its object's name.</summary>
    private readonly Dictionary<int, PopTextShow> listPopText = [];

    private readonly HashSet<string> showids = [];
    private Transform poolroot = null!;
    private SceneObject? prefab;
    /// <summary>
    /// In mode OneASide, the text now shown for jifang, as popEnemy is for difang. Rest sets it
    /// back to null, so it doesn't point at a pooled text.
    /// </summary>
    private PopTextShow? popPlayer;
    private PopTextShow? popEnemy;
    private int mark;
    private int battleType;
    private Vector3 oldPos;
    private float oldTime = float.NegativeInfinity;

    /// <summary>Texts that wait, in the order in which they are shown.</summary>
    public List<PopTextItem> delayShowPopTextList { get; } = [];

    /// <summary>Those that were shown, for who delays further ones.</summary>
    public List<PopTextItem> delayShowPopTextListPool { get; } = [];

    /// <summary>There is none.</summary>
    public Action<Transform> ReleaseCallback { set => throw new NotImplementedException(); }

    public void AddUIPopText(string txt, Vector3 pos, bool isAdd) =>
        AddPopText(txt, pos, ConfigAsset.Instance.GetById<ColorTableConfig>(isAdd ? GainStyle : LossStyle), 0);

    /// <param name="ubpoptext">Lets the characters of a multi text follow each other sideways (1) or from above (2).</param>
    public void AddPopText(string txt, Vector3 pos, ColorTableConfig? cfg, int ubpoptext)
    {
        // An empty showids lets all styles pass; after SetShowIds("21x22") only the styles 21 and
        // 22 do.
        if (battleType == DemoBattle || cfg == null || showids.Count > 0 && !showids.Contains(cfg.id.ToString(CultureInfo.InvariantCulture))) return;
        if (Next() is not { } text) return;

        if (cfg.deviation is [var angle, var distance, ..]) pos += TextPlacing.Direction(angle) * distance;
        pos = Place(text, pos, cfg);
        Fill(text, txt, cfg, ubpoptext);
        text.m_originalPos = pos;

        // Until this line the text is still a child of poolroot, and another call of Next could
        // return it again.
        text.Transform.SetParent(Transform, keepWorld: false);
        if (CameraManager.FightCamera is { } eye && CameraManager.UICamera is { } ui) UGUIUtil.OverlayPosition2(text.Transform, pos, eye, ui, 0, 0);
        else text.Transform.Position = pos;
        text.Transform.LocalScale = Vector3.One;
        text.Object.SetActive(true);
        // Comes last: OnPointerClick reads the kind, number and prefix that Fill has set, and
        // begins by clearing what an earlier use left behind.
        if (cfg.font is [_, ..]) text.OnPointerClick(null);
    }

    public void DisposeAllText()
    {
        // Rest skips Restore, so characters stay on the pooled text until BeginAnew clears them at
        // its next use. It leaves the dictionary unchanged, which this loop needs.
        foreach (var text in listPopText.Values) Rest(text);
    }

    public void OnPause(bool pause)
    {
        // Reaches pooled texts too, which is why Fill sets the flag back. A paused text halts its
        // phase, but its four seconds of life run on.
        foreach (var text in listPopText.Values) text.m_bPause = pause;
    }

    /// <summary>No text is paused any more.</summary>
    public void OnMainSkillPrepareEnd() => OnPause(false);

    public void PreloadPopText()
    {
        // Does nothing once a text exists; otherwise the pool starts with 20 inactive texts,
        // numbered 0 to 19.
        if (listPopText.Count > 0 || Template() is not { } template) return;
        for (var i = 0; i < PreparedTexts; i++) Rest(Make(template));
    }

    public void SetBattleType(int tp) => battleType = tp;

    /// <summary>Only these styles are shown, their numbers joined by "x"; all with an empty text.</summary>
    public void SetShowIds(string s)
    {
        showids.Clear();
        if (!string.IsNullOrWhiteSpace(s)) showids.UnionWith(s.Trim().Split('x'));
    }

    public void Cleanup()
    {
        foreach (var text in listPopText.Values)
        {
            // A text that ended through its own onDestroy is still listed, so it may be gone
            // already.
            if (text.Alive()) Life.Destroy(text.Object);
        }
        listPopText.Clear();
        (mark, popPlayer, popEnemy) = (0, null, null);
    }

    protected override void WhenCreated()
    {
        var pool = new SceneObject("poolroot");
        // Outlives scene changes and isn't a child of the player, so WhenDestroyed has to destroy
        // it.
        pool.KeepAcrossScenes();
        poolroot = pool.Transform;
        poolroot.LocalPosition = farAway;
        Messenger.AddListener<bool>(BattleEventType.SWITCH_POPTEXT_SHOW, onSwitchShow);
        Messenger.AddListener(BattleEventType.BATTLE_MAINSKILL_PREPARE_BEGIN, OnMainSkillPrepareBegin);
    }

    protected override void EachFrame()
    {
        // Looks at the first in line alone and shows at most one a frame: two with a start time of
        // 10 appear in successive frames after 10.15, in their order.
        if (delayShowPopTextList is not [var next, ..] || Clock.Now - next.startTime <= DelaySeconds) return;
        delayShowPopTextList.RemoveAt(0);
        delayShowPopTextListPool.Add(next);
        // With 0 here, a delayed multi text lets its characters fall from above.
        AddPopText(next.txt, next.pos, next.cfg, 0);
    }

    protected override void WhenDestroyed()
    {
        Messenger.RemoveListener<bool>(BattleEventType.SWITCH_POPTEXT_SHOW, onSwitchShow);
        Messenger.RemoveListener(BattleEventType.BATTLE_MAINSKILL_PREPARE_BEGIN, OnMainSkillPrepareBegin);
        Life.Destroy(poolroot.Object);
    }

    private void onSwitchShow(bool bShow)
    {
        if (Object.Get<Canvas>() is { } canvas) canvas.Enabled = bShow;
    }

    private void OnMainSkillPrepareBegin() => DisposeAllText();

    private SceneObject? Template()
    {
        if (!prefab.Alive()) prefab = AssetBundleHelper.LoadUI<SceneObject>(ResUtil.GetBundleName(TemplateName + ".prefab"), TemplateName);
        return prefab;
    }

    private PopTextShow? Next()
    {
        if (Template() is not { } template) return null;
        return poolroot.ChildCount > 0 ? listPopText[int.Parse(poolroot.Child(0).Name, CultureInfo.InvariantCulture)] : Make(template);
    }

    private PopTextShow Make(SceneObject template)
    {
        var text = template.Copy(poolroot).Get<PopTextShow>()!;
        text.Name = mark.ToString(CultureInfo.InvariantCulture);
        text.disposeHandler = Rest;
        return listPopText[mark++] = text;
    }

    private void Rest(PopTextShow text)
    {
        if (!text.Alive()) return;
        if (popPlayer == text) popPlayer = null;
        if (popEnemy == text) popEnemy = null;
        text.Transform.SetParent(poolroot, keepWorld: false);
        text.Object.SetActive(false);
    }

    private Vector3 Place(PopTextShow text, Vector3 pos, ColorTableConfig cfg)
    {
        switch (cfg.mode)
        {
            case BuildUp:
                // oldPos holds the place after the shift, so reach is measured from where the last
                // text stood, without depth. After 0.1 seconds or more, or beyond reach, the text
                // keeps its own place.
                if (cfg.buildup is [var angle, var step, var reach, ..] && Clock.Now - oldTime < BuildUpSeconds
                    && Vector2.Distance(new(pos.X, pos.Y), new(oldPos.X, oldPos.Y)) <= reach) pos += TextPlacing.Direction(angle) * step;
                (oldPos, oldTime) = (pos, Clock.Now);
                break;
            case OneASide when cfg.font is [(int)PopTextShow.Type.difang, ..]:
                // The old text ends before the new one is stored, because Rest sets popEnemy to
                // null on the way.
                End(popEnemy);
                popEnemy = text;
                break;
            case OneASide when cfg.font is [(int)PopTextShow.Type.jifang, ..]:
                End(popPlayer);
                popPlayer = text;
                break;
            case Spread:
                pos += OlderSpreads.Draw(cfg);
                break;
        }
        return pos;
    }

    private static void End(PopTextShow? text)
    {
        if (text.Alive() && text.txtTrans is { } shown) text.Restore(shown);
    }

    private static void Fill(PopTextShow text, string txt, ColorTableConfig cfg, int ubpoptext)
    {
        text.m_bPause = false;
        text.isMul = cfg.type is [Multi, ..];
        text.isMulHor = text.isMul && ubpoptext == 1;
        if (cfg.font is [var kind, ..]) text.typeNum = (PopTextShow.Type)kind;
        (text.prePic, text.sufPic) = (cfg.front ?? "", cfg.post ?? "");
        var hasNumber = !string.IsNullOrEmpty(cfg.number) && double.TryParse(txt, CultureInfo.InvariantCulture, out _);
        // Rounds up and cuts off below zero: "12.3" gives 13, "-5" gives 0. ShowNum writes nothing
        // for 0, so a txt that is no number, or a style without one, adds no digits to the prefix.
        text.showNum = hasNumber ? (ulong)Math.Max(0, Math.Ceiling(double.Parse(txt, CultureInfo.InvariantCulture))) : 0;
        var way = TextPlacing.Direction(cfg.dir);
        (text.dir_x, text.dir_y, text.upSpeed, text.HorMoveTime) = (way.X, way.Y, cfg.upspeed, cfg.uptime);
    }
}
