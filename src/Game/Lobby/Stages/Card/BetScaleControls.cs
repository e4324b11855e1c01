namespace Brindlex.Lobby;

/// <summary>Picks one of a stage's bet tiers: by its two buttons, by the slider, or by the left and right keys.</summary>
public sealed class BetScaleControls : Node
{
    const float SliderTweenTime = .25f;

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
    readonly Badge lossWarning = new(TranslationStore.GetTranslation("stage_card.losing_stake"), Badge.Amber)
    {
        Place = LeftMiddle(70, 0, 32),
        Align = TextAlign.Left,
        Active = false,
    };
    List<IBetTier> betTiers = [new NoMultiplierBetTier()];
    Action? onBetChange;

    public BetScaleControls()
    {
        Children = [decreaseBet, slider, increaseBet, lossWarning];
        decreaseBet.SetAction(() => Choose(-1));
        increaseBet.SetAction(() => Choose(+1));
        slider.ValueChanged += position => Choose((int)position - SelectedBetIndex);
    }

    /// <summary>For an owner that sounds each change of bet itself.</summary>
    public bool Silent { get; init; }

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
        ShowButtons(answering: false);
        // The highest stakes buy finds and points: their fee grows faster than their prize.
        lossWarning.Active = SelectedBetTier.CostMultiplier > SelectedBetTier.SoftCurrencyMultiplier;
        onBetChange?.Invoke();
        slider.GlideTo(SelectedBetIndex, SliderTweenTime).Then(() => ShowButtons(answering: true));
    }

    /// <summary>Hidden, it stands for the plain stake.</summary>
    public void Disable()
    {
        Active = false;
        betTiers = [new NoMultiplierBetTier()];
        SelectedBetIndex = 0;
    }

    void Choose(int direction)
    {
        if (direction == 0)
            return;
        if (!Silent)
            Audio.Play("currencyTween");
        Bet(direction);
    }

    // Only the end of the scale greys a button: one that waits for the knob would flicker.
    void ShowButtons(bool answering)
    {
        Show(decreaseBet, SelectedBetIndex > 0);
        Show(increaseBet, SelectedBetIndex < NonDefaultBetTierCount);

        void Show(ZButton button, bool canMove)
        {
            button.DisabledStyle = canMove ? null : Kit.Disabled;
            button.Usable = answering && canMove;
        }
    }
}
