using System.Numerics;
using Engine;
using zub.game.service.ModelRes;

namespace zub;

/// <summary>Lets a model look at its own place, which it moves, and shakes the model when it is hit.</summary>
[LuaClass("zub.IKBehaviour")]
public sealed partial class IKBehaviour : Component
{
    private IKType _ikType;
    private SceneObject? _t;
    private Tween? _tween;
    private Tween? _fadeIn;
    private Tween? _fadeOut;

    /// <summary>Whose settings it reads.</summary>
    [LuaClass("zub.IKBehaviour.IKType")]
    public enum IKType
    {
        HeroDisplay,
        IKShake,
    }

    /// <summary>How far a looked-at point may lie aside and above.</summary>
    [Lua]
    public Vector2 RangeX { get; set; } = new(-0.3f, 0.3f);

    [Lua]
    public Vector2 RangeY { get; set; } = new(-0.3f, 0.3f);

    /// <summary>The model's own settings; null for the general ones.</summary>
    [Lua]
    public IKObj? IkObj { get; private set; }

    [Lua]
    public IKShakeObj? ShakeObj { get; set; }

    /// <summary>What turns the model.</summary>
    [Lua]
    public LookIK? lookAtIk { get => field.Alive() ? field : null; private set; }

    /// <summary>The model.</summary>
    [Lua]
    public SceneObject? Target
    {
        get => _t;
        set
        {
            if (_t != value && lookAtIk is { } former)
            {
                // The model before looks where its own motions want.
                former.Enabled = false;
                lookAtIk = null;
            }
            _t = value;
            if (!value.Alive()) return;
            lookAtIk = value.GetOrAddComponent<LookIK>();
            InitTarget();
        }
    }

    [Lua]
    public IKType IkType
    {
        get => _ikType;
        set
        {
            if (_ikType == value) return;
            _ikType = value;
            IKSettings.Load(value);
            InitTarget();
        }
    }

    /// <summary>The settings of all models of its type.</summary>
    [Lua]
    public IKSaveData? JsonData
    {
        get => IKSettings.Of(_ikType);
        set => IKSettings.Replace(_ikType, value);
    }

    /// <summary>How much the model follows, from 0 to 1.</summary>
    [Lua]
    public float weight
    {
        get => lookAtIk?.Weight ?? 0;
        set
        {
            if (lookAtIk != null) lookAtIk.Weight = value;
        }
    }

    [Lua]
    public bool Pause
    {
        set
        {
            Hold(_tween, value);
            Hold(_fadeIn, value);
            Hold(_fadeOut, value);
        }
    }

    [Lua]
    public static IKBehaviour Create(IKType type)
    {
        var made = new SceneObject("__IK").Add<IKBehaviour>();
        made.Enabled = false;
        made._ikType = type;
        IKSettings.Load(type);
        return made;
    }

    [Lua]
    public Vector2 GetClamp(Vector2 v) => new(Math.Clamp(v.X, RangeX.X, RangeX.Y), Math.Clamp(v.Y, RangeY.X, RangeY.Y));

    [Lua]
    public void SetPosition(Vector3 pos, float time)
    {
        _tween?.Kill();
        _tween = null;
        if (time > 0) _tween = Transform.Move(pos, time);
        else Transform.Position = pos;
    }

    /// <summary>Leads the model's look from one point to another, both counted from the model, and then lets it go.</summary>
    [Lua]
    public void TweenFromTo(Vector3 from, Vector3 to, float time)
    {
        Enabled = true;
        if (time <= 0 || !_t.Alive())
        {
            Transform.Position = to;
            return;
        }
        Transform.Position = _t.Transform.Position + from;
        SetPosition(_t.Transform.Position + to, time);
        _tween!.OnDone(() => Enabled = false);
    }

    /// <summary>Plays one of the model's shakes, or the one of all models.</summary>
    [Lua]
    public void Shake(string key)
    {
        var own = ShakeObj == null ? null : Array.Find(ShakeObj.shakes, shake => shake.key == key);
        if ((own ?? IKSettings.Of(IKType.IKShake)?.DefaultShake) is { } shake) DoShake(shake);
    }

    /// <summary>Ends it with its object, and leaves the model as it was.</summary>
    [Lua]
    public void Dispose()
    {
        Life.Destroy(lookAtIk);
        lookAtIk = null;
        Life.Destroy(Object);
    }

    [Lua]
    public Transform? GetBone(string name) => _t.Alive() ? ModelManager.findSpChild(_t.Transform, name) : null;

    protected override void WhenEnabled()
    {
        if (lookAtIk == null) return;
        lookAtIk.Target = Transform;
        lookAtIk.Enabled = true;
    }

    protected override void WhenDisabled()
    {
        // A model that is hidden while it shakes does not stare when it shows again.
        if (_tween != null) Enabled = false;
        _tween?.Kill();
        _fadeIn?.Kill();
        _fadeOut?.Kill();
        _tween = _fadeIn = _fadeOut = null;
        if (lookAtIk != null) lookAtIk.Enabled = false;
    }

    protected override void WhenDestroyed() => DisposeFeet();

    private static void Hold(Tween? tween, bool pause)
    {
        if (pause) tween?.Pause();
        else tween?.Play();
    }

    private void InitTarget()
    {
        if (!_t.Alive() || lookAtIk is not { } look) return;
        var bones = _t.Get<RoleBoneBindings>();
        look.Head = bones?.Head ?? GetBone("Bip01 Head");
        look.Body = [.. new[] { bones?.Spine ?? GetBone("Bip01 Spine"), bones?.Neck ?? GetBone("Bip01 Neck") }.OfType<Transform>()];
        if (IKSettings.Of(_ikType) is { } settings)
        {
            if (_ikType == IKType.IKShake) ShakeObj = settings.ShakeObjs == null ? ShakeObj : Array.Find(settings.ShakeObjs, shake => shake.name == ModelName);
            else TakeDisplay(settings, look);
        }
        look.Target = Transform;
        look.Enabled = IsActive();
    }

    private string ModelName => _t!.Name.Replace("(Clone)", "");

    private void TakeDisplay(IKSaveData settings, LookIK look)
    {
        if (settings.Objs == null) return;
        IkObj = Array.Find(settings.Objs, model => model.name == ModelName);
        (RangeX, RangeY) = IkObj is { customRange: true } ? (IkObj.rangeX, IkObj.rangeY) : (settings.DefaultRangeX, settings.DefaultRangeY);
        look.BodyWeight = IkObj?.BodyWeight ?? settings.DefaultBodyWeight;
        look.HeadWeight = IkObj?.HeadWeight ?? settings.DefaultHeadWeight;
    }

    private void DoShake(IKShakeData shake)
    {
        if (lookAtIk is not { } look) return;
        var ways = shake.Yoyo ? Math.Max(shake.YoyoCount, 1) : 1;
        Enabled = true;
        (look.BodyWeight, look.HeadWeight) = (shake.BodyWeight, shake.HeadWeight);
        _fadeIn?.Kill();
        _fadeOut?.Kill();
        SetShare(0);
        if (shake.EnableFoot) MoveFeet(shake, shake.Duration / ways, ways);
        _fadeIn = Fade(1, shake.FadeIn);
        _fadeOut = Fade(0, 1 - shake.FadeOut).Delay(shake.FadeOut * shake.Duration);
        TweenFromTo(shake.From, shake.To, shake.Duration / ways);
        _tween?.Loops(ways, backAndForth: true);

        Tween Fade(float end, float share) => Tweens.To(() => weight, SetShare, end, share * shake.Duration).Target(Transform);

        void SetShare(float share)
        {
            weight = share;
            if (shake.EnableFoot) FeetWeight = share;
        }
    }
}
