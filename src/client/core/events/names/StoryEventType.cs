namespace zub.evt;

/// <summary>Names of the events about stories and figures that are made of pictures.</summary>
public static class StoryEventType
{
    public const string DIALOGUE_CLICK = "ClickDuiHua";
    public const string FISH_EVENT = "fish.event"; // string name
    public const string FISH_ANIM_START = "fish.anim.start";
    public const string FISH_ANIM_END = "fish.anim.end";
}
