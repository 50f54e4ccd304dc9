using System.Globalization;

namespace Client.Tests;

/// <summary>A system that writes numbers with a decimal comma, for as long as a test runs.</summary>
internal sealed class CommaLanguage : IDisposable
{
    private readonly CultureInfo before = CultureInfo.CurrentCulture;

    public CommaLanguage()
    {
        var comma = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        comma.NumberFormat.NumberDecimalSeparator = ",";
        CultureInfo.CurrentCulture = comma;
    }

    public void Dispose() => CultureInfo.CurrentCulture = before;
}
