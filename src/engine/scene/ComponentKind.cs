/*
 * Finds out by reflection, once for each component class, which callbacks it overrides, and keeps
 * the answers in a dictionary. Component.Attach fetches the entry for its own runtime type through
 * Of, so components of one class share it.
 */
using System.Reflection;

namespace Engine;

/// <summary>What is known of a component class: which callbacks it has, so that the others cost nothing.</summary>
internal sealed class ComponentKind
{
    private static readonly Dictionary<Type, ComponentKind> kinds = [];

    private ComponentKind(Type type)
    {
        HasFrame = Overrides(type, "EachFrame");
        HasGuidance = Overrides(type, "EachGuidance");
        HasMovement = Overrides(type, "EachMovement");
        HasCorrection = Overrides(type, "EachCorrection");
        HasLateFrame = Overrides(type, "EachLateFrame");
        HasEmission = Overrides(type, "EachEmission");
        HasGui = Overrides(type, "WhenGui");
        HasPaused = Overrides(type, "WhenPaused", typeof(bool));
        // A class with only frame callbacks counts too, even if it leaves WhenStarted alone.
        Starts = HasFrame || HasLateFrame || Overrides(type, "WhenStarted");
        NeedsRect = type.IsDefined(typeof(NeedsRectAttribute), true);
    }

    /// <summary>Whether the first frame matters to it.</summary>
    public bool Starts { get; }

    public bool HasFrame { get; }

    public bool HasGuidance { get; }

    public bool HasMovement { get; }

    public bool HasCorrection { get; }

    public bool HasLateFrame { get; }

    public bool HasEmission { get; }

    public bool HasGui { get; }

    public bool HasPaused { get; }

    public bool NeedsRect { get; }

    public static ComponentKind Of(Type type)
    {
        if (!kinds.TryGetValue(type, out var kind)) kinds[type] = kind = new ComponentKind(type);
        return kind;
    }

    /// <summary>
    /// Reflection returns the most derived version, so a callback overridden in a class between
    /// also counts. Names are plain strings: renaming a callback in Component without changing them
    /// here makes GetMethod return null and the constructor throw.
    /// </summary>
    private static bool Overrides(Type type, string callback, params Type[] parameters) =>
        type.GetMethod(callback, BindingFlags.Instance | BindingFlags.NonPublic, parameters)!.DeclaringType != typeof(Component);
}
