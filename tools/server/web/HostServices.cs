/*
 * Answers the client's sign-in, sign-out, product, payment and order-closing requests under /host,
 * keeping no state of its own: sessions live in the accounts of the given GameServers, and
 * products and orders are reached through it too. A filter sees each request before the endpoints
 * do. Sign-in hands out the session that a later payment must present. Successful answers are flat
 * JSON objects of strings, refusals plain text with an error status.
 */
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.game;
using zub.sdk.host;

namespace Server.web;

/// <summary>The publisher's side of the client's host: accounts without passwords, and payments without money.</summary>
internal static class HostServices
{
    private const int LongestName = 24;

    public static void Map(WebApplication app, GameServers servers)
    {
        var accounts = servers.Accounts;
        app.Use(RefuseScripts);
        app.MapPost("/host/sign-in", async (HttpRequest request) =>
        {
            var name = (await request.ReadFormAsync())["account"].ToString();
            if (name.Length > LongestName) return Refuse($"账号最多{LongestName}个字符");
            // The empty name needs its own test because All is true for no letters; a missing form
            // field also arrives here as empty text.
            if (name.Length == 0 || !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_'))
            {
                return Refuse("账号只能用字母、数字、横线和下划线");
            }
            return Results.Json(new Dictionary<string, string> { ["uin"] = name, ["session"] = accounts.Open(name) });
        });
        app.MapPost("/host/sign-out", async (HttpRequest request) =>
        {
            var form = await request.ReadFormAsync();
            accounts.Close(form["uin"].ToString(), form["session"].ToString());
            return Results.Json(new Dictionary<string, string>());
        });
        // The list is serialized to a string inside the answer, so a reader has to parse twice.
        // Dividing by the decimal 100m keeps the fraction: 650 becomes 6.5.
        app.MapPost("/host/products", () => Results.Json(new Dictionary<string, string>
        {
            ["products"] = JsonSerializer.Serialize(servers.Tables.Products.Select(product => new { id = product.StoreId, name = product.Name, price = product.Price / 100m })),
        }));
        app.MapPost("/host/pay", async (HttpRequest request) =>
        {
            var form = await request.ReadFormAsync();
            var (account, order) = (form["uin"].ToString(), form["order"].ToString());
            // The session is checked before Pay, so an ended one gets 401 and no order is touched.
            if (!accounts.IsOpen(account, form["session"].ToString())) return Refuse("请重新登录", StatusCodes.Status401Unauthorized);
            // Pay returns null on success and otherwise the reason, which goes out with status
            // 400.
            return servers.Pay(account, form["product"].ToString(), form["amount"].ToString(), order) is { } refusal
                ? Refuse(refusal)
                : Results.Json(new Dictionary<string, string> { ["order"] = order });
        });
        app.MapPost("/host/close-order", async (HttpRequest request) =>
        {
            var form = await request.ReadFormAsync();
            var isPaid = servers.CloseOrder(form["uin"].ToString(), form["order"].ToString());
            return Results.Json(new Dictionary<string, string> { ["paid"] = isPaid ? "yes" : "no" });
        });
    }

    private static Task RefuseScripts(HttpContext context, RequestDelegate next)
    {
        var (name, value) = HostSettings.Mark;
        // StartsWithSegments compares whole segments, so /host/pay needs the header while /hosting
        // passes on without it.
        if (!context.Request.Path.StartsWithSegments("/host") || context.Request.Headers[name] == value) return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    /// <summary>The client shows the reason as it stands.</summary>
    /// <param name="status">401 where the session has ended.</param>
    private static IResult Refuse(string reason, int status = StatusCodes.Status400BadRequest) => Results.Text(reason, statusCode: status);
}
