namespace zub.game.service.ModelRes;

/// <summary>The parts of a unit's model on which things hang and at which others aim, by their names in all models.</summary>
internal static class Bones
{
    public const string HeadTop = "TouDing";

    /// <summary>Where the bar of its health hangs.</summary>
    public const string Bar = "XueTiao";

    public const string Chest = "chest";

    /// <summary>Between its feet.</summary>
    public const string Ground = "DiMian";

    /// <summary>One for each hand.</summary>
    public static readonly string[] Weapons = ["H_weapon01", "H_weapon02"];
}
