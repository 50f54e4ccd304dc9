using System.Net;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.game;
using zub.util;

namespace Server.web;

/// <summary>
/// Takes the notices of test payments, with which developers pay orders without the publisher, and has the goods delivered.
/// Their address and form are fixed by the client.
/// </summary>
/// <param name="productKey">Signs the notices; the client has the same. Without one all are refused.</param>
internal sealed class TestPayments(string productKey, GameServers servers) : IAsyncDisposable
{
    public const int Port = 9001;

    /// <summary>Debug clients look here for their test controller until they are told another port, and have to notice that it is none.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    private WebApplication? app;

    public async Task Start(IPAddress address)
    {
        app = QuietHost.At(address, Port, patience);
        app.MapGet("/cgi-bin/msdk_pay", Pay);
        await app.StartAsync();
    }

    public async ValueTask DisposeAsync()
    {
        if (app != null) await app.DisposeAsync();
    }

    private IResult Pay(HttpRequest request)
    {
        var notice = request.Query.ToDictionary(pair => pair.Key, pair => pair.Value.ToString());
        if (productKey.Length == 0 || !notice.Remove("sign", out var sign) || sign != Sign(notice)) return Results.StatusCode(StatusCodes.Status403Forbidden);
        var refusal = servers.Pay(null, notice["appstore_product_id"], notice["amount"], OrderIn(notice["callback_info"]));
        return Results.Text(refusal ?? "ok", statusCode: refusal == null ? StatusCodes.Status200OK : StatusCodes.Status400BadRequest);
    }

    /// <summary>The pairs in the order of their names, and the key.</summary>
    private string Sign(Dictionary<string, string> notice)
    {
        var pairs = notice.OrderBy(pair => pair.Key, StringComparer.Ordinal).Select(pair => $"{pair.Key}={pair.Value}&");
        return CommonUtil.Md5Sum($"{string.Concat(pairs)}product_key={productKey}");
    }

    /// <summary>Order numbers travel in letters that may stand in an address.</summary>
    private static string OrderIn(string text)
    {
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text.Replace("..", "=").Replace('-', '+').Replace('_', '/'), bytes, out var length)
            ? Encoding.UTF8.GetString(bytes, 0, length)
            : "";
    }
}
