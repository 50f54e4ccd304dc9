namespace Engine;

/// <summary>Stands for the marks that an editor sets on driven rectangles; at run time they mean nothing.</summary>
public sealed class DrivenMarks
{
    public void Clear()
    {
    }
}
