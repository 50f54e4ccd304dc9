using System.Numerics;
using Engine;

namespace zub;

/// <summary>Knows the models of the line-up and the places of its slots.</summary>
[LuaClass("zub.PreFightManager")]
[method: Lua]
public sealed class PreFightManager()
{
    /// <summary>The second set of places has its keys so much higher; slots are below.</summary>
    private const int SecondSet = 10;

    private static PreFightManager? _preFightManager;

    private readonly Dictionary<int, FakeRoleCtrl> fakeDic = [];
    private readonly Dictionary<int, Vector3> fakeDicPos = [];

    /// <summary>2 = <see cref="GetPosByIndex"/> answers from the second set of places.</summary>
    [Lua]
    public int PreFightType { get; set; } = 1;

    /// <summary>The slot whose hero is dragged; kept for the scripts.</summary>
    [Lua]
    public int DagIndexPos { get; set; }

    /// <summary>Kept for the scripts.</summary>
    [Lua]
    public int EnterIndexPos { get; set; }

    [Lua]
    public static PreFightManager GetInstance() => _preFightManager ??= new PreFightManager();

    /// <summary>The next game begins with a line-up of its own.</summary>
    public static void Forget() => _preFightManager = null;

    /// <summary>The first living model of a key stays.</summary>
    [Lua]
    public void AddRoleCtrl(int uid, FakeRoleCtrl? role)
    {
        if (GetRoleCtrlByUid(uid) == null) SetRoleCtrl(uid, role);
    }

    /// <summary>Removes the first model that shows this hero, whatever its key.</summary>
    [Lua]
    public void RemoveRoleCtrl(int uid)
    {
        foreach (var (key, role) in fakeDic)
        {
            if (role.RoleId != uid) continue;
            fakeDic.Remove(key);
            return;
        }
    }

    /// <summary>Without a model the key is free again.</summary>
    [Lua]
    public void SetRoleCtrl(int posIndex, FakeRoleCtrl? role)
    {
        if (role == null) fakeDic.Remove(posIndex);
        else fakeDic[posIndex] = role;
    }

    [Lua]
    public FakeRoleCtrl? GetRoleCtrlByUid(int uid) => fakeDic.GetValueOrDefault(uid) is var role && role.Alive() ? role : null;

    /// <summary>The first model that stood on this slot at the last reset.</summary>
    [Lua]
    public FakeRoleCtrl? GetRoleCtrl(int posIndex)
    {
        foreach (var role in fakeDic.Values)
        {
            if (role.Alive() && role.initIndex == posIndex) return role;
        }
        return null;
    }

    /// <summary>Sets both places of a slot.</summary>
    [Lua]
    public void UpdateRolePos(int posIndex, Vector3 pos, Vector3 pos1) => (fakeDicPos[posIndex], fakeDicPos[posIndex + SecondSet]) = (pos, pos1);

    [Lua]
    public Vector3 GetPosByIndex(int index)
    {
        if (PreFightType == 2) index += SecondSet;
        return index == 0 ? default : fakeDicPos.GetValueOrDefault(index);
    }

    /// <summary>Where each model stands now becomes its slot.</summary>
    [Lua]
    public void resetIndex()
    {
        foreach (var role in fakeDic.Values) role.ReSet();
    }

    [Lua]
    public void FreshPostion()
    {
        foreach (var role in fakeDic.Values) role.SetPostion();
    }

    /// <summary>Forgets the models; the places stay.</summary>
    [Lua]
    public void clear() => fakeDic.Clear();

    /// <summary>Offered to scripts, but does nothing.</summary>
    [Lua]
    public void AutoFocusOnTarget()
    {
    }
}
