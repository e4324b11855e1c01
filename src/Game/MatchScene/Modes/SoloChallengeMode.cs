/*
 * Records a match without opponents as a challenge for the given recipients. One Recorder lasts as
 * long as the mode and is also its sender.
 */
namespace Brindlex.MatchScene;

/// <summary>A match played alone, recorded and sent to friends as a challenge.</summary>
public sealed class SoloChallengeMode(
    User user,
    Stage stage,
    Parameters.LaunchLocations launchLocation,
    List<string> challengeRecipients
) : ChallengeMode(user, stage, launchLocation)
{
    public ChallengeDataRecorder Recorder { get; } = new(challengeRecipients) { StageReference = stage.Reference };

    public override bool SendChallengeOnGameEnd => true;

    public override IAIStrategy GetAIStrategy(List<GamePlayer> players) => new BlankAIStrategy();

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder) =>
        builder.ChallengePromptType(FinalResultsChallengePromptType.ChallengeSent);

    /// <summary>
    /// The categories are copied from the model at this call, so the model must already have them,
    /// as it does after CreateModel.
    /// </summary>
    protected override IModelSubscriber CreateSender(Logic model)
    {
        Recorder.CaptureCategories(model.Categories);
        return Recorder;
    }
}
