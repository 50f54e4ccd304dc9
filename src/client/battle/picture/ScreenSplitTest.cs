using System.Collections;
using System.Numerics;
using Engine;
using zub;
using zub.evt;
using zub.skill;
using zub.ui.view;

/// <summary>
/// Cuts the picture of a moment when a skill asks for it: it fades while the fight goes on below. Started by its template's
/// motion, two halves drift apart and turn away.
/// </summary>
public sealed class ScreenSplitTest : Component
{
    /// <summary>Seconds in which the halves drift apart, and units a second.</summary>
    public float MoveTime = 0.7f, moveSpeed = 1;

    /// <summary>Then they turn: degrees a second, and for how many seconds.</summary>
    public float rotateSpeed = 10, protateTime = 1.5f;

    /// <summary>While they turn they go up and down: units a second, and for how many seconds.</summary>
    public float moveSpeed2 = 1.5f, pMoveTime2 = 1;

    /// <summary>What the picture loses of its alpha in each fixed step.</summary>
    public float fadeSpeed = 0.05f;

    public SceneObject? part1, part2;

    /// <summary>Way and speed of each half.</summary>
    public Vector2 part1V2, part2V2;

    /// <summary>The pictures that fade.</summary>
    private readonly List<SpriteRenderer> fading = [];

    private SpriteRenderer? spriteRenderer;
    private Texture? shown;
    private SkillActionData? mdata;
    private Vector3 rotatePoint;
    private bool finishMark = true;
    private bool hidemark;
    private bool rotateMark;
    private float time;
    private float rotateTime;

    /// <summary>Takes a new picture, unless one is being taken.</summary>
    public void ShowEffect()
    {
        if (!finishMark) return;
        finishMark = false;
        if (Run(Capture()) == null) finishMark = true;
    }

    /// <summary>Lets the halves go; motions of the template call it.</summary>
    public void StartEffect()
    {
        if (spriteRenderer.Alive()) spriteRenderer.Sprite = null;
        (hidemark, time) = (true, 0);
        Messenger.Tell(EffectEvent.PREPARE_STAGE_FINISH);
    }

    /// <summary>No skill asks for a picture any more; motions of the template may call it.</summary>
    public void Destroy() => Messenger.RemoveListener<SkillActionData>(BattleEventType.BATTLE_EVEN_EFFECT_START, OnEvneChange);

    public void OnEvneChange(SkillActionData data)
    {
        // A picture that is being taken still belongs to the stage before.
        if (!finishMark) return;
        mdata?.Dispose();
        mdata = data.clone();
        ShowEffect();
    }

    protected override void WhenCreated() => Messenger.AddListener<SkillActionData>(BattleEventType.BATTLE_EVEN_EFFECT_START, OnEvneChange);

    protected override void WhenStarted() => spriteRenderer = Object.Get<SpriteRenderer>();

    protected override void WhenDisabled() => finishMark = true;

    protected override void WhenDestroyed()
    {
        Destroy();
        mdata?.Dispose();
        Life.Destroy(shown);
        foreach (var piece in fading) Life.Destroy(piece.Sprite?.Texture);
    }

    protected override void EachFrame()
    {
        if (InitConfig.IsDebug && Input.Up(Key.R)) ShowEffect();
        for (var i = fading.Count - 1; i >= 0; i--) Fade(i);
        if (hidemark) Spread();
        if (rotateMark) Turn();
    }

    private static void Move(SceneObject? part, Vector2 way)
    {
        if (part.Alive()) part.Transform.Move(new Vector3(way, 0));
    }

    private void Spread()
    {
        Move(part1, -moveSpeed * Clock.Step * part1V2);
        Move(part2, moveSpeed * Clock.Step * part2V2);
        time += Clock.Step;
        if (time > MoveTime) (hidemark, rotateMark, rotateTime) = (false, true, 0);
    }

    private void Turn()
    {
        var degrees = rotateSpeed * Clock.Step;
        if (part1.Alive()) part1.Transform.TurnAround(rotatePoint, Vector3.UnitZ, degrees);
        if (part2.Alive()) part2.Transform.TurnAround(rotatePoint, Vector3.UnitZ, -degrees);
        if (rotateTime <= pMoveTime2)
        {
            Move(part1, new Vector2(0, moveSpeed2 * Clock.Step));
            Move(part2, new Vector2(0, -moveSpeed2 * Clock.Step));
        }
        rotateTime += Clock.Step;
        if (rotateTime <= protateTime) return;
        rotateMark = false;
        Life.Destroy(part1);
        Life.Destroy(part2);
    }

    private IEnumerator Capture()
    {
        yield return Wait.FrameEnd;
        if (CameraManager.UICamera is { } camera && camera.Alive()) rotatePoint = camera.ScreenToWorld(Vector3.Zero);
        if (spriteRenderer.Alive())
        {
            Life.Destroy(shown);
            shown = ShowScreen(spriteRenderer);
        }
        part1 = new SceneObject("sprite", Transform) { Layer = Layers.Number("UI") };
        var piece = part1.Add<SpriteRenderer>();
        (piece.SortingLayer, piece.SortingOrder) = (SortingLayers.Id("UI"), 999);
        ShowScreen(piece);
        part1V2 = piece.Size * 0.001f;
        fading.Add(piece);
        finishMark = true;
        if (mdata != null) Messenger.Tell(BattleEventType.BATTLE_EVEN_EFFECT_END, mdata);
    }

    private static Texture ShowScreen(SpriteRenderer on)
    {
        var picture = Draw.ReadScreen();
        on.Size = new Vector2(picture.Width, picture.Height);
        on.Sprite = new Sprite(picture, new Rect(0, 0, picture.Width, picture.Height), new Vector2(0.5f));
        return picture;
    }

    private void Fade(int place)
    {
        var piece = fading[place];
        var alpha = piece.Color.A - fadeSpeed * Clock.Step / Clock.FixedStep;
        piece.Color = piece.Color with { A = alpha };
        if (alpha > 0 && piece.Alive()) return;
        fading.RemoveAt(place);
        Life.Destroy(piece.Sprite?.Texture);
        if (piece.Alive()) Life.Destroy(piece.Object);
    }

    /// <summary>A pixel of the screen.</summary>
    public readonly record struct Pos(int x, int y)
    {
        public Pos(float x, float y) : this((int)MathF.Round(x), (int)MathF.Round(y))
        {
        }
    }
}
