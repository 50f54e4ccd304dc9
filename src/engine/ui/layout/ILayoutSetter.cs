namespace Engine;

/// <summary>Sets sizes and places during the layout pass.</summary>
public interface ILayoutSetter
{
    void SetLayoutHorizontal();

    void SetLayoutVertical();
}

/// <summary>Places the children of its object.</summary>
public interface ILayoutGroup : ILayoutSetter;

/// <summary>Sets the size of its own object.</summary>
public interface ISelfSizer : ILayoutSetter;
