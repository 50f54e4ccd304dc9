/*
 * Tests a sort by named properties, given in order of weight with a direction for each. In the
 * test data the last character of a key is the direction and the rest is the name: "level- name+"
 * puts 5a first, then orders the three of level 3 by name.
 */
namespace Client.Tests.ui;

public sealed class ListSortTests
{
    private static readonly DateTime past = new(2020, 1, 1), future = new(2100, 1, 1);

    [Theory]
    [InlineData("level- name+", "5a 3a 3b 3b")]
    [InlineData("name+ level+", "3a 5a 3b 3b")]
    [InlineData("isNew+", "3b 5a 3a 3b")]
    [InlineData("weight+", "3b 5a 3a 3b")]
    [InlineData("since+", "5a 3b 3b 3a")]
    [InlineData("since-", "3a 3b 3b 5a")]
    public void Elements_are_sorted_by_their_properties(string keys, string expected)
    {
        List<Hero> heroes = [new(3, "b", null, 2), new(5, "a", past, 1), new(3, "a", future, 0), new(3, "b", null, 3)];
        var names = keys.Split(' ');
        var sorted = new ListSortUtil<Hero>(heroes, [.. names.Select(name => name[..^1])], [.. names.Select(name => name[^1] == '+')]).Sort();
        Assert.Same(heroes, sorted);
        Assert.Equal(expected, string.Join(' ', sorted.Select(hero => $"{hero.level}{hero.name}")));
    }

    [Theory]
    [InlineData("", "没有指字对象的排序字段属性名!")]
    [InlineData("height", "在对象中没有找到指定属性!")]
    public void An_unknown_property_is_an_error_that_loses_no_element(string name, string reason)
    {
        List<Hero> heroes = [new(1, "a", null, 0), new(2, "b", null, 0)];
        // The reason is found in ParamName because the constructor of ArgumentNullException with
        // one string takes it as the parameter's name.
        Assert.Equal(reason, Assert.Throws<ArgumentNullException>(() => new ListSortUtil<Hero>(heroes, [name]).Sort()).ParamName);
        Assert.Equal(["a", "b"], heroes.Select(hero => hero.name));
    }

    private sealed record Hero(int level, string name, DateTime? since, float weight)
    {
        public bool isNew => false;
    }
}
