namespace Qelix;

/// <summary>A package and the names of the asset files in it.</summary>
public sealed class PathMapObj
{
    public string Bundle = "";
    public List<string> Keys = [];
}
