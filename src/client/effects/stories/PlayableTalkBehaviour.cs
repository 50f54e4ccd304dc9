/*
 * Looks the line up once in Created, makes a new bubble at each Play and disposes of it in Pause.
 */
using Engine;
using zub.config;
using zub.util;

namespace zub.Story;

/// <summary>The bubble is there as long as the clip lasts.</summary>
public sealed class PlayableTalkBehaviour(PlayableTalk talk, SceneObject owner) : PlayableBaseUIBehaviour(owner)
{
    private string content = "";
    private WordType wordType;
    private Transform? _ui;

    public override void Created()
    {
        // Without a row the text stays empty and the type 0, for which the bubble's SetData starts
        // no typewriter.
        if (ConfigAsset.Instance.GetById<PangBaiConfig>(talk.TalkId) is not { } row) return;
        (content, wordType) = (row.content ?? "", (WordType)row.wordType);
    }

    public override void Play() => LoadUI("StoryTalkUI", Show);

    public override void Pause()
    {
        if (_ui.Alive()) GameObjectUtil.DisposeGameObject(_ui.Object);
        _ui = null;
    }

    private void Show(Transform? ui)
    {
        // Kept before the checks, so that Pause also removes a bubble whose template lacks the
        // expected parts.
        _ui = ui;
        if (ui == null || ui.ChildCount == 0 || ui.Child(0).Object.Get<UiText>() is not { } words) return;
        // The template's own words would otherwise stay when nothing is typed.
        words.text = "";
        words.Transform.LocalPosition = talk.Position;
        words.Object.Rect!.sizeDelta = talk.SizeDelta;
        if (ui.Object.GetDown<StoryTalkUIBehaviour>(true) is not { } bubble) return;
        bubble.SetStyle(words, talk.MessageStyle);
        bubble.SetData(content, wordType);
    }
}
