namespace Gallery;

/// <summary>Opens one scene of the gallery in the window, by its name, or draws it into a picture file.</summary>
internal static class Program
{
    /// <summary>Frames that a scene gets to settle before its picture is taken.</summary>
    private const int FramesBeforePhoto = 10;

    private static int Main(string[] args)
    {
        if (args.Length is 0 or > 3 || !Catalogue.Names.Contains(args[0]))
        {
            Console.Error.WriteLine("usage: ./run gallery NAME [PICTURE.png [WIDTHxHEIGHT]]\nscenes: " + string.Join(", ", Catalogue.Names));
            return 2;
        }
        // The game may be running, and its folder is its own.
        Environment.SetEnvironmentVariable("LANTERN_DATA", Directory.CreateTempSubdirectory("gallery").FullName);
        var size = args.Length == 3 ? Array.ConvertAll(args[2].Split('x'), int.Parse) : [Catalogue.Width, Catalogue.Height];
        Catalogue.Open(args[0], width: size[0], height: size[1]);
        if (args.Length >= 2)
        {
            Runner.Ticks(FramesBeforePhoto);
            Photo.Save(Runner.Picture(), args[1]);
        }
        else Runner.Loop();
        Runner.Close();
        Directory.Delete(Folders.Data, true);
        return 0;
    }
}
