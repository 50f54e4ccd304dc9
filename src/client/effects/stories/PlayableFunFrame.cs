using Engine;

namespace zub.Story;

/// <summary>Calls the scripts' <c>TimeLineCallBack.CallFun</c> with a number, by which they know the moment.</summary>
[Stored]
public sealed class PlayableFunFrame : ClipAsset
{
    /// <summary>Only numbers above 0 are called.</summary>
    public int callBackIndex;

    public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Behaviour(callBackIndex);

    private sealed class Behaviour(int callBackIndex) : ClipBehaviour
    {
        public override void Play()
        {
            if (callBackIndex > 0) LuaManager.Instance?.CallFunction("TimeLineCallBack.CallFun", callBackIndex);
        }
    }
}
