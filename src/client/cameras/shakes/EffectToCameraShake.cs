/*
 * Copies the configured shakes into a waiting list whenever the effect is enabled, and each frame
 * tells Messenger of those whose time has come.
 */
using Engine;
using zub.evt;

namespace zub.service;

/// <summary>On an effect: shakes the camera at set moments, each time the effect is shown.</summary>
public sealed class EffectToCameraShake : Component
{
    public EffectToCameraShakeData[] effectToCameraShakeData = [];

    private readonly List<EffectToCameraShakeData> m_listShakeData = [];
    private float shownAt;

    protected override void WhenEnabled()
    {
        shownAt = Clock.Now;
        m_listShakeData.Clear();
        m_listShakeData.AddRange(effectToCameraShakeData);
    }

    protected override void EachFrame()
    {
        // The index stays after a removal, as the next shake moves into its place.
        for (var i = 0; i < m_listShakeData.Count;)
        {
            var shake = m_listShakeData[i];
            if (Clock.Now - shownAt < shake.shakeTimePoint)
            {
                i++;
                continue;
            }
            // Removed before it is told, so a failing listener cannot bring it again.
            m_listShakeData.RemoveAt(i);
            Messenger.Tell(EffectEvent.EFFECT_EVENT_CAMERA_SHAKE, shake.cameraShakeData);
        }
    }
}
