using System.Numerics;
using zub.game.service.ModelRes;

namespace Gallery.Roles;

/// <summary>Puts figures of the sample game on a stage; the six creatures of the dark follow the six keepers.</summary>
public sealed class Cast
{
    /// <summary>What each keeper carries, right and left.</summary>
    private static readonly string[][] weapons = [["rod"], ["sickle"], ["lantern"], ["hammer"], ["kite"], ["drumstick", "drumstick"]];

    private readonly Dictionary<string, Package> packages = [];

    public Cast() => Motions = Take<AnimatorGraph>("role/motion", "hero");

    public AnimatorGraph Motions { get; }

    /// <summary>A figure with its weapons and its shadow.</summary>
    public Animator Put(int number, Vector3 place, float turn)
    {
        var name = number < 6 ? $"keeper_{number + 1:00}" : $"dark_{number - 5:00}";
        var model = Take<SceneObject>("role/" + name, name).Copy();
        model.Transform.Position = place;
        model.Transform.LocalEuler = new Vector3(0, turn, 0);
        Take<SceneObject>("fx/ef_mod_heroshadow", "EF_mod_heroshadow").Copy(model.Transform);
        for (var i = 0; number < 6 && i < weapons[number].Length; i++)
        {
            var weapon = weapons[number][i];
            Take<SceneObject>("weapon/" + weapon, weapon).Copy(ModelManager.findGuadian(model.Transform, $"H_weapon0{i + 1}"));
        }
        return model.Get<Animator>()!;
    }

    public T Take<T>(string name, string asset) where T : EngineObject
    {
        if (!packages.TryGetValue(name, out var package)) packages.Add(name, package = GameContent.Open("res/" + name)!);
        return (T)package.Load(asset, typeof(T))!;
    }
}
