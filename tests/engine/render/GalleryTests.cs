/*
 * Opens gallery scenes, lets them run for some ticks and judges the picture that Runner returns.
 * The theory takes its names from the catalogue, so a scene listed there is tested without a
 * change here. The other tests turn world places into pixels with the main camera and compare
 * single colours. Note collects errors from the constructor on, so that those logged while a scene
 * opens count too.
 */
using System.Numerics;
using Gallery;

namespace Engine.Tests.render;

/// <summary>Draws every scene of the gallery and keeps the pictures in <c>artifacts/gallery</c> for whoever wants to look.</summary>
[Collection("engine")]
public sealed class GalleryTests : IDisposable
{
    /// <summary>
    /// Three levels above the directory of the test binaries, so the place depends on the depth of
    /// the build output.
    /// </summary>
    private static readonly string folder = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../gallery"));

    private readonly List<string> errors = [];

    public GalleryTests() => Log.OnAny += Note;

    public static IEnumerable<object[]> Scenes => Catalogue.Names.Select(name => new object[] { name });

    [Theory]
    [MemberData(nameof(Scenes))]
    public void A_scene_draws_something_without_an_error(string name)
    {
        Catalogue.Open(name);
        Runner.Ticks(10);
        var picture = Runner.Picture();
        // Some load their packages first.
        Patience.Until(() => HasContent(picture), () =>
        {
            Runner.Tick();
            picture = Runner.Picture();
        });
        // Saved before the assertions, so that the picture of a failing scene can be looked at as
        // well.
        Photo.Save(picture, Path.Combine(folder, name + ".png"));

        Assert.Empty(errors);
        Assert.NotEqual(0, Draw.Stats.DrawCalls);
    }

    [Fact]
    public void What_a_camera_films_stands_upright_wherever_it_is_shown()
    {
        Catalogue.Open("cameras");
        Runner.Ticks(10);
        var picture = Runner.Picture();
        foreach (var place in Gallery.Cameras.Places)
        {
            // One unit below the centre must be gold and one above must not, which a picture
            // standing on its head would turn round.
            Assert.Equal(Shapes.Gold, At(place - Vector2.UnitY));
            Assert.NotEqual(Shapes.Gold, At(place + Vector2.UnitY));
        }

        Color At(Vector2 place)
        {
            var at = Camera.Main!.WorldToScreen(new Vector3(place, 0));
            return picture.Pixel((int)at.X, (int)at.Y);
        }
    }

    [Fact]
    public void The_closest_value_counts()
    {
        Catalogue.Open("values");
        Runner.Ticks(2);
        var picture = Runner.Picture();
        Assert.All(Values.Spots, spot =>
        {
            var at = Camera.Main!.WorldToScreen(spot.At);
            Assert.True(picture.Pixel((int)at.X, (int)at.Y) == spot.Expected, spot.Rule);
        });
    }

    [Fact]
    public void In_the_dark_only_the_units_of_a_skill_stay_bright()
    {
        var bright = Sample(default);
        var dark = Sample(new Color(0, 0, 0, 0.8f));

        Assert.Equal(Shapes.Gold, bright.Before);
        Assert.Equal((bright.Before, bright.Aside), (dark.Before, dark.Aside));
        Assert.Equal(dark.Wall, dark.Hidden);
        // Black with an alpha of 0.8 leaves a fifth of the wall's brightness: a green of 0.5
        // becomes 0.1, and 0.09 to 0.11 passes.
        Assert.InRange(dark.Wall.G, bright.Wall.G * 0.18f, bright.Wall.G * 0.22f);

        static (Color Before, Color Aside, Color Hidden, Color Wall) Sample(Color dark)
        {
            // Runs twice in one test, so the engine of the previous sample has to be closed before
            // the next opens.
            Runner.Close();
            Runner.Open(RunMode.Window, 300, 300, "");
            Darkening.Build(dark);
            Runner.Ticks(2);
            var picture = Runner.Picture();
            return (At(Darkening.Before), At(Darkening.Aside), At(Darkening.Hidden), At(Darkening.Wall));

            Color At(Vector3 place)
            {
                var at = Camera.Main!.WorldToScreen(place);
                return picture.Pixel((int)at.X, (int)at.Y);
            }
        }
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep this instance and go on filling its list
        // during later tests.
        Log.OnAny -= Note;
        Runner.Close();
    }

    /// <summary>
    /// Compares each pixel with the first of its own row, so a picture made only of evenly coloured
    /// rows counts as empty.
    /// </summary>
    private static bool HasContent(Texture picture) =>
        Enumerable.Range(0, picture.Height).Any(y => Enumerable.Range(1, picture.Width - 1).Any(x => picture.Pixel(x, y) != picture.Pixel(0, y)));

    private void Note(string text, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) errors.Add(text);
    }
}
