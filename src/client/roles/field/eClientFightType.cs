namespace zub.model;

/// <summary>Battles that only the client knows: the values of <see cref="SceneInfo.tp"/> that the server never sends.</summary>
public static class eClientFightType
{
    public const int SKILLEDITOR = 9966;

    /// <summary>Shows a hero's skills, without bars and sounds of hits.</summary>
    public const int LEVELSHOW = 9967;

    public const int NOVICE = 9968;

    /// <summary>Shows the buffs of both sides.</summary>
    public const int DISPLAY = 9969;

    public const int FIRSTCHARGE = 9970;
    public const int RedorModel = 9972;

    /// <summary>Shows heroes by the models of their pictures.</summary>
    public const int RedorModel1 = 9973;
}
