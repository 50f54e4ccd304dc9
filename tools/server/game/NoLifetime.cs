using Microsoft.Extensions.Hosting;

namespace Server.game;

/// <summary>Leaves signals to the process, which then ends at once; a web host would keep it alive.</summary>
internal sealed class NoLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
