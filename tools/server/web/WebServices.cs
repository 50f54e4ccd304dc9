using System.Collections.Concurrent;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.game;
using zub.util;

namespace Server.web;

/// <summary>
/// What the client asks the web for: the start configuration, the three content bases with their version lists, and the
/// places that reports go to.
/// </summary>
/// <param name="published">The folder that the content builder published to.</param>
/// <param name="configKey">Signs the request for the start configuration; the client has the same.</param>
internal sealed class WebServices(string published, string configKey, GameServers servers) : IAsyncDisposable
{
    private WebApplication? app;

    /// <summary>0 takes a free port at the first start.</summary>
    public int Port { get; private set; }

    public WebFaults Faults { get; } = new();

    /// <summary>The paths of all requests, with what was asked.</summary>
    public ConcurrentQueue<string> Requests { get; } = new();

    /// <summary>Reports and tracking points, each with its path.</summary>
    public ConcurrentQueue<(string Path, string Body)> Reports { get; } = new();

    /// <summary>Further keys of the start configuration.</summary>
    public Dictionary<string, object> Configuration { get; } = new() { ["isReview"] = false };

    private string Address => $"http://127.0.0.1:{Port}";

    public async Task Start(int port)
    {
        app = QuietHost.At(IPAddress.Loopback, port);
        app.Use(Fail);
        app.MapGet("/getcfg.php", StartConfiguration);
        app.MapGet("/content/{**file}", Content);
        ActivityPictures.Map(app, published, () => Address + "/content");
        HostServices.Map(app, servers);
        app.MapPost("/{**report}", Report);
        await app.StartAsync();
        Port = new Uri(app.Urls.First()).Port;
    }

    public async ValueTask DisposeAsync()
    {
        if (app != null) await app.DisposeAsync();
        app = null;
    }

    /// <summary>Compares the signature of the request before it tells anything.</summary>
    private IResult StartConfiguration(string ptid, string reviewid, string time, string sign)
    {
        var signed = $"ptid={ptid}&reviewid={reviewid}&time={time}&key={configKey}";
        if (sign != CommonUtil.Md5Sum(signed)) return Results.StatusCode(StatusCodes.Status403Forbidden);
        return Results.Json(new Dictionary<string, object>(Configuration)
        {
            ["srvListUrl"] = Address,
            ["resUrl"] = Address + "/content/res",
            ["uiUrl"] = Address + "/content/ui",
            ["dataUrl"] = Address + "/content/db",
        });
    }

    private IResult Content(string file)
    {
        var path = FileUtilNew.PathInside(published, file);
        return File.Exists(path) ? Results.File(path, "application/octet-stream", enableRangeProcessing: true) : Results.NotFound();
    }

    private async Task Report(HttpContext context)
    {
        using var body = new StreamReader(context.Request.Body);
        Reports.Enqueue((context.Request.Path + context.Request.QueryString, await body.ReadToEndAsync()));
    }

    private async Task Fail(HttpContext context, RequestDelegate next)
    {
        var path = context.Request.Path.ToString();
        Requests.Enqueue(path);
        if (Faults.Take(path) is not { } fault)
        {
            await next(context);
            return;
        }
        await Task.Delay(fault.Delay, context.RequestAborted);
        switch (fault.Kind)
        {
            case WebFaults.Kind.Refuse:
                context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                return;
            case WebFaults.Kind.Missing:
                await Results.Text("<html><body><h1>404 Not Found</h1></body></html>", "text/html", statusCode: StatusCodes.Status404NotFound).ExecuteAsync(context);
                return;
            case WebFaults.Kind.Delay:
                await next(context);
                return;
        }

        var answer = context.Response.Body;
        var whole = new MemoryStream();
        context.Response.Body = whole;
        await next(context);
        context.Response.Body = answer;
        var bytes = whole.ToArray();
        if (fault.Kind == WebFaults.Kind.Damage && bytes.Length > 0) bytes[bytes.Length / 2] ^= 0x55;
        if (fault.Kind == WebFaults.Kind.Cut)
        {
            // The length tells of more than comes, as when a line breaks.
            await answer.WriteAsync(bytes.AsMemory(0, bytes.Length / 2));
            await answer.FlushAsync();
            context.Abort();
            return;
        }
        await answer.WriteAsync(bytes);
    }
}
