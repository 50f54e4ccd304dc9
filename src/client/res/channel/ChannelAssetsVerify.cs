namespace zub.res;

/// <summary>
/// Other names for assets and packages that a publisher's channel wants replaced. As long as the channel asks for nothing,
/// every name stands for itself.
/// </summary>
public sealed class ChannelAssetsVerify
{
    private static ChannelAssetsVerify? _instance;

    private bool initOver;

    public ChannelAssetsVerify() => _instance = this;

    public static ChannelAssetsVerify Instance
    {
        get => _instance ?? new ChannelAssetsVerify();
        set => _instance = value;
    }

    public Dictionary<string, string> assetNameVerifyDic { get; } = [];

    public Dictionary<string, string> assetBundleNameVerifyDic { get; } = [];

    /// <summary>Whether the channel wants anything replaced.</summary>
    public bool needVerify { get; set; }

    private bool IsOn => needVerify && initOver;

    /// <summary>Names are replaced from here on.</summary>
    public void Init() => initOver = true;

    public void InitAssetsVerifyDic()
    {
        assetNameVerifyDic.Clear();
        assetBundleNameVerifyDic.Clear();
    }

    public string CheckChannelVerifyAssetName(string assetsName) =>
        IsOn ? assetNameVerifyDic.GetValueOrDefault(assetsName, assetsName) : assetsName;

    /// <summary>A package is replaced only for an asset that is replaced, too.</summary>
    public string CheckChannelVerifyAssetBundleName(string assetBundleName, string assetsName) =>
        IsOn && assetNameVerifyDic.ContainsKey(assetsName) ? assetBundleNameVerifyDic.GetValueOrDefault(assetBundleName, assetBundleName) : assetBundleName;
}
