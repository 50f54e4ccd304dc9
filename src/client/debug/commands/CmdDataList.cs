/*
 * Holds a list as one node; the constructor builds a child for each element at once, one step
 * deeper, so nested lists and records are complete before anything is drawn or printed.
 */
using System.Collections;

namespace zub;

/// <summary>A list of a recorded command; bytes are one, too.</summary>
public sealed class CmdDataList(IList list, int tuck) : ICmdData
{
    public int Length { get; } = list.Count;

    public List<ICmdData> Data { get; } = CmdData.OfElements(list, tuck + 1);

    public string TypeName { get; set; } = "";

    public string? FieldName { get; set; }

    public int Tuck { get; set; } = tuck;

    public override string ToString() =>
        $"{CmdData.Indentation(Tuck)}List {FieldName} <color=#66FF99>{Length}</color>-----------{Environment.NewLine}"
        + string.Concat(Data.Select(child => child + Environment.NewLine));
}
