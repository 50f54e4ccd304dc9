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

    /// <summary>Starts the merge; <see cref="Ready"/> is false until it has ended.</summary>
    public void StartMerge()
    {
        ready = false;
        new Thread(UpdateDbs) { Name = "table merge", IsBackground = true }.Start();
    }

    private void UpdateDbs()
    {
        success = false;
        try
        {
            var db = new SQLiteBase(GameFiles.DatabasePath, false);
            try
            {
                while (updateDbIdx < loadedDb.Count && !stop && UpdateDb(db, loadedDb[updateDbIdx])) updateDbIdx++;
                success = updateDbIdx == loadedDb.Count;
            }
            finally
            {
                db.CloseDatabase();
            }
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("update db table error:" + failure.Message, true);
        }
        finally
        {
            ready = true;
        }
    }

    private static bool UpdateDb(SQLiteBase db, VerData update) =>
        TableMerge.Merge(db, Folders.Data + "/" + update.GetFileName());
}
