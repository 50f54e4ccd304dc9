namespace Builder;

/// <summary>Something that content names, which may be made later or lie among scripts and tables.</summary>
/// <param name="Kind">As in <see cref="References"/>.</param>
/// <param name="Place">The file and line that name it.</param>
internal sealed record Need(string Kind, string Name, string Place);
