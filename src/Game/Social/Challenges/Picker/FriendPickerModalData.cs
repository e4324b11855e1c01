namespace Brindlex.Social;

/// <param name="ChallengedFacebookFriends">With a challenge pending either way. Both lists are none until the challenges have loaded.</param>
/// <param name="Score">Of the match that is to be sent; -1 when it is yet to be played.</param>
public readonly record struct FriendPickerModalData(
    List<string>? ChallengedFacebookFriends,
    List<string>? FriendIdsToRematch,
    int Score,
    Stage Stage,
    string? PreSelectedFriendID = null
)
{
    public FriendPickerModalData(int score, Stage stage)
        : this(null, null, score, stage) { }

    /// <param name="justChallenged">Those whom the load may not know of yet.</param>
    public static FriendPickerModalData For(
        ChallengeLoadPayload payload,
        Stage stage,
        List<string>? justChallenged = null
    )
    {
        List<string> pending = [.. payload.GetChallengedFbIds(), .. justChallenged ?? []];
        return new(
            pending,
            ChallengeResultsHelper.GetRematchableFbIds(
                payload.CompletedChallenges,
                pending,
                AuthenticationStore.GetFacebookId()
            ),
            -1,
            stage
        );
    }
}
