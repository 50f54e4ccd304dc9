/*
 * Declares how activities are listed, changed and joined. stActivityListUserCmd holds stActivity
 * records, which in turn hold their stActivityMod entries. Later changes come one activity at a
 * time, as a full record or as a bare id, so a receiver keeps its own collection keyed by
 * stActivity.id.
 */
namespace ProtoCmd;

// Which activities are open

public sealed class stActivityMod : Record
{
    [Tag(1)] public uint tid { get; set; }
    [Tag(2)] public uint modid { get; set; }
    [Tag(3)] public uint cfgid { get; set; }
    [Tag(4)] public uint status { get; set; }
}

public sealed class stActivity : Record
{
    [Tag(1)] public uint id { get; set; }
    [Tag(2)] public uint status { get; set; }
    [Tag(3)] public uint nextstatus { get; set; }
    [Tag(4)] public uint interval { get; set; }
    [Tag(5)] public List<stActivityMod> takeMods { get; } = [];
}

public sealed class stActivityListUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 64, SUBTYPE = 1;
    [Tag(4)] public uint size { get; set; }
    [Tag(5)] public List<stActivity> activitys { get; } = [];
}

public sealed class stActivityUpdateUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 64, SUBTYPE = 2;
    [Tag(4)] public stActivity? activity { get; set; }
}

/// <summary>
/// Carries only the id, to be matched with stActivity.id; the receiver's own copy is the only
/// source of other details.
/// </summary>
public sealed class stActivityRemoveUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 64, SUBTYPE = 3;
    [Tag(4)] public uint activityid { get; set; }
}

public sealed class stActivityRequestJoinUserCmd() : Message(TYPE, SUBTYPE)
{
    public const byte TYPE = 64, SUBTYPE = 4;
    [Tag(4)] public uint activityid { get; set; }
}
