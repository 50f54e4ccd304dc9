namespace zub.test;

/// <summary>One message between the test agent and its controller. What each member means depends on the kind.</summary>
public sealed record ClientData
{
    /// <summary>The kind.</summary>
    public string tp { get; init => field = value ?? ""; } = "";

    public string data { get; init => field = value ?? ""; } = "";

    public string data2 { get; init => field = value ?? ""; } = "";

    public string data3 { get; init => field = value ?? ""; } = "";

    public bool result { get; init; }

    /// <summary>The line in which a test failed.</summary>
    public int ln { get; init; }

    /// <summary>In seconds.</summary>
    public double time { get; init; }
}
