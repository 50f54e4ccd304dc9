/*
 * Plays short scripts of parameter changes on a real figure and checks which animation state it
 * ends in. A script is split at spaces, and its steps are applied in order, mostly with frames
 * between them.
 */
using Engine;
using Gallery.Roles;

namespace Client.Tests.roles;

/// <summary>What figures do when the game sets their parameters one after the other.</summary>
[Collection("engine")]
public sealed class HeroMotionTests : IDisposable
{
    public HeroMotionTests() => Runner.Open(RunMode.NoWindow, 750, 1334, "");

    [Theory]
    [InlineData("walk02", "walk02")]
    [InlineData("walk02 stun", "stun")]
    [InlineData("stun -stun", "idle01")]
    [InlineData("thurt", "gethit01")]
    [InlineData("skill:1 tskill", "skill01")]
    [InlineData("skill:1 tskill skill:0", "idle01")]
    [InlineData("skill:42 tskill", "skill01")]
    [InlineData("keep skill:99 tskill", "skill99")]
    [InlineData("walk02 die", "die")]
    [InlineData("die thurt", "die")]
    [InlineData("die -die", "getup")]
    [InlineData("hitdown -hitdown die", "dead")]
    [InlineData("superskill", "superskill")]
    public void Parameters_lead_to_a_state(string steps, string state)
    {
        var animator = new Cast().Put(0, default, 0);
        foreach (var step in steps.Split(' '))
        {
            // "skill:1" writes the number 1, "stun" switches a flag on and "-stun" switches it
            // off.
            if (step.Split(':') is [var number, var value]) animator.SetInt(number, int.Parse(value));
            else animator.SetBool(step.TrimStart('-'), step[0] != '-');
            // A skill number is followed at once by its trigger, so both are seen in the same
            // frame; "skill:0" ends a skill and needs frames to take effect.
            if (!step.StartsWith("skill:") || step == "skill:0") Runner.Ticks(3);
        }
        Assert.True(animator.State(0).Is(state));
    }

    public void Dispose() => Runner.Close();
}
