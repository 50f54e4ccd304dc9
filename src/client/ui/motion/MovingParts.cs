using zub;
using zub.game.evt;

namespace uiext;

/// <summary>
/// Parts of a panel that come in or go out together. The player waits until the last of them has come to its end, was
/// stopped or is gone; then whoever started them hears of it.
/// </summary>
internal sealed class MovingParts(Action? ended)
{
    private Action? ended = ended;

    /// <summary>Whoever starts them counts as one more, so that nobody hears of an end before all have begun.</summary>
    private int left = 1;

    public void Add() => left++;

    public void End()
    {
        if (--left > 0) return;
        Messenger.Tell(UIEventType.PLAYER_MAY_GO_ON);
        ended?.Invoke();
    }

    /// <summary>The panel moves elsewhere now: nobody asks any more whether it has arrived.</summary>
    public void Forget() => ended = null;
}
