using Engine;
using Server;
using Server.game;
using Server.web;
using zub;

// The servers of the sample game, for this machine only. A folder may be named; there the players are kept.
const int WebPort = 7000, LoginPort = 7001, GatewayPort = 7002;

var folder = Directory.CreateDirectory(args.FirstOrDefault() ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "lantern-server"));
var published = Path.GetFullPath("../published", Folders.Packaged);
await using var servers = new GameServers(Deployment.Text("socketKey"), folder.FullName, GameTables.Read(published));
await servers.Start(LoginPort, GatewayPort);
await using var web = new WebServices(published, Deployment.Text("configKey"), servers);
await web.Start(WebPort);
Console.WriteLine($"Web on http://127.0.0.1:{WebPort}, login on ws://127.0.0.1:{LoginPort}, players in {folder.FullName}");

var console = new ServerConsole(servers);
Console.WriteLine(ServerConsole.Help);
while (Console.ReadLine() is { } line) Console.WriteLine(await console.Run(line));
await Task.Delay(Timeout.Infinite);
