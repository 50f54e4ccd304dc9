using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace zub.util;

/// <summary>
/// JSON for peers that compare it byte for byte: of all characters only quotation marks, backslashes and control
/// characters are escaped. Halves of pairs, which are no characters, are replaced.
/// </summary>
public sealed class PlainJson : JavaScriptEncoder
{
    private PlainJson()
    {
    }

    public static JsonSerializerOptions Options { get; } = new() { Encoder = new PlainJson() };

    public override int MaxOutputCharactersPerInputCharacter => UnsafeRelaxedJsonEscaping.MaxOutputCharactersPerInputCharacter;

    public override bool WillEncode(int unicodeScalar) => unicodeScalar is '"' or '\\' or < ' ';

    public override unsafe int FindFirstCharacterToEncode(char* text, int textLength)
    {
        var rest = new ReadOnlySpan<char>(text, textLength);
        while (!rest.IsEmpty)
        {
            if (Rune.DecodeFromUtf16(rest, out var character, out var length) != OperationStatus.Done || WillEncode(character.Value)) return textLength - rest.Length;
            rest = rest[length..];
        }
        return -1;
    }

    public override unsafe bool TryEncodeUnicodeScalar(int unicodeScalar, char* buffer, int bufferLength, out int numberOfCharactersWritten) =>
        UnsafeRelaxedJsonEscaping.TryEncodeUnicodeScalar(unicodeScalar, buffer, bufferLength, out numberOfCharactersWritten);
}
