using Engine;

namespace uiext;

/// <summary>A mark, such as a red dot, that stays hidden until the scripts' notice manager has news for its id.</summary>
[LuaClass("uiext.NoticeItem"), Stored("uiext.NoticeItem")]
public sealed class NoticeItem : Component
{
    private const string Manager = "NoticeManager";

    [Lua, Stored] public string id { get; set; } = "";

    protected override void WhenStarted()
    {
        Object.SetActive(false);
        LuaManager.CallMethod(Manager, "Register", this);
    }

    protected override void WhenDestroyed() => LuaManager.CallMethod(Manager, "Remove", this);
}
