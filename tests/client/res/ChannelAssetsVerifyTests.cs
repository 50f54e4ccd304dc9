/*
 * Checks that ChannelAssetsVerify swaps names through its two dictionaries only when needVerify is
 * set and Init has run.
 */
using zub.res;

namespace Client.Tests.res;

public sealed class ChannelAssetsVerifyTests
{
    [Theory]
    [InlineData(false, true, "blood.qpk/blood")]
    [InlineData(true, false, "blood.qpk/blood")]
    [InlineData(true, true, "water.qpk/water")]
    public void Names_are_replaced_when_the_channel_wants_it_and_all_is_ready(bool wanted, bool ready, string used)
    {
        var names = new ChannelAssetsVerify { needVerify = wanted };
        names.assetNameVerifyDic["blood"] = "water";
        names.assetBundleNameVerifyDic["blood.qpk"] = "water.qpk";
        if (ready) names.Init();
        Assert.Equal(used, names.CheckChannelVerifyAssetBundleName("blood.qpk", "blood") + "/" + names.CheckChannelVerifyAssetName("blood"));
        // "crab" has no entry in assetNameVerifyDic, so its package keeps its name, although
        // "blood.qpk" has a replacement.
        Assert.Equal("blood.qpk", names.CheckChannelVerifyAssetBundleName("blood.qpk", "crab"));
    }
}
