/*
 * Hands out characters for animated text lines and takes them back, so that a line can be rebuilt
 * from objects that already exist. FetchChar joins a character with a copy of the wanted movement;
 * Collect parts the two and puts each on its own stack. What rests hangs below one inactive
 * holder, so a caller must move a reused character under its own parent before it can show.
 */
using System.Numerics;
using Engine;
using zub.util;

namespace Qelix;

/// <summary>Characters and copies of their movements that rest until another text needs them.</summary>
public sealed class TextAnimationPool
{
    private const string HolderName = "textPool";

    private static TextAnimationPool? _instance;

    private readonly Stack<TextAnimationCharData> _poolItems = new();

    /// <summary>By the names of the movements that they are copies of.</summary>
    private readonly Dictionary<string, Stack<TextAnimation>> _poolData = [];

    private TextAnimationPool()
    {
        var holder = new SceneObject(HolderName, SceneUtil.Root().Transform);
        holder.SetActive(false);
        PoolTrans = holder.Transform;
    }

    /// <summary>
    /// Once the holder is destroyed, the next access builds a new pool with empty stacks and a new
    /// holder.
    /// </summary>
    public static TextAnimationPool Instance => _instance != null && _instance.PoolTrans.Alive() ? _instance : _instance = new();

    /// <summary>Hidden; what rests lies below it and goes with it.</summary>
    public Transform PoolTrans { get; }

    /// <summary>Destroys what rests.</summary>
    public static void Dispose()
    {
        if (_instance?.PoolTrans is { } holder && holder.Alive()) Life.Destroy(holder.Object);
        _instance = null;
    }

    /// <summary>A character that moves as <paramref name="source"/> tells.</summary>
    public TextAnimationCharData FetchChar(TextAnimation source)
    {
        if (!TryTake(_poolItems, out var character)) character = Make();
        character.Data = FetchData(source);
        character.Data.Transform.SetParent(character.Transform, keepWorld: false);
        return character;
    }

    public void Collect(TextAnimationCharData character)
    {
        character.Stop();
        // The movement goes back by itself, so that the character can get another one next time; a
        // destroyed one is dropped.
        if (character.Data.Alive()) CollectData(character.Data);
        character.Data = null;
        character.Transform.SetParent(PoolTrans, keepWorld: false);
        _poolItems.Push(character);
    }

    public TextAnimation FetchData(TextAnimation source)
    {
        // Only the name tells movements apart, so different ones need different names; a copy
        // takes its source's name so that CollectData files it under the same key.
        if (_poolData.TryGetValue(source.Name, out var resting) && TryTake(resting, out var spare)) return spare;
        var copy = source.Object.Copy().Get<TextAnimation>()!;
        copy.Name = source.Name;
        return copy;
    }

    public void CollectData(TextAnimation copy)
    {
        if (copy.HasSetData) copy.Stop();
        copy.Transform.SetParent(PoolTrans, keepWorld: false);
        if (!_poolData.TryGetValue(copy.Name, out var resting)) _poolData[copy.Name] = resting = new();
        resting.Push(copy);
    }

    private static TextAnimationCharData Make()
    {
        var made = new SceneObject("character", rect: true);
        made.Add<TextImage>();
        var rect = made.Rect!;
        // With the pivot at the left edge, TextAnimationPlayer can place a character at the summed
        // width of those before it.
        rect.anchorMin = rect.anchorMax = rect.pivot = new Vector2(0, 0.5f);
        return made.Add<TextAnimationCharData>();
    }

    private static bool TryTake<T>(Stack<T> resting, out T spare) where T : Component
    {
        // Resting objects may have been destroyed meanwhile; dead ones are dropped until a live
        // one turns up or the stack is empty.
        while (resting.TryPop(out spare!))
        {
            if (spare.Alive()) return true;
        }
        return false;
    }
}
