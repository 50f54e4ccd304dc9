namespace Engine;

/// <summary>
/// Hears of every press and drag before the object that it concerns. While it is closed the pointer reaches nothing.
/// </summary>
public interface IPointerObserver
{
    bool Closed { get; }

    void Down(PointerEvent e);

    void Up(PointerEvent e);

    void Click(PointerEvent e);

    void BeginDrag(PointerEvent e);

    void Drag(PointerEvent e);

    void EndDrag(PointerEvent e);
}
