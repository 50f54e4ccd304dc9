using System.Numerics;
using Engine;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.util;

namespace zub;

/// <summary>Its model with weapons and shadow, and where it stands.</summary>
public sealed partial class Role
{
    /// <summary>Its pose while it has no model; null as long as nobody has said anything about it.</summary>
    private Vector3? curPos;

    private Vector3? curScale;
    private Quaternion? curDir;

    /// <summary>Game time until which a delayed birth hides the model; -1 without one.</summary>
    private float bornTime = -1;

    /// <summary>What leads its model; null without one.</summary>
    public RoleCtrl? ctrl { get => field.Alive() ? field : null; private set; }

    public Transform? body { get => field.Alive() ? field : null; private set; }

    public Transform? weapon { get => field.Alive() ? field : null; private set; }

    public Transform? weapon2 { get => field.Alive() ? field : null; private set; }

    public Transform? shadow { get => field.Alive() ? field : null; private set; }

    /// <summary>Everything below the model by its name, known once somebody asked for a bone.</summary>
    public Dictionary<string, Transform> bones { get; } = [];

    /// <summary>Which way its side looks: 1 or -1.</summary>
    public int originalDir { get; set; }

    /// <summary>Where it began: x, and the depth of the ground in y.</summary>
    public Vector3 originalPos { get; set; }

    [Lua]
    public Vector3 Position
    {
        get => !isDispose && body != null ? body.LocalPosition : curPos ?? default;
        set
        {
            curPos = value;
            if (body == null) return;
            body.LocalPosition = value;
            UpdateMaterialProp(ModelShader.Ground, value.Y);
        }
    }

    [Lua]
    public Quaternion Rotation
    {
        get => !isDispose && body != null ? body.LocalRotation : curDir ?? MathX.FromEuler(new Vector3(0, originalDir * 90, 0));
        set
        {
            curDir = value;
            if (body != null) body.LocalRotation = value;
        }
    }

    [Lua]
    public Vector3 Scale
    {
        get => !isDispose && body != null ? body.LocalScale : curScale ?? GetModelScale();
        set
        {
            curScale = value;
            if (body != null) body.LocalScale = value;
        }
    }

    /// <summary>How large its effects are.</summary>
    [Lua]
    public float EffectScale => cfg?.effectproportion ?? 1;

    /// <summary>
    /// Gives it a model in place of the one it has; null takes it away. The new one goes on with what the unit does, and
    /// stands as the old one did unless <paramref name="keepPos"/> leaves it where it is. What arrives after the unit's end
    /// goes back at once.
    /// </summary>
    [Lua]
    public void SetBody(SceneObject? body, bool keepPos)
    {
        if (isDispose)
        {
            GameObjectUtil.DisposeGameObject(body);
            return;
        }
        if (!body.Alive())
        {
            GiveBackBody();
            PartsChanged();
            return;
        }
        var model = body.Transform;
        if (model == this.body) return;

        if (!keepPos)
        {
            moveHelper.Land();
            if (this.body != null || curPos != null) model.LocalPosition = Position;
            model.LocalRotation = Rotation;
            model.LocalScale = GetModelScale();
        }
        if (model.LocalScale == Vector3.Zero) LoggerHelper.Error("invalid model scale:" + unitInfo?.unitID, true);

        var former = ctrl;
        var lasting = former?.LastingState ?? moveHelper.LastingState;
        if (this.body != null)
        {
            GiveBackBody();
            GiveBackWeapons();
        }
        body.Name = name;
        this.body = model;
        SetRoleObjLayer(roleLay);
        Life.Destroy(body.Get<RoleCtrl>());
        ctrl = body.Add<RoleCtrl>();
        ctrl.SetParent(this);
        if (former is not null) ctrl.KeepBarOf(former);
        ctrl.Begin(lasting, _speed, moveHelper.pause);
        if (bornTime > Clock.Now) body.SetActive(false);

        ReleaseWaitingSkill();
        CacheOriginalMaterial(model);
        PartsChanged();
        buffManager.ShowOnBody();
    }

    public void SetWeapon(SceneObject? weapon)
    {
        this.weapon = Exchange(this.weapon, weapon);
        PartsChanged();
    }

    public void SetWeapon2(SceneObject? weapon)
    {
        weapon2 = Exchange(weapon2, weapon);
        PartsChanged();
    }

    public void SetShadow(SceneObject? shadow)
    {
        this.shadow = Exchange(this.shadow, shadow);
        PartsChanged();
    }

    [Lua]
    public Transform? GetBody() => body;

    public Transform? GetWeapon() => weapon;

    public Transform? GetWeapon2() => weapon2;

    [Lua]
    public bool BodyIsNull() => body == null;

    [Lua]
    public Vector3 GetModelScale() => new(unitInfo?.modelScale ?? 1);

    [Lua]
    public void SetRolePos(float x, float y) => Position = new Vector3(x, Position.Y, y);

    /// <summary>Turns it; without a direction it stays as it is.</summary>
    [Lua]
    public void LookAt(Vector3 dir)
    {
        if (MathX.Normalize(dir) != Vector3.Zero) Rotation = MathX.Look(dir, Vector3.UnitY);
    }

    /// <summary>A part of its model: "root" is the model itself, which also stands for parts that it lacks. "parent" is none.</summary>
    [Lua]
    public Transform? GetBone(string name)
    {
        if (body == null || name.Equals("parent", StringComparison.OrdinalIgnoreCase)) return null;
        if (name.Equals("root", StringComparison.OrdinalIgnoreCase)) return body;
        if (bones.Count == 0) ctrl?.FindBone(bones, body);
        return bones.TryGetValue(name, out var bone) && bone.Alive() ? bone : body;
    }

    [Lua]
    public void ShadowTweenScale(float scale, float time) => shadow?.Scale(scale, time);

    /// <summary>Shows it with its effect of birth, after a delay in seconds.</summary>
    [Lua]
    public void StartBorn(string bornFx, float bornDelay, float speed)
    {
        if (!string.IsNullOrEmpty(bornFx))
        {
            EffectManager.GetInst().CreateEffect(
                bornFx, null, Position, Vector3.Transform(Vector3.UnitZ, Rotation), speed, (int)UnitId, 0, 0, 0, null, BattleLayers.Units, true,
                null, eEffectRenderLayer.Skill);
        }
        if (bornDelay <= 0) return;
        body?.Object.SetActive(false);
        bornTime = Clock.Now + bornDelay;
        TimerManager2.AddTimer((uint)(bornDelay * 1000), 0, DoBorn);
    }

    public void DoBorn()
    {
        bornTime = -1;
        if (!isDead) body?.Object.SetActive(true);
    }

    /// <summary>Gives an object of the model back to its pool.</summary>
    public void DisposeObj(Transform? t) => GameObjectUtil.DisposeGameObject(t?.Object);

    /// <summary>Its model belongs to somebody else now, with all that hangs on it.</summary>
    internal void LoseBody()
    {
        bones.Clear();
        (ctrl, body, weapon, weapon2, shadow) = (null, null, null, null, null);
        PartsChanged();
    }

    private Transform? Exchange(Transform? old, SceneObject? part)
    {
        if (part.Alive() && part.Transform == old) return old;
        DisposeObj(old);
        if (isDispose)
        {
            GameObjectUtil.DisposeGameObject(part);
            return null;
        }
        if (part.Alive())
        {
            GameObjectUtil.ChangeObjLayer(part.Transform, roleLay);
            CacheOriginalMaterial(part.Transform);
        }
        return part.Alive() ? part.Transform : null;
    }

    /// <summary>Gives the model back as it came. The shadow hangs below it and goes along.</summary>
    private void GiveBackBody()
    {
        if (body == null) return;
        (curPos, curDir) = (body.LocalPosition, body.LocalRotation);
        ctrl?.LeaveModel();
        DisposeObj(body);
        bones.Clear();
        (ctrl, body, shadow) = (null, null, null);
    }

    private void GiveBackWeapons()
    {
        DisposeObj(weapon);
        DisposeObj(weapon2);
        (weapon, weapon2) = (null, null);
    }
}
