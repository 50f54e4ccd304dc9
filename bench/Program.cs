using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Bench;

/// <summary>A method that measures one thing; it belongs to the suite that <c>./bench/run SUITE</c> names.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class SuiteAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Prints a measure with its bound, one a line: <c>name value bound ok</c> or <c>name value bound short</c>.</summary>
internal static class Measure
{
    private static readonly TextWriter output = Console.Out;

    public static bool AllOk { get; private set; } = true;

    public static void AtMost(string name, double value, double bound) => Print(name, value, "<=", bound, value <= bound);

    public static void AtLeast(string name, double value, double bound) => Print(name, value, ">=", bound, value >= bound);

    private static void Print(string name, double value, string relation, double bound, bool ok)
    {
        AllOk &= ok;
        output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name} {value:0.###} {relation}{bound:0.###} {(ok ? "ok" : "short")}"));
    }
}

internal static class Program
{
    private static int Main(string[] suites)
    {
        var measures = Assembly.GetExecutingAssembly().GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Select(method => (method, suite: method.GetCustomAttribute<SuiteAttribute>()?.Name))
            .Where(found => found.suite != null && (suites.Length == 0 || suites.Contains(found.suite)))
            .OrderBy(found => found.suite, StringComparer.Ordinal)
            .ToList();
        if (measures.Count == 0)
        {
            Console.Error.WriteLine("No such suite: " + string.Join(' ', suites));
            return 2;
        }
        // Only measures are printed, not what the client logs meanwhile.
        RuntimeHelpers.RunClassConstructor(typeof(Measure).TypeHandle);
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        foreach (var (method, _) in measures) method.Invoke(null, null);
        return Measure.AllOk ? 0 : 1;
    }
}
