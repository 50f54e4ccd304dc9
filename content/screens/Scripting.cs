using Engine;
using Teskor;
using zub.ui.ext;

namespace Content.Screens;

/// <summary>Ties screens to the scripts that lead them.</summary>
internal static class Scripting
{
    /// <summary>The controller is a global table; it finds the parts of its dialog in itself, under their names.</summary>
    /// <param name="module">For instance "denglu/Zub_Login", led by Jaxo/ctrl/denglu/Zub_LoginCtrl.lua.</param>
    public static SceneObject LedBy(this SceneObject dialog, Blocks blocks, string module, params (string Name, EngineObject Part)[] parts)
    {
        blocks.Package.Need("dialog", module);
        Tie(dialog, $"Jaxo/ctrl/{module}Ctrl", parts);
        return dialog;
    }

    /// <summary>Each copy has a table of its own, made by the class of the module.</summary>
    /// <param name="module">For instance "keepers/KeeperCard", which is Jaxo/item/keepers/KeeperCard.lua.</param>
    public static SceneObject ItemOf(this SceneObject item, Blocks blocks, string module, params (string Name, EngineObject Part)[] parts)
    {
        blocks.Package.Need("script", $"Jaxo/item/{module}");
        Tie(item, $"Jaxo/item/{module}", parts).singleton = false;
        return item;
    }

    /// <summary>A part with parts of its own, which the dialog finds in a table under the part's name.</summary>
    public static LuaBehaviour PartOf(this SceneObject part, params (string Name, EngineObject Part)[] parts)
    {
        var tie = Tie(part, "", parts);
        tie.instantiate = false;
        return tie;
    }

    /// <summary>Holds as many copies of an item as the scripts ask for.</summary>
    /// <param name="long">Only what is in view has objects then, and the scripts fill each one as it comes.</param>
    public static UIList ListOf(this Blocks blocks, SceneObject holder, string item, bool @long = false)
    {
        blocks.Package.Need("template", item);
        var list = holder.Add<UIList>();
        (list.prefab, list.isDelay) = (item, @long);
        return list;
    }

    /// <summary>The list shows copies of an item, which lies in a package of the tree "main".</summary>
    public static void Fill(this Blocks blocks, XUIList list, string package, string item)
    {
        blocks.Package.Need("package", package);
        blocks.Package.Need("template", item);
        list.SetCell(package, item);
    }

    private static LuaBehaviour Tie(SceneObject to, string module, (string Name, EngineObject Part)[] parts)
    {
        var tie = to.Add<LuaBehaviour>();
        tie.luaFile = module;
        tie.bindObjs = [.. parts.Select(part => new BindItem { name = part.Name, obj = part.Part })];
        return tie;
    }
}
