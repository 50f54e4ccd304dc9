using System.Numerics;
using Engine;
using zub;
using zub.evt;
using zub.model;

/// <summary>Shakes its object up and down when an effect asks for it, and leaves it where it was.</summary>
public sealed class CombineSkillCameraCtrl : Component
{
    private Vector3 m_vec3OriginalPos;
    private float m_fShakeStep;
    private float m_fShakeTotalTime;
    private float m_fShakeOnceTime;
    private float m_fCurTime;
    private int m_nShakeDir = 1;
    private bool isShaking;

    protected override void WhenCreated() => Messenger.AddListener<CameraShakeData>(EffectEvent.EFFECT_EVENT_CAMERA_SHAKE, OnEffectToCameraShake);

    protected override void WhenDestroyed() => Messenger.RemoveListener<CameraShakeData>(EffectEvent.EFFECT_EVENT_CAMERA_SHAKE, OnEffectToCameraShake);

    protected override void EachFrame()
    {
        if (!isShaking) return;
        if (Clock.Now >= m_fShakeTotalTime)
        {
            isShaking = false;
            Transform.Position = m_vec3OriginalPos;
        }
        else if (Clock.Now < m_fCurTime) Transform.Position += new Vector3(0, m_fShakeStep * m_nShakeDir / m_fShakeOnceTime * Clock.Step, 0);
        else (m_fCurTime, m_nShakeDir) = (Clock.Now + m_fShakeOnceTime, -m_nShakeDir);
    }

    /// <summary>A shake in the middle of another one goes on from there, but ends where the first began.</summary>
    private void OnEffectToCameraShake(CameraShakeData data)
    {
        if (!isShaking) m_vec3OriginalPos = Transform.Position;
        isShaking = true;
        m_fShakeStep = Rand.Range(data.rangeMin, data.rangeMax);
        (m_fShakeTotalTime, m_fShakeOnceTime, m_fCurTime) = (Clock.Now + data.totalTime, data.onceTime, Clock.Now + data.onceTime);
    }
}
