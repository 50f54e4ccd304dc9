/*
 * Names the stages of a load; a field never set reads as Loading, the zero value.
 */
namespace Engine;

public enum LoadState
{
    Loading,
    Ready,
    Failed,
}
