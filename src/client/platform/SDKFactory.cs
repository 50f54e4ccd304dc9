using Engine;

namespace zub.sdk;

/// <summary>Hands out the one adapter to the publisher's SDK.</summary>
[LuaClass("zub.sdk.SDKFactory")]
public sealed class SDKFactory
{
    private static ISDKInterface? sdk;

    [Lua]
    public SDKFactory()
    {
    }

    [Lua]
    public static ISDKInterface getInterface => sdk ??= new DalvFusionSDK();
}
