/*
 * Reserves and frees rectangles in the layers of PictureArray and checks that they stay apart and
 * that room is reused. PictureArray is static, so its state is shared by the tests, and what is
 * reserved in one can still be there in the next. Pictures and glyphs are reserved by use, and
 * Clear empties the layers of one use.
 */
namespace Engine.Tests.render;

[Collection("engine")]
public sealed class PictureArrayTests : IDisposable
{
    public PictureArrayTests() => Runner.Open(RunMode.NoWindow, 100, 100, "");

    [Fact]
    public void Places_never_overlap_and_freed_room_is_used_again()
    {
        var random = new Random(7);
        var taken = new List<PicturePlace>();
        var layersAtMost = 0;
        for (var round = 0; round < 3000; round++)
        {
            // From here on each round frees one place before it takes one, so the number taken
            // stays at 151.
            if (taken.Count > 150)
            {
                var at = random.Next(taken.Count);
                PictureArray.Free(taken[at]);
                taken.RemoveAt(at);
            }
            taken.Add(PictureArray.Reserve(random.Next(1, 300), random.Next(1, 300), PictureUse.Pictures)!.Value);
            // The load is steady by now, so the remaining 2399 rounds may add one layer at most if
            // freed room is really used again.
            if (round == 600) layersAtMost = PictureArray.LayerCount + 1;
        }

        foreach (var place in taken)
        {
            Assert.True(place.X > 0 && place.Y > 0 && place.X + place.Width < PictureArray.LayerSize && place.Y + place.Height < PictureArray.LayerSize);
            // The comparisons include equality, so places that merely touch count as overlapping;
            // the single match allowed is the place itself.
            Assert.Single(taken, other => other.Layer == place.Layer
                && other.X <= place.X + place.Width && place.X <= other.X + other.Width
                && other.Y <= place.Y + place.Height && place.Y <= other.Y + other.Height);
        }
        Assert.InRange(PictureArray.LayerCount, 1, layersAtMost);
    }

    [Fact]
    public void Glyphs_are_forgotten_alone()
    {
        // Those of earlier scenes, which would have left holes.
        PictureArray.Clear(PictureUse.Glyphs);
        var picture = PictureArray.Reserve(1000, 1000, PictureUse.Pictures)!.Value;
        var version = PictureArray.GlyphVersion;
        var glyph = PictureArray.Reserve(20, 20, PictureUse.Glyphs)!.Value;
        PictureArray.Clear(PictureUse.Glyphs);

        Assert.NotEqual(picture.Layer, glyph.Layer);
        Assert.NotEqual(version, PictureArray.GlyphVersion);
        // The same place comes back, which shows that the cleared layer is filled from its start.
        Assert.Equal(glyph, PictureArray.Reserve(20, 20, PictureUse.Glyphs));
        Assert.NotEqual(picture, PictureArray.Reserve(1000, 1000, PictureUse.Pictures));
        Assert.Null(PictureArray.Reserve(1025, 10, PictureUse.Pictures));
    }

    public void Dispose() => Runner.Close();
}
