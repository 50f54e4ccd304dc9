using Server;
using Server.game;
using zub;

// The servers of the sample game, for this machine only. A folder may be named; there the players are kept.
const int LoginPort = 7001, GatewayPort = 7002;

var folder = Directory.CreateDirectory(args.FirstOrDefault() ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "lantern-server"));
await using var servers = new GameServers(Deployment.Text("socketKey"), folder.FullName);
await servers.Start(LoginPort, GatewayPort);
Console.WriteLine($"Login on ws://127.0.0.1:{LoginPort}, players in {folder.FullName}");

var console = new ServerConsole(servers);
Console.WriteLine(ServerConsole.Help);
while (Console.ReadLine() is { } line) Console.WriteLine(await console.Run(line));
await Task.Delay(Timeout.Infinite);
