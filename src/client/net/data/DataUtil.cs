/// <summary>Holds the data repository for code that nothing is injected into.</summary>
public sealed class DataUtil
{
    private static DataUtil? instance;

    public zub.IDataRepository? dataRepo { get; set; }

    public static DataUtil GetInstance() => instance ??= new DataUtil();
}
