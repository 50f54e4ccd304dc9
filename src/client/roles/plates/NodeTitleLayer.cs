using System.Globalization;
using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.plugin.scripts;
using zub.res;
using zub.util;

namespace zub.view;

/// <summary>
/// What the plate over somebody's head shows: health, union, title, marks, and when a boss returns. The plate is made from the
/// template "HeadShow" while it is wanted, and shows all that was told before it came.
/// </summary>
public sealed class NodeTitleLayer
{
    private const string TemplateName = "HeadShow";
    private const int InterfaceLayer = 5;
    private const int CountdownMs = 1000;

    /// <summary>Of the outline at the end of a title: two for each of red, green, blue and alpha.</summary>
    private const int ColorDigits = 8;

    private UIFollowTarget? m_follow;
    private bool m_show;
    private ModelUse followTrans;
    private Vector2 offset;
    private float curHp, maxHp;
    private string familyName = "", crossImmortal = "", bossName = "";
    private int bossLevel, taskType;
    private uint timeValue;
    private bool isDrop;

    public NodeTitleLayer(bool showTop) => ShowHeadTop(showTop);

    /// <summary>The parent of all plates.</summary>
    public static Transform? m_titleRoot { get; set; }

    public UIFollowTarget? GetUIFollow => m_follow.Alive() ? m_follow : null;

    public void ShowHeadTop(bool show)
    {
        m_show = show;
        if (show) LoadHead();
        else Dispose();
    }

    public void SetBloodValue(float hp, float maxhp)
    {
        (curHp, maxHp) = (hp, maxhp);
        if (m_show && hp > 0) LoadHead();
        UpdateAllData();
    }

    public void SetOffset(Vector2 value)
    {
        offset = value;
        if (GetUIFollow is { } plate) plate.offset = value;
    }

    public void SetTarget(Transform? tf)
    {
        followTrans = new ModelUse(tf);
        if (GetUIFollow is { } plate) plate.target = tf;
    }

    public void SetDropValue(bool isDrop) => Set(ref this.isDrop, isDrop);

    public void SetFamilyValue(string value) => Set(ref familyName, value);

    /// <param name="value">The title and, as its last eight characters, the colour of its outline.</param>
    public void SetCrossBossTitle(string value) => Set(ref crossImmortal, value);

    /// <param name="type">1 a new task, 2 an unfinished one, 3 a finished one.</param>
    public void SetTaskType(int type) => Set(ref taskType, type);

    /// <param name="time">Seconds until the boss returns.</param>
    public void SetRefreshTimeValue(string name, int level, uint time)
    {
        (bossName, bossLevel) = (name, level);
        if (timeValue == time) return;
        timeValue = time;
        if (time > 0) TimerManager2.AddTimer(CountdownMs, CountdownMs, ShowTimeFlow);
        UpdateAllData();
    }

    public void Dispose()
    {
        TimerManager2.DelTimer(ShowTimeFlow);
        if (GetUIFollow is not { } plate) return;
        plate.Dispose(true);
        GameObjectUtil.DisposeGameObject(plate.Object);
        m_follow = null;
    }

    private static void Show(SceneObject? part, bool isShown)
    {
        if (part.Alive()) part.SetActive(isShown);
    }

    private static void Write(UiText? label, string text)
    {
        if (!label.Alive()) return;
        label.Object.SetActive(text.Length > 0);
        label.text = text;
    }

    private void Set<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        UpdateAllData();
    }

    private void LoadHead()
    {
        if (m_follow.Alive()) return;
        var template = AssetLoader2.Instance?.loadUIObject(ResUtil.GetBundleName(TemplateName + ".prefab"), TemplateName, typeof(SceneObject), false) as SceneObject;
        if (template?.Copy(m_titleRoot) is not { } plate) return;
        plate.Layer = InterfaceLayer;
        (plate.Transform.LocalPosition, plate.Transform.LocalRotation, plate.Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        m_follow = plate.Get<UIFollowTarget>()!;
        (m_follow.offset, m_follow.target, m_follow.Enabled) = (offset, followTrans.Held, true);
        if (timeValue > 0) TimerManager2.AddTimer(CountdownMs, CountdownMs, ShowTimeFlow);
        UpdateAllData();
    }

    private void UpdateAllData()
    {
        if (GetUIFollow is not { } plate) return;
        var health = maxHp > 0 ? curHp / maxHp : 0;
        if (plate.bloodSlider.Alive()) plate.bloodSlider.Value = health;
        Show(plate.blood, health > 0);
        Show(plate.drop?.Object, isDrop);
        Show(plate.newTask, taskType == 1);
        Show(plate.unfinishedTask, taskType == 2);
        Show(plate.finishedTask, taskType == 3);
        Write(plate.family, familyName.Length > 0 ? $"<{familyName}>" : "");
        Write(plate.RefreshTime, timeValue > 0 ? $"{bossName} [{bossLevel}]\n{TimerManager2.getTimeFmt(timeValue)}后刷新" : "");
        WriteTitle(plate.crossname);
    }

    private void WriteTitle(UiText? label)
    {
        var end = crossImmortal.Length < ColorDigits ? crossImmortal.Length : crossImmortal.Length - ColorDigits;
        Write(label, crossImmortal[..end]);
        if (!label.Alive() || label.Object.Get<OutlineEffect>() is not { } outline) return;
        var isColor = uint.TryParse(crossImmortal[end..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var rgba);
        outline.Color = isColor ? new Color32((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba) : Color.Black;
    }

    private void ShowTimeFlow()
    {
        if (timeValue > 0) timeValue--;
        UpdateAllData();
        if (timeValue == 0 || GetUIFollow == null) TimerManager2.DelTimer(ShowTimeFlow);
    }
}
