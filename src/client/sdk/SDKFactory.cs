namespace zub.sdk;

/// <summary>Hands out the one adapter of the publisher's SDK.</summary>
public static class SDKFactory
{
    private static ISDKInterface? adapter;

    public static ISDKInterface getInterface => adapter ??= new BaseSDKInterface();
}
