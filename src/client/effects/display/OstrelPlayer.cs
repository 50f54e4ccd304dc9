using Engine;
using zub;
using zub.evt;
using zub.util;

/// <summary>Plays the skeleton of pictures below it and lets scripts change what its slots show: the fish on a hook, for instance.</summary>
[LuaClass("OstrelPlayer")]
public sealed class OstrelPlayer : Component
{
    private const float FramesPerSecond = 30;

    /// <summary>The bone at which fish and hook hang.</summary>
    private const string HookBone = "gd";

    public OstrelSkinData[] replaceSkinDatas = [];

    [Lua] public Image? imgFish, imgHook;

    /// <summary>The skin in which <see cref="ChangeShin"/> looks for what it changes.</summary>
    [Lua] public string curSkinName = "";

    /// <summary>What scripts have put together.</summary>
    private readonly SkeletonSkin dynamicSkin = new();

    /// <summary>Scripts play before their screen has ever been shown.</summary>
    private SkeletonPlayer? player => field.Alive() ? field : field = Object.GetDown<SkeletonPlayer>(true);

    [Lua] public SkeletonPlayer? skeleton => player;

    [Lua] public SkeletonData? skeletonData => player?.Data;

    /// <summary>The same: here the data is the asset.</summary>
    [Lua] public SkeletonData? skeletonDataAsset => skeletonData;

    /// <summary>All pictures of the skeleton are drawn with it.</summary>
    [Lua]
    public Material? sourceMaterial
    {
        get => player?.Shared;
        set
        {
            if (player.Alive()) player.Shared = value;
        }
    }

    /// <param name="func">Not called.</param>
    [Lua]
    public void Play(string name, float timeScale, int startFrame, bool loop, LuaFunction? func)
    {
        if (!player.Alive()) return;
        player.Speed = timeScale;
        player.Set(name, loop, startFrame / FramesPerSecond);
    }

    /// <summary>Begins anew with a skin of the skeleton.</summary>
    [Lua]
    public void ChangeSkin(string name)
    {
        if (!player.Alive()) return;
        player.InitialSkin = name;
        player.Rebuild();
    }

    [Lua]
    public void ChangeOrder(int order)
    {
        if (player.Alive()) player.SortingOrder = order;
    }

    /// <summary>Shows a sprite in place of a part.</summary>
    [Lua]
    public void ChangeShin(string slotName, string attachmentName, Sprite sprite)
    {
        if (!player.Alive()) return;
        var slot = player.Slot(slotName);
        if (GenerateAttachment(slot, curSkinName, attachmentName, sprite) is not { } part) return;
        dynamicSkin.Set(slot, attachmentName, part);
        player.Skin = dynamicSkin;
        RefreshSkeletonAttachments();
    }

    /// <summary>The part of a skin with another sprite; null when the skin has none of that name.</summary>
    [Lua]
    public SkeletonPart? GenerateAttachment(int slotIndex, string skinName, string attachmentName, Sprite sprite)
    {
        if (player?.Part(skinName, slotIndex, attachmentName) is { } part) return part.With(sprite);
        LoggerHelper.Error($"skin {skinName} slotIndex {slotIndex} attachmentName {attachmentName} == null", false);
        return null;
    }

    /// <summary>The same out of the skin that has everything.</summary>
    [Lua]
    public SkeletonPart? GetAttachment(int slotIndex, string attachmentName, Sprite sprite) =>
        player?.Data?.Skins is [var all, ..] ? all.Find(slotIndex, attachmentName)?.With(sprite) : null;

    [Lua]
    public void RefreshSkeletonAttachments()
    {
        if (!player.Alive()) return;
        player.ToSetup();
        player.Apply();
    }

    protected override void WhenCreated()
    {
        if (Object.GetDown<BoneFollower>(true) is not { } hook) return;
        (hook.Player, hook.Bone) = (player, HookBone);
        if (hook.Transform.ChildCount > 0) imgFish = hook.Transform.Child(0).Object.Get<Image>();
        if (hook.Transform.ChildCount > 1) imgHook = hook.Transform.Child(1).Object.Get<Image>();
    }

    protected override void WhenStarted()
    {
        if (!player.Alive()) return;
        player.User += static name => Messenger.Tell(StoryEventType.FISH_EVENT, name);
        player.Started += static () => Messenger.Tell(StoryEventType.FISH_ANIM_START);
        player.Completed += static () => Messenger.Tell(StoryEventType.FISH_ANIM_END);
    }
}
