namespace Desktop;

/// <summary>Opens the window and runs the client in it.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        Console.Error.WriteLine("The window opens here as soon as the engine layer can draw.");
        return args.Length;
    }
}
