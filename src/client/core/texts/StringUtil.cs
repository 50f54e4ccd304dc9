namespace zub.util;

/// <summary>Joins values into one text.</summary>
public static class StringUtil
{
    public static string ConcatStr(params object?[] data) => string.Concat(data);

    /// <summary>Answers an empty text for every message.</summary>
    public static string GetMsg(int id, params object?[] param) => "";
}
