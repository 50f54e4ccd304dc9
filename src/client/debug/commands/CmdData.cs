using System.Collections;
using System.Globalization;
using System.Reflection;
using ProtoCmd;

namespace zub;

/// <summary>Builds the nodes of a recorded command from its message.</summary>
internal static class CmdData
{
    /// <summary>Spaces for each step down in the text form.</summary>
    private const int Indent = 7;

    private static readonly PropertyInfo[] headers =
        [.. new[] { nameof(BaseCmd.cmdVal), nameof(BaseCmd.paramVal), nameof(BaseCmd.timestampVal) }.Select(name => typeof(BaseCmd).GetProperty(name)!)];

    /// <summary>One node for each member, also for those without a value.</summary>
    public static List<ICmdData> OfCommand(object command) =>
        [.. Members(command).Select(member => Of(member.Value, member.Name, member.Type, 0))];

    /// <summary>One node for each member that has a value.</summary>
    public static List<ICmdData> OfRecord(object record, int tuck) =>
        [.. Members(record).Where(member => member.Value != null).Select(member => Of(member.Value, member.Name, member.Type, tuck))];

    public static List<ICmdData> OfElements(IList list, int tuck) =>
        [.. list.Cast<object?>().Select(element => Of(element, null, element?.GetType().Name ?? "", tuck))];

    public static string Indentation(int tuck) => new(' ', Indent * tuck);

    private static ICmdData Of(object? value, string? name, string type, int tuck) => value switch
    {
        IList list => new CmdDataList(list, tuck) { FieldName = name, TypeName = type },
        null or string or ValueType => new CmdDataField(value == null ? null : Convert.ToString(value, CultureInfo.InvariantCulture)) { FieldName = name, TypeName = type, Tuck = tuck },
        _ => new CmdDataObj(value, tuck) { FieldName = name, TypeName = type },
    };

    /// <summary>What a message says of itself comes first, then its members in the order of their tags.</summary>
    private static IEnumerable<(string Name, string Type, object? Value)> Members(object owner)
    {
        if (owner is not Record record)
        {
            return owner.GetType().GetProperties().Where(property => property.GetIndexParameters().Length == 0)
                .Select(property => (property.Name, property.PropertyType.Name, property.GetValue(owner)));
        }
        var members = RecordType.Of(record.GetType()).Members.Select(member => (member.Name, member.Type.Name, member.Get(record)));
        return record is Message ? headers.Select(header => (header.Name, header.PropertyType.Name, header.GetValue(record))).Concat(members) : members;
    }
}
