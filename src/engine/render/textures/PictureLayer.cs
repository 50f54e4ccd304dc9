namespace Engine;

/// <summary>One layer of the <see cref="PictureArray"/> and the room left in it.</summary>
internal sealed class PictureLayer(PictureUse use)
{
    public PictureUse Use => use;

    public RoomTree Rooms { get; private set; } = NewRooms();

    public void Clear() => Rooms = NewRooms();

    private static RoomTree NewRooms()
    {
        var rooms = new RoomTree(0, 0, PictureArray.LayerSize, PictureArray.LayerSize);
        rooms.TryTake(PictureArray.WhiteSize, PictureArray.WhiteSize, out _, out _);
        return rooms;
    }
}
