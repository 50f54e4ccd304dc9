namespace zub.cfgutil;

/// <summary>The names of the frame images of items and roles.</summary>
public static class ConfigTools
{
    public static string GetItemQualityImgName(int itemQuality) =>
        itemQuality is >= 1 and <= 5 ? "zhuangbeikuang_0" + itemQuality : "null";

    public static string GetRoleHeadBorderName(int grade) => grade switch
    {
        4 => "biankuangzi",
        5 => "biankuangcheng",
        6 => "biankuanghong",
        _ => "biankuanglan",
    };
}
