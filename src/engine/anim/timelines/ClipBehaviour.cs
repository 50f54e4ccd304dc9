namespace Engine;

/// <summary>Does what a clip asks for while a timeline's head is in it.</summary>
public abstract class ClipBehaviour
{
    /// <summary>Where the head is in the clip, in seconds.</summary>
    public float ClipTime { get; internal set; }

    /// <summary>In seconds.</summary>
    public float ClipDuration { get; internal set; }

    /// <summary>The behaviours of all clips exist.</summary>
    public virtual void Created()
    {
    }

    /// <summary>The head has come into the clip, or goes on in it after a pause.</summary>
    public virtual void Play()
    {
    }

    /// <summary>Once a frame, before <see cref="ProcessFrame"/>.</summary>
    /// <param name="step">Seconds of game time since the last frame.</param>
    public virtual void PrepareFrame(float step)
    {
    }

    public virtual void ProcessFrame()
    {
    }

    /// <summary>The head has left the clip, or the timeline stands still.</summary>
    public virtual void Pause()
    {
    }

    /// <summary>The whole timeline has stopped; a clip that was playing has paused before.</summary>
    public virtual void GraphStop()
    {
    }
}
