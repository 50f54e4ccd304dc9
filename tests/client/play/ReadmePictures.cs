/*
 * Plays one game from the sign-in to a battle, keeps a picture at four stops and writes them side
 * by side as one JPEG. The test runs only when it is asked for explicitly, and skips itself unless
 * LANTERN_PICTURES names the file to write. The order of the Take calls is the order in the strip,
 * since Save places the list from left to right.
 */
using Engine;
using SkiaSharp;

namespace Client.Tests.play;

/// <summary>Takes the strip of pictures at the head of the README; <c>tools/pictures</c> runs it.</summary>
[Collection("engine")]
public sealed class ReadmePictures
{
    private const int Width = 300, Height = 534, Gap = 12;

    [Fact(Explicit = true)]
    public void The_game_is_shown_from_the_login_to_a_battle()
    {
        var target = Environment.GetEnvironmentVariable("LANTERN_PICTURES");
        Assert.SkipWhen(string.IsNullOrEmpty(target), "No file is named for the pictures.");

        var pictures = new List<SKBitmap>();
        using var game = new Game();
        game.SignIn("ada");
        LuaManager.Instance!.luaState!.DoString("require('service/Language').Next()");
        game.Pass(1);
        Take();
        game.EnterIsland();
        game.Pass(3);
        Take();
        game.Press("jaxo_mainui", "Foot/Sail");
        game.Until("chart", () => game.Shows("chart") && !game.Shows("jaxo_mainui"));
        game.Pass(2);
        Take();
        game.Press("chart", "Panel/Sail");
        game.Press("line_up", "Choice/Begin");
        game.Until("battle", () => game.Shows("battle"));
        game.Pass(9);
        Take();
        Save(pictures, target!);

        void Take() => pictures.Add(SKBitmap.Decode(Runner.Picture().Encode()));
    }

    private static void Save(List<SKBitmap> pictures, string file)
    {
        // Each picture brings a gap along and the last gap is taken off again: four pictures give
        // 4 * 312 - 12 = 1236 pixels.
        using var strip = new SKBitmap(pictures.Count * (Width + Gap) - Gap, Height);
        using (var canvas = new SKCanvas(strip))
        {
            // Nothing is drawn on the gaps later, so they keep this white.
            canvas.Clear(SKColors.White);
            foreach (var (i, picture) in pictures.Index())
            {
                using var image = SKImage.FromBitmap(picture);
                canvas.DrawImage(image, SKRect.Create(i * (Width + Gap), 0, Width, Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            }
        }
        using var encoded = strip.Encode(SKEncodedImageFormat.Jpeg, 88);
        File.WriteAllBytes(file, encoded.ToArray());
    }
}
