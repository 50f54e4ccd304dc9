namespace ProtoCmd;

/// <summary>What a frame and the session need of every command, typed or raw.</summary>
public interface BaseCmd
{
    /// <summary>Sub-command; its low 8 bits travel.</summary>
    uint paramVal { get; set; }

    /// <summary>Command group; its low 8 bits travel.</summary>
    uint cmdVal { get; set; }

    /// <summary>Time of sending in Unix seconds.</summary>
    uint timestampVal { get; set; }
}
