/*
 * Turns the mechanism ids of a buff into changes to the unit's animation and model, and undoes
 * them when the buff goes. A first gain runs AddBuffMecIds, a reported loss RemoveBuffMecIDs, and
 * clearing the unit ClearMechanisms; the last two leave all but the holds to End. A change of
 * shape finishes in a callback, which compares its request with the two shape fields before it
 * swaps the body.
 */
using Engine;
using zub.config;
using zub.game.service.ModelRes;
using zub.model;
using zub.util;

namespace zub;

/// <summary>What buffs do to the model by the ids of their mechanisms: stun, hold, tint, and give it another shape.</summary>
public sealed partial class RoleBuffManager
{
    private const int Tint = 2, SeeThrough = 7, Stun = 115, OtherShape = 19;
    private const int Hold = 116, HoldLongest = 117, HoldToo = 132, HoldLongestToo = 201;

    /// <summary>The kind of buff that turns the body blue.</summary>
    private const int Cold = 4;

    private const string SheepModel = "w_yang_skin", SeeThroughShader = "Custom/TextureAlpha";

    private static readonly Color blue = new(0.2f, 0.2f, 1, 1), neutral = new(0.5f, 0.5f, 0.5f, 1);

    /// <summary>The model in place of the hero's own; null for that one.</summary>
    private string? shape;

    /// <summary>The one that it should have: models can arrive in any order.</summary>
    private string? wantedShape;

    private void AddBuffMecIds(BuffData buff, BuffConfig row)
    {
        foreach (var mechanism in buff.m_listMecIds)
        {
            switch (mechanism)
            {
                case Stun:
                    parent.ctrl?.OnContinue();
                    parent.PlayAnimation(eRoleAnimaState.STUN);
                    break;
                // Without a ctrl the guard fails and the id falls to PutLook, which ignores it.
                case Hold or HoldLongest or HoldToo or HoldLongestToo when parent.ctrl is { } ctrl:
                    ctrl.StopAnimation(ctrl.m_eTargetAnimaState);
                    ctrl.BuffPauseAnimation(true);
                    break;
                case OtherShape:
                    ChangeShape(SheepModel);
                    break;
                default:
                    PutLook(mechanism, row);
                    break;
            }
        }
    }

    /// <summary>
    /// Goes by the ids in the reported loss, not by those of the stored buff: a report with an
    /// empty list undoes nothing.
    /// </summary>
    private void RemoveBuffMecIDs(BuffData buff, BuffConfig row)
    {
        foreach (var mechanism in buff.m_listMecIds)
        {
            if (mechanism is HoldLongest or HoldLongestToo) parent.ctrl?.BuffPauseAnimation(false);
            else if (mechanism is not (Hold or HoldToo)) End(mechanism, row);
            else if (parent.ctrl?.CanPlayBeatedAnimation() == true) parent.ctrl.BuffPauseAnimation(false);
        }
    }

    /// <summary>
    /// Here all four holds let go without that condition, since no buff stays on the unit.
    /// </summary>
    private void ClearMechanisms(BuffData buff, BuffConfig row)
    {
        foreach (var mechanism in buff.m_listMecIds)
        {
            if (mechanism is Hold or HoldToo or HoldLongest or HoldLongestToo) parent.ctrl?.BuffPauseAnimation(false);
            else End(mechanism, row);
        }
    }

    /// <summary>
    /// ShowOnBody calls this too, for a new model, so only what must be put on again with each body
    /// belongs here.
    /// </summary>
    private void PutLook(int mechanism, BuffConfig row)
    {
        if (mechanism == SeeThrough) parent.ctrl?.NeedRender().ReplaceShader(SeeThroughShader);
        else if (mechanism == Tint && row.buffeffect == Cold) parent.ctrl?.NeedRender().SetColor(blue);
    }

    private void End(int mechanism, BuffConfig row)
    {
        if (mechanism == Stun) parent.StopAnimation(eRoleAnimaState.STUN);
        else if (mechanism == SeeThrough) parent.ctrl?.roleRender?.RevertShader();
        else if (mechanism == Tint && row.buffeffect == Cold) parent.ctrl?.roleRender?.SetColor(neutral);
        else if (mechanism == OtherShape) ChangeShape(null);
    }

    private void ChangeShape(string? wanted)
    {
        // Set before the early return, so that a load under way becomes outdated. If the sheep is
        // lost while it still loads, both fields are null and nothing new loads; the sheep then
        // arrives, differs from wantedShape and is disposed of.
        wantedShape = wanted;
        if (wanted == shape || parent.isDispose || (wanted ?? parent.cfg?.model) is not { } model) return;
        ModelManager.GetInst().LoadRole(model, 0, (loaded, _) => OnYangModelLoadOver(loaded as SceneObject, wanted), null, []);
    }

    private void OnYangModelLoadOver(SceneObject? model, string? wanted)
    {
        if (model == null) return;
        if (parent.isDispose || parent.body == null || wanted != wantedShape || wanted == shape)
        {
            GameObjectUtil.DisposeGameObject(model);
            return;
        }
        model.SetActive(true);
        model.Transform.SetParent(parent.battleScene?.Root ?? parent.body.Parent, keepWorld: false);
        parent.SetBody(model, false);
        shape = wanted;
        parent.LoadWeapons();
        parent.LoadShadow(parent.cfg?.shadowscale ?? 0);
    }
}
