/*
 * Measures how hard the isles are by letting the Lua fight simulation play many battles without
 * pictures. The constructor unpacks the published tables into a file, opens them in a fresh Lua
 * state and defines victories, which plays a hundred fights with fixed seeds. The tests compare
 * its counts with ranges, search for the level each isle needs, and play one special case step by
 * step.
 */
using CommonLib.zlib;
using Engine;
using zub.res;

namespace Client.Tests.play;

/// <summary>How often the first keepers win on each isle. The simulation runs without the game, on the tables that players get.</summary>
[Collection("engine")]
public sealed class FairFightTests : IDisposable
{
    /// <summary>
    /// Also makes each number of victories a percentage.
    /// </summary>
    private const int Fights = 100;

    private readonly string tables = Path.Combine(Folders.Data, "fights.db");
    private readonly Headless frames = new();
    private readonly LuaState scripts = new(new ContentReader());

    public FairFightTests()
    {
        var packed = Path.Combine(Folders.Packaged, "../published/db", VerData.StoredName(DownResThread.dbhash));
        // ConfigAsset.Open takes a path, so the tables are unpacked into a file; Dispose deletes
        // it again.
        File.WriteAllBytes(tables, ZlibUtil.Decompress(File.ReadAllBytes(packed))!);
        scripts.Start();
        scripts.OpenModule("lsqlite3");
        scripts.Require("service/ConfigAsset");
        // Fight number n gets the seed n * 7919, so each run plays the same hundred. The listener
        // answers unknown events with a function that does nothing and only notes Over, which
        // alone ends the loop. Foes are numbered 512 + wave * 4 + place: the first is 517, and
        // with more than four in a wave the fifth would share 521 with the next wave's first.
        scripts.DoString(
            $$"""
            ConfigAsset.Open('{{tables}}')
            local Fight, Fighter, Voyage = require 'fight/sim/Fight', require 'fight/sim/Fighter', require 'Jaxo/model/Voyage'
            local heroes = {}
            local function hero(id)
              heroes[id] = heroes[id] or ConfigAsset.GetById('HeroConfig', id)
              return heroes[id]
            end
            local function silence() end
            local function isWon(isle, level, casts, seed)
              local own, waves, won = {}, {}, nil
              for place, id in ipairs { 4, 18, 14, 3 } do own[place] = Fighter.New(256 + place, 1, hero(id), level, 1, place) end
              for number, wave in ipairs(isle.waves) do
                waves[number] = {}
                for place, id in ipairs(wave) do
                  waves[number][place] = Fighter.New(512 + number * 4 + place, 2, hero(id), 1, isle.health, place, isle.force)
                end
              end
              local listener = setmetatable({ Over = function(_, isWon) won = isWon end }, { __index = function() return silence end })
              local fight = Fight.New(seed, own, waves, listener)
              fight:Begin()
              while won == nil do
                fight:Step(1 / 20)
                for _, unit in ipairs(own) do
                  if casts and not unit.isCalled then fight:CastSpecial(unit) end
                end
              end
              return won
            end
            function victories(isle, level, casts)
              local victories = 0
              for fight = 1, {{Fights}} do
                if isWon(Voyage.isles[isle], level, casts, fight * 7919) then victories = victories + 1 end
              end
              return victories
            end
            """);
    }

    public void Dispose()
    {
        // The Lua state has the tables open, so it goes before their file.
        scripts.Dispose();
        frames.Dispose();
        File.Delete(tables);
    }

    /// <summary>Who only watches wins at first, then needs the special skills, and at last some oil.</summary>
    [Theory]
    [InlineData(1, 1, false, 80, 100)]
    [InlineData(2, 1, false, 35, 75)]
    [InlineData(3, 1, false, 8, 45)]
    [InlineData(3, 1, true, 97, 100)]
    [InlineData(4, 1, false, 0, 5)]
    [InlineData(4, 1, true, 70, 95)]
    [InlineData(5, 1, true, 30, 70)]
    [InlineData(5, 3, true, 90, 100)]
    public void The_isles_get_harder_one_by_one(int isle, int level, bool casts, int least, int most) =>
        Assert.InRange(Victories(isle, level, casts), least, most);

    /// <summary>Whoever uses the special skills wins on each isle, new ones too, at the level that the isle before asked for or a little above.</summary>
    [Fact]
    public void No_isle_is_easier_than_the_one_before_or_far_too_hard()
    {
        const int sure = 90, mostLevels = 3;
        var isles = (double)scripts.DoString("return #require('Jaxo/model/Voyage').isles")[0]!;
        // The level is carried from isle to isle and only rises, so each isle starts at the one
        // the isle before needed.
        for (int isle = 1, level = 1; isle <= isles; isle++)
        {
            // One level lower must not be enough here, or the isle would be easier than its
            // predecessor. At level 1 there is no lower one, so nothing is tested.
            var won = level == 1 ? 0 : Victories(isle, level - 1, casts: true);
            Assert.True(won < sure, $"isle {isle} is easier than the one before: {won} of {Fights} fights are won at level {level - 1}");
            // Raises the level until 90 fights are won, by at most three: entered at level 2, it
            // may succeed at 5, but failing there too breaks the check inside.
            for (var last = level + mostLevels; (won = Victories(isle, level, casts: true)) < sure; level++)
            {
                Assert.True(level < last, $"isle {isle} is far harder than the one before: {won} of {Fights} fights are won at level {level}");
            }
        }
    }

    [Fact]
    public void Whoever_burns_to_death_between_two_waves_is_no_target_and_loses()
    {
        // The first foe has a hundredth of its health and falls quickly; as the second wave
        // begins, the hero is set on fire. Functions defined on the listener go before its silent
        // default. Aims fails the test if someone aims while nobody is left, and 600 steps of a
        // twentieth make 30 seconds for the fight to end.
        scripts.DoString(
            """
            local Fight, Fighter = require 'fight/sim/Fight', require 'fight/sim/Fighter'
            local function unit(id, side, hero, health) return Fighter.New(id, side, ConfigAsset.GetById('HeroConfig', hero), 1, health, 1) end
            local function silence() end
            local hero, listener = unit(257, 1, 4, 1000), setmetatable({}, { __index = function() return silence end })
            local fight = Fight.New(7, { hero }, { { unit(513, 2, 101, 0.01) }, { unit(517, 2, 101, 1) } }, listener)
            function listener:WaveBegins(number)
              if number == 2 then fight:Gain(hero, { name = 'burning', seconds = 1, burns = 1 }) end
            end
            function listener:Aims(_, _, targets) assert(targets[1], 'nobody is left to aim at') end
            function listener:Over(isWon) won = isWon end
            fight:Begin()
            for _ = 1, 600 do fight:Step(1 / 20) end
            """);
        // A fight that never ended would leave won as nil, which is not false and fails as well.
        Assert.Equal(false, scripts.DoString("return won")[0]);
    }

    /// <summary>
    /// C# would write True, which Lua reads as an unknown name and thus as nil, so the words are
    /// spelled out. Lua numbers come back as double.
    /// </summary>
    private double Victories(int isle, int level, bool casts) =>
        (double)scripts.DoString($"return victories({isle}, {level}, {(casts ? "true" : "false")})")[0]!;

    private sealed class ContentReader : LuaReader
    {
        /// <summary>
        /// Looks for the script in the content folder first and asks the base reader only when it
        /// isn't there. The pattern with var matches whatever the path is and merely names it.
        /// </summary>
        public override byte[]? ReadFile(string name) =>
            Path.Combine(Folders.Packaged, $"../../content/lua/{name}.lua") is var file && File.Exists(file) ? File.ReadAllBytes(file) : base.ReadFile(name);
    }
}
