using System.Net;

namespace Engine;

/// <summary>The proxy that the machine prescribes for the web. Servers on the machine itself are reached without it.</summary>
public sealed class PrescribedProxy : IWebProxy
{
    private PrescribedProxy()
    {
    }

    public static PrescribedProxy Instance { get; } = new();

    public ICredentials? Credentials
    {
        get => HttpClient.DefaultProxy.Credentials;
        set => HttpClient.DefaultProxy.Credentials = value;
    }

    public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : HttpClient.DefaultProxy.GetProxy(destination);

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
}
