/*
 * Checks the extension methods on strings, vectors and lists with small values. The cases share no
 * state, and only the last one touches the disk, in a temporary folder that it deletes.
 */
using System.Numerics;
using zub;

namespace Client.Tests.core;

public sealed class ExtensionTests
{
    [Theory]
    [InlineData("12 -3.5 7. 0.25 -0", true)]
    [InlineData(".5 +1 - 1e3 1.2.3 --1 ١ 5\n", false)]
    public void Decimal_numbers_are_told_from_other_texts(string texts, bool areNumbers)
    {
        // A point may end a number but not begin it; a plus sign, an exponent, a digit of another
        // script and a closing line break are refused.
        Assert.All(texts.Split(' '), text => Assert.Equal(areNumbers, text.IsNum()));
        Assert.False("".IsNum());
    }

    [Fact]
    public void Angles_become_whole_degrees_of_one_turn()
    {
        // Fractions go up before the turn is taken off: 359.2 becomes 360 and then 0.
        Assert.Equal(new Vector3(330, 0, 0), new Vector3(-30, 360, 359.2f).ClampAngle());
        Assert.Equal(new Vector3(11, 0, 0), new Vector3(10.5f, 0, 0).ClampAngle());
    }

    [Fact]
    public void Vectors_turn_as_the_scene_does()
    {
        // The axis has length 2 to show that only its direction counts.
        var turned = Vector3.UnitZ.Rotate(new Vector3(0, 2, 0), 90);
        Assert.True(Vector3.Distance(Vector3.UnitX, turned) < 1e-6);
    }

    [Fact]
    public void Lists_are_cut_and_compared()
    {
        string[] letters = ["a", "b", "c", "d"];
        Assert.Equal(["b", "c", "d"], letters.Slice(1));
        Assert.Equal(["b", "c"], letters.Slice(1, 3));
        Assert.Equal("终点索引大于起始索引", Assert.Throws<ArgumentException>(() => letters.Slice(3, 1)).Message);

        var list = letters.ToList();
        List<int> places = [0, 2];
        // Places refer to the list before the call; removing 0 first and then 2 would take d
        // instead of c.
        list.RemoveRange(places);
        Assert.Equal(["b", "d"], list);

        Assert.Equal("a", ((string[])["a", "", ""]).ToString(','));
        var both = ((int[])[1, 2, 3]).Pick([2, 4, 2], (x, y) => x == y, out var onlyFirst, out var onlySecond);
        // The 2 comes twice because the second list holds it twice.
        Assert.Equal([2, 2], both);
        Assert.Equal([1, 3], onlyFirst);
        Assert.Equal([4], onlySecond);
    }

    [Fact]
    public void A_text_is_written_into_a_new_folder()
    {
        var folder = Path.Combine(Path.GetTempPath(), Guid.NewGuid().ToString("N"));
        var path = folder + "/deep/file.txt";
        Assert.Equal("", path.ReadAllText());
        path.WriteAllText("灯");
        // Three bytes are the character alone, without a byte order mark.
        Assert.Equal([0xE7, 0x81, 0xAF], File.ReadAllBytes(path));
        path.DeleteFile();
        path.DeleteFile();
        Assert.Empty(Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
        Directory.Delete(folder, true);
    }
}
