using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server.web;

/// <summary>Offers the pictures of a published folder as those of the current activities, the same in every zone.</summary>
internal static class ActivityPictures
{
    private const string Folder = "activity";

    /// <param name="content">The address that published files are served from.</param>
    public static void Map(IEndpointRouteBuilder app, string published, Func<string> content)
    {
        app.MapGet("/getimgnu.php", () => Results.Json(new Dictionary<string, int> { ["nu"] = Names(published).Length }));
        app.MapGet("/getimg2.php", (int img) => img > 0 && img <= Names(published).Length
            ? Results.Json(new Dictionary<string, string> { ["src"] = $"{content()}/{Folder}/{Names(published)[img - 1]}" })
            : Results.NotFound());
    }

    private static string[] Names(string published)
    {
        var folder = new DirectoryInfo(Path.Combine(published, Folder));
        return folder.Exists ? [.. folder.GetFiles().Select(file => file.Name).Order(StringComparer.Ordinal)] : [];
    }
}
