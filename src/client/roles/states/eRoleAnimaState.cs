/*
 * Numbers the animations from 1 to 15 without gaps or repeats, so 0 names none of them. The
 * constants are plain ints, whose values the compiler copies into the code that uses them.
 */
namespace zub;

/// <summary>What a unit's model can play.</summary>
public static class eRoleAnimaState
{
    public const int IDLE = 1;
    public const int HURT = 2;
    public const int WALK = 3;
    public const int SKILL = 4;
    public const int STUN = 5;
    public const int WIN = 6;
    public const int DIE = 7;
    public const int HITDOWN = 8;
    public const int HITFLY = 9;
    public const int BATTLEWALK = 10;
    public const int SANBU = 11;
    public const int WINFALSE = 12;
    public const int LOSE = 13;
    public const int IKHurt = 14;
    public const int SUPSEND = 15;
}
