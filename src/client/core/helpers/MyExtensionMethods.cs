using System.Numerics;
using System.Text;
using Engine;

/// <summary>Short forms for transforms and text builders.</summary>
public static class MyExtensionMethods
{
    /// <summary>Puts a transform onto its parent's place, unturned and unscaled.</summary>
    public static void Identity(this Transform trans)
    {
        trans.LocalScale = Vector3.One;
        trans.LocalPosition = Vector3.Zero;
        trans.LocalRotation = Quaternion.Identity;
    }

    public static void Clear(this StringBuilder sb) => sb.Length = 0;

    public static void AppendLineEx(this StringBuilder sb, string str) => sb.Append(str).Append("\r\n");
}
