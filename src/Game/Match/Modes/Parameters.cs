/*
 * Holds the stage and the optional data that set one kind of match apart from another. Each static
 * method fills in what its kind of match uses and leaves the rest null or Unspecified, so a
 * forgotten argument shows up as a default and not as an error. Some of them also look up the
 * stage or the events; this happens once, when the record is made. The named arguments matter,
 * because several neighbouring parameters are optional.
 */
namespace Brindlex.Match;

/// <summary>Describes the match that is wanted; <see cref="ModeFactory"/> turns it into a mode.</summary>
public sealed record Parameters(
    Stage? Stage,
    Event? CollectionEvent = null,
    Event? RewardGeneratorEvent = null,
    string? StageEventReference = null,
    IBetTier? BetTier = null,
    Tournament? Tournament = null,
    PlayerTournamentParticipation? TournamentParticipation = null,
    SocialChallengeData? SocialChallengeData = null,
    List<string>? ChallengeRecipients = null,
    Parameters.LaunchLocations LaunchLocation = Parameters.LaunchLocations.Unspecified
)
{
    /// <summary>Where in the interface the match was started.</summary>
    public enum LaunchLocations
    {
        /// <summary>
        /// The first member and so the enum's default; it is also what remains when a static method
        /// below takes no launch location.
        /// </summary>
        Unspecified,
        Carousel,
        Replay,
        AutoReplay,
        RecommendedStage,
        ChallengeMode,
        RematchChallenge,
        NextChallenge,
        RecommendedChallenge,
    }

    /// <summary>
    /// Reads both collection events at this moment, so the match keeps them even if others become
    /// current while it is played.
    /// </summary>
    public static Parameters Journey(Stage stage, LaunchLocations launchLocation, IBetTier? betTier) =>
        new(
            stage,
            JourneyCollectionStore.CurrentInstantRewardEvent(),
            JourneyCollectionStore.CurrentRewardGeneratorEvent(),
            BetTier: betTier,
            LaunchLocation: launchLocation
        );

    public static Parameters ThemedEvent(
        Stage stage,
        string stageEventReference,
        IBetTier? betTier,
        LaunchLocations launchLocation
    ) => new(stage, StageEventReference: stageEventReference, BetTier: betTier, LaunchLocation: launchLocation);

    /// <summary>
    /// Fills the same fields as ThemedEvent except the launch location, which stays Unspecified.
    /// </summary>
    public static Parameters TurboZ(Stage stage, string stageEventReference, IBetTier? betTier) =>
        new(stage, StageEventReference: stageEventReference, BetTier: betTier);

    /// <summary>
    /// Takes no bet tier, so BetTier stays null for these matches.
    /// </summary>
    public static Parameters WinStreak(Stage stage, LaunchLocations launchLocation) =>
        new(stage, LaunchLocation: launchLocation);

    /// <summary>
    /// The caller chooses only the bet; the stage and the reference of its reward event are both
    /// looked up for the jackpot.
    /// </summary>
    public static Parameters Jackpot(IBetTier? betTier) =>
        new(
            StageStore.GetJackpotStage(),
            StageEventReference: LimitedTimeStageHelper.RewardEventReference(StageStore.JACKPOT),
            BetTier: betTier
        );

    public static Parameters TournamentMatch(
        Stage stage,
        Tournament tournament,
        PlayerTournamentParticipation participation
    ) => new(stage, Tournament: tournament, TournamentParticipation: participation);

    /// <summary>
    /// The stage is the one named in the challenge, so the caller cannot pair a challenge with
    /// another stage.
    /// </summary>
    public static Parameters AcceptChallenge(SocialChallengeData socialChallengeData, LaunchLocations launchLocation) =>
        new(
            StageStore.Get(socialChallengeData.ChallengeDatum.StageReference),
            SocialChallengeData: socialChallengeData,
            LaunchLocation: launchLocation
        );

    /// <summary>
    /// Keeps the caller's own list, so changing that list later also changes this record.
    /// </summary>
    public static Parameters SendChallenge(Stage stageUsedForCostAndRewards, List<string> challengeRecipients) =>
        new(stageUsedForCostAndRewards, ChallengeRecipients: challengeRecipients);

    /// <summary>
    /// Wraps the single recipient in a new list and fixes the launch location; otherwise it fills
    /// the same fields as SendChallenge.
    /// </summary>
    public static Parameters GhostChallenge(Stage stageUsedForCostAndRewards, string challengeRecipient) =>
        new(
            stageUsedForCostAndRewards,
            ChallengeRecipients: [challengeRecipient],
            LaunchLocation: LaunchLocations.RecommendedChallenge
        );
}
