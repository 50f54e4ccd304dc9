namespace zub;

/// <summary>A number, truth value or text of a recorded command.</summary>
public sealed class CmdDataField(string? value) : ICmdData
{
    public string? Value { get; set; } = value;

    public string TypeName { get; set; } = "";

    public string? FieldName { get; set; }

    public int Tuck { get; set; }

    public override string ToString() =>
        $"<color=#ffffff>{CmdData.Indentation(Tuck)}{TypeName} {FieldName}</color> <color=#66FF99>{Value}</color>";
}
