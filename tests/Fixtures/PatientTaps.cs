/*
 * Steps the host until the target can be tapped and only then taps it, so callers need not guess
 * at waiting times.
 */
using Brindlex.Engine;

namespace Brindlex.Fixtures;

public static class PatientTaps
{
    public static void TapWhenReady(this HeadlessHost host, string nameOrText)
    {
        host.StepUntil(() => host.CanTap(nameOrText));
        host.Tap(nameOrText);
    }

    public static void TapWhenReady(this HeadlessHost host, Node node)
    {
        host.StepUntil(() => host.CanTap(node));
        host.Tap(node);
    }
}
