using Engine;

/// <summary>The curves that staged camera moves call by their names.</summary>
[Stored]
public sealed class SkillCameraCurveAsset : DataAsset
{
    public Item[] items = [];

    [Stored]
    public sealed class Item
    {
        public string name = "";

        /// <summary>Over 0 to 1.</summary>
        public Curve curve = new();
    }
}
