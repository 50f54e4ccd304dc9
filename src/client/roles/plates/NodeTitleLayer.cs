using System.Globalization;
using System.Numerics;
using Engine;
using uiext;
using zub.plugin.scripts;
using zub.util;

namespace zub.view;

/// <summary>
/// What the plate over somebody's head shows: health, union, title, marks, and when a boss returns. The plate is made from the
/// template "HeadShow" while it is wanted, and shows all that was told before it came.
/// </summary>
public sealed class NodeTitleLayer
{
    public static readonly Color32 NPC_NAME_COLOR = new(255, 255, 255, 255), PET_NAME_COLOR = new(114, 217, 255, 255),
        PLAYER_NAME_COLOR = new(65, 255, 114, 255), ENEMY_NAME_COLOR = new(255, 0, 0, 255), FAMILY_NAME_COLOR = new(244, 255, 184, 255);

    public static readonly string groomEffectName = "Ui/EF_UI_Marry_Bridegroom", brideEffectName = "Ui/EF_UI_Marry_Bride",
        gayEffectName = "Ui/EF_UI_Marry_tongxing";

    private const string TemplateName = "HeadShow";
    private const int CountdownMs = 1000;

    /// <summary>Of the outline at the end of a title: two for each of red, green, blue and alpha.</summary>
    private const int ColorDigits = 8;

    private UIFollowTarget? m_follow;
    private bool m_show;

    public NodeTitleLayer(Role? role, bool showTop)
    {
        (this.role, m_show) = (role, showTop);
        LoadHead(false);
    }

    /// <summary>The parent of all plates.</summary>
    public static Transform? m_titleRoot { get; set; }

    public Role? role { get; set; }

    public NodeTitleData m_data { get; } = new();

    public NodeTitleType m_titleType { get; set; }

    /// <summary>An effect of the interface that ends with the plate; 0 for none.</summary>
    public uint statusEffectID { get; set; }

    public UIFollowTarget? GetUIFollow => m_follow.Alive() ? m_follow : null;

    public void ShowHeadTop(bool show)
    {
        m_show = show;
        if (show) LoadHead(true);
        else Dispose();
    }

    /// <param name="force">Also where the plate is not shown otherwise; bosses have none before.</param>
    public void LoadHead(bool force)
    {
        if (m_follow.Alive() || !force && (m_titleType == NodeTitleType.BOSS || m_titleType == NodeTitleType.PLAYER && !m_show)) return;
        var template = AssetBundleHelper.LoadUI<SceneObject>(ResUtil.GetBundleName(TemplateName + ".prefab"), TemplateName);
        LoadCallback(template?.Copy(m_titleRoot), null);
    }

    /// <summary>Takes a plate in place of the one before.</summary>
    public void LoadCallback(SceneObject? obj, object? param)
    {
        if (obj?.Get<UIFollowTarget>() is not { } plate) return;
        GameObjectUtil.DisposeGameObject(GetUIFollow?.Object);
        obj.Transform.SetParent(m_titleRoot, keepWorld: false);
        obj.Layer = Layers.Number("UI");
        obj.Transform.Identity();
        m_follow = plate;
        (plate.offset, plate.target, plate.Enabled) = (m_data.offset, m_data.followTrans, true);
        if (m_data.timeValue > 0) TimerManager2.AddTimer(CountdownMs, CountdownMs, ShowTimeFlow);
        UpdateAllData();
    }

    /// <param name="needhead">Brings a plate for the living even if none is shown otherwise.</param>
    public void SetBloodValue(float hp, float maxhp, bool needhead)
    {
        if ((m_data.curHp, m_data.maxHp) == (hp, maxhp)) return;
        (m_data.curHp, m_data.maxHp) = (hp, maxhp);
        if (hp > 0 && needhead) LoadHead(true);
        UpdateBloodValue();
    }

    public void UpdateBloodValue()
    {
        if (GetUIFollow is not { } plate) return;
        var health = m_data.maxHp > 0 ? m_data.curHp / m_data.maxHp : 0;
        if (plate.bloodSlider.Alive()) plate.bloodSlider.Value = health;
        Show(plate.blood, health > 0);
    }

    public void UpdateAllData()
    {
        if (GetUIFollow is not { } plate) return;
        UpdateBloodValue();
        Show(plate.drop?.Object, m_data.isDrop);
        Show(plate.newTask, m_data.taskType == 1);
        Show(plate.unfinishedTask, m_data.taskType == 2);
        Show(plate.finishedTask, m_data.taskType == 3);
        Write(plate.family, m_data.familyName.Length > 0 ? $"<{m_data.familyName}>" : "");
        Write(plate.RefreshTime, m_data.timeValue > 0 ? $"{m_data.bossName} [{m_data.bossLevel}]\n{TimerManager2.getTimeFmt(m_data.timeValue)}后刷新" : "");
        WriteTitle(plate.crossname);
    }

    public void SetOffset(Vector2 value)
    {
        m_data.offset = value;
        if (GetUIFollow is { } plate) plate.offset = value;
    }

    public void SetTarget(Transform? tf)
    {
        m_data.followTrans = tf;
        if (GetUIFollow is { } plate) plate.target = tf;
    }

    public void SetDropValue(bool isDrop) => Change(m_data.isDrop, isDrop, drops => m_data.isDrop = drops);

    public void SetFamilyValue(string value) => Change(m_data.familyName, value, name => m_data.familyName = name);

    /// <param name="value">The title and, as its last eight characters, the colour of its outline.</param>
    public void SetCrossBossTitle(string value) => Change(m_data.crossImmortal, value, title => m_data.crossImmortal = title);

    /// <param name="type">1 a new task, 2 an unfinished one, 3 a finished one.</param>
    public void SetTaskType(int type) => Change(m_data.taskType, type, task => m_data.taskType = task);

    /// <param name="time">Seconds until the boss returns.</param>
    public void SetRefreshTimeValue(string name, int level, uint time)
    {
        (m_data.bossName, m_data.bossLevel) = (name, level);
        if (m_data.timeValue == time) return;
        m_data.timeValue = time;
        if (time > 0) TimerManager2.AddTimer(CountdownMs, CountdownMs, ShowTimeFlow);
        UpdateAllData();
    }

    /// <summary>One second of the countdown.</summary>
    public void ShowTimeFlow()
    {
        if (m_data.timeValue > 0) m_data.timeValue--;
        UpdateAllData();
        if (m_data.timeValue == 0 || GetUIFollow == null) TimerManager2.DelTimer(ShowTimeFlow);
    }

    /// <summary>Shows the label of the name.</summary>
    public void SetNameActive(bool ignored) => Show(GetUIFollow?.name?.Object, true);

    public void SetName(string value, int camp, long userid) => (m_data.name, m_data.camp) = (value, camp);

    public void SetHonorImage(string name) => m_data.honorIcon = name;

    public void SetTitleText(string titleName, int quality) => (m_data.titleIcon, m_data.titleQuality) = (titleName, quality);

    public void SetIsEnemy(bool isEnemy) => m_data.isEnemy = isEnemy;

    public void RemoveWeddingStatusEffect()
    {
        if (statusEffectID != 0) UIEffectLayer.instance?.Remove(statusEffectID);
        statusEffectID = 0;
    }

    public void Dispose()
    {
        RemoveWeddingStatusEffect();
        TimerManager2.DelTimer(ShowTimeFlow);
        if (GetUIFollow is not { } plate) return;
        plate.Dispose(true);
        GameObjectUtil.DisposeGameObject(plate.Object);
        m_follow = null;
    }

    private void Change<T>(T old, T value, Action<T> keep)
    {
        if (Equals(old, value)) return;
        keep(value);
        UpdateAllData();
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

    private void WriteTitle(UiText? label)
    {
        var title = m_data.crossImmortal;
        var end = title.Length < ColorDigits ? title.Length : title.Length - ColorDigits;
        Write(label, title[..end]);
        if (!label.Alive() || label.Object.Get<OutlineEffect>() is not { } outline) return;
        var isColor = uint.TryParse(title[end..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var rgba);
        outline.Color = isColor ? new Color32((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba) : Color.Black;
    }
}
