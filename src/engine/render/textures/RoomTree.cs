namespace Engine;

/// <summary>Shares out a square to rectangles: it is cut in two again and again, and halves that are free again are joined.</summary>
internal sealed class RoomTree(int x, int y, int width, int height)
{
    private bool taken;
    private RoomTree? first;
    private RoomTree? second;

    private bool IsFree => !taken && first == null;

    public bool TryTake(int wantedWidth, int wantedHeight, out int atX, out int atY)
    {
        (atX, atY) = (x, y);
        if (taken || wantedWidth > width || wantedHeight > height) return false;
        if (first != null)
        {
            return first.TryTake(wantedWidth, wantedHeight, out atX, out atY) || second!.TryTake(wantedWidth, wantedHeight, out atX, out atY);
        }
        if (wantedWidth == width && wantedHeight == height) return taken = true;

        Cut(wantedWidth, wantedHeight);
        return first!.TryTake(wantedWidth, wantedHeight, out atX, out atY);
    }

    /// <summary>Frees the rectangle that was given out at that point.</summary>
    public void Free(int atX, int atY)
    {
        if (first == null)
        {
            taken = false;
            return;
        }
        (second!.Holds(atX, atY) ? second : first).Free(atX, atY);
        if (first.IsFree && second.IsFree) first = second = null;
    }

    private bool Holds(int atX, int atY) => atX >= x && atY >= y && atX < x + width && atY < y + height;

    /// <summary>Cuts across the longer remainder, so that the larger free piece stays whole.</summary>
    private void Cut(int wantedWidth, int wantedHeight)
    {
        if (width - wantedWidth > height - wantedHeight)
        {
            first = new RoomTree(x, y, wantedWidth, height);
            second = new RoomTree(x + wantedWidth, y, width - wantedWidth, height);
        }
        else
        {
            first = new RoomTree(x, y, width, wantedHeight);
            second = new RoomTree(x, y + wantedHeight, width, height - wantedHeight);
        }
    }
}
