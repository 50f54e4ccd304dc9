using Engine;
using SQLiteWrapper;
using zub.util;

namespace zub.res;

/// <summary>Brings the tables of downloaded updates into the configuration database, on a thread of its own.</summary>
public sealed partial class DownResThread
{
    /// <summary>The file id of "data/data.db", the configuration database.</summary>
    public static readonly string dbhash = CommonUtil.Md5Sum("data/data.db");

    private volatile int updateDbIdx;

    public bool needUpdateDb => loadedDb.Count > 0;

    public float percentUpdateDb => needUpdateDb ? (float)updateDbIdx / loadedDb.Count : 1;

    public string progressUpdateDbStr => needUpdateDb ? $"{updateDbIdx}/{loadedDb.Count}" : "";

    /// <summary>Starts the merge; <see cref="ready"/> is false until it has ended.</summary>
    public void StartMerge()
    {
        isReady = false;
        new Thread(UpdateDbs) { Name = "table merge", IsBackground = true }.Start();
    }

    /// <summary>The work of the merging thread.</summary>
    public void UpdateDbs()
    {
        while (updateDbIdx < loadedDb.Count && !stop && UpdateDb(Folders.Data + "/" + loadedDb[updateDbIdx].GetFileName())) updateDbIdx++;
        success = updateDbIdx == loadedDb.Count;
        isReady = true;
    }

    /// <summary>Replaces tables by those of a downloaded file; false when one could not be replaced.</summary>
    public bool UpdateDb(string path)
    {
        var db = new SQLiteBase();
        try
        {
            // Opening would make an empty one, and the real one would come later without these tables.
            if (!File.Exists(GameFiles.DatabasePath)) throw new FileNotFoundException("the configuration database is missing");
            db.OpenDatabase(GameFiles.DatabasePath, false);
            return TableMerge.Merge(db, path);
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("update db table error:" + failure.Message, true);
            return false;
        }
        finally
        {
            db.CloseDatabase();
        }
    }
}
