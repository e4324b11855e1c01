namespace Brindlex.Match;

/// <summary>How many clues of the round's lowest, middle and highest value an opponent may still take.</summary>
public readonly record struct AIMoves(int QuantityOne, int QuantityTwo, int QuantityThree)
{
    public const int Length = 3;

    public static AIMoves Default =>
        new(
            GameplaySettings.QuestionsPerCategory,
            GameplaySettings.QuestionsPerCategory,
            GameplaySettings.QuestionsPerCategory
        );

    public int this[int index] =>
        index == 0 ? QuantityOne
        : index == 1 ? QuantityTwo
        : QuantityThree;

    public int Remaining => QuantityOne + QuantityTwo + QuantityThree;

    /// <summary>The index of the highest value that has clues left.</summary>
    public int HighestValue() =>
        QuantityThree > 0 ? 2
        : QuantityTwo > 0 ? 1
        : QuantityOne > 0 ? 0
        : throw NoneLeft();

    /// <summary>The index of the lowest value that has clues left.</summary>
    public int FindNonZeroQuestionIndex() =>
        QuantityOne > 0 ? 0
        : QuantityTwo > 0 ? 1
        : QuantityThree > 0 ? 2
        : throw NoneLeft();

    public AIMoves Decrement(int index) =>
        index switch
        {
            0 => this with { QuantityOne = QuantityOne - 1 },
            1 => this with { QuantityTwo = QuantityTwo - 1 },
            _ => this with { QuantityThree = QuantityThree - 1 },
        };

    public AIMoves DecrementNonZeroQuestionIndex() => Decrement(FindNonZeroQuestionIndex());

    static GoalAIException NoneLeft() => new("Could not find a non-zero question value.");
}
