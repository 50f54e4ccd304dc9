/*
 * Loads the models of chests, bags, gold and experience, and places each one when it arrives. Drop
 * is the common path: it checks that the battle still runs, hangs the model under the scene root
 * and then calls the given place action. The fields chest and bag hold the latest arrival, while
 * Pieces gathers the gold that StartGoldFly sends off and StopGoldFly disposes of. ClearGodAndExp
 * searches the scene root itself, so it also finds boxes that a later one has replaced in these
 * fields.
 */
using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace zub.battlescene;

/// <summary>What beaten enemies leave: chests, bags, gold and experience. What arrives after the battle goes back at once.</summary>
public sealed partial class PVEScene
{
    private const string Chest = "baoxiang_skin", Bag = "qiandai_skin";

    private const float ChestSize = 0.5f, PieceSize = 4;

    /// <summary>From a unit towards the player, where it does not hide what lies there.</summary>
    private static readonly Vector3 InFront = new(0, 0, -0.8f);

    private ModelUse chest, bag;

    /// <summary>The chest that arrived last, while it stands.</summary>
    public SceneObject? baoxiangObj => chest.Held?.Object;

    /// <summary>The bag that arrived last, while it stands.</summary>
    public SceneObject? qiandaiObj => bag.Held?.Object;

    public override void OnCreateBaoXiang(uint unitid)
    {
        // The unit must be known, as the indexer throws for a missing id. Its position is read
        // when the model arrives, not now.
        var role = allRoles[unitid];
        Drop(Chest, box =>
        {
            var (x, z) = (Rand.Range(-2, 2), Rand.Range(-2, 2));
            // Rolls of 1 and -1 put the chest 0.25 to the side and -0.25 in depth from the unit.
            PutBox(box, role.Position + new Vector3(x - 0.75f, 0, z + 0.75f));
            box.Transform.LocalScale = new Vector3(ChestSize);
            chest = new ModelUse(box.Transform);
        });
    }

    public override void OnCreateQianDai(uint unitid)
    {
        var role = allRoles[unitid];
        Drop(Bag, box =>
        {
            PutBox(box, role.Position + InFront);
            bag = new ModelUse(box.Transform);
        });
    }

    public override void OnCreateGoldAndExp(uint unitid, SceneObject baoxiangGo, string name)
    {
        if (!baoxiangGo.Alive() || GetRoleById(unitid) is not { body: { } body } role) return;
        // Kept from the time of the call, so the piece bursts from here even if the body moves or
        // goes while the model loads.
        var start = body.Position;
        Drop(name, piece =>
        {
            Pieces.Add(new ModelUse(piece.Transform));
            // Away from the middle line, on which the sides meet.
            var depth = start.Z > 0 ? Rand.Range(0.5f, 2f) : Rand.Range(-2f, -0.5f);
            var side = Rand.Range(-2f, 3f);
            var at = piece.Transform;
            (at.Position, at.LocalEuler, at.LocalScale) = (start, new Vector3(0, Rand.Range(0, 181), 0), new Vector3(PieceSize));
            var gold = piece.GetOrAddComponent<GoldCtrl>();
            (gold.baoxiangGo, gold.mapHeight) = (baoxiangGo, role.Position.Y);
            // The first point lies halfway and 1.125 to 2.125 above the start, the second at full
            // distance and 0.25 above it. With side 2 and depth 1 they are 1 and 0.5, then 2 and
            // 1, away from the start.
            gold.Burst(start + new Vector3(side / 2, 0.125f + Rand.Range(1f, 2f), depth / 2), start + new Vector3(side, 0.25f, depth));
        });
    }

    public override void StartGoldFly()
    {
        // Reaches the pieces that have arrived; one whose model is gone or has no GoldCtrl is
        // passed over.
        foreach (var piece in Pieces) piece.Held?.Object.Get<GoldCtrl>()?.ChangeFlyState(true);
    }

    public override void StopGoldFly()
    {
        foreach (var piece in Pieces) GameObjectUtil.DisposeGameObject(piece.Held?.Object);
        Pieces.Clear();
    }

    /// <summary>Removes what lies on the field when a battle ends.</summary>
    public void ClearGodAndExp()
    {
        // Runs from the last child down, so that a child leaving the list does not shift those
        // still to be checked. Without a root the count is 0 and nothing runs.
        for (var i = (sceneRoot?.ChildCount ?? 0) - 1; i >= 0; i--)
        {
            var thing = sceneRoot!.Child(i);
            if (thing.Name.Contains("gold") || thing.Name.Contains("exp") || thing.Object.Get<BoxCtrl>() != null) GameObjectUtil.DisposeGameObject(thing.Object);
        }
    }

    private void Drop(string model, Action<SceneObject> place)
    {
        // The battle is remembered with the order, so the check on arrival asks about this one,
        // whatever Field holds by then.
        var field = Field;
        Models.LoadRole(model, 0, (loaded, _) =>
        {
            if (loaded is not SceneObject thing) return;
            if (field.IsOver)
            {
                GameObjectUtil.DisposeGameObject(thing);
                return;
            }
            thing.SetActive(true);
            // Comes before place, which sets world positions: with keepWorld off, a later change
            // of parent could shift them.
            thing.Transform.SetParent(NeedRoot(), keepWorld: false);
            place(thing);
        }, null, []);
    }

    private static void PutBox(SceneObject box, Vector3 place)
    {
        // Besides its own work, this component is the mark by which ClearGodAndExp knows chests
        // and bags.
        box.GetOrAddComponent<BoxCtrl>();
        (box.Transform.Position, box.Transform.LocalEuler) = (place, new Vector3(0, 180, 0));
    }
}
