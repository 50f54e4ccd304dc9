namespace Model;

/// <summary>What a renderer adds that wants to be called in every frame.</summary>
public interface IUIListCellUpdate
{
    void Update();
}
