namespace zub.config;

/// <summary>A column of the configuration database, with the schema's words for its type and for what its cells name.</summary>
public readonly record struct ConfigColumn(string Name, string Type, string Names = "");

/// <summary>A table of the configuration database.</summary>
public sealed record ConfigTable(string Name, ConfigColumn[] Columns)
{
    /// <summary>The statement that creates this table. Every column has a type, so that keys are found by text and by number.</summary>
    public string CreateStatement =>
        $"create table \"{Name}\"({string.Join(',', Columns.Select(column => $"\"{column.Name}\" {SqlType(column.Type)}"))})";

    public bool Has(string column) => Array.Exists(Columns, own => own.Name == column);

    private static string SqlType(string type) => type switch
    {
        "int" => "INTEGER",
        "float" => "REAL",
        _ => "TEXT",
    };
}

/// <summary>The tables as <c>tables.schema</c> lists them.</summary>
public static partial class ConfigTables
{
    public static ConfigTable? Find(string name) => All.FirstOrDefault(table => table.Name == name);
}
