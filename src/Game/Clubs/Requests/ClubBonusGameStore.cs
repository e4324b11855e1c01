/*
 * Sends the load and action requests of a bonus board and reports their outcome through static
 * events. Each kind of request has its own ClubExchange, which the static constructor sets up by
 * mapping reply names to events. The two sending methods return nothing, so callers subscribe
 * before sending and unsubscribe when done.
 */
namespace Brindlex.Clubs;

/// <summary>The requests of a club's bonus board.</summary>
public static class ClubBonusGameStore
{
    static readonly ClubExchange loading,
        action;

    static ClubBonusGameStore()
    {
        // A failed exchange and a missing game raise the same event, so listeners cannot tell them
        // apart.
        loading = new ClubExchange(() => ClubLoadBonusGameFailureEvent?.Invoke())
            .On<ClubBonusGameDetails>(
                "ClubsLoadBonusGameSuccess",
                details => ClubLoadBonusGameSuccessEvent?.Invoke(details)
            )
            .On("ClubsBonusGameDoesNotExist", () => ClubLoadBonusGameFailureEvent?.Invoke());

        // Here each failure carries its own error value.
        action = new ClubExchange(Fails(ClubBonusGameActionError.ConnectionError))
            .On("ClubsBonusGameDoesNotExist", Fails(ClubBonusGameActionError.GameDoesNotExist))
            .On("ClubsBonusGameAlreadyComplete", Fails(ClubBonusGameActionError.GameAlreadyComplete))
            .On("ClubsBonusGameMaxParticipations", Fails(ClubBonusGameActionError.MaxParticipationsReached))
            .On("ClubsBonusGameActionError", Fails(ClubBonusGameActionError.ClueTaken))
            .On("ClubsBonusGameActionSuccess", () => ClubBonusGameActionSuccessEvent?.Invoke());
    }

    public static event Action<ClubBonusGameDetails>? ClubLoadBonusGameSuccessEvent;
    public static event Action? ClubLoadBonusGameFailureEvent;
    public static event Action? ClubBonusGameActionSuccessEvent;
    public static event Action<ClubBonusGameActionError>? ClubBonusGameActionFailureEvent;

    public static void LoadBonusGame(int bonusGameProgressId) =>
        loading.Send("ClubsLoadBonusGame", new ClubLoadBonusGameRequestParams(bonusGameProgressId));

    /// <summary>
    /// Only whether the answer is correct is sent; any other state goes out as false.
    /// </summary>
    public static void BonusGameAction(int bonusGameProgressId, int position, Logic.AnswerState state) =>
        action.Send(
            "ClubsBonusGameAction",
            new ClubBonusGameActionRequestParams(bonusGameProgressId, position, state == Logic.AnswerState.Correct)
        );

    /// <summary>
    /// Returns a delegate that looks up the event when it runs, so listeners added after the static
    /// constructor are still reached.
    /// </summary>
    static Action Fails(ClubBonusGameActionError error) => () => ClubBonusGameActionFailureEvent?.Invoke(error);
}
