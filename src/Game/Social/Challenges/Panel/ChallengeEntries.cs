using static Brindlex.Social.SocialPanelChallengeEntry;

namespace Brindlex.Social;

/// <summary>The panel's rows: who waits for the player, whom the player waits for, and everybody else who was played.</summary>
static class ChallengeEntries
{
    public static List<EntryData> Of(ChallengeLoadPayload payload, User user)
    {
        var me = user.FacebookId;
        var newest = ChallengeResultsHelper.ResultsCollapsedByOpponent(payload.CompletedChallenges, me);
        return
        [
            .. payload.PendingInboundChallenges.Select(Inbound),
            .. payload.PendingOutboundChallenges.Select(Outbound),
            .. ChallengeResultsHelper.ResultsExcludingFbIds(newest, payload.GetChallengedFbIds(), me).Select(Completed),
        ];

        bool WasPlayed(string opponent) =>
            ChallengeResultsHelper.MostRecentResultByOpponent(newest, me, opponent) != null;

        EntryData Inbound(Challenge challenge)
        {
            var isRematch = WasPlayed(challenge.SenderFbId);
            return new(
                isRematch ? EntryType.InboundRematch : EntryType.InboundChallenge,
                new(user, HasCrown: false),
                new(challenge.SenderFbId, challenge.SenderEquippedDecorations ?? new(), HasCrown: isRematch),
                challenge,
                challenge.ChallengeDatum.StageReference
            );
        }

        EntryData Outbound(Challenge challenge) =>
            new(
                EntryType.PendingChallenge,
                new(user, HasCrown: WasPlayed(challenge.ReceiverFbId)),
                new(challenge.ReceiverFbId, challenge.ReceiverEquippedDecorations ?? new(), HasCrown: false),
                challenge,
                challenge.ChallengeDatum.StageReference
            );

        EntryData Completed(ChallengeResult result)
        {
            var opponent = result.GetOpponentFbId(me);
            var crowned = result.CreatedAt >= SystemTime.LastMidnight ? result.WinnerFbId : null;
            return new(
                EntryType.NoActionsPending,
                new(user, HasCrown: crowned == me),
                new(opponent, result.GetOpponentDecoration(me) ?? new(), HasCrown: crowned == opponent),
                null,
                result.StageReference
            );
        }
    }
}
