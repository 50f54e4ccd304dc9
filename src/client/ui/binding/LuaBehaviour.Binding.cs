using Engine;
using uiext;
using zub.ui.ext;
using zub.util;

namespace Teskor;

/// <summary>Puts the object and its named parts into the class's table.</summary>
public sealed partial class LuaBehaviour
{
    private const string OwnerField = "__obj";

    /// <summary>Every field that was written, for the end.</summary>
    private readonly List<(LuaTable Table, string Field)> bindedItems = [];

    /// <summary>Binds the object to its class; without effect when that is done, or a parent's task.</summary>
    [Lua]
    public void OnAwake()
    {
        if (!instantiate || Inited || !LuaManager.Instance.Alive()) return;
        if (luaFile.Length == 0)
        {
            LoggerHelper.Error("luaFile is empty", true);
            return;
        }
        LuaManager.Instance.PrepareFile(luaFile);
        luaClass = luaFile.Split('/')[^1];
        if (!self.Alive()) self = (singleton ? LuaManager.Instance.GetObject(luaClass) : LuaManager.CallMethod(luaClass, "New")) as LuaTable;
        if (!self.Alive())
        {
            LoggerHelper.Error((singleton ? "get class failed:" : "new class failed:") + luaFile, true);
            return;
        }
        Publish(self);
        self[OwnerField] = Id;
        bindItems(bindObjs, self);
        CallMethod("Awake", this);
        Inited = true;
    }

    /// <summary>Puts this object's parts into a table of its parent's.</summary>
    [Lua]
    public void bindAsSubItem(LuaTable tb)
    {
        bindItems(bindObjs, tb);
        Publish(tb);
        self = tb;
    }

    private void Publish(LuaTable table)
    {
        Store(table, "transform", Transform);
        Store(table, "gameObject", Object);
        Store(table, "lb", this);
    }

    private void bindItems(List<BindItem> items, LuaTable table)
    {
        foreach (var item in items)
        {
            if (item.obj != null) Bind(item.name, item.obj, table);
            else if (item.objArr != null) BindAll(item.name, item.objArr, table);
        }
    }

    private void Bind(string name, EngineObject obj, LuaTable table)
    {
        if (!obj.Alive()) LoggerHelper.Error("bind error:" + obj, true);
        else if (obj is LuaSubItem group) bindItems(group.bindObjs, table);
        else if (obj is LuaBehaviour or PrefabStub) PartOf(obj)?.bindAsSubItem(table[name] as LuaTable ?? NewTable(table, name));
        else Store(table, name, obj);
    }

    /// <summary>Bound parts become an array of tables; anything else is stored as it is.</summary>
    private void BindAll(string name, EngineObject[] objects, LuaTable table)
    {
        if (Array.Find(objects, static obj => obj.Alive()) is not (LuaSubItem or LuaBehaviour or UIList or PrefabStub or PrefabStubAsync))
        {
            Store(table, name, objects);
            return;
        }
        using var parts = NewTable(table, name);
        for (var i = 0; i < objects.Length; i++)
        {
            if (objects[i] is LuaSubItem group && group.Alive()) bindItems(group.bindObjs, parts.NewTable(i + 1));
            else if (objects[i] is LuaBehaviour or PrefabStub && objects[i].Alive())
            {
                var own = parts.NewTable(i + 1);
                PartOf(objects[i])?.bindAsSubItem(own);
            }
            else parts[i + 1] = objects[i];
        }
    }

    /// <summary>A part itself, or the one that stands in a template's place.</summary>
    private static LuaBehaviour? PartOf(EngineObject obj) => obj is PrefabStub stub ? stub.Load()?.Get<LuaBehaviour>() : (LuaBehaviour)obj;

    private LuaTable NewTable(LuaTable table, string field)
    {
        bindedItems.Add((table, field));
        return table.NewTable(field);
    }

    private void Store(LuaTable table, string field, object? value)
    {
        table[field] = value;
        bindedItems.Add((table, field));
    }

    /// <summary>Clears the fields again, unless another object has taken the table over, and lets go of all tables.</summary>
    private void Unbind()
    {
        var isOwner = !self.Alive() ? instantiate : Convert.ToInt32(self[OwnerField] ?? 0) == Id;
        if (isOwner)
        {
            foreach (var (table, field) in bindedItems)
            {
                if (table.Alive()) table[field] = null;
            }
        }
        foreach (var (table, _) in bindedItems) table.Dispose();
        self?.Dispose();
        bindedItems.Clear();
        bindObjs.Clear();
    }
}
