namespace Engine;

/// <summary>The wishes of an item, or of a whole group, along one axis. The margin is added around the item.</summary>
public readonly record struct ItemSize(float Min, float Preferred, float Flexible, float Margin = 0);
