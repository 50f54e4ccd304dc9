namespace zub;

/// <summary>Shakes the battle's camera around where the moves have brought it.</summary>
public abstract class CameraAnimationItemShakeBase : CameraAnimationDataBase
{
}
