namespace Brindlex.Match;

/// <summary>Chooses what the host says at the interim and final results, as text keys.</summary>
public interface IResultsMessageMaker
{
    string AfterBrindlexRound(int playerRank, int playerScore, bool doubleBrindlexIsNext);
    string AfterDoubleBrindlexGoingToFinal(int playerRank, int playerScore);
    string BeforeRewardsAfterDoubleBrindlex(int playerRank, int playerScore);
    string BeforeRewardsAfterFinalBrindlex(int playerRank, int playerScore);
    string VeryEndOfGameAfterDoubleBrindlex(int playerRank, int playerScore);
    string VeryEndOfGameAfterFinalBrindlex(int playerRank, int playerScore);
}
