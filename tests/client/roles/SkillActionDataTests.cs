/*
 * Pins how SkillActionData turns a Lua table into the typed values of one skill stage. Table runs
 * its text as a Lua chunk behind "return" and hands over the resulting table; Read resets a fresh
 * SkillActionData with it and disposes the table before returning. The Lua state is started in the
 * constructor and disposed after each test, as xunit builds a new instance for each.
 */
using Engine;
using zub.skill;

namespace Client.Tests.roles;

[Collection("engine")]
public sealed class SkillActionDataTests : IDisposable
{
    private readonly LuaState scripts = new(new LuaReader());

    public SkillActionDataTests() => scripts.Start();

    public void Dispose() => scripts.Dispose();

    [Fact]
    public void A_stage_reads_as_scripts_wrote_it()
    {
        var stage = Read("""
            {unitid = 7, skillid = 1109, level = 5, destPosX = -2.9, flyTime = 0.5, noShowEffect = 2, keepDir = 0,
             realTargets = {4294967295, 512}, effectPos = {1500.6, 0, 2000.5}}
            """);
        // newskillid joins skill and level, 1109 * 100 + 5 = 110905. destPosX cuts -2.9 to -2,
        // whereas effectPos rounds: 1500.6 gives 1501 and 2000.5 the even 2000.
        Assert.Equal((7u, 110905u, -2, 0.5f), (stage.unitid, stage.newskillid, stage.destPosX, stage.flyTime));
        Assert.Equal((false, 0u, 0u), (stage.NoShowEffect, stage.keepDir, stage.target));
        Assert.Equal([uint.MaxValue, 512u], stage.realTargets!);
        Assert.Equal([1501, 0, 2000], stage.effectPos!);
        Assert.Null(stage.mapCenter);
    }

    [Fact]
    public void A_copy_keeps_its_stage_when_the_view_goes_on_to_the_next()
    {
        using var view = new SkillActionData();
        // The table is disposed before view is read, so the stage must outlive the caller's
        // handle.
        using (var first = Table("{unitid = 1, realTargets = {3}}")) view.Reset(first);
        Assert.Equal(1u, view.unitid);
        using var copy = view.clone();
        using (var second = Table("{unitid = 2, realTargets = {}}")) view.Reset(second);

        Assert.Equal((1u, 3u), (copy.unitid, copy.realTargets!.Single()));
        Assert.Equal(2u, view.unitid);
        Assert.Empty(view.realTargets!);
    }

    [Fact]
    public void Without_a_stage_there_is_no_caster_and_what_only_a_stage_knows_is_an_error()
    {
        using var view = new SkillActionData();
        Assert.Equal((0u, 1u), (view.unitid, view.keepDir));
        Assert.Null(view.realTargets);
        Assert.Throws<InvalidOperationException>(() => view.flyTime);
        // A stage without realTargets is an error; no stage gives null.
        Assert.Throws<InvalidDataException>(() => Read("{unitid = 1}").realTargets);
    }

    private SkillActionData Read(string fields)
    {
        using var table = Table(fields);
        var stage = new SkillActionData();
        stage.Reset(table);
        return stage;
    }

    private LuaTable Table(string fields) => (LuaTable)scripts.DoString("return " + fields)[0]!;
}
