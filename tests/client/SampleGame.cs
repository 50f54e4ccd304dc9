using Engine;
using Server.game;
using Server.web;
using zub;
using zub.game.model;
using zub.res;
using zub.sdk.host;

namespace Client.Tests;

/// <summary>The whole sample game with a player's folder and servers of its own, from its first scene on.</summary>
internal abstract class SampleGame : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("game").FullName;
    private readonly (string Data, string Server, string? Account) before = (Folders.Data, Deployment.Server, HostSettings.AutomaticAccount);
    private readonly DesktopHost host;

    /// <param name="address">Where other servers are that the game plays on.</param>
    protected SampleGame(RunMode mode, int width, int height, string? address = null)
    {
        var published = Path.GetFullPath("../published", Folders.Packaged);
        Servers = new GameServers(Deployment.Text("socketKey"), root, GameTables.Read(published));
        Servers.Start(0, 0).Wait();
        Web = new WebServices(published, Deployment.Text("configKey"), Servers);
        Web.Start(0).Wait();
        (Folders.Data, Deployment.Server, HostSettings.AutomaticAccount) = (Directory.CreateDirectory(root + "/data").FullName, address ?? $"http://127.0.0.1:{Web.Port}", null);
        GameConfig.Clean();
        // Files that an earlier test has spoilt are no loss of this game.
        GameFiles.Examination.Wait();
        GameFiles.TakeLoss();

        Log.OnAny += Note;
        Runner.Close();
        Runner.Open(mode, width, height, "");
        host = DesktopHost.Start();
        Scenes.Load("scene1");
    }

    public GameServers Servers { get; }

    public WebServices Web { get; }

    public void Dispose()
    {
        Runner.Close();
        host.Dispose();
        Context.First = null;
        Log.OnAny -= Note;
        Web.DisposeAsync().AsTask().Wait();
        Servers.DisposeAsync().AsTask().Wait();
        (Folders.Data, Deployment.Server, HostSettings.AutomaticAccount) = before;
        GameConfig.Clean();
        Directory.Delete(root, true);
    }

    /// <summary>Hears every line of the log, on any thread.</summary>
    protected abstract void Note(string text, string stack, LogKind kind);
}
