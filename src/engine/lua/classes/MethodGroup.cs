namespace Engine;

/// <summary>All forms of one operation. The arguments choose: fewest conversions, then most derived types, then order.</summary>
internal sealed class MethodGroup(string name, IReadOnlyList<Operation> forms)
{
    public IReadOnlyList<Operation> Forms => forms;

    /// <summary>The error of arguments that fit no form; if it is not set, it tells what is wrong with them.</summary>
    public string? Refusal { get; init; }

    public int Call(LuaState s, int count)
    {
        var best = forms[0];
        var least = best.Cost(s, count);
        for (var i = 1; i < forms.Count; i++)
        {
            var cost = forms[i].Cost(s, count);
            if (cost == LuaValue.Unfit || least != LuaValue.Unfit && (cost > least || cost == least && !forms[i].IsMoreDerivedThan(best))) continue;
            (best, least) = (forms[i], cost);
        }
        return least == LuaValue.Unfit ? throw Refuse(s, count) : best.Call(s, count);
    }

    private LuaError Refuse(LuaState s, int count)
    {
        if (Refusal != null) return new LuaError(Refusal);
        if (forms.Count == 1 || !forms[0].HasObject(s)) return forms[0].Refuse(s, count);
        var types = Enumerable.Range(1, count).Select(at => LuaValue.Describe(s, at));
        return new LuaError($"no form of '{name}' takes ({string.Join(", ", types)})");
    }
}
