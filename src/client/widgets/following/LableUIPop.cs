using System.Numerics;
using Engine;
using zub.ui.common;

/// <summary>
/// A short text that flies out beside something, or rises over it with the picture of a skill. It is switched off at its end
/// and then serves again.
/// </summary>
[Stored("LableUIPop")]
public sealed class LableUIPop : Component
{
    private const string SkillPicture = "B_hero_skill01";
    private const float Faint = 0.1f;

    /// <summary>From what the text belongs to, to where it begins.</summary>
    private static readonly Vector3 beside = new(450, -450, 0);

    public UiText txt = null!;
    public SceneObject skill = null!;
    public Image SkillImg = null!;
    public UiText skilltxt = null!;

    /// <summary>From one label to the next below it, when several come at once.</summary>
    public int lineSpacing = 70;

    private Tween? mySequence;

    /// <param name="order">How many labels stand above it; it comes after them.</param>
    public void Show(string str, SceneObject target, int fontSize, Color c, int order)
    {
        Begin(false);
        Transform.Position = target.Transform.Position;
        var from = Transform.LocalPosition + beside - new Vector3(0, order * lineSpacing, 0);
        Transform.LocalPosition = from;
        (txt.text, txt.Color) = (str, c with { A = Faint });
        mySequence = new Sequence()
            .Wait(order * 0.2f)
            .Append(Transform.LocalMoveX(from.X - 150, 0.2f)).Join(txt.Fade(1, 0.2f))
            .Wait(1)
            .Append(Transform.LocalMoveY(from.Y + 50, 0.5f))
            .Wait(0.5f)
            .Append(Transform.LocalMoveY(from.Y + 120, 0.5f)).Join(txt.Fade(Faint, 0.5f))
            .Call(ShowEnd).Target(this);
    }

    /// <summary>Rises from where the label stands. All skills have the same picture.</summary>
    public void ShowSkill(string str, string icon, SceneObject target, int fontSize, Color c, int order)
    {
        Begin(true);
        SpritePool.instance.SetSpriteNew(ResUtil.GetBundleName(SkillPicture + ".png"), SkillPicture, SkillImg, false);
        skilltxt.text = str;
        mySequence = new Sequence().Append(Transform.LocalMoveY(Transform.LocalPosition.Y + 40, 1)).Call(ShowEnd).Target(this);
    }

    /// <summary>Ends the movement where it is.</summary>
    public void Stop() => mySequence?.Kill();

    public void ShowEnd() => Object.SetActive(false);

    private void Begin(bool isSkill)
    {
        Stop();
        Object.SetActive(true);
        txt.Enabled = !isSkill;
        skill.SetActive(isSkill);
    }
}
