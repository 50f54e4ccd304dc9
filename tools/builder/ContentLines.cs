using System.Diagnostics;

namespace Builder;

/// <summary>Where in the content's code something happens.</summary>
internal static class ContentLines
{
    private const string Folder = "/content/";

    /// <summary>The lines of content in a chain of calls, the innermost first.</summary>
    public static List<(string File, int Line, Type? Type)> Of(StackTrace calls) =>
    [
        .. from call in calls.GetFrames()
        let file = call.GetFileName()?.Replace('\\', '/')
        where file != null && file.Contains(Folder)
        select (file[(file.LastIndexOf(Folder, StringComparison.Ordinal) + 1)..], call.GetFileLineNumber(), Outermost(call.GetMethod()?.DeclaringType)),
    ];

    /// <summary>The line that asked the calling type for something, past the calls within that type.</summary>
    public static string? Asking()
    {
        var lines = Of(new StackTrace(fNeedFileInfo: true));
        var asking = lines.Find(line => line.Type != lines[0].Type);
        return asking.File == null ? null : $"{asking.File}({asking.Line})";
    }

    /// <summary>Lambdas stand in types of their own within the one that holds them.</summary>
    private static Type? Outermost(Type? type)
    {
        while (type?.DeclaringType is { } outer) type = outer;
        return type;
    }
}
