/*
 * Forwards level gains, created challenges and first Facebook connections to a list of
 * subscribers. The component hooks itself to the game's events when created and unhooks when
 * destroyed, and the factory supplies a tracker with the sweepstakes subscriber already added.
 */
namespace Brindlex.Events;

public interface IActionTrackerSubscriber
{
    void SendChallenge(ChallengeCreatePayload challengeCreatePayload);
    void LevelUp();
    void FacebookConnect();
}

/// <summary>Passes on what the player achieves, from the start of its scene to the end.</summary>
public sealed class ActionTracker : Component
{
    readonly List<IActionTrackerSubscriber> subscribers = [];

    public void AddSubscriber(IActionTrackerSubscriber subscriber) => subscribers.Add(subscriber);

    public void Subscribe()
    {
        User.LevelledUp += LevelUp;
        ChallengeStore.ChallengeCreateSuccessEvent += SendChallenge;
        // Both ways in which creating a challenge can succeed end in the same SendChallenge.
        ChallengeStore.ChallengeCreateSuccessSomeChallengesExistEvent += SendChallenge;
        IncentivizedFacebookConnectManager.FacebookConnectedForFirstTime += FacebookConnect;
    }

    /// <summary>
    /// Must mirror Subscribe line for line: a handler left behind would keep the destroyed tracker
    /// reachable and still forwarding.
    /// </summary>
    public void UnSubscribe()
    {
        User.LevelledUp -= LevelUp;
        ChallengeStore.ChallengeCreateSuccessEvent -= SendChallenge;
        ChallengeStore.ChallengeCreateSuccessSomeChallengesExistEvent -= SendChallenge;
        IncentivizedFacebookConnectManager.FacebookConnectedForFirstTime -= FacebookConnect;
    }

    protected override void Created() => Subscribe();

    protected override void Destroyed() => UnSubscribe();

    /// <summary>
    /// Subscribers are called in the order they were added, and must not add another meanwhile, as
    /// List.ForEach throws when the list changes under it.
    /// </summary>
    void LevelUp() => subscribers.ForEach(subscriber => subscriber.LevelUp());

    void FacebookConnect() => subscribers.ForEach(subscriber => subscriber.FacebookConnect());

    void SendChallenge(ChallengeCreatePayload payload) =>
        subscribers.ForEach(subscriber => subscriber.SendChallenge(payload));
}

public static class ActionTrackerFactory
{
    public static ActionTracker GetActionTracker(User user)
    {
        var tracker = new ActionTracker();
        tracker.AddSubscriber(new SweepstakesActionTracker(user));
        return tracker;
    }
}
