using Assets.Scripts.AnimStateMachine;
using Engine;

namespace Content.Models.Motions;

/// <summary>
/// What figures do when the game sets their parameters. Of several lasting states that are asked for at once the first in
/// <see cref="lasting"/> counts. Skills run by the number in "skill"; numbers without a state of their own strike.
/// </summary>
internal static class HeroGraph
{
    private const string Idle = "idle01";

    /// <summary>Parameter, state while it is set, seconds to fade in.</summary>
    private static readonly (string Parameter, string State, float Fade)[] lasting =
    [
        ("getdown", "hitfly", 0.06f), ("hitdown", "hitdown", 0.06f), ("stun", "stun", 0.15f), ("win", "lose", 0.25f), ("walk02", "walk02", 0.12f), ("walk", "walk", 0.15f), ("sanbu", "sanbu", 0.2f),
    ];

    private static readonly (int Number, string State, string Clip, StateBehaviour? Behaviour)[] skills =
    [
        (1, "skill01", "strike", new SkillBehaviour1()), (2, "skill02", "cast", new SkillBehaviour2()), (3, "skill03", "leap", new SkillBehaviour3()),
        (4, "skill04", "spin", new SkillBehaviour4()), (5, "skill05", "throw", new SkillBehaviour5()), (6, "skill06", "bless", new SkillBehaviour6()),
        (99, "skill99", "keep", null), (777, "skill777", "land", null),
    ];

    public static AnimatorGraph Compose()
    {
        var layer = new GraphLayer { Name = "Base Layer" };
        var graph = new AnimatorGraph { Clips = [.. HeroMotions.All.Select(motion => motion.ToClip())], Layers = [layer] };
        Add(ParameterKind.Int, "skill");
        Add(ParameterKind.Bool, "doskill", "die", "dieForFly", "stun", "sanbu", "hurt", "hitdown", "getdown", "walk", "walk02", "keep", "break", "win");
        Add(ParameterKind.Trigger, "stand false", "thurt", "interrupt", "tskill", "win ture", "win false", "superskill");

        State(Idle, "stand", true, new IdleBehaviour());
        State("idle", "stand", true);
        State("gethit01", "hurt", false, new HurtBehaviour());
        State("walk02", "run", true, new WalkBehaviour());
        State("walk", "walk", true, new WalkBehaviour());
        State("sanbu", "stroll", true);
        State("stun", "stun", true, new StunBehaviour());
        State("hitdown", "fall", false);
        State("hitfly", "thrown", false);
        State("getup", "rise", false);
        State("die", "die", false);
        State("dead", "lie", true);
        State("win", "win", true);
        State("lose", "lose", true);
        foreach (var (_, state, clip, behaviour) in skills) State(state, clip, state == "skill99", behaviour);
        State("superskill", "super", false);

        AddEnds();
        AddSkills();
        AddLasting();
        Way("", "win", 0.15f, [On("win ture"), Off("die")]);
        Way("win", Idle, 0.2f, [On("win false")]);
        foreach (var state in (string[])[Idle, "idle", "gethit01", "sanbu", "lose"]) Way(state, "gethit01", 0.05f, [On("thurt")]);
        Way("gethit01", Idle, 0.1f, [], exitTime: 1);
        Way("getup", Idle, 0.1f, [], exitTime: 1);
        Way("idle", Idle, 0.15f, []);
        return graph;

        void Add(ParameterKind kind, params string[] names) => graph.Parameters.AddRange(names.Select(name => new Parameter { Name = name, Kind = kind }));

        void State(string name, string clip, bool loops, StateBehaviour? behaviour = null) =>
            layer.States.Add(new GraphState { Name = name, Clip = clip, Loops = loops, Behaviours = behaviour == null ? [] : [behaviour] });

        void Way(string from, string to, float fade, List<GraphCondition> conditions, float exitTime = -1) =>
            layer.Transitions.Add(new GraphTransition { From = from, To = to, Duration = fade, Conditions = conditions, ExitTime = exitTime });

        // Who lies already dies lying; everybody else falls. The revived stand up.
        void AddEnds()
        {
            Way("getup", "dead", 0.1f, [On("die")]);
            Way("hitfly", "dead", 0.1f, [On("die"), Off("getdown"), Off("hitdown")], exitTime: 1);
            Way("hitdown", "dead", 0.1f, [On("die"), Off("getdown"), Off("hitdown")], exitTime: 1);
            foreach (var state in layer.States.Select(state => state.Name).Except(["die", "dead", "getup", "hitdown", "hitfly"]))
            {
                Way(state, "die", 0.06f, [On("die")]);
                Way(state, "hitfly", 0.06f, [On("dieForFly")]);
            }
            foreach (var state in (string[])["die", "dead"]) Way(state, "getup", 0.1f, [Off("die"), Off("dieForFly")]);
            foreach (var state in (string[])["hitdown", "hitfly"]) Way(state, "getup", 0.1f, [Off("getdown"), Off("hitdown"), Off("die"), Off("dieForFly")]);
        }

        void AddSkills()
        {
            Way("", "superskill", 0.08f, [On("superskill"), Off("die")]);
            foreach (var (number, state, _, _) in skills)
            {
                Way("", state, 0.06f, [On("tskill"), Off("die"), Number(ConditionKind.Same, number)]);
                foreach (var calm in (string[])[Idle, "walk", "sanbu"]) Way(calm, state, 0.08f, [On("doskill"), Number(ConditionKind.Same, number)]);
                Way(state, Idle, 0.1f, [On("interrupt")]);
                Way(state, Idle, 0.15f, [Number(ConditionKind.Same, 0)]);
                if (state == "skill99") Way(state, Idle, 0.15f, [Off("keep")]);
                else Way(state, Idle, 0.12f, [], exitTime: 1);
            }
            Way("", "skill01", 0.06f, [On("tskill"), Off("die"), Number(ConditionKind.Above, 0)]);
            Way("superskill", "skill777", 0.1f, [], exitTime: 1.6f);
        }

        void AddLasting()
        {
            var before = new List<string> { "die", "dieForFly" };
            foreach (var (parameter, state, fade) in lasting)
            {
                Way("", state, fade, [On(parameter), .. before.Select(Off)]);
                if (parameter is not ("getdown" or "hitdown")) Way(state, Idle, 0.15f, [Off(parameter)]);
                before.Add(parameter);
            }
        }
    }

    private static GraphCondition On(string parameter) => new() { Parameter = parameter };

    private static GraphCondition Off(string parameter) => new() { Parameter = parameter, Kind = ConditionKind.Off };

    private static GraphCondition Number(ConditionKind kind, int value) => new() { Parameter = "skill", Kind = kind, Value = value };
}
