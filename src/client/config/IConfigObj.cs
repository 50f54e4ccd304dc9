using SQLiteWrapper;

namespace zub.config;

/// <summary>A typed row of the configuration database. Its class is named after its table.</summary>
public interface IConfigObj
{
    /// <summary>Fills this record from the current row.</summary>
    void Read(SQliteDataReader row);
}
