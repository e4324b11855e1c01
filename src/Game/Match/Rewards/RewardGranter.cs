namespace Brindlex.Match;

/// <summary>Connects a match to its rewards, if it has any.</summary>
public sealed class RewardGranter(Rewards? rewards) : DefaultModelSubscriber
{
    public override void AnswerCompleteBeforeResetForNextClue(Logic model, AnswerQuestionResult result)
    {
        if (result.Correct)
            rewards?.GivePendingCollectible(model.PowerUpPool, model.SelectedQuestion!);
    }

    public override void EndGame(Logic model) =>
        rewards?.GrantRewardsOnGameEnd(model.PlayerRank, model.CurrentPlayer.Winnings);
}
