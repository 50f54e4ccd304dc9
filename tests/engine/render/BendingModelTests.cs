/*
 * Bends one of two copies of a skinned model and compares pictures taken before and after.
 * PackPost builds the post from two cubes, one for each bone, and packs mesh and material first so
 * that the template can refer to the loaded assets. The test loads that template, copies it twice,
 * turns the joint of the left copy and looks at single pixels for the post and its shadow. The
 * right copy has to stay the same throughout.
 */
using System.Numerics;
using Engine.Tests.assets;
using Gallery;

namespace Engine.Tests.render;

/// <summary>A post of two bones, loaded from a package and copied, leans over.</summary>
[Collection("engine")]
public sealed class BendingModelTests : PackageFixture
{
    [Fact]
    public void A_copy_bends_by_its_own_bones_and_its_shadow_with_it()
    {
        Runner.Close();
        Runner.Open(RunMode.Window, 400, 200, "");
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 5, -10));
        (camera.Background, camera.Orthographic, camera.OrthoSize) = (Shapes.Warm, true, 3);
        // An orthographic size of 3 shows 6 units to either side in a picture twice as wide as
        // high, so each copy stands in the middle of its own half.
        camera.Transform.LookAt(new Vector3(0, 1, 0), Vector3.UnitY);
        var post = (SceneObject)Pack("res", "post", PackPost()).Load("post", typeof(SceneObject))!;
        var (left, right) = (post.Copy(), post.Copy());
        (left.Transform.Position, right.Transform.Position) = (new Vector3(-3, 0, 0), new Vector3(3, 0, 0));
        Runner.Ticks(2);
        var before = Runner.Picture();

        var joint = left.Transform.Find("hip/joint")!;
        // Turning by -90 degrees about z lays the joint's up axis along +x, so the upper cube tips
        // towards the middle of the picture.
        joint.LocalEuler = new Vector3(0, 0, -90);
        Runner.Ticks(1);
        var after = Runner.Picture();

        // Before the turn this point would be above the joint; now it is (-2.12, 1, 0), beside the
        // upright post, where the first picture shows only background.
        var leaning = joint.PointToWorld(Vector3.UnitY * 0.88f);
        Assert.Equal(Shapes.Warm, before.Pixel(At(leaning).X, At(leaning).Y));
        Assert.NotEqual(Shapes.Warm, after.Pixel(At(leaning).X, At(leaning).Y));
        // The light comes from the upper left and front.
        var shadow = leaning with { Y = 0 } + new Vector3(0.35f, 0, 0.3f) * leaning.Y;
        Assert.Equal(Shapes.Warm, before.Pixel(At(shadow).X, At(shadow).Y));
        Assert.NotEqual(Shapes.Warm, after.Pixel(At(shadow).X, At(shadow).Y));
        // The copies share their mesh and material, so bones shared by mistake would show up as a
        // change in the right half.
        for (var y = 0; y < 200; y++)
        {
            for (var x = 200; x < 400; x++) Assert.Equal(before.Pixel(x, y), after.Pixel(x, y));
        }

        (int X, int Y) At(Vector3 point)
        {
            var at = camera.WorldToScreen(point);
            return ((int)at.X, (int)at.Y);
        }
    }

    private AssetEntry[] PackPost()
    {
        var cube = Shapes.Cube;
        var corners = cube.Points.Length;
        // The cubes sit around y = 0.5 and 1.5, and the second one's triangles count on from the
        // first one's corners. Index division gives bone 0 to the first cube and bone 1 to the
        // second, each with the full weight of 255. The second rest matrix takes away the joint's
        // height of 1, so it must agree with the joint's LocalPosition below or the post is
        // distorted even at rest.
        var mesh = new Mesh
        {
            Points = [.. cube.Points.Select(p => p * 0.9f + Vector3.UnitY / 2), .. cube.Points.Select(p => p * 0.9f + Vector3.UnitY * 1.5f)],
            Triangles = [.. cube.Triangles, .. cube.Triangles.Select(i => i + corners)],
            BoneIndices = [.. Enumerable.Range(0, corners * 2).Select(i => new Color32((byte)(i / corners), 0, 0, 0))],
            BoneWeights = [.. Enumerable.Repeat(new Color32(255, 0, 0, 0), corners * 2)],
            BoneRests = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -1, 0)],
        };
        var material = new AssetEntry("paint", nameof(Material), "{ \"Shader\": \"Custom/role\" }"u8.ToArray());
        var parts = Pack("res", "parts", AssetEntry.Mesh("post_body", mesh), material);

        var root = SceneObject.Template("post");
        var hip = SceneObject.Template("hip", root);
        var joint = SceneObject.Template("joint", hip);
        joint.Transform.LocalPosition = Vector3.UnitY;
        // The order of Bones must match the mesh's bone numbers: hip is 0, joint is 1.
        var body = SceneObject.Template("body", root).Add<SkinnedRenderer>();
        (body.Mesh, body.Bones) = ((Mesh)parts.Load("post_body", typeof(Mesh))!, [hip.Transform, joint.Transform]);
        body.SharedAll = [(Material)parts.Load("paint", typeof(Material))!];
        return [AssetEntry.Template(root)];
    }
}
