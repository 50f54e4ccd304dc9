using Engine;

/// <summary>On an effect: parts that only the highest quality shows.</summary>
public sealed class EffectQuality : Component
{
    private const int High = 3;

    public SceneObject?[] objs = [];

    public void SetQuality(int quality)
    {
        foreach (var part in objs)
        {
            if (part.Alive()) part.SetActive(quality >= High);
        }
    }
}
