/*
 * Checks MessageCodec against protoc, the standard compiler, which must be installed where
 * Process.Start finds it. Describe turns the classes of Catalogue.Records into a proto2
 * description, and Print writes one filled instance of each as protoc's text format. Compile runs
 * protoc twice: encoding that text must give the codec's own bytes, and decoding those bytes must
 * give the text again. The position in Catalogue.Records ties these together: index i is field i +
 * 1 of All, named f{i + 1}, in description, text and bytes alike.
 */
using System.Collections;
using System.Diagnostics;
using System.Globalization;
using System.Text;
using ProtoCmd;
using Record = ProtoCmd.Record;

namespace Client.Tests.proto;

/// <summary>Lets the standard protocol-buffer compiler read and write one filled instance of every class.</summary>
public sealed class SecondReaderTests : IDisposable
{
    private const string Description = "catalogue.proto";

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("proto");

    public void Dispose() => folder.Delete(recursive: true);

    [Fact]
    public void An_independent_implementation_agrees_on_every_class()
    {
        File.WriteAllText(Path.Combine(folder.FullName, Description), Describe(), new UTF8Encoding(false));
        var random = new Random(7);
        var records = Catalogue.Records.Select(type => Catalogue.Fill(type, random)).ToList();
        var text = new StringBuilder();
        for (var i = 0; i < records.Count; i++) Print($"f{i + 1}", records[i], text, "");

        var theirs = Compile("--encode=All", Encoding.UTF8.GetBytes(text.ToString()));

        var ours = new MemoryStream();
        for (var i = 0; i < records.Count; i++)
        {
            var body = MessageCodec.Encode(records[i]);
            // Key of field number and wire type 2, length-delimited: index 0 gives 1 << 3 | 2 =
            // 10, and index 15 gives 130, written as the two bytes 82 01.
            WriteVarint(ours, (uint)(i + 1) << 3 | 2);
            WriteVarint(ours, (uint)body.Length);
            ours.Write(body);
            Assert.Equal(body, MessageCodec.Encode(MessageCodec.Decode(records[i].GetType(), body)));
        }
        // protoc writes and prints fields by ascending number, so both comparisons also pin the
        // order of the members.
        Assert.Equal(theirs, ours.ToArray());
        Assert.Equal(text.ToString(), Encoding.UTF8.GetString(Compile("--decode=All", ours.ToArray())));
    }

    /// <summary>Every class of the catalogue, and one message that holds an instance of each.</summary>
    private static string Describe()
    {
        var description = new StringBuilder("syntax = \"proto2\";\n");
        foreach (var type in Catalogue.Records)
        {
            description.Append($"message {type.Name} {{\n");
            foreach (var member in RecordType.Of(type).Members)
            {
                var word = Catalogue.Word(member.Type);
                var label = word.EndsWith(" list") ? "repeated" : "optional";
                // proto2 leaves repeated numbers unpacked unless told otherwise, with a key before
                // each element, and the bytes would differ.
                var packed = word == "uint32 list" ? " [packed = true]" : "";
                description.Append($"  {label} {word.Replace(" list", "")} {member.Name} = {member.Tag}{packed};\n");
            }
            description.Append("}\n");
        }
        description.Append("message All {\n");
        for (var i = 1; i <= Catalogue.Records.Count; i++) description.Append($"  optional {Catalogue.Records[i - 1].Name} f{i} = {i};\n");
        return description.Append("}\n").ToString();
    }

    /// <summary>
    /// Elements of a list are printed under the list's own name, so an empty list prints nothing. A
    /// byte[] is an IList too and is kept out, to reach Literal as one value.
    /// </summary>
    private static void Print(string name, object value, StringBuilder text, string indent)
    {
        if (value is IList list and not byte[])
        {
            foreach (var element in list) Print(name, element, text, indent);
            return;
        }
        if (value is not Record record)
        {
            text.Append($"{indent}{name}: {Literal(value)}\n");
            return;
        }
        text.Append($"{indent}{name} {{\n");
        foreach (var member in RecordType.Of(record.GetType()).Members)
        {
            // "or" binds tighter than "&&": either name counts, but only on a Message. As the text
            // lacks these two, the comparison holds only if Encode leaves them out of the body as
            // well.
            var isHeader = member.Name is nameof(Message.byCmd) or nameof(Message.byParam) && record is Message;
            if (!isHeader && member.Get(record) is { } inner) Print(member.Name, inner, text, indent + "  ");
        }
        text.Append(indent).Append("}\n");
    }

    private static string Literal(object value) => value switch
    {
        string written => Quote(Encoding.UTF8.GetBytes(written)),
        byte[] bytes => Quote(bytes),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    /// <summary>
    /// Follows protoc's own escapes, as the decoded text is compared literally. Other bytes become
    /// three octal digits: "é" is C3 A9 in UTF-8 and gives \303\251.
    /// </summary>
    private static string Quote(byte[] bytes) =>
        '"' + string.Concat(bytes.Select(next => next switch
        {
            (byte)'"' => "\\\"",
            (byte)'\'' => "\\'",
            (byte)'\\' => "\\\\",
            (byte)'\n' => "\\n",
            (byte)'\r' => "\\r",
            (byte)'\t' => "\\t",
            >= 32 and < 127 => ((char)next).ToString(),
            _ => "\\" + Convert.ToString(next, 8).PadLeft(3, '0'),
        })) + '"';

    /// <summary>
    /// Seven bits at a time, lowest first, with the top bit set while more follow: 300 becomes AC
    /// 02, and 0 a single zero byte.
    /// </summary>
    private static void WriteVarint(Stream stream, uint value)
    {
        for (; value >= 0x80; value >>= 7) stream.WriteByte((byte)(value | 0x80));
        stream.WriteByte((byte)value);
    }

    private byte[] Compile(string action, byte[] input)
    {
        using var process = Process.Start(new ProcessStartInfo("protoc", [action, Description])
        {
            WorkingDirectory = folder.FullName,
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Errors and input are handled beside the copying of the output: a pipe holds only so
        // much, and doing one after the other could leave both processes waiting.
        var errors = process.StandardError.ReadToEndAsync();
        var feeding = Task.Run(() =>
        {
            // Disposing the stream closes it, which tells protoc that the input has ended.
            using var stdin = process.StandardInput.BaseStream;
            stdin.Write(input);
        });
        var output = new MemoryStream();
        process.StandardOutput.BaseStream.CopyTo(output);
        process.WaitForExit();
        // Comes before feeding.Wait(), so that a protoc that quits early is reported with its own
        // message and not with a broken pipe.
        Assert.True(process.ExitCode == 0, errors.Result);
        feeding.Wait();
        return output.ToArray();
    }
}
