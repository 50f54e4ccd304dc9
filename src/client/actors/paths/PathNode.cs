/// <summary>A cell that a search has seen. What it knows holds as long as its version is that of the running search.</summary>
public sealed class PathNode(int x, int y, int walkLevel, bool transparent)
{
    public const int Unseen = 0, Open = 1, Closed = 2;

    /// <summary>The way over this cell to the goal, as far as it is known: <see cref="g"/> + <see cref="h"/>.</summary>
    public float f { get; set; }

    /// <summary>The way from the start.</summary>
    public float g { get; set; }

    /// <summary>The way to the goal if nothing stood in it.</summary>
    public float h { get; set; }

    public int x { get; } = x;

    public int y { get; } = y;

    public int status { get; set; }

    public int version { get; set; }

    public PathNode? parent { get; set; }

    public int walkLevel { get; } = walkLevel;

    public bool transparent { get; } = transparent;

    public string toString() => $"x:{x},y:{y},f:{f},g:{g},h:{h},transparent:{transparent}";
}
