using System.Numerics;
using Engine;
using zub.view;

/// <summary>A movement of its own that the rig plays frame by frame. Times are seconds of game time.</summary>
public interface ICameraAnim
{
    void Init(CameraCtrl ctrl, Vector3 cameraBasePos, Vector3 sceneBasePos, Quaternion baseRot, Vector3 fieldDir);

    void Start(float tm, SkillCameraAnimData data, Transform? attacker, Transform? target, Vector3 targetPos, int skillid);

    /// <summary>False once the movement has ended.</summary>
    bool Update(float tm);

    void Stop(float tm);

    /// <summary>Ends at once and puts the camera back.</summary>
    void Break();

    int GetCurCameraAnimSkillId();

    void Continue(float tm);

    /// <summary>The centre to return to.</summary>
    Vector3 GetOrigPos();

    void SetOrigPos(Vector3 pos);

    float GetOrigDist();

    void SetOrigDist(float dist);
}
