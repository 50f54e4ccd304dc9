/*
 * Puts two roles opposite each other and a grid of buttons that drive the left one by hand. Show
 * prepares the combat time and the shake settings before Put creates the roles, then Offer adds
 * the buttons one after another. A click runs the button's action on the unit; the skill buttons
 * also hurt the foe a moment later, through Hit.
 */
using System.Numerics;
using zub;
using zub.model;
using zub.skill;

namespace Gallery.Roles;

/// <summary>A unit of the battle between its foe and its place, with everything that it can be told.</summary>
internal static class Unit
{
    /// <summary>
    /// Places along x. Front is 1.4 short of the foe at 1.8, and Home is also where the unit
    /// starts, so "return" restores the first picture.
    /// </summary>
    private const float Home = -1.6f, Front = 0.4f;

    /// <summary>The foe is hit when the unit strikes it; each button tells the unit one thing.</summary>
    [GalleryScene("role")]
    private static void Show()
    {
        Heroes.Light(new Vector3(0, 8, -26), new Vector3(0, 0.4f, 0), 21);
        CombatTime.Init();
        CombatTime.Start();
        var cast = new Cast();
        // The settings are read from an asset that the cast supplies, so the cast has to exist
        // first.
        IKSettings.Replace(IKBehaviour.IKType.IKShake, IKSettings.Read(cast.Take<TextAsset>("resdata", "IKData")));
        var (unit, foe) = (Put(cast, 0, battleSide.SELF, Home), Put(cast, 8, battleSide.ENEMY, 1.8f));
        var canvas = Panel.Open().Transform;
        canvas.Child(0).Object.SetActive(false);

        var count = 0;
        Offer("idle", () => unit.PlayAnimation(eRoleAnimaState.IDLE));
        // The callback turns the unit to the foe again, since walking may leave it facing another
        // way.
        Offer("go", () => unit.WalkToPos(Front, 0, 1, () => unit.ctrl!.LookAt(foe)));
        Offer("return", () => unit.WalkToPos(Home, 0, 1, () => unit.ctrl!.LookAt(foe)));
        Offer("stop", unit.StopMove);
        for (var skill = 1; skill <= 6; skill++) Strike(skill);
        Offer("interrupt", unit.InterruptSkill);
        Offer("skill over", () => unit.StopAnimation(eRoleAnimaState.SKILL));
        Offer("hit", () => Hit(unit));
        Offer("shake", () => unit.PlayAnimation(eRoleAnimaState.IKHurt));
        Offer("stun", () => unit.PlayAnimation(eRoleAnimaState.STUN));
        Offer("no stun", () => unit.StopAnimation(eRoleAnimaState.STUN));
        Offer("hit down", () => unit.PlayAnimation(eRoleAnimaState.HITDOWN));
        Offer("hit fly", () => unit.PlayAnimation(eRoleAnimaState.HITFLY));
        Offer("stroll", () => unit.PlayAnimation(eRoleAnimaState.SANBU));
        Offer("win", () => unit.ctrl!.ShowWin());
        Offer("lose", () => unit.ctrl!.ShowWinFalse());
        Offer("die", () => unit.ctrl!.SetRoleState(RoleState.DIE, true, false));
        Offer("revive", () => unit.ctrl!.SetRoleState(RoleState.ALIVE, false, false));
        Offer("pause", () => unit.OnPause(true));
        Offer("continue", () => unit.OnPause(false));
        Offer("hide", () => unit.SkillHideRole(false));
        Offer("show", () => unit.SkillHideRole(true));
        Offer("grow", () => unit.ctrl!.OnRoleTweenScale(0.3f, new Vector3(1.4f), false));
        Offer("shrink", () => unit.ctrl!.OnRoleTweenScale(0.3f, default, true));

        // Taking the number as a parameter gives each button its own copy. A lambda written
        // straight into the loop would share the loop's variable, which is 7 by the time anything
        // can be clicked.
        void Strike(int skill) => Offer("skill " + skill, () =>
        {
            unit.ctrl!.ReleaseSkill(skill, 0);
            // The same delay of 0.4 goes for all six skills, whatever the length of their clips.
            unit.ctrl!.Later(() => Hit(foe), 0.4f);
        });

        void Offer(string name, Action tell)
        {
            // Six buttons to a row, by integer division: the eighth has count 7, so it lands in
            // column 1 of row 1, at x 136 and y 1094.
            var button = Panel.PutImage(canvas, Panel.Frame, 15 + count % 6 * 121, 1040 + count / 6 * 54, 115, 50, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 115, 50, 20).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(tell);
            count++;
        }
    }

    private static void Hit(Role unit)
    {
        unit.ctrl!.ShowHit("", default, 0);
        unit.PlayAnimation(eRoleAnimaState.HURT);
    }

    /// <summary>
    /// The body is set before ctrl is used. The figure is first put at the origin, and StopAt then
    /// brings the role to its x.
    /// </summary>
    private static Role Put(Cast cast, int figure, battleSide side, float x)
    {
        var unit = new Role { name = "role_" + figure, roleType = side, originalDir = side == battleSide.SELF ? 1 : -1 };
        unit.SetBody(cast.Put(figure, default, 0).Object, false);
        unit.ctrl!.StopAt(new Vector2(x, 0));
        return unit;
    }
}
