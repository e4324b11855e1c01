/*
 * Static events that carry clue choices, answers and timeouts. Raising one without subscribers
 * does nothing, and a subscriber stays referenced until it removes itself.
 */
namespace Brindlex.Clubs;

/// <summary>What the bonus board's views tell their controller.</summary>
public static class MegaBoardSignals
{
    public static event Action<MegaBrindlexClue>? ClueSelected;
    public static event Action<Answer>? ClueAnswered;
    public static event Action? ClueTimedOut;

    public static void RaiseClueSelected(MegaBrindlexClue clue) => ClueSelected?.Invoke(clue);

    public static void RaiseClueAnswered(Answer answer) => ClueAnswered?.Invoke(answer);

    public static void RaiseClueTimedOut() => ClueTimedOut?.Invoke();
}
