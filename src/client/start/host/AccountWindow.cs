using Engine;
using zub.util;

namespace zub.sdk.host;

/// <summary>The host's window in which the player names an account.</summary>
[Stored("AccountWindow")]
public sealed class AccountWindow : Component
{
    public InputField account = null!;
    public Button enter = null!;
    public Button cancel = null!;
    public UiText refusal = null!;

    private readonly TaskCompletionSource<string?> answer = new();

    /// <summary>The name that the player entered, null on cancel.</summary>
    public static Task<string?> Ask(string refusal, string lastName)
    {
        var template = BuiltIn.Load<SceneObject>("AccountWindow") ?? throw new InvalidOperationException("The application came without its account window.");
        var window = template.Copy().Get<AccountWindow>()!;
        UGUIUtil.AddToCommonRoot(window.Object);
        OwnTexts.Translate(window.Object);
        window.refusal.text = OwnTexts.Of(refusal);
        window.account.text = lastName;
        window.account.Begin();
        return window.answer.Task;
    }

    protected override void WhenCreated()
    {
        enter.Clicked.Add(Enter);
        cancel.Clicked.Add(() => Finish(null));
        account.Entered.Add(_ => Enter());
    }

    protected override void WhenDestroyed() => answer.TrySetResult(null);

    private void Enter()
    {
        var name = account.text.Trim();
        if (name.Length > 0) Finish(name);
    }

    private void Finish(string? name)
    {
        answer.TrySetResult(name);
        Life.Destroy(Object);
    }
}
