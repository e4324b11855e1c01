namespace Brindlex.Events;

/// <summary>Adds nothing; an augmenter that adds one thing overrides only that.</summary>
public class NonAugmentingLeaderboardAugmenter : ILeaderboardAugmenter
{
    public virtual List<LeaderboardEntry> GetAdditionalEntries(List<LeaderboardEntry> existingEntries) => [];

    public virtual void AugmentEntryViews(List<LeaderboardEntryView> entryViews) { }

    public virtual void AugmentEntryViews(List<LeaderboardEntryPro> entryViews) { }

    public virtual List<LeaderboardZoneEntry> GetLeaderboardZoneEntries(List<LeaderboardEntry> allEntries) => [];
}
