/*
 * Checks that bytes, texts and archives survive packing, and that damaged input is turned down.
 * The byte and text tests pack something, read it back, then feed streams made elsewhere. The
 * archive tests let Archive write a zip file into the test's folder and have Unpack spread it.
 * xUnit creates a new instance for each test case, so the folder is made afresh each time and
 * Dispose removes it with all its contents.
 */
using System.IO.Compression;
using System.Text;
using CommonLib.zlib;
using Engine;
using util;

namespace Client.Tests.core;

/// <summary>
/// Classes of one xUnit collection run one after the other, which matters because they share the
/// static state and data folder of the engine.
/// </summary>
[Collection("engine")]
public sealed class PackTests : IDisposable
{
    private readonly string folder = Directory.CreateDirectory(Folders.Data + "/pack").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Bytes_come_back_and_damaged_input_gives_nothing()
    {
        // An empty array, a single byte and a longer run.
        foreach (var length in (int[])[0, 1, 5000])
        {
            // The cast keeps the low eight bits, so 15 gives 225 and 16 gives 0.
            var data = Enumerable.Range(0, length).Select(i => (byte)(i * i)).ToArray();
            var packed = ZlibUtil.Compress(data)!;
            // 0x78 is the usual first byte of a zlib stream. Raw deflate data has no such header.
            Assert.Equal(0x78, packed[0]);
            Assert.Equal(data, ZlibUtil.Decompress(packed));
            // The last four bytes are the checksum, so cutting five also takes one byte of the
            // compressed data, even from the empty array's stream.
            Assert.Null(ZlibUtil.Decompress(packed[..^5]));
        }
        Assert.Null(ZlibUtil.Decompress([1, 2, 3]));
        Assert.Null(ZlibUtil.Decompress(null));
        Assert.Null(ZlibUtil.Compress(null));
    }

    [Theory]
    [InlineData("78dacb49cc2b492dca53c841a3338b735219fe0300b6480be9")]
    [InlineData("7801011e00e1ff6c616e7465726e206c616e7465726e206c616e7465726e2069736c6500ffb6480be9")]
    public void Streams_of_other_programs_are_read(string packed)
    {
        var bytes = Convert.FromHexString(packed);
        Assert.Equal([.. "lantern lantern lantern isle\0"u8, 0xff], ZlibUtil.Decompress(bytes));
        // The last byte belongs to the checksum, so the data itself is still intact. Getting null
        // shows that the checksum is compared.
        bytes[^1] ^= 1;
        Assert.Null(ZlibUtil.Decompress(bytes));
    }

    [Fact]
    public void A_text_packed_by_another_program_is_read() =>
        Assert.Equal("灯屿 lantern lantern", ZipUtil.GetStringByString("H4sIAAAAAAACA3veuP7pxv0KOYl5JalFeTAaAOKxaQAWAAAA"));

    [Fact]
    public void Texts_come_back_as_gzip_in_base64()
    {
        const string text = "灯屿 & <b>lanterns</b>";
        var packed = ZipUtil.GZipCompressString(text);
        // Gzip starts with the bytes 1F 8B 08, and these three give exactly the four Base64
        // characters H4sI.
        Assert.StartsWith("H4sI", packed);
        Assert.Equal(text, ZipUtil.GetStringByString(packed));
        Assert.Equal("", ZipUtil.GZipDecompressString(null));
    }

    [Fact]
    public void Rows_are_read_from_packed_xml_and_document_types_are_refused()
    {
        var rows = ZipUtil.GetDatasetByString(ZipUtil.GZipCompressString("<d><hero><id>1</id></hero><hero><id>2</id></hero><isle name='a'/></d>"));
        // Elements of the same name are rows of one table, so two heroes make one entry. An
        // attribute becomes a column just as a child element does.
        Assert.Equal(["hero", "isle"], rows.Tables);
        // Row 2 of hero does not exist, as rows count from 0, and gives null instead of an
        // exception.
        Assert.Equal(("2", "a", null), (rows.Value("hero", 1, "id"), rows.Value("isle", 0, "name"), rows.Value("hero", 2, "id")));
        var unsafeText = "<!DOCTYPE d [<!ENTITY e SYSTEM 'file:///etc/passwd'>]><d><hero><id>&e;</id></hero></d>";
        Assert.Throws<System.Xml.XmlException>(() => ZipUtil.GetDatasetByString(ZipUtil.GZipCompressString(unsafeText)));
    }

    /// <summary>
    /// The folder is named after the first character of the file's own name, not of its path:
    /// sub/deep/x.dat goes to x, not to s. With keepPath the path follows below that folder.
    /// </summary>
    [Theory]
    [InlineData(false, "x/x.dat a/ab.txt")]
    [InlineData(true, "x/sub/deep/x.dat a/ab.txt")]
    public async Task An_archive_is_spread_over_folders_by_first_character(bool keepPath, string expected)
    {
        var progress = new List<float>();
        var archive = Archive("sub/deep/x.dat", "sub/", "ab.txt");
        Assert.True(await ZlibUtil.Unpack(archive, folder + "/out", progress.Add, keepPath));
        foreach (var file in expected.Split(' ')) Assert.Equal(10_000, new FileInfo(folder + "/out/" + file).Length);
        // Reports rise up to the last but one and may pass 1. The closing report is 1 again, so
        // the whole list would not be in order.
        Assert.Equal(progress.SkipLast(1).Order(), progress.SkipLast(1));
        Assert.True(progress.Max() > 1);
        Assert.Equal(1, progress[^1]);
    }

    [Theory]
    [InlineData("../x.dat")]
    [InlineData("/x.dat")]
    [InlineData("..\\x.dat")]
    [InlineData("a/../../../x.dat")]
    public async Task An_archive_cannot_write_outside_its_folder(string entry)
    {
        foreach (var keepPath in (bool[])[true, false])
        {
            Assert.False(await ZlibUtil.Unpack(Archive(entry), folder + "/out", _ => { }, keepPath));
        }
        // Files are searched in the whole test folder, the parent of "out", so an entry that
        // climbed one level would show up here. Empty folders do not count.
        Assert.Equal(["archive.zip"], Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName));
    }

    [Fact]
    public async Task A_missing_archive_counts_as_done_and_a_damaged_one_fails()
    {
        var progress = new List<float>();
        Assert.True(await ZlibUtil.Unpack(folder + "/none.zip", folder, progress.Add, false));
        // The single report of 1 lets a progress display finish although nothing was unpacked.
        Assert.Equal([1f], progress);
        File.WriteAllText(folder + "/bad.zip", "no archive");
        Assert.False(await ZlibUtil.Unpack(folder + "/bad.zip", folder, progress.Add, false));
    }

    private string Archive(params string[] entries)
    {
        var path = folder + "/archive.zip";
        // ZipFile.Open in Create mode throws if the file exists, and a test may call this twice.
        // Deleting a missing file does nothing.
        File.Delete(path);
        // The zip's directory is written when this is disposed, which happens before the caller
        // gets the path.
        using var archive = ZipFile.Open(path, ZipArchiveMode.Create, Encoding.UTF8);
        foreach (var name in entries)
        {
            // In Create mode one entry must be closed before the next is created, hence the using
            // inside the loop.
            using var entry = archive.CreateEntry(name).Open();
            if (!name.EndsWith('/')) entry.Write(new byte[10_000]);
        }
        return path;
    }
}
