using System.Diagnostics;

namespace Builder;

/// <summary>Content that cannot be built: a line for each place that must be mended, as editors and compilers know them.</summary>
internal sealed class ContentException(params IEnumerable<string> mistakes) : Exception(string.Join('\n', mistakes))
{
    public static string At(string file, int line, string mistake) => $"{file}({line}): error : {mistake}";

    public static string At(string file, string mistake) => $"{file} : error : {mistake}";

    /// <summary>What failed while a package was made, with every line of content that led there, the innermost first.</summary>
    public static ContentException Of(string package, Exception failure)
    {
        var cause = failure.GetBaseException();
        if (cause is ContentException known) return known;
        var places = ContentLines.Of(new StackTrace(cause, fNeedFileInfo: true));
        // Whatever is not content's own words says more with its type and calls.
        var said = cause is InvalidOperationException ? cause.Message : cause.ToString();
        return places.Count == 0
            ? new ContentException(At(package, said))
            : new ContentException([At(places[0].File, places[0].Line, said), .. places.Skip(1).Select(place => At(place.File, place.Line, "called here"))]);
    }
}
