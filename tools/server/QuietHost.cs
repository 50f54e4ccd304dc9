using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>
/// What all listeners of these servers share: they write no log of their own, and leave signals to the process, which then
/// ends at once.
/// </summary>
internal static class QuietHost
{
    /// <summary>A web application that will listen at that place; port 0 takes a free one.</summary>
    /// <param name="patience">How long it waits for a request on an open connection; null: as long as usual.</param>
    public static WebApplication At(IPAddress address, int port, TimeSpan? patience = null)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        builder.WebHost.ConfigureKestrel(options =>
        {
            options.Listen(address, port);
            options.Limits.KeepAliveTimeout = patience ?? options.Limits.KeepAliveTimeout;
        });
        return builder.Build();
    }

    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
