using Engine;
using uiext;

/// <summary>
/// Hides the letters of the text beside it that have not had their turn; the text keeps its place meanwhile. Before its
/// first text it hides all.
/// </summary>
[Stored("MeshTypeWriteEffect")]
public sealed class MeshTypeWriteEffect : UiComponent, IMeshModifier
{
    private readonly LuaListeners onFinishedLuaCall = new();

    private GrowingText typed = new("", null);
    private int m_Num;
    private float m_time;
    private float timePreChar;
    private bool show;
    private bool quickShow;

    public bool isComplete { get; private set; }

    private UiText? m_Text => field ??= Object.Get<UiText>();

    [Stored] public UiEvent onFinished { get; set; } = new();

    public void DoText(string content, float duration)
    {
        if (!m_Text.Alive()) return;
        InitTweenStringInfo();
        show = true;
        typed = new GrowingText(content, m_Text);
        timePreChar = duration / typed.Plain.Length;
        m_Text.text = content;
        m_Text.MarkMesh();
    }

    /// <summary>All letters are there in the next frame.</summary>
    public void QuickShow() => quickShow = true;

    public void InitTweenStringInfo()
    {
        (m_time, m_Num) = (Clock.RealNow, 0);
        (show, quickShow, isComplete) = (false, false, false);
    }

    /// <summary>The text without its tags.</summary>
    public string ReplaceCharInTag(string text) => new GrowingText(text, m_Text).Plain;

    public void AddOnFinishedLuaFuncListener(LuaFunction func) => onFinishedLuaCall.Add(func);

    public void RemoveOnFinishedLuaFuncListener(LuaFunction func) => onFinishedLuaCall.Remove(func);

    public void ModifyMesh(UiMesh m)
    {
        if (!IsActive()) return;
        var triangles = ListPool<UiVertex>.Get();
        m.GetTriangles(triangles);
        if (triangles.Count > 6 * m_Num) triangles.RemoveRange(6 * m_Num, triangles.Count - 6 * m_Num);
        m.SetTriangles(triangles);
        ListPool<UiVertex>.Release(triangles);
    }

    /// <summary>A message of the pool: the next user's text begins like the first.</summary>
    public void OnDespawn() => InitTweenStringInfo();

    protected override void EachFrame()
    {
        if (!show || !quickShow && Clock.RealNow - m_time <= timePreChar) return;
        m_time = Clock.RealNow;
        if (quickShow || m_Num >= typed.Plain.Length) Finish();
        else m_Num++;
        m_Text!.MarkMesh();
    }

    protected override void WhenDestroyed() => onFinishedLuaCall.Clear();

    private void Finish()
    {
        m_Num = typed.Plain.Length;
        (show, quickShow, isComplete) = (false, false, true);
        onFinished.Invoke();
        onFinishedLuaCall.Tell();
    }
}
