using Engine;
using zub.game.evt;

namespace zub;

/// <summary>Takes the share result that another platform's host sends to "gameroot".</summary>
[Stored("zub.ReceiveOCMsg")]
public sealed class ReceiveOCMsg : Component
{
    public void LittleLetterShareBackByiOS(string msg) => Messenger.Tell(UIEventType.LITTLE_LETTER_SHARE_BACK, msg);
}
