namespace Engine;

/// <summary>A recorded list of steps that a camera runs in the middle of its drawing.</summary>
public sealed class DrawCommands
{
    private readonly List<(int Name, int ShiftX, int ShiftY)> grabs = [];
    private readonly Dictionary<int, RenderTexture> copies = [];

    /// <summary>
    /// Copies what the camera has drawn so far, its size shifted right by the given bits, into a texture that becomes the
    /// global one of that name.
    /// </summary>
    public void Grab(string texture, int shiftX = 0, int shiftY = 0) => grabs.Add((Shader.PropertyId(texture), shiftX, shiftY));

    /// <summary>Gives back what its copies occupy; running it again takes it anew.</summary>
    public void Release()
    {
        foreach (var copy in copies.Values) copy.Release();
        copies.Clear();
    }

    internal void Run()
    {
        foreach (var (name, shiftX, shiftY) in grabs)
        {
            var (width, height) = (Math.Max(1, DrawTarget.Current.Width >> shiftX), Math.Max(1, DrawTarget.Current.Height >> shiftY));
            if (!copies.TryGetValue(name, out var copy) || copy.Width != width || copy.Height != height)
            {
                copy?.Release();
                copies[name] = copy = new RenderTexture(width, height);
            }
            Draw.CopyTarget(copy);
            Shader.SetGlobal(name, copy);
        }
    }
}
