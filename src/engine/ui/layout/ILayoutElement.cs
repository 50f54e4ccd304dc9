namespace Engine;

/// <summary>Tells the sizes that an object would like to have. A negative size is no answer.</summary>
public interface ILayoutElement
{
    float minWidth { get; }

    float preferredWidth { get; }

    float flexibleWidth { get; }

    float minHeight { get; }

    float preferredHeight { get; }

    float flexibleHeight { get; }

    int layoutPriority { get; }

    void CalculateLayoutInputHorizontal();

    /// <summary>Runs when the final width is known.</summary>
    void CalculateLayoutInputVertical();
}
