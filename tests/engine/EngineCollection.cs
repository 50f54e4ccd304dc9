namespace Engine.Tests;

/// <summary>
/// The engine layer keeps its state per process: every test class that uses it joins this collection, so that
/// they run one after the other.
/// </summary>
[CollectionDefinition("engine", DisableParallelization = true)]
public sealed class EngineCollection;
