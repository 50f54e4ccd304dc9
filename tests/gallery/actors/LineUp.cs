/*
 * Builds a line-up of five figures with name labels that follow them, and switches between a far
 * and a near view. Build makes the camera, the canvas and the figures, and listens for two
 * messages: one focuses on a hero, the other puts a name back to its usual height. The near scene
 * calls the same Focus directly, without a tap.
 */
using System.Numerics;
using Gallery.Roles;
using zub;
using zub.game.evt;
using zub.util;

namespace Gallery.Actors;

/// <summary>Five keepers on the slots of a line-up. A tap brings the camera close to one, the button back.</summary>
internal static class LineUp
{
    private const int NameHeight = 125;

    /// <summary>
    /// Slot, name and figure share one index, so this list and the names must keep the same length
    /// and order.
    /// </summary>
    private static readonly Vector3[] slots = [new(-2.4f, 0, 0), new(0, 0, -1.2f), new(2.4f, 0, 0), new(-1.3f, 0, 3), new(1.3f, 0, 3)];

    private static readonly string[] names = ["长竿", "镰刀", "灯笼", "铁锤", "纸鸢"];

    [GalleryScene("line-up")]
    private static void Far() => Build();

    [GalleryScene("line-up-near")]
    private static void Close()
    {
        var second = Build();
        // The new objects get two frames before the focus, and sixty more pass afterwards, so the
        // scene opens in the near view.
        Runner.Ticks(2);
        Focus(second);
        Runner.Ticks(60);
    }

    private static FakeRoleCtrl Build()
    {
        var camera = Heroes.Light(new Vector3(0, 12, -24), new Vector3(0, 0.9f, 1), 20);
        (camera.Orthographic, camera.OrthoSize) = (true, 6.5f);
        var canvas = Panel.OpenOver(camera).Transform;
        var touch = camera.Object.Add<TouchPos>();
        var cast = new Cast();
        var models = new FakeRoleCtrl[slots.Length];
        for (var i = 0; i < slots.Length; i++) models[i] = Put(cast, canvas, i);
        // Messages carry the role id, which starts at 1, while the array starts at 0: id 3 means
        // models[2].
        Messenger.AddListener<int, int>(SceneEventType.SHOW_FIGHT_HERO, (id, _) => Focus(models[id - 1]));
        Messenger.AddListener<int, bool, bool>(SceneEventType.SHOW_PREPARE_TITLE, (id, isShown, begins) =>
        {
            if (isShown && begins) models[id - 1].mFollowPrepare!.y = NameHeight;
        });
        Panel.PutImage(canvas, Panel.Frame, 275, 1210, 200, 80, ImageKind.Sliced).Object.Add<Button>().Clicked.Add(touch.QuitFocus);
        Panel.PutText(canvas, "返回", 275, 1210, 200, 80, 34).Alignment = 4;
        // The interface camera draws only this layer and the scene's camera leaves it out, so the
        // change waits until names and button are on the canvas.
        SceneUtil.ChangeLayers(canvas.Object, Panel.OverScene);
        return models[1];
    }

    /// <summary>So close, the head is larger, and the name stands higher.</summary>
    private static void Focus(FakeRoleCtrl hero)
    {
        // This height stays until a title message with both flags set brings back NameHeight.
        hero.mFollowPrepare!.y = 310;
        hero.FocusOnTheTarget();
    }

    private static FakeRoleCtrl Put(Cast cast, Transform canvas, int i)
    {
        var model = cast.Put(i, slots[i], 180).Object;
        SceneUtil.ChangeLayers(model, 13);
        var body = model.Add<CapsuleCollider>();
        (body.Center, body.Radius, body.Height) = (new Vector3(0, 0.9f, 0), 0.7f, 2);
        // The role id is the index plus one, which the message listeners undo. The position lies
        // 0.9 above the slot, level with the middle of the collider.
        var hero = model.Add<FakeRoleCtrl>();
        (hero.RoleId, hero.RoleType, hero.Position, hero.nearSize) = (i + 1, FakeRoleCtrl.Hero, slots[i] + new Vector3(0, 0.9f, 0), 2.4f);

        var title = Panel.PutText(canvas, names[i], 0, 0, 240, 60, 44);
        title.Alignment = 4;
        hero.mFollowPrepare = title.Object.Add<UIFollowPrepare>();
        hero.mFollowPrepare.y = NameHeight;
        return hero;
    }
}
