namespace Engine.Tests.lua;

/// <summary>A class that scripts do not know; they see its base.</summary>
public sealed class SpecialThing : Thing;
