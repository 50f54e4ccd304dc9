namespace Engine;

/// <summary>Reworks the mesh of the graphic on the same object before it is drawn.</summary>
public interface IMeshModifier
{
    void ModifyMesh(UiMesh m);
}
