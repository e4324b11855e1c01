namespace Brindlex.Events;

/// <summary>Lets the owner of a list of entries add to it.</summary>
public interface ILeaderboardAugmenter
{
    /// <summary>They follow the board's own.</summary>
    List<LeaderboardEntry> GetAdditionalEntries(List<LeaderboardEntry> existingEntries);

    /// <param name="entryViews">All rows, and the copy of the player's that sticks to the edge.</param>
    void AugmentEntryViews(List<LeaderboardEntryView> entryViews);

    void AugmentEntryViews(List<LeaderboardEntryPro> entryViews);

    List<LeaderboardZoneEntry> GetLeaderboardZoneEntries(List<LeaderboardEntry> allEntries);
}
