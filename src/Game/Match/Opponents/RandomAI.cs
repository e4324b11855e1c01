/*
 * Picks a clue value and its outcome by chance, and a random wager in the final round. It keeps no
 * state, so a move depends only on the arguments, the settings and the draw.
 */
namespace Brindlex.Match;

/// <summary>An opponent without a plan.</summary>
public sealed class RandomAI : IRobot
{
    public int Goal => -1;
    public string LoggingType => "ai";

    public RoundAIMove DoMove(
        Logic.RoundType roundType,
        int currentAmount,
        int[] questionValues,
        int numMovesRemaining,
        int highestEnemyAmount
    ) => new(roundType == Logic.RoundType.FinalBrindlex ? FinalWager(currentAmount) : RegularClue(questionValues));

    static int RegularClue(int[] questionValues)
    {
        var value = questionValues[Tollver.Rand.Next(0, questionValues.Length - 1)];
        return Tollver.Rand.NextDouble() < SettingStore.GetFloat("player_ai_correct_answer_probability")
            ? value
            : -value;
    }

    static int FinalWager(int score)
    {
        if (score < 1)
            return 0;
        var increment = SettingStore.GetInt("wager_increment");
        var minimum = SettingStore.GetInt("minimum_wager_amount");
        var steps = score / increment;
        // The lower bound is the whole steps in the score, so a loss can't take it below zero.
        var change = steps == 0 ? 0 : increment * Tollver.Rand.Next(-steps, steps - 1);
        // A draw under the minimum, even a loss, becomes a gain of the minimum if the score covers
        // it: with a minimum of 100, −50 turns into 100.
        return Math.Abs(change) < minimum && score >= minimum ? minimum : change;
    }
}
