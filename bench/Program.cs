using System.Diagnostics;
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
    private static readonly (string Suite, MethodInfo Method)[] all =
    [
        .. from type in Assembly.GetExecutingAssembly().GetTypes()
           from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           let suite = method.GetCustomAttribute<SuiteAttribute>()?.Name
           where suite != null
           select (suite, method),
    ];

    private static int Main(string[] wanted)
    {
        string[] suites = [.. all.Select(static one => one.Suite).Distinct().Order(StringComparer.Ordinal)];
        if (wanted.Except(suites).FirstOrDefault() is { } unknown)
        {
            Console.Error.WriteLine($"No such suite: {unknown}. There are {string.Join(' ', suites)}.");
            return 2;
        }
        return wanted is [var only] ? Run(only) : (wanted.Length > 0 ? wanted : suites).Max(RunAlone);
    }

    /// <summary>In a process of its own: a heap that others have filled changes what the collector costs.</summary>
    private static int RunAlone(string suite)
    {
        using var process = Process.Start(Environment.ProcessPath!, suite);
        process.WaitForExit();
        return process.ExitCode;
    }

    private static int Run(string suite)
    {
        // Only measures are printed, not what the client logs meanwhile.
        RuntimeHelpers.RunClassConstructor(typeof(Measure).TypeHandle);
        Console.SetOut(TextWriter.Null);
        Console.SetError(TextWriter.Null);
        foreach (var (_, method) in all.Where(one => one.Suite == suite)) method.Invoke(null, null);
        return Measure.AllOk ? 0 : 1;
    }
}
