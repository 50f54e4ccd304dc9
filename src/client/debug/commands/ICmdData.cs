namespace zub;

/// <summary>One node of a recorded command: a value, a list or a record.</summary>
public interface ICmdData
{
    /// <summary>The class of the value, without its namespace.</summary>
    string TypeName { get; set; }

    /// <summary>The member that holds it; null for elements of a list.</summary>
    string? FieldName { get; set; }

    /// <summary>How deep it lies; 0 for the members of the command itself.</summary>
    int Tuck { get; set; }
}
