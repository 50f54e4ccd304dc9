/*
 * Checks the functions by which scripts read and write places, switch objects, look up children
 * and compute angles and curves. Each test starts with an object go below a turned parent and with
 * gone, an object that is already destroyed but still known to the script. The script function
 * through runs one pair of Set and Get over every kind of target, so one line of data covers them
 * all. The other tests call U directly and compare the result of Run, the Log or the message of a
 * Failure.
 */
using System.Numerics;
using Engine;
using Teskor;
using zub;

namespace Client.Tests.surface;

/// <summary>Places, switching and components, as scripts reach them.</summary>
public sealed class SurfacePlaceTests : ScriptSurface
{
    private readonly SceneObject go;

    /// <summary>
    /// The parent is turned by 90 degrees so that local and world values differ and a mix-up of the
    /// two can't pass unseen. gone is handed to the script before it is destroyed, so the script
    /// holds a reference to an object that no longer exists.
    /// </summary>
    public SurfacePlaceTests()
    {
        var parent = new SceneObject("parent", rect: true);
        parent.Transform.LocalEuler = new Vector3(0, 0, 90);
        go = new SceneObject("go", parent.Transform, rect: true);
        go.Add<Image>();
        var gone = new SceneObject("gone", rect: true);
        State.Set("go", go);
        State.Set("gone", gone);
        Life.DestroyNow(gone);
        // The result has five entries: the object, its transform, its image, nil and the destroyed
        // object. For 'SizeDelta', 1, 2 that is "1 2, 1 2, 1 2, 0 0, 0 0". Writing to a missing
        // target must pass without an error.
        State.DoString("""
            targets = { go, go.Transform, go:Get(Engine.Image) }
            -- Writes values through every kind of target and reads them back; a missing target gives what it gives.
            function through(member, ...)
                local results = {}
                for i, target in ipairs(targets) do
                    U['Set' .. member](target, ...)
                    results[i] = line(U['Get' .. member](target))
                end
                U['Set' .. member](nil, ...)
                U['Set' .. member](gone, ...)
                results[4] = line(U['Get' .. member](nil))
                results[5] = line(U['Get' .. member](gone))
                return table.concat(results, ', ')
            end
            """);
    }

    /// <summary>
    /// A scale given as one number counts for all three axes, so 2 reads back as 2 2 2. A missing
    /// target reads as zeros in every part, even for rotations, where 0 0 0 0 is no valid rotation
    /// but shows that nothing was there.
    /// </summary>
    [Theory]
    [InlineData("'LocalPosition', 1, 2, 3", "1 2 3", "0 0 0")]
    [InlineData("'Position', 1, 2, 3", "1 2 3", "0 0 0")]
    [InlineData("'LocalScale', 2", "2 2 2", "0 0 0")]
    [InlineData("'LocalScale', 1, 2, 3", "1 2 3", "0 0 0")]
    [InlineData("'LocalRotation', 0, 0, 1, 0", "0 0 1 0", "0 0 0 0")]
    [InlineData("'Rotation', 0, 0, 1, 0", "0 0 1 0", "0 0 0 0")]
    [InlineData("'LocalEulerAngles', 30, 0, 0", "30 0 0", "0 0 0")]
    [InlineData("'EulerAngles', 30, 0, 0", "30 0 0", "0 0 0")]
    [InlineData("'AnchoredPosition3D', 1, 2, 3", "1 2 3", "0 0 0")]
    [InlineData("'AnchoredPosition', 1, 2", "1 2", "0 0")]
    [InlineData("'SizeDelta', 1, 2", "1 2", "0 0")]
    [InlineData("'AnchorMin', 0, 1", "0 1", "0 0")]
    [InlineData("'AnchorMax', 1, 0", "1 0", "0 0")]
    public void What_is_written_is_read_back_through_every_kind_of_target(string call, string read, string missing) =>
        Assert.Equal($"{read}, {read}, {read}, {missing}, {missing}", Run($"through({call})"));

    [Fact]
    public void Angles_turn_as_their_rotation_does()
    {
        // With three numbers instead of four the rotation is taken as angles. Set locally, 90
        // reads back as 90; set in the world, the parent's 90 degrees are taken off and 0 remains.
        State.DoString("U.SetLocalRotation(go, 0, 0, 90)  add(U.GetLocalEulerAngles(go))");
        State.DoString("U.SetRotation(go, 0, 0, 90)  add(U.GetLocalEulerAngles(go))");
        Assert.Equal("0 0 90, 0 0 0", Log);
    }

    /// <summary>
    /// Without a rectangle the write is ignored and the read gives zeros, just as for a missing
    /// target.
    /// </summary>
    [Fact]
    public void A_plain_object_has_no_rectangle_to_write()
    {
        State.Set("plain", new SceneObject("plain"));
        State.DoString("U.SetSizeDelta(plain, 5, 5)");
        Assert.Equal("0 0", Run("U.GetSizeDelta(plain)"));
    }

    [Fact]
    public void Switching_reaches_object_parents_and_children_and_touches_nothing_that_is_right()
    {
        // The chain is go, inner, child: the parent of child is inner, and the second parent above
        // it is go.
        var child = new SceneObject("child", new SceneObject("inner", go.Transform).Transform);
        var watch = child.Add<SwitchWatch>();
        State.Set("child", child);
        // The first call asks for what is already so. The path 'nowhere', nil and the destroyed
        // object must each pass without an error and change nothing.
        State.DoString("""
            U.SetActive(child, true)
            U.SetChildActive(go, 'inner/child', false)
            U.SetChildActive(go, 'nowhere', false)
            U.SetParentActive(child.Transform, false)
            U.Set2ParentActive(child, false)
            U.SetActive(nil, true)
            U.SetParentActive(gone, true)
            """);
        // Only SetChildActive really disables the child. When inner and go follow, the child is
        // off already, so its watch must not hear of it again.
        Assert.Equal(1, watch.Switches);
        Assert.Equal((false, false, false), (child.ActiveSelf, child.Transform.Parent!.Object.ActiveSelf, go.ActiveSelf));
    }

    /// <summary>
    /// The curve through (0,0), (2,4) and (4,0) is at height 0.5 * 4 = 2 in its middle.
    /// CalculateBezier takes the end as its second argument and the bend as its third; with one
    /// step its only point, at index 0, is the end with x = 4. Angles are those of the first point
    /// seen from the second, so straight down is -90 and left is 180.
    /// </summary>
    [Theory]
    [InlineData("U.Child(go, 'a/b'), U.Child(go.Transform, 0), U.Child(go, 'c'), U.Peer(go, 'beside'), U.Peer(go.Transform, 'go/a')", "b a nil beside a")]
    [InlineData("U.GetOrCreate(go, Engine.Image) == go:Get(Engine.Image), U.CheckIsNull(gone), U.CheckIsNull(nil), U.CheckIsNull(go)", "true true true false")]
    [InlineData("U.AddComponent(go, 'Teskor', 'LuaRef') == go:Get(Teskor.LuaRef)", "true")]
    [InlineData("U.GetAngle(Vector3.New(0, -1, 0), Vector3.New(0, 0, 0)), U.GetAngle(Vector3.New(-1, 0, 0), Vector3.New(0, 0, 0))", "-90 180")]
    [InlineData("U.GetBezierPoint(0.5, Vector2.New(0, 0), Vector2.New(2, 4), Vector2.New(4, 0)).y", "2")]
    [InlineData("U.CalculateBezier(Vector2.New(0, 0), Vector2.New(4, 0), Vector2.New(2, 4), 1)[0].x", "4")]
    [InlineData("U.InverseTransformPoint(nil, go.Transform)", "0 0 0")]
    public void Every_look_up_and_computation_gives_its_answer(string call, string answer)
    {
        var a = new SceneObject("a", go.Transform);
        _ = new SceneObject("b", a.Transform);
        _ = new SceneObject("beside", go.Transform.Parent);
        // line looks up the global tostring at each call, so replacing it makes objects appear by
        // their names while other values are written as before.
        State.DoString("local known = tostring  function tostring(v) return type(v) == 'userdata' and v.Name or known(v) end");
        Assert.Equal(answer, Run(call));
    }

    /// <summary>
    /// Unlike the writers and readers above, a look-up on a destroyed object is an error. So is a
    /// type that is no component, or arguments that fit no form of the function; the message must
    /// name the reason, in whatever case of letters.
    /// </summary>
    [Theory]
    [InlineData("U.Child(go.Transform, 7)", "index")]
    [InlineData("U.Peer(go.Transform.Parent, 'x')", "no parent")]
    [InlineData("U.Child(gone, 'x')", "missing")]
    [InlineData("U.AddComponent(go, 'System.IO', 'File')", "no component System.IO.File")]
    [InlineData("U.SetLocalPosition(go, 1)", "SetLocalPosition")]
    [InlineData("U.SetActive('go', true)", "SetActive")]
    public void What_cannot_be_done_is_an_error_of_the_script(string call, string reason) =>
        Assert.Contains(reason, Failure(call), StringComparison.OrdinalIgnoreCase);

    [Fact]
    public void An_interface_part_follows_an_object_of_the_scene()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        (CameraManager.MainCamera, CameraManager.UICamera) = (camera, null);
        // The camera looks at the model at the origin, which therefore appears in the middle of
        // the screen. The mark must land there, moved by the 3 and 4 passed in.
        camera.Transform.Position = new Vector3(0, 0, -10);
        var model = new SceneObject("model");
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>();
        var mark = new SceneObject("mark", canvas.Transform, rect: true);
        Runner.Tick();

        LuaUtil.Model3dToUIPosition(model, mark.Rect!, 3, 4);
        var middle = mark.Transform.Position;
        Assert.Equal(Screen.Width / 2f + 3, middle.X, 0.1f);
        Assert.Equal(Screen.Height / 2f + 4, middle.Y, 0.1f);
    }

    /// <summary>
    /// Counts only the moments when the component goes from active to inactive; switching on isn't
    /// counted.
    /// </summary>
    private sealed class SwitchWatch : Component
    {
        public int Switches { get; private set; }

        protected override void WhenDisabled() => Switches++;
    }
}
