namespace Engine;

/// <summary>Hears that a press ended without the events that end one.</summary>
internal interface ICancelsPress
{
    void PressCancelled();
}
