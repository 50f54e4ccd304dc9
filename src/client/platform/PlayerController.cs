using System.Globalization;
using zub.sdk;

namespace zub.game;

/// <summary>Forwards points of the start-up and of payments to the publisher.</summary>
public sealed class PlayerController
{
    public static PlayerController Instance => field ??= new PlayerController();

    public void onBIExternDataInfo(BiInfo biInfo) =>
        SDKFactory.getInterface.SdkUpExternDataInfo(
            biInfo.action, biInfo.phylum.ToString(CultureInfo.InvariantCulture), biInfo.classfield,
            "null", "null", "0", "0", "0", "null", "null", "null");

    /// <summary>One point, by its name and number; -1 where it has none.</summary>
    public sealed class BiInfo(string action, int phylum, string classfiled = "null")
    {
        public string action { get; } = action;

        public int phylum { get; } = phylum;

        public string classfield { get; } = classfiled;
    }
}
