using Engine;
using zub.util;

namespace zub.sdk.host;

/// <summary>The host's window in which the player names an account. It stays until one is signed in.</summary>
[Stored("AccountWindow")]
public sealed class AccountWindow : Component
{
    public InputField account = null!;
    public Button enter = null!;
    public Button cancel = null!;
    public UiText refusal = null!;

    private TaskCompletionSource<string?> answer = new();
    private string enterLabel = "";

    private UiText EnterText => enter.Object.GetDown<UiText>(true)!;

    public static AccountWindow Open(string lastName)
    {
        var template = BuiltIn.Load<SceneObject>("AccountWindow") ?? throw new InvalidOperationException("The application came without its account window.");
        var window = template.Copy().Get<AccountWindow>()!;
        UGUIUtil.AddToCommonRoot(window.Object);
        OwnTexts.Translate(window.Object);
        window.enterLabel = window.EnterText.text;
        window.account.text = lastName;
        return window;
    }

    /// <summary>The name that the player enters next, null when the window goes. Until it is asked again it shows that the game waits.</summary>
    public Task<string?> Ask(string problem)
    {
        answer = new();
        refusal.text = OwnTexts.Of(problem);
        EnterText.text = enterLabel;
        enter.Interactable = true;
        account.Begin();
        account.MarkAll();
        return answer.Task;
    }

    protected override void WhenCreated()
    {
        enter.Clicked.Add(Enter);
        cancel.Clicked.Add(() => Life.Destroy(Object));
        account.Entered.Add(_ => Enter());
    }

    protected override void WhenDestroyed() => answer.TrySetResult(null);

    private void Enter()
    {
        var name = account.text.Trim();
        if (!enter.Interactable) return;
        if (name.Length == 0)
        {
            refusal.text = OwnTexts.Of("还没有名字呢");
            account.Begin();
            return;
        }
        enter.Interactable = false;
        EnterText.text = OwnTexts.Of("正在靠岸……");
        refusal.text = "";
        answer.TrySetResult(name);
    }
}
