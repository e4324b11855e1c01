/*
 * Picks up to three ids to suggest. Strangers and unsuitable friends are first taken out of the
 * activity map, then come the friend active last, the friend who last sent or joined a challenge,
 * strangers, the other friends and finally those already challenged. As the map is changed on the
 * way, a second evaluation no longer finds the strangers.
 */
namespace Brindlex.Data;

/// <summary>Chooses whom to suggest for a challenge. It takes entries out of the activity map that it is given.</summary>
public sealed class RecommendedFriendsLogic(
    Dictionary<string, ChallengesFriendActivitiesPayload> friendActivityDict,
    List<string> challengedIds
)
{
    public const int NUM_OF_RECOMMENDED_FRIENDS = 3;

    public int NumOfRecommendedFriends => NUM_OF_RECOMMENDED_FRIENDS;

    public List<string> EvaluateRecommendedFriends()
    {
        // Has to run first, as the steps below take the map to hold only friends who can be
        // suggested.
        var strangers = FilterFriendActivitiesAndPopulateStrangers();
        var recentlyPlayed = friendActivityDict.Keys.ToList();
        recentlyPlayed.Sort(
            (a, b) => friendActivityDict[b].LastDataUploadDate.CompareTo(friendActivityDict[a].LastDataUploadDate)
        );

        var recommended = new List<string>();
        if (recentlyPlayed.Count > 0)
            recommended.Add(recentlyPlayed.PopAt(0));
        // Gets the list so far, so that the first pick is not chosen twice.
        if (EvaluateMostRecentlyRespondedFriend(recommended) is { } responder)
        {
            recommended.Add(responder);
            recentlyPlayed.Remove(responder);
        }
        recommended.AddRange([.. strangers, .. recentlyPlayed, .. challengedIds]);
        // The minimum keeps the range within the list: with 2 candidates both are returned.
        return recommended[..Math.Min(NUM_OF_RECOMMENDED_FRIENDS, recommended.Count)];
    }

    List<string> FilterFriendActivitiesAndPopulateStrangers()
    {
        var strangers = new List<string>();
        // Loops over a copy, because entries are removed on the way.
        foreach (var (id, activity) in friendActivityDict.ToList())
        {
            var challenged = challengedIds.Contains(id);
            // A stranger already challenged is dropped here and returns only through
            // challengedIds.
            if (activity.IsRandom && !challenged)
                strangers.Add(id);
            if (activity.IsRandom || challenged || string.IsNullOrEmpty(activity.LastDataUpload))
                friendActivityDict.Remove(id);
        }
        return strangers;
    }

    string? EvaluateMostRecentlyRespondedFriend(List<string> recommended)
    {
        string? found = null;
        var latest = DateTime.MinValue;
        foreach (var (id, activity) in friendActivityDict)
        {
            if (recommended.Contains(id))
                continue;
            // A sent challenge takes precedence over participation, even when the participation is
            // later.
            var date =
                !string.IsNullOrEmpty(activity.LastChallengeSent) ? activity.LastChallengeSentDate
                : !string.IsNullOrEmpty(activity.LastChallengeParticipation) ? activity.LastChallengeParticipationDate
                : DateTime.MinValue;
            // Strictly later than MinValue, so a friend without either date is not picked; if none
            // has one, the result is null.
            if (date > latest)
            {
                found = id;
                latest = date;
            }
        }
        return found;
    }
}
