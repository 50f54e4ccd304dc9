/*
 * Requests the weapons and the shadow for the present body and hangs each on it when its callback
 * comes. Each request keeps the body it was made for; if body is another by then, or null, the
 * part is disposed of instead of hung. Both loads do nothing until body is set.
 */
using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace zub;

/// <summary>Its weapons and its shadow, which come after the model. What nobody wants any more goes back.</summary>
public sealed partial class Role
{
    internal void LoadWeapons()
    {
        if (body is { } target) ModelManager.GetInst().LoadWeapon(target, unitInfo?.hero.weaponName, null, (weapon, param) => TakeWeapon(target, weapon as SceneObject, (int)param[1]!));
    }

    /// <summary>0 is no shadow.</summary>
    internal void LoadShadow(float size)
    {
        if (size != 0 && body is { } target) ModelManager.GetInst().LoadShadow(target, new Vector3(size), (shadow, _) => TakeShadow(target, shadow as SceneObject, size), null);
    }

    /// <summary>
    /// The place is an index into Bones.Weapons, checked before the lookup; 0 goes to SetWeapon,
    /// any other to SetWeapon2.
    /// </summary>
    private void TakeWeapon(Transform target, SceneObject? weapon, int place)
    {
        if (weapon == null) return;
        // A unit answers with its body for a bone that it lacks.
        if (body != target || place >= Bones.Weapons.Length || GetBone(Bones.Weapons[place]) is not { } bone || bone == target)
        {
            GameObjectUtil.DisposeGameObject(weapon);
            return;
        }
        Hang(weapon, bone, 1);
        if (place == 0) SetWeapon(weapon);
        else SetWeapon2(weapon);
    }

    private void TakeShadow(Transform target, SceneObject? shadow, float size)
    {
        if (shadow == null) return;
        if (body != target)
        {
            GameObjectUtil.DisposeGameObject(shadow);
            return;
        }
        Hang(shadow, target, size);
        SetShadow(shadow);
    }

    private static void Hang(SceneObject part, Transform parent, float size)
    {
        part.SetActive(true);
        var at = part.Transform;
        // The parent comes first, because the local values below count from it: size 2 draws the
        // part at twice its parent's scale.
        at.SetParent(parent, keepWorld: false);
        (at.LocalPosition, at.LocalRotation, at.LocalScale) = (Vector3.Zero, Quaternion.Identity, new Vector3(size));
    }
}
