using CommonLib.zlib;
using zub.config;
using zub.res;

namespace Server.shop;

/// <summary>What the game sells, as its published tables say.</summary>
internal static class PriceList
{
    public static Product[] Read(string published)
    {
        var database = Path.GetTempFileName();
        try
        {
            var packed = File.ReadAllBytes(Path.Combine(published, "db", VerData.StoredName(DownResThread.dbhash)));
            File.WriteAllBytes(database, ZlibUtil.Decompress(packed)!);
            ConfigAsset.Instance.Open(database);
            return Current();
        }
        finally
        {
            ConfigAsset.Instance.Dispose();
            File.Delete(database);
        }
    }

    /// <summary>From the tables that are open; of several rows for an item the first counts, as it does for the client.</summary>
    public static Product[] Current() =>
    [
        .. ConfigAsset.Instance.GetAll<SupermarketChargeConfig>().DistinctBy(row => row.objId)
            .Select(row => new Product((uint)row.objId, row.googleID ?? "", row.name ?? "", (uint)row.price, (uint)row.diamond)),
    ];
}
