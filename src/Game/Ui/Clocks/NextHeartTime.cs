namespace Brindlex.Ui;

/// <summary>The time to the next heart, or that there is no room for another, for cream paper. It looks again whenever it is shown.</summary>
public sealed class NextHeartTime : ClockWithInfoText
{
    public NextHeartTime()
        : base(ItemIcons.For(ChallengeEnergyStore.ITEM_REFERENCE)) => SetFontColour(Kit.SoftInk);

    public void SetFontColour(Color colour) => Info.Color = colour;

    protected override void Activated()
    {
        Initialize(() => ChallengeEnergyStore.TimeUntilNextEnergy, () => ChallengeEnergyStore.EnergyCapped, ShowFull);
        SetInfoText("challenge_mode.heart_next_in");
        StartTicking();
    }

    void ShowFull()
    {
        SetInfoTextVisible(false);
        Text = TranslationStore.GetTranslation("challenge_mode.hearts_full");
    }
}
