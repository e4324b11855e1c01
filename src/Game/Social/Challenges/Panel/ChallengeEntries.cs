/*
 * Turns a loaded payload into row data for the challenge panel, in a fixed order: inbound
 * challenges, outbound ones, then finished results. Results are first collapsed by opponent, and
 * that one list serves both to find the last winner for the pending rows and to make the finished
 * rows. Three local functions build the entries and share the user, his Facebook id and the
 * collapsed results. Nothing is kept between calls.
 */
using static Brindlex.Social.SocialPanelChallengeEntry;

namespace Brindlex.Social;

/// <summary>The panel's rows: who waits for the player, whom the player waits for, and everybody else who was played.</summary>
public static class ChallengeEntries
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

        // Null when there is no earlier result against this opponent.
        string? LastWinnerAgainst(string opponent) =>
            ChallengeResultsHelper.MostRecentResultByOpponent(newest, me, opponent)?.WinnerFbId;

        EntryData Inbound(Challenge challenge)
        {
            var opponent = challenge.SenderFbId;
            var winner = LastWinnerAgainst(opponent);
            return new(
                winner != null ? EntryType.InboundRematch : EntryType.InboundChallenge,
                new(user, HasCrown: winner != null && winner == me),
                new(opponent, challenge.SenderEquippedDecorations ?? new(), HasCrown: winner == opponent),
                challenge,
                challenge.ChallengeDatum.StageReference
            );
        }

        EntryData Outbound(Challenge challenge)
        {
            var opponent = challenge.ReceiverFbId;
            var winner = LastWinnerAgainst(opponent);
            return new(
                EntryType.PendingChallenge,
                new(user, HasCrown: winner != null && winner == me),
                new(opponent, challenge.ReceiverEquippedDecorations ?? new(), HasCrown: winner == opponent),
                challenge,
                challenge.ChallengeDatum.StageReference
            );
        }

        EntryData Completed(ChallengeResult result)
        {
            var opponent = result.GetOpponentFbId(me);
            // A finished result gives a crown just for the current day. One from 23:59 yesterday
            // has crowned null, while the pending rows above take the last winner without looking
            // at the date.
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
