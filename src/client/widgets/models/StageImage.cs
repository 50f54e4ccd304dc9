using System.Numerics;
using Engine;
using uiext;
using zub.game.service.ModelRes;
using zub.res;
using zub.util;

namespace zub.ui.ext;

/// <summary>Shows a role on a small stage of its own, with the stage's camera and light. The role looks into the camera.</summary>
[LuaClass("zub.ui.ext.StageImage"), Stored("zub.ui.ext.StageImage")]
public sealed partial class StageImage : FilmedImage
{
    private const string StagePath = "ui/WorldStage_ui";
    private const string RootName = "StageRoot";

    /// <summary>From one stage to the next, when several dialogs have one.</summary>
    private const float Gap = 500;

    private static readonly Vector3 stagePos = new(1000, 1000, 1000);

    private ModelUse _stage, _target;
    private Transform? _light;
    private string? _prefab;
    private bool isChangeShader;

    /// <summary>How often everything was given back. A stage that was asked for before then is no longer wanted.</summary>
    private int clearings;

    /// <summary>Called with a role's place and path when it has arrived.</summary>
    [Lua] public LuaFunction? onload { get; set => LuaHandles.Replace(ref field, value); }

    [Lua] public Camera? camera => mr?.camera;

    /// <summary>Holds all stages, until the game is restarted.</summary>
    private static Transform StageRoot
    {
        get
        {
            var root = SceneUtil.Root().Transform;
            return root.Find(RootName) ?? new SceneObject(RootName, root).Transform;
        }
    }

    private protected override Transform? Shown => _target.Held;

    /// <param name="pos">Is not applied to a role that arrives: it stands in the middle of the stage.</param>
    /// <param name="isChangeShader">Whether the stage's light throws the role's shadow on the floor.</param>
    [Lua]
    public void ShowRole(string role, Vector3 pos, Vector3 scale, Quaternion rot, bool isChangeShader)
    {
        (_pos, _scale, _rot, this.isChangeShader) = (pos, scale, rot, isChangeShader);
        if (mr.Alive()) ShowByPos(role);
        else ModelManager.GetInst().LoadModel(StagePath, StageRoot.Object.Layer, OnLoadStage, null, [role, clearings]);
    }

    /// <summary>Gives role and stage back; the next role gets a new stage.</summary>
    [Lua]
    public void Destroy()
    {
        ReleaseRole();
        Leave();
        GameObjectUtil.DisposeGameObject(_stage.Held?.Object);
        (_stage, _light, _prefab) = (default, null, null);
        clearings++;
    }

    internal override void End()
    {
        Destroy();
        onload = null;
    }

    /// <summary>Roles that are asked for until the first stage has come each bring one; the others go back.</summary>
    private void OnLoadStage(EngineObject? asset, object?[] param)
    {
        var stage = asset as SceneObject;
        if ((int)param[1]! != clearings)
        {
            GameObjectUtil.DisposeGameObject(stage);
            return;
        }
        if (mr.Alive())
        {
            GameObjectUtil.DisposeGameObject(stage);
        }
        else if (stage == null)
        {
            LoggerHelper.Error("Stage Load error", true);
            return;
        }
        else
        {
            SetUp(stage);
        }
        if (param[0] is string { Length: > 0 } role) ShowByPos(role);
    }

    private void SetUp(SceneObject stage)
    {
        AssetLoader2.Instance?.ReplaceShader(stage);
        var place = stagePos;
        for (var i = 0; i < StageRoot.ChildCount; i++)
        {
            // They go away in any order.
            if (StageRoot.Child(i).LocalPosition != place) continue;
            place.X += Gap;
            i = -1;
        }
        stage.Transform.SetParent(StageRoot, keepWorld: false);
        stage.Transform.LocalPosition = place;
        _stage = new ModelUse(stage.Transform);
        var root = (ModelRoot)GameObjectUtil.GetOrAddComponent(typeof(ModelRoot), stage, delExists: true);
        var eye = FirstChild(stage.Transform);
        (root.camera, root.cont) = (eye?.Object.Get<Camera>(), stage.Transform);
        _light = FirstChild(eye);
        Enter(root);
    }

    private void ShowByPos(string? role)
    {
        if (role == _prefab) return;
        _prefab = role;
        if (!string.IsNullOrEmpty(role)) ModelManager.GetInst().LoadModel(role, mr!.Object.Layer, OnLoad, null, [role]);
    }

    private void OnLoad(EngineObject? asset, object?[] param)
    {
        var (model, path) = (asset as SceneObject, (string)param[0]!);
        if (!this.Alive() || !mr.Alive() || path != _prefab)
        {
            GameObjectUtil.DisposeGameObject(model);
            return;
        }
        ReleaseRole();
        if (model == null)
        {
            // The same path may be asked for again.
            _prefab = null;
            return;
        }
        AssetLoader2.Instance?.ReplaceShader(model);
        model.SetActive(true);
        var role = model.Transform;
        role.SetParent(mr.cont, keepWorld: false);
        (role.LocalPosition, role.LocalScale) = (Vector3.Zero, _scale);
        role.LocalEuler = new Vector3(0, (mr.camera?.Transform.LocalEuler.Y ?? 0) + 180, 0);
        _target = new ModelUse(role);
        if (isChangeShader) ThrowShadow(role);
        onload?.Run(role, path);
    }

    private void ReleaseRole()
    {
        GameObjectUtil.DisposeGameObject(Shown?.Object);
        _target = default;
    }

    private static Transform? FirstChild(Transform? of) => of is { ChildCount: > 0 } ? of.Child(0) : null;
}
