using CommonLib.zlib;
using Server.shop;
using zub.config;
using zub.cfgutil;
using zub.res;

namespace Server.game;

/// <summary>The rules that server and scripts share.</summary>
internal sealed class GameTables
{
    private const int LevelPriceConstant = 900001, OilPerMinuteConstant = 900002, MostOilConstant = 900003;

    /// <summary>What is sold for money.</summary>
    public Product[] Products { get; init; } = [];

    /// <summary>By their ids.</summary>
    public Dictionary<uint, HeroConfig> Keepers { get; init; } = [];

    /// <summary>All that can lie in a bag, by its number.</summary>
    public Dictionary<uint, ItemConfig> Things { get; init; } = [];

    /// <summary>The oil for a keeper's next level, times the present one.</summary>
    public int LevelPrice { get; init; }

    public int OilPerMinute { get; init; }

    /// <summary>What gathers at most while the player is away.</summary>
    public int MostOil { get; init; }

    /// <summary>Takes them from the tables that players get.</summary>
    public static GameTables Read(string published)
    {
        var database = Path.GetTempFileName();
        try
        {
            var packed = File.ReadAllBytes(Path.Combine(published, "db", VerData.StoredName(DownResThread.dbhash)));
            File.WriteAllBytes(database, ZlibUtil.Decompress(packed)!);
            ConfigAsset.Instance.Open(database);
            return new GameTables
            {
                // Of several rows with one key the first counts, as it does for the client.
                Products =
                [
                    .. ConfigAsset.Instance.GetAll<SupermarketChargeConfig>().DistinctBy(row => row.objId)
                        .Select(row => new Product((uint)row.objId, row.googleID ?? "", row.name ?? "", (uint)row.price)),
                ],
                // The creatures of the dark have no stars, and belong to nobody.
                Keepers = ConfigAsset.Instance.GetAll<HeroConfig>().Where(row => row.initialstar > 0).DistinctBy(row => row.id).ToDictionary(row => (uint)row.id),
                Things = ConfigAsset.Instance.GetAll<ItemConfig>().DistinctBy(row => row.id).ToDictionary(row => (uint)row.id),
                LevelPrice = ConstantsConfigUtil.GetIntVal(LevelPriceConstant),
                OilPerMinute = ConstantsConfigUtil.GetIntVal(OilPerMinuteConstant),
                MostOil = ConstantsConfigUtil.GetIntVal(MostOilConstant),
            };
        }
        finally
        {
            ConfigAsset.Instance.Dispose();
            File.Delete(database);
        }
    }
}
