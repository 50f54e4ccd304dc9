using System.Globalization;
using System.Numerics;
using Engine;
using zub.cfgutil;
using zub.config;
using zub.game.evt;
using zub.game.service.ModelRes;
using zub.res;
using zub.util;

namespace zub;

/// <summary>
/// Lets heroes wander about a home scene, each of them once at a time. Those of a union's members come by themselves, one
/// after another; elsewhere whoever owns the scene calls <see cref="startLoadMoveHero"/> as often as one more shall come.
/// </summary>
public sealed class WanderingHeroes
{
    /// <summary>The constant with the main city's heroes, separated by "|".</summary>
    private const int CityHeroes = 371;

    /// <summary>Points of this type lie at the edge of the hall: there, heroes come and go.</summary>
    private const int Edge = 1;

    private const int Nobody = -1;

    private const int FirstMemberMs = 500, NextMemberMs = 4000;
    private const float Size = 1.5f, FirstPace = 0.1f;

    private readonly Dictionary<int, ModelUse> moveHeroModelCont = [];
    private readonly HashSet<int> curRandomHero = [];
    private readonly List<(string Name, int Hero)> memberInfoList = [];

    /// <summary>Where the last route began.</summary>
    private int unionStart;

    /// <summary>Grows with every scene: models of the scene before come too late.</summary>
    private int scene;

    public WanderingHeroes()
    {
        Messenger.AddListener<LuaTable>(UIEventType.LOAD_UNION_SCENE_END, OnLoadUnionSceneEnd);
        Messenger.AddListener(UIEventType.LOAD_MAIN_SCENE_END, () => pathType = PathTypeEnum.MAIN);
        Messenger.AddListener<int, int, int>(SceneEventType.REMOVE_MOVE_HERO, removeMoveHeroHander);
        Messenger.AddListener<string>(SceneEventType.SCENE_CHANGE_NOTICE, Leave);
    }

    public PathTypeEnum pathType { get; set; } = PathTypeEnum.MAIN;

    /// <summary>The step for <see cref="TimerManager2"/>; a change of the scene ends it.</summary>
    public void timerFun() => startLoadMoveHero();

    /// <summary>Sends one more hero on his way, if one is free.</summary>
    public void startLoadMoveHero()
    {
        var heroes = pathType == PathTypeEnum.UNION
            ? memberInfoList
            : [.. ConstantsConfigUtil.GetVal(CityHeroes).Split('|').Select(static id => ("", int.TryParse(id, out var hero) ? hero : 0))];
        var index = RandomHeroIndex(heroes.Count);
        if (index == Nobody) return;
        var (name, id) = heroes[index];
        if (ConfigAsset.Instance.GetById<HeroConfig>(id) is not { model.Length: > 0 } hero) return;
        curRandomHero.Add(index);
        ModelManager.GetInst().LoadModel("role/" + hero.model, 0, OnPreLoadModelLoadOver, [index, hero, name, scene]);
    }

    /// <summary>A way through the guild hall from edge to edge that meets no point twice; empty when there is none.</summary>
    public List<Vector3> RandomPosList()
    {
        var points = ConfigAsset.Instance.GetAll<UnionHeroMoveConfig>();
        var route = new List<UnionHeroMoveConfig>();
        var seen = new HashSet<int>();
        while (route.Count < 2 || route[^1].type != Edge)
        {
            var free = points.FindAll(point => !seen.Contains(point.id) && (route is [.., var last] ? LeadsTo(last, point) : point.type == Edge));
            if (free.Count > 0)
            {
                // Two heroes in a row come from different sides, if there are several.
                if (route.Count == 0 && free.Count > 1) free.RemoveAll(point => point.id == unionStart);
                var next = free[Random.Shared.Next(free.Count)];
                if (route.Count == 0) unionStart = next.id;
                route.Add(next);
                seen.Add(next.id);
            }
            else if (route.Count > 0)
            {
                // A dead end: the search goes on from the point before.
                route.RemoveAt(route.Count - 1);
            }
            else
            {
                Log.Error("公会场景英雄移动路径配置出错，找不到正常行走的路径！");
                break;
            }
        }
        return route.ConvertAll(static point => CalcPosition(point.position));
    }

    private static bool LeadsTo(UnionHeroMoveConfig from, UnionHeroMoveConfig to) =>
        to.path1 == from.id || to.path2 == from.id || to.path3 == from.id || to.path4 == from.id || to.path5 == from.id;

    /// <summary>Reads "x_y_z"; what is no number is 0.</summary>
    private static Vector3 CalcPosition(string? text)
    {
        var parts = (text ?? "").Split('_');
        return new Vector3(Part(0), Part(1), Part(2));

        float Part(int i) => i < parts.Length && float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;
    }

    /// <summary>One who does not walk yet.</summary>
    private int RandomHeroIndex(int count)
    {
        int[] free = [.. Enumerable.Range(0, count).Where(index => !curRandomHero.Contains(index))];
        return free.Length == 0 ? Nobody : free[Random.Shared.Next(free.Length)];
    }

    private void OnPreLoadModelLoadOver(EngineObject? asset, object?[] param)
    {
        if (param is not [int index, HeroConfig hero, string name, int askedIn] || askedIn != scene)
        {
            GameObjectUtil.DisposeGameObject(asset as SceneObject);
            return;
        }
        var route = pathType == PathTypeEnum.UNION ? RandomPosList() : [];
        if (asset is not SceneObject model || route.Count == 0)
        {
            curRandomHero.Remove(index);
            GameObjectUtil.DisposeGameObject(asset as SceneObject);
            // A hall without ways has been told; asking again changes nothing.
            if (route.Count == 0) TimerManager2.DelTimer(timerFun);
            return;
        }
        model.Transform.Position = route[0];
        model.Transform.LocalScale = new Vector3(hero.proportion * Size);
        AssetLoader2.Instance?.ReplaceShader(model);
        moveHeroModelCont[index] = new ModelUse(model.Transform);
        var walker = model.Add<HomeRoleMoveCtrl>();
        walker.heroCfg = hero;
        walker.MoveToPos(index, 0, route, model.Transform, FirstPace, null, null);
        if (pathType == PathTypeEnum.UNION) Messenger.Tell(UIEventType.ROLE_WALK_ADD_END, index, model.Transform, name);
    }

    private void removeMoveHeroHander(int heroIndex, int posIndex, int heroId)
    {
        curRandomHero.Remove(heroIndex);
        if (!moveHeroModelCont.TryGetValue(heroIndex, out var model) || model.Held?.Object.Get<HomeRoleMoveCtrl>()?.heroCfg?.id != heroId) return;
        moveHeroModelCont.Remove(heroIndex);
        if (pathType == PathTypeEnum.UNION) Messenger.Tell(UIEventType.ROLE_WALK_REMOVE_END, heroIndex);
    }

    /// <summary>Takes the members whose heroes wander about the hall, and lets them come.</summary>
    private void OnLoadUnionSceneEnd(LuaTable members)
    {
        memberInfoList.Clear();
        for (var i = 1; members[i] is LuaTable member; i++) memberInfoList.Add((member["name"] as string ?? "", Convert.ToInt32(member["face"])));
        pathType = PathTypeEnum.UNION;
        TimerManager2.DelTimer(timerFun);
        TimerManager2.AddTimer(FirstMemberMs, NextMemberMs, timerFun);
    }

    private void Leave(string next)
    {
        scene++;
        TimerManager2.DelTimer(timerFun);
        foreach (var model in moveHeroModelCont.Values) GameObjectUtil.DisposeGameObject(model.Held?.Object);
        moveHeroModelCont.Clear();
        curRandomHero.Clear();
        if (next != "GuildScene") memberInfoList.Clear();
    }
}
