/*
 * Checks the file formats of Varden on a temporary file that Dispose deletes. LoadXml reads
 * enciphered XML only, while CreateXml writes it plain, so the two are not a pair. ToJson and
 * ToObject are one.
 */
using zub;

namespace Client.Tests.core;

public sealed class SettingFileTests : IDisposable
{
    /// <summary>Enciphered by another program with the key of the sample deployment.</summary>
    private const string Enciphered =
        "65HDUNmdKDpqwDQGEWZ61Na+2LZb1V6O9GaPQkAw4zZ1xdrUgQuywK6OR7mO98AgmU9bUp091r2KqjhdBlJpaVbHHUdufDleavOz2OOh9DK7GJhV34Ux+viR9PoaPwlliCouCbHLuQLrRIfOszSj7A==";

    private readonly string path = Path.GetTempFileName();

    public void Dispose() => File.Delete(path);

    [Fact]
    public void An_enciphered_file_is_read_and_a_plain_one_is_refused()
    {
        File.WriteAllText(path, Enciphered);
        var read = Varden.LoadXml<SettingFile>(path)!;
        Assert.Equal(("灯", 7), (read.name, read.level));

        // What is written here starts with "<", a character that Base64 does not have, so reading
        // it back ends in a FormatException.
        Varden.CreateXml(path, read);
        Assert.StartsWith("<?xml", File.ReadAllText(path));
        Assert.Throws<FormatException>(() => Varden.LoadXml<SettingFile>(path));
    }

    [Fact]
    public void A_text_file_comes_back()
    {
        Varden.ToJson(path, new SettingFile { name = "灯", level = 7 });
        Assert.Equal(7, Varden.ToObject<SettingFile>(path)!.level);
    }

    public sealed class SettingFile
    {
        public string name = "";
        public int level;
    }
}
