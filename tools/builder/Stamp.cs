using System.Text;

namespace Builder;

/// <summary>
/// Remembers which sources the last complete build was made from. Builds of one folder wait for each other, for instance an
/// editor's for that of a start.
/// </summary>
internal sealed class Stamp : IDisposable
{
    private const int WaitMs = 50;

    private readonly FileStream file;
    private readonly string sources;

    public Stamp(string path, string sources)
    {
        (file, this.sources) = (Open(path), sources);
        IsCurrent = new StreamReader(file).ReadToEnd() == sources;
    }

    public bool IsCurrent { get; }

    /// <summary>From here until the end the results belong to no state of the sources, also when the build fails or is stopped.</summary>
    public void Begin() => file.SetLength(0);

    public void End() => file.Write(Encoding.ASCII.GetBytes(sources));

    public void Dispose() => file.Dispose();

    private static FileStream Open(string path)
    {
        while (true)
        {
            try
            {
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (File.Exists(path))
            {
                Thread.Sleep(WaitMs);
            }
        }
    }
}
