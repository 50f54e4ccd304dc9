/*
 * Lists the animation classes that scripts see, each with its member names in one string; Exposed
 * splits it at white space, so names may run over several lines.
 */
namespace Engine;

internal static partial class Exposed
{
    private static Dictionary<Type, string> Animation => new()
    {
        [typeof(Animator)] = """
            Speed RealTime SetInt SetFloat SetBool SetTrigger ResetTrigger Int Bool Parameters Play State InTransition
            Advance ResetAll
            """,
        [typeof(StateInfo)] = "ShortHash FullHash Time Is",
        [typeof(Parameter)] = "Name Kind",
        [typeof(ParameterKind)] = "",
        [typeof(TimelinePlayer)] = "Time Play Pause Stop",
    };
}
