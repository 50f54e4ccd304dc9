using System.Collections;
using Engine;

/// <summary>Scripts that lie together in one package.</summary>
public sealed partial class LuaManager
{
    /// <summary>Reads the packed scripts where there are any, then goes on.</summary>
    public void InitLuaBundle(Action back) => Run(_AddBundle("lua/lua.qpk", back));

    private IEnumerator _AddBundle(string bundleName, Action back)
    {
        yield return null;
        var opening = Package.OpenAsync(Folders.Packaged + "/" + bundleName);
        yield return opening;
        if (opening.Package != null) loader!.AddBundle(bundleName, opening.Package);
        else Log.Error("local bundleName error");
        back();
    }
}
