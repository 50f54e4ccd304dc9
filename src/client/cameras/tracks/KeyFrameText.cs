using System.Globalization;

/// <summary>Reads how skills change over time from the texts of their table: numbers between commas, keys between bars.</summary>
internal static class KeyFrameText
{
    /// <summary>Hands over the numbers of each key; false at the first one that is not complete, and for an empty text.</summary>
    public static bool Read(string? text, int numbers, Action<float[]> key)
    {
        if (string.IsNullOrEmpty(text)) return false;
        foreach (var item in text.Split('|'))
        {
            var parts = item.Split(',');
            if (parts.Length != numbers) return false;
            var values = new float[numbers];
            for (var i = 0; i < numbers; i++)
            {
                if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out values[i]) || !float.IsFinite(values[i])) return false;
            }
            key(values);
        }
        return true;
    }
}
