namespace Brindlex.Server;

/// <summary>The sender's match: the board, round by round, and what each clue did to the score.</summary>
sealed record Recording(
    List<Recording.Column> Content,
    List<Recording.Move> Moves,
    int FinalScore,
    string StageReference,
    bool HasFinalBrindlex
)
{
    public sealed record Column(string CategoryReference, List<string> QuestionReferences);

    public sealed record Move(int PointDelta, bool DailyDouble = false, bool PointDoubler = false);
}
