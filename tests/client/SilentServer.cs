using System.Runtime.CompilerServices;
using zub;

namespace Client.Tests;

/// <summary>Tests that start no server of their own reach none, also while somebody plays on this machine.</summary>
internal static class SilentServer
{
    public const string Address = "http://127.0.0.1:1";

    [ModuleInitializer]
    internal static void Choose() => Deployment.Server = Address;
}
