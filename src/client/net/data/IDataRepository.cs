using ProtoCmd;
using zub.game.model;

namespace zub;

/// <summary>The data that the native services share: login parameters, keyed objects and the server's clock.</summary>
public interface IDataRepository
{
    ParamConfig paramConfig { get; set; }

    /// <summary>Stores an object and tells its listeners.</summary>
    void SetData(int key, object? data);

    object? GetData(int key);

    void AddDictData(int key, uint id, object data);

    object? GetDictData(int key, uint id);

    /// <summary>The table itself; asking for one that doesn't exist is an error.</summary>
    Dictionary<uint, object> GetDicts(int key);

    void AddDataListener(int key, DataChangeListener listener);

    void RemoveDataListener(int key, DataChangeListener listener);

    /// <summary>Sets the server's clock, in seconds since 1970.</summary>
    void setServerTime(uint secTime);

    void setAccName(string accName);

    /// <summary>The server's clock as local time.</summary>
    DateTime getServerTime();

    void setRecommendFriend(stFriendSearchResult cmd);

    t_Hero? GetHeroInfoByID(uint id);

    /// <summary>How a camera shakes, or null for an unknown shake.</summary>
    ShakeFramesData? GetShakeDic(int shakeId);
}
