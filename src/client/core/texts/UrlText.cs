using System.Text;

namespace zub.util;

/// <summary>Encodes form values as the report server reads them: a blank becomes "+", and hex digits are lower case.</summary>
internal static class UrlText
{
    private const string Reserved = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    public static string Encode(string text)
    {
        var encoded = new StringBuilder();
        foreach (var b in Encoding.UTF8.GetBytes(text))
        {
            if (b == ' ') encoded.Append('+');
            else if (b is < 32 or > 126 || Reserved.Contains((char)b)) encoded.Append('%').Append(b.ToString("x2"));
            else encoded.Append((char)b);
        }
        return encoded.ToString();
    }
}
