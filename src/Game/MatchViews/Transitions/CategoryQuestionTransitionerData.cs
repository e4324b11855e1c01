namespace Brindlex.MatchViews;

/// <summary>The clue that flies from the board and back.</summary>
public sealed record CategoryQuestionTransitionerData
{
    public required IGameTheme Theme { get; init; }

    /// <summary>The chosen cell of the board, whose place, size and look the flying one takes.</summary>
    public required ClueCell QuestionTransform { get; init; }

    public Players? Players { get; init; }
    public QuestionCounterAnimator? QuestionCounterAnimator { get; init; }
    public string? CollectibleSprite { get; init; }
    public GameWager Wager { get; init; }

    /// <summary>In its round, from 1.</summary>
    public int QuestionNumber { get; init; }

    public bool DailyDouble { get; init; }
    public string? FoundCollectionPointText { get; init; }
}
