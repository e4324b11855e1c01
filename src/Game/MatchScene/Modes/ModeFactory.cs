/*
 * Chooses the mode for a match from its launch parameters. Get tries the patterns from top to
 * bottom and the first that fits wins, so a jackpot, win streak or TurboZ stage takes precedence
 * over a tournament, and a plain journey match is what remains. Only on that last path are the two
 * collection events checked again, through ValidateCollectionEvent.
 */
namespace Brindlex.MatchScene;

public sealed class ModeFactory(
    User user,
    Stage lastUnlockedStage,
    Parameters parameters,
    IBoostRetriever boostRetriever
)
{
    /// <summary>The event as it stands now, or null when it has ended since the match was asked for.</summary>
    public static Event? ValidateCollectionEvent(Event? evt) =>
        evt != null && EventStore.Get(evt.Reference) is { Active: true, JourneyCollection: not null } current
            ? current
            : null;

    public IMode Get()
    {
        var stage = parameters.Stage;
        var bet = parameters.BetTier;
        var location = parameters.LaunchLocation;
        // The order is part of the rule, so place a new case with care. A null stage fails the
        // stage patterns and falls through to the later ones. An empty event reference is passed
        // over, while an unknown one throws. An empty list of recipients still selects
        // SoloChallengeMode, because that pattern tests only for null.
        return parameters switch
        {
            { Stage: { IsJackpotStage: true, IsLimitedTimeStage: true } } => new JackpotMode(
                user,
                lastUnlockedStage,
                location,
                bet
            ),
            { Stage.IsWinStreakEventStage: true } => new WinStreakEventMode(user, stage!, lastUnlockedStage, location),
            { Stage.IsTurboZStage: true } => new TurboZEventMode(
                user,
                stage!,
                lastUnlockedStage,
                stage!.Event!,
                bet,
                boostRetriever
            ),
            { Tournament: { } tournament } => new TournamentMode(
                user,
                stage!,
                tournament,
                parameters.TournamentParticipation!,
                boostRetriever
            ),
            { StageEventReference: { Length: > 0 } reference } => new EventMode(
                EventStore.Get(reference) ?? throw new InvalidValueException($"There is no event '{reference}'."),
                user,
                stage!,
                lastUnlockedStage,
                bet,
                boostRetriever,
                location
            ),
            { SocialChallengeData: { } challenge } => new AcceptChallengeMode(challenge, user, location),
            { ChallengeRecipients: { } recipients } => new SoloChallengeMode(user, stage!, location, recipients),
            _ => new JourneyMode(
                user,
                stage!,
                lastUnlockedStage,
                location,
                ValidateCollectionEvent(parameters.CollectionEvent),
                ValidateCollectionEvent(parameters.RewardGeneratorEvent),
                bet,
                boostRetriever
            ),
        };
    }
}
