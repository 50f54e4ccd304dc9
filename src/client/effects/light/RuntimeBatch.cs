using Engine;

/// <summary>Scenes mark with it what never moves. There is nothing to do: still objects are drawn as quickly one by one.</summary>
public sealed class RuntimeBatch : Component
{
}
