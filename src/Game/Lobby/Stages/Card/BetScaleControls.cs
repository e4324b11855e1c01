namespace Brindlex.Lobby;

/// <summary>Picks one of a stage's bet tiers: by its two buttons, by the slider, or by the left and right keys.</summary>
public sealed class BetScaleControls : Node
{
    readonly IconButton decreaseBet = new(Glyph.Minus)
    {
        Place = LeftMiddle(0, 52, 52),
        Components = [new Shortcut(Key.Left)],
    };
    readonly IconButton increaseBet = new(Glyph.Plus)
    {
        Place = RightMiddle(0, 52, 52),
        Components = [new Shortcut(Key.Right)],
    };
    readonly ZSlider slider = new() { WholeNumbers = true, Place = Fill(left: 70, right: 70) };
    List<IBetTier> betTiers = [new NoMultiplierBetTier()];
    Action? onBetChange;

    public BetScaleControls()
    {
        Children = [decreaseBet, slider, increaseBet];
        decreaseBet.SetAction(() => slider.Value--);
        increaseBet.SetAction(() => slider.Value++);
        slider.ValueChanged += position =>
        {
            if ((int)position == SelectedBetIndex)
                return;
            Audio.Play("currencyTween");
            Bet((int)position - SelectedBetIndex);
        };
    }

    public int SelectedBetIndex { get; private set; }
    public IBetTier SelectedBetTier => betTiers[SelectedBetIndex];
    public int NonDefaultBetTierCount => betTiers.Count - 1;

    /// <summary>A raised tier that was chosen here before stays chosen.</summary>
    public void Initialize(int startingBetTierIndex, List<IBetTier> betTiers, Action? onBetChange)
    {
        Active = true;
        this.betTiers = betTiers;
        this.onBetChange = onBetChange;
        SelectedBetIndex = Math.Min(SelectedBetIndex, NonDefaultBetTierCount);
        slider.SetRange(0, NonDefaultBetTierCount);
        Bet(SelectedBetIndex == 0 ? startingBetTierIndex : 0);
    }

    public void Bet(int direction)
    {
        SelectedBetIndex = Math.Clamp(SelectedBetIndex + direction, 0, NonDefaultBetTierCount);
        slider.SetQuietly(SelectedBetIndex);
        decreaseBet.Usable = SelectedBetIndex > 0;
        increaseBet.Usable = SelectedBetIndex < NonDefaultBetTierCount;
        onBetChange?.Invoke();
    }

    /// <summary>Hidden, it stands for the plain stake.</summary>
    public void Disable()
    {
        Active = false;
        betTiers = [new NoMultiplierBetTier()];
        SelectedBetIndex = 0;
    }
}
