/*
 * Checks what Lua scripts can reach of the engine: that the listed members exist, that scripts and
 * C# work on the same scene, that bad arguments are refused at once, and that endless sequences do
 * not stall a frame. LuaFixture supplies State and Run, and the scripts see C# objects as globals
 * set through State.
 */
namespace Engine.Tests.lua;

/// <summary>
/// xunit runs the classes of one collection one after another, which matters as they share the
/// static engine.
/// </summary>
[Collection("engine")]
public sealed class ExposedTests : LuaFixture
{
    [Fact]
    public void Every_listed_member_of_the_engine_exists()
    {
        foreach (var (type, members) in Exposed.All)
        {
            // An open generic type cannot be used as it is, so it is closed with int to look its
            // members up.
            var seen = ExposedType.Of(type.IsGenericTypeDefinition ? type.MakeGenericType(typeof(int)) : type);
            foreach (var name in members.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            {
                Assert.True((seen.Find(name, true) ?? seen.Find(name, false)) != null, $"{type.Name}.{name}");
            }
        }
    }

    [Fact]
    public void A_script_builds_and_moves_objects()
    {
        // Run gives the returned values joined by spaces. The child's place in the world is the
        // parent's 10 plus its own 1, hence 11; it is inactive at the end, hence false.
        Assert.Equal("parent child (1, 2, 3) (11, 2, 3) 1 true false 2", Run("""
            local SceneObject = Engine.SceneObject
            local parent = SceneObject.New("parent")
            local child = SceneObject.New("child", parent.Transform)
            parent.Transform.Position = Vector3.New(10, 0, 0)
            child.Transform.LocalPosition = Vector3.New(1, 2, 3)
            local light = child:Add(Engine.Light)
            light.Intensity = 2
            local found = SceneObject.Find("/parent/child")
            child:SetActive(false)
            return parent.Name, found.Name, child.Transform.LocalPosition, child.Transform.Position, parent.Transform.ChildCount,
                found == child, child.ActiveInTree, child:Get("Light").Intensity
            """));
        State.DoString("Engine.Life.DestroyNow(Engine.SceneObject.Find('parent'))");
        Assert.Null(SceneObject.Find("parent"));
    }

    /// <summary>It fails in a later frame, where nobody knows the script any more.</summary>
    [Theory]
    [InlineData("Engine.TransformTweens.LocalMove(nil, Vector3.New(1, 2, 3), 1)", "'LocalMove' (Transform expected, got nil)")]
    [InlineData("Engine.GraphicTweens.Fade(gone, 0, 1)", "'Fade' (Graphic expected, got destroyed Image)")]
    [InlineData("lamp.Transform:Later(nil, 1)", "'Later' (function expected, got nil)")]
    [InlineData("Engine.MotionStep.New().Move = nil", "'Move' (MoveChannel expected, got nil)")]
    [InlineData("Engine.MotionStep.New().Move.Curve = nil", "'Curve' (Curve expected, got nil)")]
    public void What_an_operation_needs_later_is_asked_for_at_once(string call, string refusal)
    {
        var lamp = new SceneObject("lamp", rect: true);
        State.Set("lamp", lamp);
        State.Set("gone", lamp.Add<Image>());
        // The Lua variable still holds the image after it is destroyed, so the refusal can name it
        // as destroyed rather than nil.
        Life.DestroyNow(lamp.Get<Image>());
        // No tick runs here: the error must come from the call itself, while the script is still
        // known.
        Assert.Contains(refusal, Assert.Throws<LuaError>(() => State.DoString(call)).Message);
    }

    [Theory]
    [InlineData("function again() row:Call(again) end  again()")]
    [InlineData("row:Wait(1e-30)  row:Loops(-1)")]
    public void No_sequence_keeps_the_game_waiting(string calls)
    {
        State.DoString("row = Engine.Sequence.New()  " + calls);
        // One script adds a call to itself whenever it is called, the other repeats for ever with
        // a wait of almost nothing. Either could go on without end within a frame, so the test
        // passes by the ticks returning.
        Runner.Ticks(3);
    }
}
