using Engine;
using zub;

namespace Teskor;

/// <summary>Colours and fills. Scripts write colours as tables with r, g, b and a from 0 to 255.</summary>
public static partial class LuaUtil
{
    /// <summary>Colours a part of the interface from top to bottom.</summary>
    [Lua]
    public static void SetGradient(SceneObject obj, LuaTable topTable, LuaTable bottomTable)
    {
        var (top, bottom) = (ColorOf(topTable), ColorOf(bottomTable));
        var gradient = obj.GetOrAddComponent<Gradient>();
        (gradient.topColor, gradient.bottomColor) = (top, bottom);
    }

    [Lua]
    public static void SetOutlineColor(SceneObject obj, LuaTable colorTable)
    {
        var color = ColorOf(colorTable);
        obj.GetOrAddComponent<OutlineEffect>().Color = color;
    }

    /// <summary>Lets a picture fill up, as while something cools down.</summary>
    [Lua]
    public static void SetColdMask(Image? img, FillWay fillMethod)
    {
        if (!img.Alive()) return;
        img.Kind = ImageKind.Filled;
        img.FillWay = fillMethod;
    }

    private static Color ColorOf(LuaTable table) => new Color32(Part(table, "r"), Part(table, "g"), Part(table, "b"), Part(table, "a"));

    private static byte Part(LuaTable table, string key) =>
        table[key] is double part ? (byte)(long)part : throw new ArgumentException($"a colour needs a number '{key}'");
}
