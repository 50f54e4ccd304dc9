/*
 * Shows two independent signs above a unit. The flag hangs on the unit's bar, where
 * FindTriggerFlag hides it until showTriggerFlag raises it, and it remembers the skill that did
 * so. The pair of faces is loaded at the first request, hung under the battle's bars by
 * TakeTriggerIcon and then reused. UpdateTriggerIcon has to run each frame to time the faces out,
 * and DisposeTriggerIcon gives them up together with any request still waiting.
 */
using Engine;
using zub.game.service.ModelRes;
using zub.res;
using zub.ui.common;
using zub.util;

namespace zub;

/// <summary>Signs over the head that one unit's skill set off another's.</summary>
public sealed partial class RoleCtrl
{
    private const string ComboEffect = "zub_ef_ui_battle_lianxie_gy", TriggerIcon = "TriggerSkillHeroIcon";

    private const int TriggerIconHeight = 50;

    /// <summary>Seconds for which the heroes' faces show.</summary>
    private const float MAINSKILL_SHOW_TIME_MAX = 0.5f;

    private Transform? triggerFlag;

    /// <summary>The skill that raised the flag; 0 for none.</summary>
    private int triggerSkillID;

    private Transform? mainSkillTextTransform;
    private bool m_bShowMainSkillText;
    private float m_MainSkillShowTime;

    /// <summary>The faces are on their way; the last request counts.</summary>
    private (uint From, int Skill)? waitingTrigger;

    /// <summary>Raises the flag of a combination, or lowers the one that this skill has raised.</summary>
    public void showTriggerFlag(bool show, int triggerSkillID)
    {
        if (!triggerFlag.Alive()) return;
        if (show)
        {
            triggerFlag.Object.SetActive(true);
            // A later skill takes the flag over: if 7 raises it and then 9 does, lowering for 7
            // changes nothing and only 9 hides it.
            this.triggerSkillID = triggerSkillID;
            ShowHbar(0, 0, 0, true, true);
        }
        else if (this.triggerSkillID > 0 && this.triggerSkillID == triggerSkillID)
        {
            triggerFlag.Object.SetActive(false);
            this.triggerSkillID = 0;
        }
    }

    /// <summary>The skill that raised the flag is over.</summary>
    private void LowerTriggerFlag() => showTriggerFlag(false, triggerSkillID);

    /// <summary>Shows for a moment the hero whose skill set off this unit's, and this one.</summary>
    public void showTriggerHeroIcon(uint fromid, int triggerSkillID)
    {
        if (mainSkillTextTransform.Alive())
        {
            setTriggerHeroIcon(true, fromid, triggerSkillID);
            return;
        }
        // Must be read before the next line stores the request; during a load a second call only
        // replaces what will be shown.
        var isLoading = waitingTrigger != null;
        waitingTrigger = (fromid, triggerSkillID);
        if (!isLoading) UIModelPool.GetInst().LoadUIAsync(ResUtil.GetBundleName(TriggerIcon + ".prefab"), TriggerIcon, TakeTriggerIcon, false, null, true, () => waitingTrigger = null);
    }

    public void setTriggerHeroIcon(bool show, uint fromid, int triggerSkillID)
    {
        // Hiding works on an inactive unit too; only showing needs an active one.
        if (!mainSkillTextTransform.Alive() || show && !this.IsActive()) return;
        if (show)
        {
            // If the other unit is not found, nothing changes, neither what is visible nor the
            // time already counted.
            if (parent?.battleScene?.Find(fromid) is not { } other) return;
            ShowFace(0, other);
            ShowFace(1, parent);
            m_MainSkillShowTime = 0;
        }
        m_bShowMainSkillText = show;
        mainSkillTextTransform.Object.SetActive(show);
    }

    private void FindTriggerFlag(Transform bar)
    {
        triggerFlag = bar.Find("triggerFlag");
        if (triggerFlag == null) return;
        GameObjectUtil.ChangeObjLayer(triggerFlag, Layers.Number("UI"));
        triggerFlag.Object.SetActive(false);
        ModelManager.GetInst().LoadEffect(triggerFlag, "", $"ui/{ComboEffect}.qpk", ComboEffect, static effect =>
        {
            if (effect != null) effect.Transform.LocalScale = new(1.5f);
        });
    }

    private void TakeTriggerIcon(SceneObject icon)
    {
        // DisposeTriggerIcon clears the request, so an icon that arrives after it is disposed of
        // here.
        if (!this.Alive() || waitingTrigger is not { } asked || parent?.battleScene is not { IsOver: false, Bars: { } root } || !root.Alive())
        {
            GameObjectUtil.DisposeGameObject(icon);
            return;
        }
        waitingTrigger = null;
        icon.Name = "TriggerSkillHeroIcon_" + asked.Skill;
        // Hidden first, because setTriggerHeroIcon may return early and would otherwise leave an
        // unfilled icon visible.
        icon.SetActive(false);
        mainSkillTextTransform = icon.Transform;
        mainSkillTextTransform.SetParent(root.Transform, keepWorld: false);
        setTriggerHeroIcon(true, asked.From, asked.Skill);
        EachLateFrame();
    }

    /// <summary>Creatures without a face leave their place empty.</summary>
    private void ShowFace(int place, Role role)
    {
        if (place >= mainSkillTextTransform!.ChildCount) return;
        var frame = mainSkillTextTransform.Child(place).Object;
        // The icon is reused, so a place without a face must be switched off or it would keep
        // showing the previous one.
        frame.SetActive(!string.IsNullOrEmpty(role.cfg?.icon));
        if (role.cfg?.icon is not { Length: > 0 } face) return;
        var image = frame.GetDown<Image>(inactive: true);
        SpritePool.instance.SetSpriteNew(ResUtil.GetBundleName(face + ".png"), face, image, false);
    }

    private void UpdateTriggerIcon()
    {
        // Time is added only while the faces show: with steps of 0.2 the sum reaches 0.6 at the
        // third frame and hides them.
        if (m_bShowMainSkillText && (m_MainSkillShowTime += Clock.Step) >= MAINSKILL_SHOW_TIME_MAX) setTriggerHeroIcon(false, 0, 0);
    }

    private void DisposeTriggerIcon()
    {
        if (mainSkillTextTransform.Alive()) GameObjectUtil.DisposeGameObject(mainSkillTextTransform.Object);
        (mainSkillTextTransform, m_bShowMainSkillText, waitingTrigger) = (null, false, null);
    }
}
