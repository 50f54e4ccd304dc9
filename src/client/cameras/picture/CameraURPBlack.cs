using Engine;
using zub.util;

/// <summary>
/// Decides which of a battle's two cameras draws a layer. What the second one draws stays bright, as it draws over the
/// darkness of the first.
/// </summary>
public sealed class CameraURPBlack(Camera cam, Camera skillCam)
{
    /// <summary>Units and effects of a skill, and surroundings that a skill brings.</summary>
    private const int SkillLayers = 1 << BattleLayers.Surroundings | 1 << BattleLayers.Skill;

    private const int GroundLayers = 1 << BattleLayers.Ground | 1 << 21;
    private const int UnitLayers = 1 << 0 | 1 << BattleLayers.Skill | 1 << BattleLayers.Units;
    private const int SceneLayers = GroundLayers | 1 << 0 | 1 << BattleLayers.Units;

    /// <summary>The level of darkness runs from 10, none, down to that of a normal skill. It tells when the cameras join again.</summary>
    private const float normalstartValue = 10, normalEndValue = 3.5f, MainSkillValue = 0.6f;

    private bool isNormalShowAnim;
    private bool normalDark;
    private bool isToJoin;

    /// <summary>The sum of the ids of the normal skills that hold the darkness.</summary>
    private int mBlackSkillsID;

    /// <summary>The skill shown last, and who hears of its end.</summary>
    private int skillid;
    private Action<uint>? OnBlackEnd;

    /// <summary>From 10, light, down to 0.6 during a main skill.</summary>
    public float normaldarkValue { get; private set; } = normalstartValue;

    /// <summary>The second camera draws the layers of skills alone. Whatever it drew otherwise returns to the first.</summary>
    public void Split()
    {
        cam.CullingMask = (cam.CullingMask | skillCam.CullingMask) & ~SkillLayers;
        skillCam.CullingMask = SkillLayers;
        skillCam.Enabled = true;
        (isToJoin, isNormalShowAnim) = (false, false);
    }

    /// <summary>Gives the first camera back what the second one draws.</summary>
    public void Join()
    {
        cam.CullingMask |= skillCam.CullingMask;
        SwitchOff();
    }

    /// <summary>Begins or ends the level of a main skill. After the end, the first camera draws everything from the next frame on.</summary>
    public void showMainSkillDark(bool b)
    {
        (isNormalShowAnim, isToJoin) = (false, !b);
        normaldarkValue = b ? MainSkillValue : normalstartValue;
    }

    /// <summary>Names a skill that holds the darkness, and who hears of its end.</summary>
    public void Show(int id, Action<uint>? onEndCb)
    {
        OnBlackEnd = onEndCb;
        mBlackSkillsID += id;
        skillid = id;
    }

    /// <summary>The first camera draws everything again when a full light is asked for; the level itself is not drawn.</summary>
    public void SetColorAdjustments(bool dark, float value)
    {
        if (!dark && value == normalstartValue) normalCameraMask();
    }

    /// <summary>What the first camera shows may change in the dark; units would slide off the ground.</summary>
    public void FollowView()
    {
        if (!skillCam.Enabled) return;
        (skillCam.FieldOfView, skillCam.Orthographic, skillCam.OrthoSize) = (cam.FieldOfView, cam.Orthographic, cam.OrthoSize);
        skillCam.Viewport = cam.Viewport;
    }

    public void showNormalskillDark(int animtype, int skillid)
    {
        if (animtype % 2 == 0) normaldarkValue = normalEndValue;
        isNormalShowAnim = normalDark = true;
        mBlackSkillsID += skillid;
        skillCam.CullingMask = (skillCam.CullingMask | UnitLayers) & ~GroundLayers;
        cam.CullingMask = GroundLayers;
        skillCam.Enabled = true;
    }

    public void RemoveNormalskillDark(int animtype, int skillid)
    {
        mBlackSkillsID = Math.Max(0, mBlackSkillsID - skillid);
        if (mBlackSkillsID > 0) return;
        if (animtype is -1 or 0 or 1) normaldarkValue = normalstartValue;
        isNormalShowAnim = true;
        normalDark = false;
    }

    /// <summary>Forgets the normal skills; those that still hold the darkness keep it unless it is forced.</summary>
    public void ClearColorAdjustments(bool b)
    {
        if (mBlackSkillsID > 0 && !b) return;
        isToJoin |= normalDark || isNormalShowAnim;
        mBlackSkillsID = 0;
        normaldarkValue = normalstartValue;
        normalDark = isNormalShowAnim = false;
    }

    /// <summary>Tells that the skill shown last is over.</summary>
    public void Clear()
    {
        try
        {
            OnBlackEnd?.Invoke((uint)skillid);
        }
        catch (Exception failure)
        {
            LoggerHelper.Except(failure);
        }
    }

    /// <summary>Once a frame; true when the first camera has begun to draw everything.</summary>
    public bool Update()
    {
        if (isToJoin)
        {
            normalCameraMask();
            mBlackSkillsID = Math.Max(0, mBlackSkillsID - skillid);
            Clear();
            skillid = 0;
            return true;
        }
        if (!isNormalShowAnim) return false;
        normaldarkValue = normalDark
            ? float.Lerp(normalEndValue, normaldarkValue, 0.7f)
            : float.Lerp(normaldarkValue, normalstartValue, (normaldarkValue - 3.47f) / 10);
        if (normaldarkValue + 0.1f >= normalstartValue) (normaldarkValue, isNormalShowAnim) = (normalstartValue, false);
        else if (normaldarkValue - 0.01f <= normalEndValue && normalDark) (normaldarkValue, isNormalShowAnim) = (normalEndValue, false);
        if (normaldarkValue != normalstartValue || normalDark) return false;
        normalCameraMask();
        return true;
    }

    public void normalCameraMask()
    {
        isToJoin = false;
        cam.CullingMask = SceneLayers | SkillLayers;
        SwitchOff();
    }

    private void SwitchOff()
    {
        skillCam.CullingMask = 0;
        skillCam.Enabled = false;
    }
}
