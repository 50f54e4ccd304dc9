using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Server.players;

namespace Server.web;

/// <summary>The publisher's side of the client's host: accounts without passwords, and reports.</summary>
internal static class HostServices
{
    private const int LongestName = 24;

    public static void Map(IEndpointRouteBuilder app, Sessions accounts)
    {
        app.MapPost("/host/sign-in", async (HttpRequest request) =>
        {
            var name = (await request.ReadFormAsync())["account"].ToString();
            if (name.Length is 0 or > LongestName || !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_'))
            {
                return Results.BadRequest("账号只能用字母、数字、横线和下划线");
            }
            return Results.Json(new Dictionary<string, string> { ["uin"] = name, ["session"] = accounts.Open(name) });
        });
        app.MapPost("/host/sign-out", async (HttpRequest request) =>
        {
            var form = await request.ReadFormAsync();
            accounts.Close(form["uin"].ToString(), form["session"].ToString());
        });
    }
}
