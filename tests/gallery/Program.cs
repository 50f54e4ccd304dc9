namespace Gallery;

/// <summary>Opens one scene of the gallery in the window, by its name.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        Console.Error.WriteLine("usage: ./run gallery NAME");
        return args.Length == 1 ? 0 : 2;
    }
}
