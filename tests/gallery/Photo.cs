namespace Gallery;

/// <summary>Keeps pictures of the engine as files.</summary>
public static class Photo
{
    public static void Save(Texture picture, string file)
    {
        if (Path.GetDirectoryName(file) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, picture.Encode());
    }
}
