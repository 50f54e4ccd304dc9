using Engine;

namespace zub.util;

/// <summary>Fixed numbers of battles and the states of models' animators.</summary>
public static class ConstantDatas
{
    public const float GRID_SIZE = 0.32f;
    public const int GAP_X = 5;
    public const float GAP_Y = 5;
    public const int SCREEN_WIDTH = 50;
    public const float ASSAULT_SPEED = 38.4f;
    public const float SKILL_GAP = 3;
    public const float LSCALE = 0.001f;

    public static readonly int[] SKILL_HASHS = [.. Enumerable.Range(0, 6).Select(skill => Names.Hash("Base Layer.skill" + skill))];
    public static readonly int HURT_HASH = Names.Hash("Base Layer.hurt");
    public static readonly int IDLE_HASH = Names.Hash("Base Layer.idle");
    public static readonly string BORDER_NAME = "zhuangbeikuang_0";
    public static readonly string HERO_MODEL_NAME = "heroModel_";
}
