/*
 * Sets up the match in which the player answers a friend's challenge, with categories, final round
 * setting and opponent's moves all taken from the challenge data. Its stage is the one the
 * challenge names, or the first non-special stage when that is not found. Costs, subscribers and
 * the rest come from ChallengeMode.
 */
namespace Brindlex.MatchScene;

/// <summary>Answers a friend's challenge: their board, against a replay of their moves. A tie goes to the challenger.</summary>
public sealed class AcceptChallengeMode(SocialChallengeData data, User user, Parameters.LaunchLocations launchLocation)
    : ChallengeMode(
        user,
        StageStore.Get(data.ChallengeDatum.StageReference) ?? StageStore.FirstNonSpecialStage(),
        launchLocation
    )
{
    public override GameplaySettings GameplaySettings
    {
        get
        {
            // The challenge overrides the stage's own setting in both directions, so both friends
            // play with or without the final round alike.
            var settings = base.GameplaySettings;
            if (data.ChallengeDatum.HasFinalBrindlex)
                settings.EnableFinalBrindlex();
            else
                settings.DisableFinalBrindlex();
            return settings;
        }
    }

    public override IGameCategoryFetcher CategoryFetcher => new ChallengeModeCategoryFetcher(data.ChallengeDatum);
    public override IGamePlayerSorter PlayerSorter => new PlayerSorter(false);
    public override IForfeitConsequences ForfeitConsequences => new AcceptChallengeForfeitConsequences(data.OpponentId);
    public override bool ShuffleActive => true;

    /// <summary>
    /// Anything but a win, a tie included, gets the losing sound.
    /// </summary>
    public override string GetResultsSoundEvent(bool playerWon) => playerWon ? "challengeWin" : "resultsLose";

    public override IAIStrategy GetAIStrategy(List<GamePlayer> players) =>
        new ChallengeRespondAIStrategy(data.ChallengeDatum, players);

    public override IGameTheme CreateTheme() => new BasicGameTheme(Stage, null, decorateLeadingPlayerWithCrown: true);

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder) =>
        builder.ChallengePromptType(FinalResultsChallengePromptType.Rematch);

    protected override IModelSubscriber CreateSender(Logic model) => new ChallengeResponder(data.OpponentId);
}
