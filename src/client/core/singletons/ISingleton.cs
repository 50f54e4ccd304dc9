namespace zub;

/// <summary>What exists once and is made on first use.</summary>
public interface ISingleton
{
    /// <summary>Forgets the instance; the next use makes a new one.</summary>
    void Clear();

    void OnInit();
}
