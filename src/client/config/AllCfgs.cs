namespace zub.config;

/// <summary>The names of the key columns of tables that have another key than "id".</summary>
public static class AllCfgs
{
    public static Dictionary<string, string[]> idMaps { get; } = [];
}
