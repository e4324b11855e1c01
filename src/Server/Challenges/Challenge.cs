namespace Brindlex.Server;

/// <summary>One challenge between two members of the Green Room, by their ids there.</summary>
/// <param name="Answer">The receiver's score, once there is one.</param>
sealed record Challenge(
    long Id,
    string Sender,
    string Receiver,
    int Score,
    string Stage,
    DateTime SentAt,
    int? Answer,
    DateTime? AnsweredAt
)
{
    /// <summary>A tie goes to the sender.</summary>
    public bool SenderWon => Score >= Answer;

    public string Winner => SenderWon ? Sender : Receiver;

    public string Other(string member) => member == Sender ? Receiver : Sender;
}
