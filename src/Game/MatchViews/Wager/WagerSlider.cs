/*
 * Turns the knob's position into a stake and reports it. Initialize reads the scores and limits,
 * and sets the range and the opening position with listening off, so that this places no bet.
 * After that a drag or an arrow changes the slider's value, OnValueChanged has the view data apply
 * the new bet, and ShowStake updates the arrows, the note and the premium stretch. Premium,
 * settled in Initialize, decides which bet calculation applies.
 */
namespace Brindlex.MatchViews;

/// <summary>
/// The slider and arrows that set a stake. With premium wagers the right half of the slider goes beyond the usual most, for gems.
/// </summary>
public sealed partial class WagerSlider : Node
{
    readonly ZSlider slider;
    readonly ZButton wagerUp,
        wagerDown;
    readonly Box premiumFill;
    readonly ZText premiumNote;
    WageringViewData data = null!;
    Logic model = null!;
    int myScore,
        highestAiScore,
        maxPremiumWager;
    bool listening;

    /// <summary>Hears of every change that the player makes.</summary>
    public Action? Moved { get; init; }

    /// <summary>Hears what the stake costs in gems: nothing up to the usual most.</summary>
    public required Action<int> Priced { private get; init; }

    public bool Premium { get; private set; }

    public void Initialize(Logic.RoundType round, Logic match, WageringViewData wagerData)
    {
        model = match;
        data = wagerData;
        listening = false;
        myScore = match.CurrentPlayer.Winnings;
        highestAiScore = 0;
        foreach (var opponent in data.SortedPlayers.FindAll(player => player.AI))
            highestAiScore = Math.Max(highestAiScore, opponent.Winnings);
        maxPremiumWager = data.PremiumWagerEnabled(round == Logic.RoundType.FinalBrindlex)
            ? data.CalculateMaxPremiumBet(round, highestAiScore)
            : 0;
        Premium = maxPremiumWager >= 1;
        premiumFill.Active = Premium;

        // Rounds up, so that a smaller last step still reaches the most: 1050 in steps of 100
        // gives (1050 + 99) / 100 = 11. Premium doubles that to 22, or takes the minimum size if
        // greater.
        var steps = (data.MaxWager + data.WagerIncrement - 1) / data.WagerIncrement;
        var most = Premium ? Math.Max(WageringLogic.MinimumSliderSize, steps * 2) : steps;
        var atMost = data.CurrentWager == data.MaxWager;
        slider.SetRange(data.MinWager / data.WagerIncrement, most);
        // With premium the middle stands for the usual most, and a lower stake opens at a quarter.
        // Without it the most needs its own case, as 1050 / 100 gives 10, one short of step 11.
        slider.Value =
            Premium ? most / (atMost ? 2f : 4f)
            : atMost ? most
            : data.CurrentWager / data.WagerIncrement;
        Priced(0);
        ShowStake(data.CurrentWager);
        listening = true;
    }

    void OnValueChanged(float value)
    {
        if (!listening)
            return;
        var before = model.CurrentWager;
        ShowStake(Premium ? ChangePremiumBet(value) : data.ChangeBetAction(data.CalculateNormalBet(value)));
        // A move can leave the stake as it was; then no sound plays and Moved is not called.
        if (model.CurrentWager == before)
            return;
        Audio.Play("buttonClick", pitch: .85f + .5f * slider.Part);
        Moved?.Invoke();
    }

    int ChangePremiumBet(float value)
    {
        var bet = data.CalculatePremiumBet(value, slider.MaxValue, maxPremiumWager);
        var price = data.CalculatePremiumGbCost(bet, myScore, highestAiScore);
        Priced(price);
        return data.ChangePremiumBetAction(bet, price);
    }

    void ShowStake(int stake)
    {
        premiumNote.Active = Premium && stake > data.MaxWager;
        wagerDown.Active = stake != data.MinWager;
        // With premium the usual most is not the end, so the knob decides instead of the stake.
        wagerUp.Active = Premium ? slider.Value < slider.MaxValue : stake != data.MaxWager;
        ShowPremiumPart();
    }

    void ArrowWagerChange(bool up)
    {
        var current = model.CurrentWager;
        var direction = up ? 1 : -1;
        var before = slider.Value;
        var scale = new WageringLogic(data.MinWager, data.MaxWager, data.WagerIncrement, slider.MaxValue);
        // The usual most itself counts as in range on the way down but not on the way up, where
        // the next step is already premium.
        var inNormalRange = up ? current < data.MaxWager : current > data.MinWager && current <= data.MaxWager;
        if (Premium && scale.ScaledBetZone() && inNormalRange)
            slider.Value = scale.BetToScaledIndex(current + direction * data.WagerIncrement);
        // Also where rounding has left the knob where it was: an arrow always moves it.
        if (slider.Value == before)
            slider.Value += direction;
    }
}
