namespace Brindlex.Engine;

public sealed class Animator : Component
{
    internal static void StepAll(Loop loop) { }
}
