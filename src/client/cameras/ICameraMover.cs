namespace zub;

/// <summary>Moves a camera for some time: skills with their shots, the rig, or a change of the view.</summary>
public interface ICameraMover
{
    /// <summary>Whether its movement still runs. It is asked, as a movement that others end tells nobody.</summary>
    bool HasCamera { get; }

    /// <summary>Ends its movement and leaves the camera where it is.</summary>
    void LoseCamera();
}
