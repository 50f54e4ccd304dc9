using System.Globalization;
using System.Numerics;
using Engine;

/// <summary>
/// Places the points of the level map by clicks of the right button, and keeps them in a script. A point's number is that
/// of its section × 10000 and its own.
/// </summary>
[Stored("MouseClickPos")]
public sealed partial class MouseClickPos : Component
{
    private const int PointsOfSection = 10000;

    /// <summary>From the pointer up to the middle of a marker.</summary>
    private const float MarkerHeight = 0.72f;

    private readonly Dictionary<int, List<PosData>> levelData = [];
    private List<PosData> pointList = [];
    private Camera? cam;
    private Transform trans = null!;
    private Transform myTransforms = null!;
    private Vector3 mousePositionOnScreen;
    private Vector3 mousePositionInWorld;
    private bool bol;
    private int levelId;
    private int num;

    [Stored] public int sectionId { get; set; }

    /// <summary>Begins an empty section.</summary>
    public void ReadyList()
    {
        bol = true;
        for (var i = trans.ChildCount - 1; i > 0; i--) Life.DestroyNow(trans.Child(i).Object);
        trans.Child(0).Object.SetActive(true);
        (num, levelId, pointList) = (0, sectionId * PointsOfSection, []);
        myTransforms.Object.SetActive(false);
    }

    /// <summary>Shows the points of a section, to add others.</summary>
    public void ToLead()
    {
        if (sectionId < 0) return;
        ReadyList();
        foreach (var point in levelData.GetValueOrDefault(sectionId, []))
        {
            var marker = AddMarker(trans.Child(0), point.id.ToString(CultureInfo.InvariantCulture));
            marker.Transform.LocalPosition = point.pos;
            levelId++;
            pointList.Add(new PosData(marker, point.id, Vector3.Zero));
        }
    }

    /// <summary>Takes the shown points over into their section. Without any, the section stays as it is.</summary>
    public void SaveLevelList()
    {
        if (pointList.Count == 0) return;
        levelData[levelId / PointsOfSection] =
            [.. pointList.Select(point => new PosData(null, point.id, new Vector3(point.obj!.Rect?.anchoredPosition ?? default, 0)))];
        pointList = [];
    }

    protected override void WhenStarted()
    {
        trans = Transform;
        myTransforms = trans.Find("dangqian")!;
        cam = SceneObject.Find("CameraUI")?.Get<Camera>();
        Load();
    }

    protected override void EachFrame()
    {
        if (!bol || !Input.Down(1) || cam == null) return;
        mousePositionOnScreen = Input.Pointer;
        mousePositionInWorld = cam.ScreenToWorld(mousePositionOnScreen);
        var marker = AddMarker(myTransforms, (levelId + 1).ToString(CultureInfo.InvariantCulture));
        marker.Transform.Position = new Vector3(mousePositionInWorld.X, mousePositionInWorld.Y + MarkerHeight, myTransforms.Position.Z);
        pointList.Add(new PosData(marker, Input.Held(Key.LeftAlt) ? ++levelId : 0, Vector3.Zero));
    }

    private SceneObject AddMarker(Transform like, string name)
    {
        var marker = like.Object.Copy(trans);
        marker.Name = name;
        (marker.Transform.LocalRotation, marker.Transform.LocalScale) = (Quaternion.Identity, Vector3.One);
        marker.SetActive(true);
        return marker;
    }

    /// <param name="obj">Its marker while the section is under work.</param>
    public readonly record struct PosData(SceneObject? obj, int id, Vector3 pos);
}
