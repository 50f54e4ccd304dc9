/*
 * Drops gold and chests from a beaten unit and follows them until their models are back in the
 * pool. The constructor starts a battle through BattleRig with one foe at X 2 and sets up two
 * cameras, one for the field and one for the interface. DropGold waits for a piece to load and
 * appear, StartGoldFly sends what lies there to the counter, and rig.Pass moves time. The cameras
 * are static, so Dispose clears them before it ends the rig.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using zub;
using zub.BattleScene;
using zub.view;

namespace Client.Tests.battle;

/// <summary>What a beaten enemy leaves on its way to the player.</summary>
[Collection("engine")]
public sealed class DropTests : IDisposable
{
    private const uint Foe = 513;

    /// <summary>
    /// Both constants are stored as text. The second cannot be read as a number, so drops have to
    /// work with such a value in the table.
    /// </summary>
    private readonly BattleRig rig = new(
        "insert into ConstantsConfig(id, val) values(20934, '200')",
        "insert into ConstantsConfig(id, val) values(20935, 'soon')");

    private readonly SceneObject counter = new("counter");

    public DropTests()
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Foe, 2, 2000));
        CameraManager.UICamera = new SceneObject("interface").Add<Camera>();
        CameraManager.FightCamera = new SceneObject("eye").Add<Camera>();
        CameraManager.FightCamera.Transform.Position = new Vector3(0, 10, -20);
        CameraManager.FightCamera.Transform.LookAt(default, Vector3.UnitY);
        counter.Transform.Position = new Vector3(0, 1, 5);
    }

    public void Dispose()
    {
        (CameraManager.UICamera, CameraManager.FightCamera) = (null, null);
        rig.Dispose();
    }

    [Fact]
    public void Gold_bursts_out_lies_on_the_field_and_flies_to_its_counter()
    {
        var piece = DropGold();
        rig.Pass(0.3f);
        // The burst is over after 0.3 seconds. Where the piece lands varies, hence ranges for X
        // and Z, while its height on the ground is fixed.
        var place = piece.Transform.Position;
        Assert.Equal(0.25f, place.Y, 0.001f);
        Assert.InRange(place.X, 0, 5);
        Assert.InRange(place.Z, 2.5f, 4);

        rig.Scene.StartGoldFly();
        rig.Pass(0.45f);
        var (eye, ui) = (CameraManager.FightCamera!, CameraManager.UICamera!);
        // Piece and counter are seen by different cameras, so their places in the world cannot be
        // compared. Both are taken to the screen, and only X and Y count there, not the depth.
        var (seen, aim) = (eye.WorldToScreen(piece.Transform.Position), ui.WorldToScreen(counter.Transform.Position));
        Assert.True(Vector2.Distance(new Vector2(seen.X, seen.Y), new Vector2(aim.X, aim.Y)) < 12, $"{seen} {aim}");
        // Gathering has now run for 0.6 seconds, by which time the piece must have arrived and be
        // hidden. The other tests use the same 0.6.
        rig.Pass(0.15f);
        Assert.False(piece.ActiveInTree);
    }

    [Fact]
    public void Gold_that_was_gathered_before_lies_on_the_field_when_it_drops_again()
    {
        var first = DropGold();
        rig.Scene.StartGoldFly();
        rig.Pass(0.6f);
        Assert.False(first.ActiveInTree);
        // Nothing lies on the field now. This call must not be kept as an order for the piece that
        // drops next.
        rig.Scene.StartGoldFly();

        rig.Scene.OnCreateGoldAndExp(Foe, counter, "gold_skin");
        // Waits for the same object to return, since a gathered piece goes back to the pool and is
        // used again.
        Store.Until(() => first.ActiveInTree);
        // 0.7 seconds are longer than a flight, so a piece that had been sent off at once would be
        // gone by now.
        rig.Pass(0.7f);
        Assert.True(first.ActiveInTree, "It was gathered at once.");
    }

    [Fact]
    public void Gold_in_flight_keeps_its_way_when_more_is_gathered()
    {
        var piece = DropGold();
        rig.Scene.StartGoldFly();
        rig.Pass(0.3f);
        // If the second call started the flight anew, the piece would still be on its way at 0.6
        // seconds.
        rig.Scene.StartGoldFly();
        rig.Pass(0.3f);
        Assert.False(piece.ActiveInTree);
    }

    [Fact]
    public void The_player_can_drag_the_camera_but_while_a_piece_flies()
    {
        var ctrl = rig.Scene.FindCamera()!.Object.Get<CameraCtrl>()!;
        ctrl.dragable = true;
        // The first gathering finds no gold and must leave the camera free. The second is looked
        // at halfway through a flight.
        List<bool> seen = [Gather(0.1f)];
        DropGold();
        seen.Add(Gather(0.3f));
        rig.Pass(0.3f);
        seen.Add(ctrl.CanDrag());
        Assert.Equal([true, false, true], seen);

        bool Gather(float seconds)
        {
            FightUtil.StartGoldAndExpFly();
            rig.Pass(seconds);
            return ctrl.CanDrag();
        }
    }

    /// <summary>Models go back to their pool, and what moved them must not move their next user.</summary>
    [Theory]
    [InlineData("gathering is stopped")]
    [InlineData("the player leaves")]
    [InlineData("the next battle begins")]
    public void Gold_in_flight_ends_with(string end)
    {
        var piece = DropGold();
        rig.Scene.StartGoldFly();
        rig.Pass(0.1f);
        if (end == "gathering is stopped") rig.Scene.StopGoldFly();
        else if (end == "the player leaves") rig.Scene.QuitScene(true);
        else rig.Begin();
        Assert.Empty(rig.Scene.goldAndExps);
        Assert.True(piece.Alive() && !piece.ActiveInTree, "It is not in its pool.");
        // Plays the part of the model's next user. A flight that was still running would overwrite
        // this place within the next 0.6 seconds.
        piece.Transform.Position = Vector3.One;
        rig.Pass(0.6f);
        Assert.Equal(Vector3.One, piece.Transform.Position);
    }

    [Fact]
    public void A_chest_stands_beside_its_unit_for_a_moment()
    {
        rig.Scene.OnCreateBaoXiang(Foe);
        SceneObject? chest = null;
        Store.Until(() => (chest = Find("baoxiang_skin")) != null);
        Assert.InRange(chest!.Transform.Position.X, 2 - 2.75f, 2 + 0.25f);
        Assert.InRange(chest.Transform.Position.Z, 2 - 1.25f, 2 + 1.75f);
        // The chest still stands after 2.3 seconds and is gone after 2.6, so its time ends
        // somewhere in between.
        rig.Pass(2.3f);
        Assert.True(chest.ActiveInTree);
        rig.Pass(0.3f);
        Assert.False(chest.ActiveInTree);
        Assert.Throws<KeyNotFoundException>(() => rig.Scene.OnCreateBaoXiang(9));

        // One that comes after the battle goes back at once.
        rig.Scene.OnCreateBaoXiang(Foe);
        rig.Scene.QuitScene(true);
        rig.Pass(0.1f);
        Assert.Null(Find("baoxiang_skin"));
    }

    private SceneObject DropGold()
    {
        // Creation returns before the model is loaded, so the list of pieces is watched until it
        // has an entry. The first entry is the new piece only if the field was empty before.
        rig.Scene.OnCreateGoldAndExp(Foe, counter, "gold_skin");
        Store.Until(() => rig.Scene.goldAndExps.Any());
        return rig.Scene.goldAndExps.First();
    }

    private SceneObject? Find(string name)
    {
        // The root can be null once the scene has been quit, which counts as having no children.
        // Only direct, active children are looked at, so a chest in the pool is not found.
        var root = rig.Scene.sceneRoot;
        for (var i = 0; i < (root?.ChildCount ?? 0); i++)
        {
            if (root!.Child(i).Name.Contains(name) && root.Child(i).Object.ActiveSelf) return root.Child(i).Object;
        }
        return null;
    }
}
