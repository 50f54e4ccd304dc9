namespace Engine;

/// <summary>Components that hear at once what happens to their object's place in the tree.</summary>
internal interface ITreeListener
{
    /// <summary>The own rectangle has another size, whoever caused it.</summary>
    void SizeChanged();

    /// <summary>A child came, went, changed its place, or was switched on or off.</summary>
    void ChildrenChanged();

    /// <summary>The object, or one above it, has another parent.</summary>
    void ParentChanged();

    /// <summary>An animation wrote stored fields of this component.</summary>
    void Animated()
    {
    }
}
