using System.Collections;

namespace Brindlex.MatchViews;

/// <summary>Shows something, or nothing, and calls back when that is over.</summary>
public delegate void ResultsStep(Action onComplete);

public static class ResultsSequence
{
    /// <summary>
    /// Runs the steps one after another, as a routine. Each has a completion of its own, so one that reports twice moves
    /// nothing twice; one that fails is reported and passed, because the buttons to leave come last.
    /// </summary>
    public static IEnumerator Play(IEnumerable<ResultsStep?> steps)
    {
        foreach (var step in steps)
        {
            var done = step == null;
            try
            {
                step?.Invoke(() => done = true);
            }
            catch (Exception error)
            {
                Engine.Log.Error(error);
                done = true;
            }
            while (!done)
                yield return null;
        }
    }

    /// <summary>A step that nothing waits for.</summary>
    public static ResultsStep Immediate(Action? action) =>
        done =>
        {
            action?.Invoke();
            done();
        };
}
