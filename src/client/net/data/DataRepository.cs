/*
 * Keeps shared objects in memory under integer keys, either one per key or in tables by id, and
 * tells listeners when a single object is set. The server's time is not ticked on but computed
 * from the last value set and the local time passed since. The constructor subscribes to
 * RECONNECTING, which ends in an empty reset, so a reconnect loses nothing here.
 */
using ProtoCmd;
using zub.config;
using zub.game;
using zub.game.model;
using zub.util;

namespace zub;

/// <summary>The shared data of one start of the game; a restart begins with an empty one.</summary>
public sealed class DataRepository : IDataRepository
{
    /// <summary>Where the player's heroes are kept.</summary>
    private const int HeroesKey = 2;

    private readonly Dictionary<int, object?> datas = [];
    private readonly Dictionary<int, DataChangeListener> dataListener = [];
    private readonly Dictionary<int, Dictionary<uint, object>> _dictDatas = [];
    private Dictionary<int, ShakeFramesData>? shakeAnimDic;
    private string _accName = "";
    private int _serverStartTm;
    private uint _serverTime;

    public DataRepository() => Messenger.AddListener(ServerHandler.RECONNECTING, onReconnect);

    public ParamConfig paramConfig { get; set; } = new();

    public void SetData(int key, object? data)
    {
        // The old object is read before it is overwritten. Listeners run after the store, so
        // GetData inside a listener gives the new object; they are told even when the same one is
        // set again.
        var old = GetData(key);
        datas[key] = data;
        dataListener.GetValueOrDefault(key)?.Invoke(key, data, old);
    }

    public object? GetData(int key) => datas.GetValueOrDefault(key);

    public void AddDictData(int key, uint id, object data)
    {
        if (!_dictDatas.TryGetValue(key, out var table)) _dictDatas[key] = table = [];
        table[id] = data;
    }

    public object? GetDictData(int key, uint id) => _dictDatas.GetValueOrDefault(key)?.GetValueOrDefault(id);

    public Dictionary<uint, object> GetDicts(int key) => _dictDatas[key];

    public void AddDataListener(int key, DataChangeListener listener) =>
        dataListener[key] = dataListener.GetValueOrDefault(key) + listener;

    public void RemoveDataListener(int key, DataChangeListener listener)
    {
        // Taking away the last listener gives null, and then the key goes too. A listener that was
        // not added changes nothing.
        if (dataListener.GetValueOrDefault(key) - listener is { } rest) dataListener[key] = rest;
        else dataListener.Remove(key);
    }

    public void setServerTime(uint secTime)
    {
        _serverTime = secTime;
        _serverStartTm = TimerManager.getCurrentTime();
    }

    public void setAccName(string accName) => _accName = accName;

    public DateTime getServerTime()
    {
        // Integer division keeps whole seconds: set at 2000 and read at 5999, the difference of
        // 3999 adds 3.
        var elapsed = (TimerManager.getCurrentTime() - _serverStartTm) / 1000;
        return DateTime.UnixEpoch.AddSeconds(_serverTime + (long)elapsed).ToLocalTime();
    }

    /// <summary>Empty by design: the scripts keep the friends.</summary>
    public void setRecommendFriend(stFriendSearchResult cmd)
    {
    }

    public t_Hero? GetHeroInfoByID(uint id) => (GetData(HeroesKey) as IEnumerable<t_Hero>)?.FirstOrDefault(hero => hero.id == id);

    public ShakeFramesData? GetShakeDic(int shakeId)
    {
        // Until the tables are ready the field stays null, so a later call tries again; after that
        // the shakes are read once and kept.
        if (shakeAnimDic == null && ConfigAsset.Instance.ready) shakeAnimDic = ShakeFramesData.ReadAll();
        return shakeAnimDic?.GetValueOrDefault(shakeId);
    }

    public void onReconnect() => resetAllData();

    /// <summary>All data is kept while the connection comes back.</summary>
    public void resetAllData()
    {
    }
}
