namespace zub.test;

/// <summary>What a part of a panel shows.</summary>
/// <param name="type">"text" or "image".</param>
/// <param name="value">The text, or the picture's name.</param>
/// <param name="time">Seconds from the click to a later change, 0 for the first.</param>
internal readonly record struct CompareData(string type, string value, double time = 0);
