namespace Engine.Tests.Scripts;

/// <summary>A class that scripts do not know; they see its base.</summary>
public sealed class SpecialThing : Thing;
