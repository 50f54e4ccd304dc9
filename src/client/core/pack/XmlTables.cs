using System.Xml;
using System.Xml.Linq;
using Engine;

namespace util;

/// <summary>
/// Named tables of rows out of an XML text: every element below the root is a row of the table it is named after, and
/// its own elements and attributes are the columns. Document types and schemas are refused.
/// </summary>
[LuaClass("util.XmlTables")]
public sealed class XmlTables
{
    private readonly ILookup<string, XElement> rows;

    public XmlTables(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml), new XmlReaderSettings { XmlResolver = null });
        rows = XDocument.Load(reader).Root!.Elements().ToLookup(row => row.Name.LocalName);
    }

    [Lua]
    public string[] Tables => [.. rows.Select(table => table.Key)];

    [Lua]
    public int RowCount(string table) => rows[table].Count();

    /// <summary>One value, with rows counted from 0; null when there is none.</summary>
    [Lua]
    public string? Value(string table, int row, string column)
    {
        var cells = rows[table].ElementAtOrDefault(row);
        return cells?.Element(column)?.Value ?? cells?.Attribute(column)?.Value;
    }
}
