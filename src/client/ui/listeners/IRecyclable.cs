namespace uiext;

/// <summary>Forgets what its last user gave it, when its object goes back to a pool.</summary>
public interface IRecyclable
{
    void Recycle();
}
