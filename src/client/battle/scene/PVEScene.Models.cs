using Engine;
using zub.config;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.model;
using zub.util;

namespace zub.battlescene;

/// <summary>
/// Models, weapons and shadows on their way to the units. They can come at any time: what nobody wants any more goes back.
/// </summary>
public sealed partial class PVEScene
{
    private static ModelManager Models => ModelManager.GetInst();

    private void OnLoadRole(Role role, HeroConfig hero, SceneObject? model, bool noClear)
    {
        if (!IsPresent(role))
        {
            GameObjectUtil.DisposeGameObject(model);
            return;
        }
        try
        {
            if (model == null) LoggerHelper.Error($"load role error: {hero.name} model: {hero.model}", true);
            else
            {
                Show(role, model);
                // The map may have come later than the unit.
                var place = role.Position;
                role.Position = place with { Y = role.HeightAt(place.X, place.Z) };
            }
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure, "the model of " + role.name);
        }
        finally
        {
            HasArrived(role.unitInfo!.unitID, noClear);
        }
        if (role.body?.Object != model) return;
        role.LoadWeapons();
        role.LoadShadow(hero.shadowscale);
    }

    private void OnLoadChangeRole(Role role, HeroConfig hero, SceneObject? model, int actionIndex)
    {
        if (model == null) return;
        if (!IsPresent(role) || role.cfg?.id != hero.id)
        {
            GameObjectUtil.DisposeGameObject(model);
            return;
        }
        Show(role, model);
        if (actionIndex != 0) role.playSkillAction(actionIndex);
        role.LoadWeapons();
        if (role.unitInfo is { modelScale: > 0 and var size }) role.LoadShadow(1 / size);
    }

    /// <summary>Whether the unit still takes part; after a quit nobody does.</summary>
    private bool IsPresent(Role role) =>
        !role.isDispose && !Field.IsOver && role.unitInfo is { } unit && allRoles.GetValueOrDefault(unit.unitID) == role;

    private void Show(Role role, SceneObject model)
    {
        model.SetActive(true);
        model.Transform.SetParent(NeedRoot(), keepWorld: false);
        role.SetBody(model, false);
        if (Field.Type == eClientFightType.LEVELSHOW && role.ctrl is { } ctrl) ctrl.noShowHbar = true;
    }

    /// <summary>Gives back the models that belong to no unit.</summary>
    private void ClearErrorUnit()
    {
        for (var i = (sceneRoot?.ChildCount ?? 0) - 1; i >= 0; i--)
        {
            var model = sceneRoot!.Child(i);
            if (!model.Name.Contains("role_") || allRoles.Values.Any(role => role.body == model)) continue;
            // Effects have the names that their authors gave them.
            if (!EffectManager.GetInst().IsEffect(model.Object)) GameObjectUtil.DisposeGameObject(model.Object);
        }
    }
}
