/*
 * Finds the player's bucket from their average score and asks the server for a place in it.
 * AttemptBucketAssign starts this for an active tournament without a participation; the result
 * arrives later through PlayerTournamentParticipationStore.
 */
namespace Brindlex.Data;

/// <summary>Tournaments group players of like skill into buckets; the server numbers the groups within a bucket.</summary>
public static class TournamentHelper
{
    /// <summary>
    /// An inactive tournament gives null even if a participation is held.
    /// </summary>
    public static PlayerTournamentParticipation? GetCurrentParticipation(Tournament tournament) =>
        tournament.Active ? PlayerTournamentParticipationStore.Get(tournament) : null;

    /// <summary>The server's reply creates the participation.</summary>
    public static void AttemptBucketAssign(Tournament tournament)
    {
        if (!tournament.Active || GetCurrentParticipation(tournament) != null)
            return;
        PlayerTournamentParticipationStore.RequestBucketNumber(
            tournament.Reference,
            tournament.Iteration,
            FindBucket(tournament.Reference).Reference
        );
    }

    /// <summary>A player who missed the last iteration gets an unsaved participation, to be shown its results.</summary>
    public static PlayerTournamentParticipation GetPastParticipationOrCreateFake(Tournament tournament, int userLevel)
    {
        // Started but no longer active means the tournament's own iteration has just ended; while
        // it runs or has yet to start, the one before is the last.
        var iteration =
            tournament.StartDate < SystemTime.Now && !tournament.Active
                ? tournament.Iteration
                : tournament.PreviousIteration;
        return PlayerTournamentParticipationStore.Get(tournament.Reference, iteration)
            ?? new PlayerTournamentParticipation(
                tournament.Reference,
                FindBucket(tournament.Reference).Reference,
                1,
                StageStore.LastUnlockedStage(userLevel, false).Reference,
                tournament.PreviousIteration
            );
    }

    public static TournamentBucket FindBucket(string tournamentReference)
    {
        // The cast drops the fraction: 812.9 is looked up as 812.
        var score = (int)GetAverageScoreForBucketing(tournamentReference);
        return TournamentStore.GetBucket(tournamentReference, score)
            ?? throw new InvalidValueException($"The tournament {tournamentReference} has no bucket.");
    }

    public static float GetAverageScoreForBucketing(string tournamentReference)
    {
        // The tournament's reference also serves as a stage reference, and its own average goes
        // first. Exists is asked beforehand because Get would create a starting record.
        if (StageStatsStore.Exists(tournamentReference))
            return StageStatsStore.Get(tournamentReference)!.AverageScore;
        var scores = StageStore
            .AllNonSpecial()
            .Filter(stage => StageStatsStore.Exists(stage.Reference))
            .Map(stage => stage.Stats.AverageScore);
        // With no stage played the score is 0, which avoids dividing by zero.
        return scores.IsEmpty() ? 0 : scores.SumInSinglePrecision() / scores.Count;
    }
}
