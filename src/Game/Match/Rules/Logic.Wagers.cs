namespace Brindlex.Match;

/// <summary>The stake of the open clue, and its bounds on a daily double and in the final round.</summary>
public sealed partial class Logic
{
    public int WagerIncrement { get; private set; }

    public int CurrentWager
    {
        get => currentRound.WagerAmount;
        set => currentRound.WagerAmount = value;
    }

    public bool InWageredClue => InDailyDoubleMode || InFinalBrindlex;
    public int PotentialPlayerScoreAfterWager => CurrentWager + CurrentPlayer.Winnings;
    public int MinWager =>
        SettingStore.GetInt(InFinalBrindlex ? "minimum_wager_amount_final_round" : "minimum_wager_amount");

    /// <summary>A daily double can always be played for the round's top value, whatever the score.</summary>
    public int MaxWager =>
        InFinalBrindlex ? CurrentPlayer.TotalWinnings : Math.Max(CurrentPlayer.TotalWinnings, QuestionValues[^1]);

    /// <summary>On a wagered clue this places the wager, unchecked; on any other the argument is the index of the clue's value.</summary>
    public void SetWagerAmount(int questionIndexOrAmount)
    {
        if (!InWageredClue)
        {
            CurrentWager = QuestionValues[questionIndexOrAmount];
            return;
        }
        CurrentWager = questionIndexOrAmount;
        Notify(subscriber => subscriber.EndClueWager(this));
    }

    public void SetToDefaultWager()
    {
        var middle = Tollver.IntegerMidpoint(MinWager, MaxWager).RoundTo(WagerIncrement);
        CurrentWager = MinWager >= middle ? MaxWager : middle;
    }

    public void ChangeWager(int amount) => CurrentWager = Math.Max(Math.Min(MaxWager, amount), MinWager);

    public void ChangePremiumWager(int amount) => CurrentWager = Math.Max(amount, MinWager);
}
