/*
 * Collects a name, a picture and, for a requested person, decorations from separate requests, and
 * hands them over as one OpponentData. Each try has its own Attempt, whose answers are counted
 * down; the last one leads to success, a random retry or giving up. The timer, the failure
 * callback and the retry count are shared by all tries. Finish closes the retriever for good, so
 * each search needs a new instance.
 */
namespace Brindlex.Social;

/// <summary>
/// Gathers name, picture and decorations for one opponent. An attempt that fails is followed by one for a random person,
/// until the attempts or the time are used up. Exactly one of the two callbacks runs.
/// </summary>
public sealed class FacebookProfileRetriever
{
    sealed class Attempt
    {
        public string? Name,
            Avatar;
        public PlayerDecoration? Decorations;
        public PlayerDecorationsLoader? DecorationsLoader;
        /// <summary>
        /// Requests still unanswered; the attempt is judged when this reaches 0.
        /// </summary>
        public int AnswersDue;
    }

    Attempt current = new();
    Action<OpponentData>? failureCallback;
    Routine? timeout;
    int attempts;
    bool finishedFetching;

    public static string GenerateRandomFacebookId() => $"{Tollver.Rand.Next(1000, 35000)}";

    public void FetchRandomFacebookProfile(
        Action<OpponentData> populateProfileCallback,
        Action<OpponentData>? failureCallback,
        bool useAppToken
    ) =>
        FetchFacebookProfile(
            GenerateRandomFacebookId(),
            populateProfileCallback,
            failureCallback,
            useAppToken,
            random: true
        );

    /// <param name="random">Leaves the decorations out.</param>
    public void FetchFacebookProfile(
        string idToFetch,
        Action<OpponentData> populateProfileCallback,
        Action<OpponentData>? failureCallback,
        bool useAppToken,
        bool random = false
    )
    {
        // A retry replaces the attempt, so the loader of the one before is cancelled first.
        current.DecorationsLoader?.Cleanup();
        var attempt = current = new Attempt { AnswersDue = random ? 2 : 3 };
        // Retries pass null here, so the callback given first is kept. The timer below is likewise
        // started once, and its limit covers the whole search, not each attempt.
        this.failureCallback ??= failureCallback;
        timeout ??= World.Schedule(SettingStore.GetFloat("facebook_fetch_timeout"), AbortFetch);

        AuthenticatedUserSocialDataManager.FetchFbUserName(
            idToFetch,
            result =>
            {
                attempt.Name = result?.Field("name");
                CountAnswer();
            },
            useAppToken
        );
        AuthenticatedUserSocialDataManager.FetchFbProfilePicture(
            idToFetch,
            result =>
            {
                attempt.Avatar = result?.Picture;
                CountAnswer();
            },
            useAppToken
        );
        if (random)
            return;
        attempt.DecorationsLoader = new PlayerDecorationsLoader(idToFetch);
        // Failing to load decorations still counts as an answer, with empty ones, so it cannot
        // spoil an attempt that has a name and a picture.
        attempt.DecorationsLoader.Fetch(Decorate, () => Decorate(new PlayerDecoration()));

        void Decorate(PlayerDecoration decorations)
        {
            attempt.Decorations = decorations;
            CountAnswer();
        }

        void CountAnswer()
        {
            // The order matters: late answers from a replaced attempt, or after the end, return
            // before the count is lowered.
            if (finishedFetching || attempt != current || --attempt.AnswersDue > 0)
                return;
            // A person with the player's own name is turned down as well, like one without a name
            // or picture. The retry test compares before it adds: with a maximum of 3 it sees 0, 1
            // and 2 and retries, then sees 3 and gives up, after four attempts in all.
            if (attempt is { Name: not null, Avatar: not null } && attempt.Name != Vesker.User.Name)
                Finish(populateProfileCallback);
            else if (attempts++ >= SettingStore.GetInt("random_facebook_profile_search_max_attempts"))
                AbortFetch();
            else
                FetchRandomFacebookProfile(populateProfileCallback, null, useAppToken);
        }
    }

    /// <summary>Reports what has been gathered so far as a failure.</summary>
    public void AbortFetch() => Finish(failureCallback);

    void Finish(Action<OpponentData>? callback)
    {
        if (finishedFetching)
            return;
        // Set before the callback runs, so an abort from inside it, or a late answer, does
        // nothing.
        finishedFetching = true;
        timeout?.Stop();
        current.DecorationsLoader?.Cleanup();
        callback?.Invoke(new OpponentData(current.Name, current.Avatar, current.Decorations));
    }
}
