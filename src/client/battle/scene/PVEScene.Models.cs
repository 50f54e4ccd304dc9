using System.Numerics;
using Engine;
using zub.config;
using zub.game.service.ModelRes;
using zub.model;
using zub.util;

namespace zub.battlescene;

/// <summary>
/// Models, weapons and shadows on their way to the units. They can come at any time: what nobody wants any more goes back.
/// </summary>
public sealed partial class PVEScene
{
    private static readonly string[] weaponBones = ["H_weapon01", "H_weapon02"];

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
                role.ctrl?.StopAt(new Vector2(role.originalPos.X, role.originalPos.Y));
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
        if (role.body is not { } body || body.Object != model) return;
        LoadWeapons(role, body);
        if (hero.shadowscale != 0) LoadShadow(role, body, hero.shadowscale);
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
        if (role.body is not { } body) return;
        LoadWeapons(role, body);
        if (role.unitInfo is { modelScale: > 0 and var size }) LoadShadow(role, body, 1 / size);
    }

    /// <summary>Whether the unit still takes part; after a quit nobody does.</summary>
    private bool IsPresent(Role role) =>
        !role.isDispose && !Field.IsOver && role.unitInfo is { } unit && allRoles.GetValueOrDefault(unit.unitID) == role;

    private void Show(Role role, SceneObject model)
    {
        model.SetActive(true);
        model.Transform.SetParent(NeedRoot(), keepWorld: false);
        role.SetBody(model, false);
        if (role.ctrl is { } ctrl) ctrl.noShowHbar = Field.Type == eClientFightType.LEVELSHOW;
    }

    private void LoadWeapons(Role role, Transform body) =>
        Models.LoadWeapon(body, role.unitInfo?.hero.weaponName, null, (weapon, param) => OnLoadRoleWeapon(role, body, weapon as SceneObject, (int)param[1]!));

    private void LoadShadow(Role role, Transform body, float size) =>
        Models.LoadShadow(body, new Vector3(size), (shadow, _) => OnLoadRoleShadow(role, body, shadow as SceneObject, size), null);

    private static void OnLoadRoleWeapon(Role role, Transform body, SceneObject? weapon, int place)
    {
        if (weapon == null) return;
        // A unit answers with its body for a bone that it lacks.
        if (role.body != body || place >= weaponBones.Length || role.GetBone(weaponBones[place]) is not { } bone || bone == body)
        {
            GameObjectUtil.DisposeGameObject(weapon);
            return;
        }
        Hang(weapon, bone, 1);
        if (place == 0) role.SetWeapon(weapon);
        else role.SetWeapon2(weapon);
    }

    private static void OnLoadRoleShadow(Role role, Transform body, SceneObject? shadow, float size)
    {
        if (shadow == null) return;
        if (role.body != body)
        {
            GameObjectUtil.DisposeGameObject(shadow);
            return;
        }
        Hang(shadow, body, size);
        role.SetShadow(shadow);
    }

    private static void Hang(SceneObject part, Transform parent, float size)
    {
        part.SetActive(true);
        var at = part.Transform;
        at.SetParent(parent, keepWorld: false);
        (at.LocalPosition, at.LocalRotation, at.LocalScale) = (Vector3.Zero, Quaternion.Identity, new Vector3(size));
    }

    /// <summary>Gives back the models that belong to no unit.</summary>
    private void ClearErrorUnit()
    {
        for (var i = (sceneRoot?.ChildCount ?? 0) - 1; i >= 0; i--)
        {
            var model = sceneRoot!.Child(i);
            if (model.Name.Contains("role_") && !allRoles.Values.Any(role => role.body == model)) GameObjectUtil.DisposeGameObject(model.Object);
        }
    }
}
