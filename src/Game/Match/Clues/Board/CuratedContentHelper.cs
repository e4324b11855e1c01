/*
 * Chooses the subject whose curated list a new player gets, then reads that list by the number of
 * completed games. A subject found from the install tracker is stored, so later calls return it
 * without matching again, as long as it is still a valid collectible reference.
 */
namespace Brindlex.Match;

/// <summary>Finds the hand-picked board for a new player, by the subject of the advertisement that brought them.</summary>
public static class CuratedContentHelper
{
    static readonly StringUserData storedSubject = new("curated_categories_subject", "");

    public static List<string> GetCategories(int numGamesCompleted)
    {
        var subject = Feature.Enabled(Feature.CuratedContentBySubject)
            ? GetSubjectForUser() ?? CuratedContent.CannotFindSubject
            : CuratedContent.NoSubject;
        return CuratedContentStore.Get(subject, numGamesCompleted);
    }

    public static string? GetSubjectForUser()
    {
        if (storedSubject.Get() is { Length: > 0 } stored && CollectibleStore.IsValidReference(stored))
            return stored;
        if (InstallAttribution.Source?.TrackerName is not { Length: > 0 } tracker)
            return null;
        // The first subject whose mapping text occurs in the tracker name wins, whatever the case:
        // "history" matches "Summer_HISTORY_A".
        foreach (var subject in CollectibleStore.AllKeys())
        {
            var key = "curated_content_tracker_mapping." + subject;
            if (
                !SettingStore.ContainsKey(key)
                || !tracker.Contains(SettingStore.GetString(key), StringComparison.OrdinalIgnoreCase)
            )
                continue;
            storedSubject.Set(subject);
            return subject;
        }
        return null;
    }
}
