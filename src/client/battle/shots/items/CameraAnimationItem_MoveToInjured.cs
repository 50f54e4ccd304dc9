namespace zub;

/// <summary>Goes to the middle of all whom the skill hits.</summary>
public sealed class CameraAnimationItem_MoveToInjured : CameraAnimationItemBase
{
}
