/*
 * Checks which style and motion LookOf picks for a hit, with one SkillShowConfig row whose lists
 * each hold two entries.
 */
using Client.Tests.config;
using zub.config;
using zub.skill;

namespace Client.Tests.battle;

[Collection("engine")]
public sealed class SkillResultTests
{
    [Theory]
    [InlineData(4, 1, 3001, 5)]
    [InlineData(4, 2, 3002, 6)]
    [InlineData(4, 3, 3001, 5)]
    [InlineData(4, 5, 3002, 5)]
    [InlineData(4, 0, 3001, 5)]
    [InlineData(5, 2, 1005, 1)]
    public void Each_hit_of_a_skill_has_its_look(int result, int count, int style, int motion)
    {
        using var database = new SampleDatabase("insert into SkillShowConfig(id, skillshow1, section1) values(1, '3001|3002', '5|6')");
        ConfigAsset.Instance.Open(database.Path);
        var look = ConfigAsset.Instance.GetById<SkillShowConfig>(1)!;
        // Cases count hits from 1 and LookOf from 0, so a count of 0 passes -1 and expects the
        // first entries, 3001 and 5.
        Assert.Equal((style, motion), SkillResultHandler.LookOf(look, result, count - 1));
    }
}
