using System.Numerics;
using Engine;
using zub.util;

/// <summary>A question to the player. It answers once and is gone.</summary>
[LuaClass("ConfirmDialogBox"), Stored("ConfirmDialogBox")]
public sealed class ConfirmDialogBox : Component
{
    private static readonly Vector3 placeOfOkAlone = new(3.15f, -117.5f, 0);

    public Button continueBtn = null!;
    public Button cancelBtn = null!;
    public UiText contentText = null!;
    public UiText continueText = null!;
    public UiText cancelText = null!;
    public UiText titleText = null!;

    private object? mParameter;

    [Lua]
    public Action<object?>? OnContinueAction { get; set; }

    [Lua]
    public Action<object?>? OnCancelAction { get; set; }

    [Lua]
    public void SetButtonLabel(string continueText, string cancelText)
    {
        this.continueText.text = continueText;
        this.cancelText.text = cancelText;
    }

    /// <summary>There is one title for all boxes.</summary>
    [Lua]
    public void SetTitle(int wordId) => titleText.text = OwnTexts.Of("提示");

    [Lua]
    public void SetParameter(object? tParam) => mParameter = tParam;

    [Lua]
    public void OnContinueBtn() => Answer(OnContinueAction);

    [Lua]
    public void OnCancelBtn() => Answer(OnCancelAction);

    [Lua]
    public void Close() => Life.Destroy(Object);

    /// <summary>Called when the box goes, answered or not: a restart takes it away too.</summary>
    internal Action? WhenGone { get; set; }

    internal void ShowOnlyOk()
    {
        cancelBtn.Object.SetActive(false);
        continueBtn.Transform.LocalPosition = placeOfOkAlone;
    }

    protected override void WhenCreated()
    {
        continueBtn.Clicked.Add(OnContinueBtn);
        cancelBtn.Clicked.Add(OnCancelBtn);
        MessageBox.Count(1);
    }

    protected override void WhenDestroyed()
    {
        MessageBox.Count(-1);
        WhenGone?.Invoke();
    }

    /// <summary>Two fingers can press both buttons in one frame; the first counts.</summary>
    private void Answer(Action<object?>? action)
    {
        if (!Object.Alive()) return;
        Close();
        action?.Invoke(mParameter);
    }
}
