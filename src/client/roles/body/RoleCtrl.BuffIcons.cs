/*
 * Adds a boss mark, two buff icons and a count to bars of enemies, and to every bar in a display
 * scene. TakeBar calls AddEnemyParts once onlyBloodTrans is set; that finds the parts and ends
 * with ShowBuffList. DrawBuffIcons reads the unit's buff list and notes its length, on which
 * showing the bar and answering taps depend.
 */
using System.Globalization;
using Engine;
using zub.evt;
using zub.model;
using zub.ui.common;
using zub.util;

namespace zub;

/// <summary>What only the bars of enemies have: the mark of a boss, and icons for their buffs, which tell more when tapped.</summary>
public sealed partial class RoleCtrl
{
    private Transform? bossIcon;
    private Image? headBuffIcon1, headBuffIcon2;
    private UiText? headBuffNum1, headBuffNum2, headBuffCount;
    /// <summary>
    /// The number of buffs at the last drawing, not necessarily the number now.
    /// </summary>
    private int curBuffIconListCount;

    /// <summary>
    /// Null until AddEnemyParts has found it; without it, drawing and showing buffs do nothing.
    /// </summary>
    public Transform? headBuffIconTransform { get; set; }

    /// <summary>Shows the bar with the icons of its unit's buffs.</summary>
    public void ShowBuffList()
    {
        if (SceneType == eClientFightType.LEVELSHOW || noShowHbar || !headBuffIconTransform.Alive() || parent == null) return;
        DrawBuffIcons();
        var isDisplay = SceneType == eClientFightType.DISPLAY;
        if (curBuffIconListCount > 0)
        {
            ShowHbar(0, 0, 0, true, true);
            // Must follow ShowHbar, which starts the countdown; in a display scene the bar stays
            // while there are buffs.
            if (isDisplay) m_bHBarBeginTime = false;
        }
        else if (isDisplay && parent.unitInfo?.unitSide == 1) ShowHbar(0, 0, 0, false, false);
    }

    /// <summary>Draws the first two buffs and how many more there are, whether the bar shows or not.</summary>
    internal void DrawBuffIcons()
    {
        if (!headBuffIconTransform.Alive() || parent == null) return;
        var icons = parent.buffManager.curBuffIconList;
        curBuffIconListCount = icons.Count;
        headBuffIconTransform.Object.SetActive(icons.Count > 0);
        ShowIcon(headBuffIcon1, headBuffNum1, icons.ElementAtOrDefault(0));
        ShowIcon(headBuffIcon2, headBuffNum2, icons.ElementAtOrDefault(1));
        if (!headBuffCount.Alive()) return;
        // Two buffs leave the count active but empty; five show "x3".
        headBuffCount.Object.SetActive(icons.Count >= 2);
        headBuffCount.text = icons.Count > 2 ? "x" + (icons.Count - 2).ToString(CultureInfo.InvariantCulture) : "";
    }

    private static void ShowIcon(Image? image, UiText? number, BuffIconData? icon)
    {
        if (!image.Alive()) return;
        image.Object.SetActive(icon != null);
        if (icon?.buffShow?.specialshow is not { } sprite) return;
        SpritePool.instance.SetSprite(ResUtil.GetBundleName(sprite + ".png"), sprite, image, false);
        // A number appears only from two on and only for buffs whose bufflayer is 1: a count of 3
        // gives "3", a count of 1 nothing.
        if (number.Alive()) number.text = icon.count >= 2 && icon.buffShow.bufflayer == 1 ? icon.count.ToString(CultureInfo.InvariantCulture) : "";
    }

    private void AddEnemyParts(SceneObject bar, Role role)
    {
        // The whole bar takes the tap, without changing its look when pressed.
        var button = (Button)GameObjectUtil.GetOrAddComponent(typeof(Button), bar, true);
        button.Look = PressLook.None;
        button.Clicked.Add(OnBloodClick);

        bossIcon = onlyBloodTrans!.Find("bossIcon");
        var isBoss = role.unitInfo?.isBoss == true && SceneType != eClientFightType.NOVICE;
        bossIcon?.Object.SetActive(isBoss);
        // Changes only whether the bar is seen, so the values that TakeBar has just filled in
        // stay.
        if (bossIcon != null && isBoss) ShowHbar(0, 0, 0, true, true);

        headBuffIconTransform = onlyBloodTrans.Find("Buff");
        headBuffIcon1 = headBuffIconTransform?.Find("buff1")?.Object.Get<Image>();
        headBuffIcon2 = headBuffIconTransform?.Find("buff2")?.Object.Get<Image>();
        headBuffNum1 = headBuffIcon1?.Transform.Find("txtNum")?.Object.Get<UiText>();
        headBuffNum2 = headBuffIcon2?.Transform.Find("txtNum")?.Object.Get<UiText>();
        headBuffCount = headBuffIconTransform?.Find("buffCount")?.Object.Get<UiText>();
        // Buffs that the unit got before its bar came are drawn now.
        ShowBuffList();
    }

    private void OnBloodClick()
    {
        // Taps count only while the unit lives and the last drawing had buffs to tell about.
        if (parent is { isDead: false, unitInfo: { } unit } && curBuffIconListCount > 0) Messenger.Tell(BattleEventType.BATTLE_EVEN_CLICK_BLOOD, unit.unitID);
    }
}
