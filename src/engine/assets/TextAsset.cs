/*
 * Keeps a payload as raw bytes and decodes it as UTF-8 when Text is first read.
 */
using System.Text;

namespace Engine;

/// <summary>A file taken as it is.</summary>
public sealed class TextAsset(byte[] bytes) : EngineObject
{
    public byte[] Bytes { get; } = bytes;

    /// <summary>
    /// A leading byte order mark, three bytes long, is skipped so that it does not become the first
    /// character.
    /// </summary>
    public string Text => field ??= Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? Bytes.AsSpan(3) : Bytes);

    [AssetReader(AnyThread = true)]
    internal static TextAsset Read(AssetSource source) => new(source.Bytes);
}
