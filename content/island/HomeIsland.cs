/*
 * Builds the home scene in two steps. AddTo first bakes the meshes, one set for day and one for
 * night because the light is painted into their colours, and then Compose sets up the objects that
 * show them. The two halves meet only through mesh names, which AddTo's local Add and Compose's
 * local Put each put together for themselves. Compose returns three separate roots: camera and
 * light, the scenery with both hours, and the keepers.
 */
using System.Numerics;
using Builder;
using Content.Art;
using Content.Models;
using Content.Models.Motions;
using Engine;
using SkiaSharp;
using zub.view;

namespace Content.Island;

/// <summary>The players' home: an island whose keepers walk about, below a tower that must never go dark.</summary>
internal static class HomeIsland
{
    /// <summary>
    /// Used twice, for painting the boat's colours and for placing its object; both must agree, or
    /// its light would belong to another spot.
    /// </summary>
    private static readonly Vector3 boatPlace = new(3.4f, Ground.SeaLevel, -7.9f);

    private static readonly Vector3[] floats =
    [
        new(-4.2f, Ground.SeaLevel, -11.4f), new(-0.3f, Ground.SeaLevel, -11.6f), new(3.9f, Ground.SeaLevel, -11), new(-2.2f, Ground.SeaLevel, -13.4f), new(2, Ground.SeaLevel, -13.8f),
        new(4.6f, Ground.SeaLevel, -8), new(-5.2f, Ground.SeaLevel, -8.4f), new(0.5f, Ground.SeaLevel, -15.6f), new(-7.5f, Ground.SeaLevel, -10), new(8, Ground.SeaLevel, -9.4f),
    ];

    private static readonly Vector3[] flyers =
    [
        new(-7.5f, 9.5f, 16), new(7.6f, 12.5f, 18), new(-3.6f, 13.6f, 24), new(10.5f, 8.4f, 26), new(-13, 14, 30), new(5.4f, 17, 32), new(-8.6f, 18.5f, 38), new(15, 16, 40),
    ];

    /// <summary>Ways on the flat ground, one a keeper; they never cross, so nobody walks through another.</summary>
    private static readonly Vector3[][] walks =
    [
        [new(-4.2f, 0, -1.4f), new(-3.2f, 0, -2), new(-4.6f, 0, -2.2f)],
        [new(-2.8f, 0, 0.6f), new(-1.9f, 0, 0.3f)],
        [new(0.6f, 0, -0.8f), new(1.1f, 0, -1.7f), new(-0.2f, 0, -1.4f)],
        [new(2.5f, 0, 0.6f), new(2.3f, 0, -0.5f)],
        [new(-2.2f, 0, -3.1f), new(-1.6f, 0, -2.2f), new(-2.6f, 0, -2.4f)],
        [new(-0.7f, 0, 1), new(0.3f, 0, 0.9f)],
    ];

    public static void AddTo(PackageDraft package)
    {
        package.Materials("content/island/materials");
        foreach (var hour in (Hour[])[Hour.Day, Hour.Night])
        {
            // Each hour gets a scenery of its own, so lamps and spots of one never end up in the
            // other.
            var scenery = new Scenery(hour);
            Ground.Add(scenery.Land);
            // Ground and landmarks must be in the scenery before the meshes below are taken from
            // it.
            Landmarks.Add(scenery);
            Add("horizon", Surroundings.Horizon(scenery));
            Add("land", scenery.ToMesh());
            Add("sea", Surroundings.Sea(hour, Ground.Inland));
            // The boat is baked around its own zero point so that it can rock by itself. Adding
            // boatPlace makes Paint colour each point as if it were already on the water.
            Add("boat", Boat().Bake((point, front, colour) => scenery.Paint(point + boatPlace, front, colour)));
            Add("spots", scenery.Spots.ToMesh());

            // Gives names such as "island_night_sea"; Put has to arrive at the same ones.
            void Add(string name, Mesh mesh) => package.Mesh($"island_{hour.Name}_{name}", mesh);
        }
        // Drifters have no hour in their names, because Compose shows one set only, below the
        // night.
        Surroundings.AddDrifters(package, "island_floats", floats, 0.62f);
        Surroundings.AddDrifters(package, "island_flyers", flyers, 1.5f);
        package.Scene("scene_main", Compose(package));
    }

    private static SceneObject[] Compose(PackageDraft package)
    {
        var root = SceneObject.Template("scene_main");
        var eye = SceneObject.Template("Camera", root);
        eye.Tag = "MainCamera";
        eye.Transform.LocalEuler = new Vector3(17, 0, 0);
        var camera = eye.Add<Camera>();
        (camera.Near, camera.Far, camera.Background, camera.Depth) = (0.5f, 260, Palette.Night.ToUi(), 0.5f);
        camera.CullingMask = SceneLayers.OfWorld;
        var look = eye.Add<SceneryCamera>();
        (look.Focus, look.LowestFocus, look.HighestFocus) = (new(0.2f, 0.2f), new(-6, -5), new(6, 3));
        (look.Distance, look.Nearest, look.Farthest, look.Breadth) = (24.5f, 9, 28, 28);

        var light = SceneObject.Template("Light", root);
        light.Transform.LocalEuler = new Vector3(56, 28, 0);
        var lamp = light.Add<Light>();

        // An empty object that marks a point 2 above the hill. The tower that is seen is part of
        // the land mesh.
        SceneObject.Template("Tower", root).Transform.LocalPosition = Ground.Hill + new Vector3(0, 2, 0);

        var scenery = SceneObject.Template("Scene Prefab");
        var (day, night) = (Land(Hour.Day), Land(Hour.Night));
        // Floats and flyers hang below the night object, so they vanish with it by day.
        Drift("Floats", new(0.25f, 0.03f, 0.1f), 11);
        Drift("Flyers", new(0.5f, 0.8f, 0), 17);
        // The scene starts at night: only the day is hidden, and the light's first direction is
        // the one in the night's setting.
        day.SetActive(false);
        var hours = scenery.Add<MainSceneLight>();
        hours.sceneLight = lamp;
        // Start times are in seconds: 6 hours are 21600, 18 hours are 64800. Each setting names
        // the land that belongs to it.
        hours.settingList =
        [
            new MainSceneLightSetting { startTime = 6 * 3600, mainEffect = day, lightRot = new(50, 32, 0), lightColor = new Color(1, 0.98f, 0.92f, 1), lightIntensity = 1.12f },
            new MainSceneLightSetting { startTime = 18 * 3600, mainEffect = night, lightRot = new(56, 28, 0), lightColor = new Color(1, 0.94f, 0.84f, 1), lightIntensity = 1 },
        ];

        var keepers = SceneObject.Template("Keepers");
        // Walks and keepers are paired by index, so every walk added needs a keeper at the same
        // place in Keepers.All.
        for (var i = 0; i < walks.Length; i++)
        {
            var keeper = Keepers.All[i].ComposeArmed(package);
            keeper.Transform.SetParent(keepers.Transform);
            keeper.Transform.LocalPosition = walks[i][0];
            // Turns of 155, 180 and 205 degrees in rotation, so the keepers don't all look the
            // same way.
            keeper.Transform.LocalEuler = new Vector3(0, 180 + 25 * (i % 3 - 1), 0);
            // Speed runs from 0.6 to 0.8 and rest from 2.5 to 6 seconds, which keeps the keepers
            // out of step. The pace grows with the keeper's size, as a larger body covers more
            // ground with the same motion.
            var stroll = keeper.Add<Stroll>();
            (stroll.Places, stroll.Speed, stroll.Pace, stroll.RestSeconds) = (walks[i], 0.6f + 0.04f * i, HeroMotions.Stroll.Speed * Keepers.All[i].Size, 2.5f + i * 0.7f);
        }
        return [root, scenery, keepers];

        SceneObject Land(Hour hour)
        {
            var land = SceneObject.Template(hour.Name, scenery);
            Put(land, "Horizon", "land", hour.Name + "_");
            Put(land, "Land", "land", hour.Name + "_");
            Put(land, "Sea", "sea", hour.Name + "_");
            Put(land, "Spots", "glow", hour.Name + "_");
            var boat = Put(land, "Boat", "land", hour.Name + "_");
            boat.Transform.LocalPosition = boatPlace;
            boat.Transform.LocalEuler = new Vector3(0, 35, 0);
            // Only the boat gets this, which is why it is an object apart from the land.
            var rocking = boat.Add<Sway>();
            (rocking.Move, rocking.Turn, rocking.Seconds) = (new(0, 0.06f, 0), new(2, 3, 4), 4.2f);
            return land;
        }

        void Drift(string name, Vector3 way, float seconds)
        {
            var drift = Put(night, name, "land").Add<Sway>();
            (drift.Move, drift.Seconds) = (way, seconds);
            // The glow is a child of the drifting object, so it moves along without a Sway of its
            // own.
            Put(drift.Object, name + "_Glow", "glow");
        }

        // The mesh name comes from the object's name in lower case: "Sea" with "day_" asks for
        // "island_day_sea". Renaming an object therefore changes the mesh it looks for.
        SceneObject Put(SceneObject parent, string name, string material, string hour = "") =>
            package.Shape(name, parent, "island_" + hour + name.ToLowerInvariant(), material);
    }

    public static Clay Boat()
    {
        SKColor hull = new(0xB8, 0x60, 0x4E), inside = new(0x8A, 0x5A, 0x46);
        var clay = new Clay();
        // A lathe makes round things; this scale presses the hull to 0.62 across and draws it out
        // to 1.4 along. The parts below use the plain clay and keep their own measures.
        var shell = clay.Sized(0.62f, 1, 1.4f);
        // The outline climbs the outside to the rim at 0.34 and comes back down inside to 0.16,
        // which leaves the boat hollow.
        shell.Lathe(hull, 10, (0.5f, -0.2f), (0.9f, 0.3f), (0.98f, 0.34f), (0.86f, 0.34f), (0.68f, 0.16f));
        clay.At(0, 0.2f, 0.3f).Box(inside, 0.95f, 0.06f, 0.3f);
        clay.Rod(inside, 0.05f, new(0, 0, -0.5f), new(0, 2.3f, -0.5f));
        clay.At(0.04f, 0.75f, -0.5f).Turned(y: 24).Plate(new(0xFF, 0xE6, 0xC0), 0.03f, (0.05f, 0), (0.05f, 1.45f), (1.25f, 0.1f));
        clay.At(0, 0.5f, 1.05f).Lathe(Figure.Shining(Palette.Gold), 7, (0.08f, 0), (0.15f, 0.1f), (0.15f, 0.22f), (0.08f, 0.32f));
        return clay;
    }
}
