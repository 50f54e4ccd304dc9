namespace Gallery;

/// <summary>Opens one scene of the gallery in the window, by its name, or draws it into a picture file.</summary>
internal static class Program
{
    /// <summary>Frames that a scene gets to settle before its picture is taken.</summary>
    private const int FramesBeforePhoto = 10;

    private static int Main(string[] args)
    {
        if (args.Length is 0 or > 2 || !Catalogue.Names.Contains(args[0]))
        {
            Console.Error.WriteLine("usage: ./run gallery NAME [PICTURE.png]\nscenes: " + string.Join(", ", Catalogue.Names));
            return 2;
        }
        Catalogue.Open(args[0]);
        if (args.Length == 2)
        {
            Runner.Ticks(FramesBeforePhoto);
            Photo.Save(Runner.Picture(), args[1]);
        }
        else Runner.Loop();
        Runner.Close();
        return 0;
    }
}
