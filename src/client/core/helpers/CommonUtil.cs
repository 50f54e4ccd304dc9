using System.Collections;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine;

namespace zub.util;

/// <summary>Hashes, colours and the small value rules that several subsystems share.</summary>
public static class CommonUtil
{
    public static string Md5Sum(string strToEncrypt) => Md5Sum(Encoding.UTF8.GetBytes(strToEncrypt));

    public static string Md5Sum(byte[] data) => Convert.ToHexStringLower(MD5.HashData(data));

    public static string Md5File(string fn)
    {
        using var file = new FileStream(fn, FileMode.Open, FileAccess.Read, FileShare.Read, 8192);
        return Convert.ToHexStringLower(MD5.HashData(file));
    }

    /// <summary>The opaque colour of six hexadecimal digits, rrggbb.</summary>
    public static Color HexToColor(string hex)
    {
        var bytes = Convert.FromHexString(hex.AsSpan(0, 6));
        return new Color32(bytes[0], bytes[1], bytes[2], 255);
    }

    /// <summary>Logs the text when the condition fails, and answers the condition.</summary>
    public static bool Verify(bool boolCondition, string errorString)
    {
        if (!boolCondition) LoggerHelper.Error(errorString, true);
        return boolCondition;
    }

    public static int countArray(IEnumerable arr) => arr.Cast<object?>().Count();

    public static object? getObjectValue(string id, object? obj) => obj?.GetType().GetField(id)?.GetValue(obj);

    public static void setObjectValue(string id, object obj, object data)
    {
        var field = obj.GetType().GetField(id) ?? throw new MissingFieldException(obj.GetType().Name, id);
        field.SetValue(obj, Convert.ChangeType(data, field.FieldType, CultureInfo.InvariantCulture));
    }

    public static int simpleRelation(int n) => n & 7;

    /// <summary>Whether an occupation may use what has this property: 16 is for 1 and 2, 15 for 1 to 4, others for all.</summary>
    public static bool properlyToOccupation(int occ, int properly) => properly switch
    {
        15 => occ is >= 1 and <= 4,
        16 => occ is 1 or 2,
        _ => true,
    };

    /// <summary>The id of an occupation (1 to 4) out of four separated by commas, or the only id there is.</summary>
    public static int getIdByOccupy(string ids, int occupy)
    {
        var parts = ids.Split(',');
        return int.Parse(parts.Length == 4 ? parts[occupy - 1] : ids, CultureInfo.InvariantCulture);
    }

    /// <summary>Sizes of objects are not known: always -1.</summary>
    public static int GetObjSize(object? obj) => -1;

    /// <summary>Empty by design, for the same reason.</summary>
    public static void ShowMemInfo(string prefix)
    {
    }
}
