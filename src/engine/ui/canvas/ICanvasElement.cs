namespace Engine;

/// <summary>Takes part in the next interface update after it was registered with <see cref="Layout.Register"/>.</summary>
public interface ICanvasElement
{
    void Rebuild(CanvasStage stage);

    void LayoutDone();

    void MeshesDone();
}
