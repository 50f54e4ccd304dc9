using System.Numerics;

namespace zub;

/// <summary>A shake: the model follows a point with its head, and with its feet if they take part. All places count from the model's.</summary>
public sealed class IKShakeData
{
    public float BodyWeight, HeadWeight;

    public string key = "";

    /// <summary>Seconds.</summary>
    public float Duration;

    /// <summary>The shares of the duration at which the model follows fully, and at which it begins to give up.</summary>
    public float FadeIn, FadeOut = 1;

    /// <summary>Back and forth, so many ways in all.</summary>
    public bool Yoyo;

    public int YoyoCount;

    public Vector3 From, To;

    public bool EnableFoot;

    public Vector3 LeftFootFrom, LeftFootTo, RightFootFrom, RightFootTo;
}
