/*
 * Holds a nested record as one node; its children are built at once, one step deeper, and only for
 * members that have a value, so null members don't appear.
 */
namespace zub;

/// <summary>A record within a recorded command.</summary>
public sealed class CmdDataObj(object record, int tuck) : ICmdData
{
    public List<ICmdData> Data { get; } = CmdData.OfRecord(record, tuck + 1);

    public string TypeName { get; set; } = "";

    public string? FieldName { get; set; }

    public int Tuck { get; set; } = tuck;

    public override string ToString() =>
        $"{CmdData.Indentation(Tuck)}{TypeName} {FieldName}------------{Environment.NewLine}"
        + string.Concat(Data.Select(child => child + Environment.NewLine));
}
