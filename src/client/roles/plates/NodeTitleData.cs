using System.Globalization;
using System.Numerics;
using Engine;
using zub.game.service.ModelRes;

namespace zub.view;

/// <summary>What was told of somebody for the plate over their head.</summary>
public sealed class NodeTitleData
{
    private ModelUse followed;

    public string name { get; set; } = "";

    public int camp { get; set; }

    public string familyName { get; set; } = "";

    /// <summary>A title among all servers and, as its last eight characters, the colour of its outline.</summary>
    public string crossImmortal { get; set; } = "";

    /// <summary>Whose head it is; null once they have gone.</summary>
    public Transform? followTrans { get => followed.Held; set => followed = new ModelUse(value); }

    public float curHp { get; set; }

    public float maxHp { get; set; }

    /// <summary>1 a new task, 2 an unfinished one, 3 a finished one.</summary>
    public int taskType { get; set; }

    public int rank { get; set; } = -1;

    public string titleIcon { get; set; } = "";

    public string titleEffect { get; set; } = "";

    public string showingTitleEffect { get; set; } = "";

    public int titleEffectId { get; set; }

    public int titleId { get; set; }

    public int titleQuality { get; set; }

    public string honorIcon { get; set; } = "";

    public bool isEnemy { get; set; }

    public bool isFakeTitle { get; set; }

    public Vector2 offset { get; set; }

    public int teamType { get; set; }

    public bool isGroom { get; set; }

    public bool isBride { get; set; }

    public bool isDrop { get; set; }

    /// <summary>Seconds until the boss returns.</summary>
    public uint timeValue { get; set; }

    public string bossName { get; set; } = "";

    public int bossLevel { get; set; }

    /// <summary>Empty each time.</summary>
    public TitleColorData titleColorData => new();

    /// <summary>A colour of six hexadecimal digits; of an empty text transparent black.</summary>
    public static Color32 GetColor32ByStr(string colorStr)
    {
        if (colorStr.Length == 0) return default;
        return new Color32(Part(0), Part(2), Part(4), 255);

        byte Part(int at) =>
            at + 2 <= colorStr.Length && byte.TryParse(colorStr.AsSpan(at, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var part) ? part : (byte)0;
    }
}
