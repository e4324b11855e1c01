namespace Brindlex.Match;

/// <summary>The best scores that a match allows. "Handicapped" ones are those of an opponent, whose daily double comes early.</summary>
public interface IGameMaxCalculator
{
    int BrindlexRoundMax { get; }
    int HandicappedAIBrindlexRoundMax { get; }
    int GameMax { get; }
    int HandicappedAIDoubleBrindlexRoundMax(int firstRoundScore);
    int DoubleBrindlexRoundMax(int firstRoundScore);
}
