/*
 * Takes a dialog apart in every order and checks that no frame shows a wrong colour on the way.
 * The constructor sets up a film camera that draws a gold square into a texture, and a canvas with
 * two images: the model showing that texture and a badge with its own. Tests destroy parts, run
 * frames and read pixels through ColorAt. The nested Ending component lets a part be destroyed
 * from within a frame.
 */
using System.Numerics;
using Gallery;

namespace Engine.Tests.render;

/// <summary>A dialog shows a model through a texture, and a picture of its own; both lie over a dark screen.</summary>
[Collection("engine")]
public sealed class ClosingDialogTests : IDisposable
{
    private static readonly string[] orders = ["tci", "tic", "cti", "cit", "itc", "ict"];

    private readonly SceneObject film;
    private readonly Camera eye;
    private readonly RawImage model;
    private readonly RawImage badge;

    public ClosingDialogTests()
    {
        Runner.Open(RunMode.Window, 200, 200, "");
        // With an empty culling mask this camera draws only its dark background, so the gold
        // square can reach the screen only through the texture.
        var screen = Shapes.Put<Camera>("screen", new Vector3(0, 0, -100));
        (screen.CullingMask, screen.Background) = (0, Shapes.Night);
        Shapes.PutSprite(Shapes.Square, Shapes.Gold, Vector3.Zero, 10);
        film = new SceneObject("film");
        film.Transform.Position = new Vector3(0, 0, -5);
        eye = film.Add<Camera>();
        (eye.Orthographic, eye.Depth, eye.Target) = (true, 1, new RenderTexture(100, 100));

        // In a picture 200 wide, offsets of -50 and 50 put the images' centres at pixels 50 and
        // 150. Each is 80 wide, so pixel 5 lies outside both.
        var canvas = new SceneObject("canvas").Add<Canvas>();
        (model, badge) = (Show(eye.Target, -50), Show(Badge(Shapes.Gold), 50));

        RawImage Show(Texture texture, float x)
        {
            var rect = new SceneObject("image", canvas.Transform, rect: true).Rect!;
            (rect.anchoredPosition, rect.sizeDelta) = (new Vector2(x, 0), new Vector2(80, 80));
            var image = rect.Object.Add<RawImage>();
            image.Texture = texture;
            return image;
        }
    }

    /// <summary>
    /// Six orders, each between frames and within one, make twelve cases.
    /// </summary>
    public static TheoryData<string, bool> Orders => [.. from order in orders from late in new[] { false, true } select (order, late)];

    /// <param name="order">Texture, camera and image by their first letters.</param>
    /// <param name="isLate">Whether each goes in the middle of the drawing instead of between two frames.</param>
    [Theory]
    [MemberData(nameof(Orders))]
    public void Nothing_flashes_in_whatever_order_its_parts_go(string order, bool isLate)
    {
        Runner.Ticks(3);
        Assert.Equal((Shapes.Gold, Shapes.Gold, Shapes.Night), (ColorAt(50), ColorAt(150), ColorAt(5)));

        // The component must outlive the parts, so it sits on the scene's first root and not on
        // the film, which is destroyed along the way.
        var end = film.Scene!.Roots[0].Add<Ending>();
        foreach (var part in order)
        {
            end.Next = () => Life.Destroy(part switch { 't' => eye.Target, 'c' => film, _ => model.Object });
            // Running it now also clears Next, so BeforeRender finds nothing left to do in the
            // following tick. Otherwise the part goes during that tick.
            if (!isLate) end.Run();
            for (var frame = 0; frame < 2; frame++)
            {
                Runner.Tick();
                // The model may still show its last picture or already be gone, but white or any
                // other colour counts as a flash. The badge must not change at all.
                Assert.Contains(ColorAt(50), (Color[])[Shapes.Gold, Shapes.Night]);
                Assert.Equal((Shapes.Gold, Shapes.Night), (ColorAt(150), ColorAt(5)));
            }
        }
        Assert.Equal(Shapes.Night, ColorAt(50));
    }

    [Fact]
    public void A_destroyed_picture_is_neither_white_nor_another_one_that_takes_its_place()
    {
        Runner.Ticks(2);
        Life.Destroy(badge.Texture);
        // The new texture is made right after the old one is destroyed and could take over its
        // place. The badge must then show nothing, not the coral picture.
        model.Texture = Badge(Shapes.Coral);
        Runner.Tick();
        Assert.Equal((Shapes.Coral, Shapes.Night), (ColorAt(50), ColorAt(150)));

        // A texture that was never given is drawn as plain white, unlike one that was destroyed.
        badge.Texture = null;
        Runner.Tick();
        Assert.Equal(Color.White, ColorAt(150));
    }

    public void Dispose() => Runner.Close();

    private static Texture Badge(Color color) => Shapes.Paint(32, c => c.Clear(new SkiaSharp.SKColor((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255))));

    private static Color ColorAt(int x) => Runner.Picture().Pixel(x, 100);

    private sealed class Ending : Component
    {
        public Action? Next { get; set; }

        public void Run()
        {
            // Next is dropped after its call, so each action runs once however often Run is
            // called.
            Next?.Invoke();
            Next = null;
        }

        protected override void BeforeRender() => Run();
    }
}
