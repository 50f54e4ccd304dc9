/*
 * Checks the texts, bars and signs of a head plate and its countdown, with a clock that the tests
 * move by hand. The constructor waits until the plate templates are open, since ShowHeadTop builds
 * the visible plate from them. Timers, the title root and the cameras are static, so Dispose puts
 * them back for the next test.
 */
using System.Numerics;
using Client.Tests.core;
using Client.Tests.res;
using Engine;
using Gallery;
using Gallery.Roles;
using zub;
using zub.util;
using zub.view;

namespace Client.Tests.roles;

/// <summary>What plates over heads tell.</summary>
[Collection("engine")]
public sealed class HeadPlateTests : IDisposable
{
    private readonly StepClock clock = new();
    private readonly Headless engine = new();
    private readonly NodeTitleLayer plate = new(null, false);

    public HeadPlateTests()
    {
        clock.DriveTimers();
        var isReady = false;
        HeadPlates.Open(Panel.OpenOver(Shapes.Put<Camera>("eye", new Vector3(0, 2, -20))).Transform, () => isReady = true);
        Store.Until(() => isReady);
    }

    public void Dispose()
    {
        plate.Dispose();
        StepClock.ReleaseTimers();
        NodeTitleLayer.m_titleRoot = null;
        (CameraManager.MainCamera, CameraManager.UICamera) = (null, null);
        engine.Dispose();
    }

    [Fact]
    public void A_plate_shows_what_was_told_before_and_after_it_came()
    {
        plate.SetFamilyValue("Keepers");
        // Nothing is visible yet, so the plate must remember these values. A maximum of 0 leaves
        // the blood bar hidden instead of dividing by it.
        plate.SetBloodValue(30, 0, false);
        Assert.Null(plate.GetUIFollow);
        plate.ShowHeadTop(true);
        var shown = plate.GetUIFollow!;
        Assert.Equal(("<Keepers>", false), (shown.family!.text, shown.blood!.ActiveSelf));

        plate.SetBloodValue(30, 120, false);
        plate.SetTaskType(2);
        // The last eight characters are the colour, here FF0000FF for red, and the rest is the
        // name.
        plate.SetCrossBossTitle("LordFF0000FF");
        Assert.Equal((0.25f, true, true, false), (shown.bloodSlider!.Value, shown.blood.ActiveSelf, shown.unfinishedTask!.ActiveSelf, shown.newTask!.ActiveSelf));
        Assert.Equal(("Lord", new Color(1, 0, 0)), (shown.crossname!.text, shown.crossname.Object.Get<OutlineEffect>()!.Color));

        plate.ShowHeadTop(false);
        // The plate object is gone only once a frame has passed.
        engine.Pass(0.1f);
        Assert.False(shown.Alive());
    }

    [Fact]
    public void The_return_of_a_boss_is_counted_down_and_then_forgotten()
    {
        plate.ShowHeadTop(true);
        var label = plate.GetUIFollow!.RefreshTime!;
        plate.SetRefreshTimeValue("Reef", 60, 2);
        Assert.Equal("Reef [60]\n00:00:02后刷新", label.text);
        // Slightly more than a second, so that each call crosses one step: 2 becomes 1, and the
        // second call ends the countdown and hides the label.
        Pass(1001);
        Assert.Equal("Reef [60]\n00:00:01后刷新", label.text);
        Pass(1001);
        Assert.False(label.Object.ActiveSelf);

        void Pass(int milliseconds)
        {
            clock.Pass(milliseconds);
            TimerManager2.Tick();
        }
    }
}
