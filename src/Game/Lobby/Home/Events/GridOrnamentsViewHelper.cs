/*
 * Turns the stored state of an event's reward generators into the values the home panel's tile
 * draws. It picks one generator to stand for the event, and separately answers whether any rewards
 * can be claimed now.
 */
namespace Brindlex.Lobby;

/// <summary>One reward generator as the home panel's tile shows it.</summary>
public sealed record OrnamentsLobbyButtonDisplayData(
    string? Icon,
    int Level,
    int RequiredProgress,
    int CurrentProgress,
    bool IsMaxedOut
)
{
    /// <summary>
    /// The cast keeps the fraction, so 3 of 4 gives .75 and not 0. A requirement of 0 counts as
    /// reached, which also avoids dividing by zero.
    /// </summary>
    public float PercentageProgress => RequiredProgress > 0 ? (float)CurrentProgress / RequiredProgress : 1;
}

public static class GridOrnamentsViewHelper
{
    /// <summary>Of the event's first generator that can still grow, or else of its first.</summary>
    public static OrnamentsLobbyButtonDisplayData? FetchDisplayData(Event? collectionEvent)
    {
        if (collectionEvent == null)
            return null;
        var generators = RewardGeneratorStore.GetByEvent(collectionEvent.Reference);
        // When every generator is maxed out the first one is shown, so the result says so too. An
        // event without generators gives null.
        if (
            (
                generators.Find(one => !PlayerRewardGeneratorStore.GetOrCreate(one).IsMaxedOut)
                ?? generators.FirstOrDefault()
            )
            is not { } shown
        )
            return null;
        var owned = PlayerRewardGeneratorStore.GetOrCreate(shown);
        var (required, current) = owned.GetLevelProgressStatsForGeneratorLevel(0);
        var icon = StageExtensions.BundlePicture(
            collectionEvent.AssetBundleName,
            $"reward_generator_{shown.GeneratorNumber}"
        );
        return new(icon, owned.Level, required, current, owned.IsMaxedOut);
    }

    /// <summary>
    /// Worked out for the present moment, so the answer can change between two calls without any
    /// action by the player.
    /// </summary>
    public static bool AreThereRewardGeneratorRewardsToClaim(Event targetEvent) =>
        targetEvent.GetRewardGeneration().CalculateClaimableGenerators(SystemTime.Now).SlotsFilled > 0;
}
