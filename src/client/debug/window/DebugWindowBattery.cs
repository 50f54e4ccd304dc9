using System.Globalization;
using Engine;

namespace Qelix;

/// <summary>What the battery gives. Only phones tell; a desktop shows zeros.</summary>
public sealed class DebugWindowBattery : DebugWindowBase
{
    /// <summary>Milliamperes now, and when they were read.</summary>
    private float e;
    private float t;

    public override void Update()
    {
        if (Clock.Now - t <= 1) return;
        (t, e) = (Clock.Now, Power.electricity);
    }

    public override void OnDrawWindow(int id)
    {
        var hours = Power.capacity == 0 ? 0 : Power.capacity / e;
        Gui.Label($"<size=20>电池总容量{Power.capacity}毫安,电压{Power.voltage}伏</size>", style: DebugStyles.Lines);
        Gui.Label($"<size=20>实时电流{e}毫安,实时功率{(int)(e * Power.voltage)},满电量能玩{hours.ToString("f2", CultureInfo.InvariantCulture)}小时</size>", style: DebugStyles.Lines);
    }

    /// <summary>The battery of a device without a battery manager.</summary>
    public static class Power
    {
        /// <summary>Milliampere-hours when full.</summary>
        public static int capacity => 0;

        public static float voltage => 0;

        public static float electricity => 0;
    }
}
