using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace ProtoCmd;

/// <summary>
/// Finds the message class of a command by its two command bytes. The map is filled from the constants <c>TYPE</c> and
/// <c>SUBTYPE</c> in the assembly's metadata, so a message class is loaded only when somebody asks for it.
/// </summary>
public static class CommandFactory
{
    private static readonly Assembly catalogue = typeof(CommandFactory).Assembly;

    /// <summary>Metadata token of each message class by its command key.</summary>
    private static readonly Dictionary<int, int> _cmdMap = ReadCatalogue();

    public static int GetCmdKey(int byCmd, int byParam) => byCmd * 256 + byParam;

    public static Type? getType(int byCmd, int byParam) => getType(GetCmdKey(byCmd, byParam));

    public static Type? getType(int key) =>
        _cmdMap.TryGetValue(key, out var token) ? catalogue.ManifestModule.ResolveType(token) : null;

    private static unsafe Dictionary<int, int> ReadCatalogue()
    {
        if (!catalogue.TryGetRawMetadata(out var start, out var length)) throw new NotSupportedException("The program has no metadata.");
        var metadata = new MetadataReader(start, length);
        Dictionary<int, int> map = [];
        foreach (var handle in metadata.TypeDefinitions)
        {
            var fields = metadata.GetTypeDefinition(handle).GetFields();
            if (Constant(metadata, fields, "TYPE") is { } type && Constant(metadata, fields, "SUBTYPE") is { } subtype)
            {
                map.Add(GetCmdKey(type, subtype), MetadataTokens.GetToken(handle));
            }
        }
        return map;
    }

    private static byte? Constant(MetadataReader metadata, FieldDefinitionHandleCollection fields, string name)
    {
        foreach (var handle in fields)
        {
            var field = metadata.GetFieldDefinition(handle);
            if (!field.Attributes.HasFlag(FieldAttributes.Literal) || !metadata.StringComparer.Equals(field.Name, name)) continue;
            return metadata.GetBlobReader(metadata.GetConstant(field.GetDefaultValue()).Value).ReadByte();
        }
        return null;
    }
}
