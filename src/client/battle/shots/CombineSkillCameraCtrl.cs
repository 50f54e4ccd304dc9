using System.Numerics;
using Engine;
using zub;
using zub.evt;
using zub.model;

/// <summary>Shakes its object up and down when an effect asks for it, and leaves it where it is without the shake.</summary>
public sealed class CombineSkillCameraCtrl : Component
{
    private float m_fShakeStep;
    private float m_fShakeTotalTime;
    private float m_fShakeOnceTime;
    private float m_fCurTime;
    private int m_nShakeDir = 1;
    private bool isShaking;

    /// <summary>How far the shake has led the object from its place, and where it has left it.</summary>
    private float height;
    private Vector3 shaken;

    protected override void WhenCreated() => Messenger.AddListener<CameraShakeData>(EffectEvent.EFFECT_EVENT_CAMERA_SHAKE, OnEffectToCameraShake);

    protected override void WhenDestroyed() => Messenger.RemoveListener<CameraShakeData>(EffectEvent.EFFECT_EVENT_CAMERA_SHAKE, OnEffectToCameraShake);

    protected override void EachFrame()
    {
        if (!isShaking) return;
        // Somebody else has placed it meanwhile.
        if (Transform.LocalPosition != shaken) height = 0;
        if (Clock.Now >= m_fShakeTotalTime)
        {
            isShaking = false;
            Rise(-height);
        }
        else if (Clock.Now < m_fCurTime) Rise(m_fShakeStep * m_nShakeDir / m_fShakeOnceTime * Clock.Step);
        else (m_fCurTime, m_nShakeDir) = (Clock.Now + m_fShakeOnceTime, -m_nShakeDir);
    }

    /// <summary>A shake in the middle of another one goes on from there.</summary>
    private void OnEffectToCameraShake(CameraShakeData data)
    {
        isShaking = true;
        m_fShakeStep = Rand.Range(data.rangeMin, data.rangeMax);
        (m_fShakeTotalTime, m_fShakeOnceTime, m_fCurTime) = (Clock.Now + data.totalTime, data.onceTime, Clock.Now + data.onceTime);
    }

    private void Rise(float way)
    {
        Transform.Position += new Vector3(0, way, 0);
        (height, shaken) = (height + way, Transform.LocalPosition);
    }
}
