using Xunit.Sdk;
using Xunit.v3;

[assembly: Xunit.TestClassOrderer(typeof(Tests.SameOrder))]
[assembly: Xunit.TestMethodOrderer(typeof(Tests.SameOrder))]

namespace Tests;

/// <summary>
/// Runs the tests by name, in the same order on every machine; by default the order depends on the folder of the
/// repository. TEST_ORDER=NUMBER shuffles them, to find one that leans on another.
/// </summary>
internal sealed class SameOrder : ITestClassOrderer, ITestMethodOrderer
{
    private static readonly string? seed = Environment.GetEnvironmentVariable("TEST_ORDER");

    public IReadOnlyCollection<T?> OrderTestClasses<T>(IReadOnlyCollection<T?> classes) where T : notnull, ITestClass =>
        Ordered(classes, one => one?.TestClassName);

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : notnull, ITestMethod =>
        Ordered(methods, one => one?.MethodName);

    private static T[] Ordered<T>(IEnumerable<T> all, Func<T, string?> name)
    {
        var ordered = all.OrderBy(name, StringComparer.Ordinal).ToArray();
        if (int.TryParse(seed, out var number)) new Random(number).Shuffle(ordered);
        return ordered;
    }
}
