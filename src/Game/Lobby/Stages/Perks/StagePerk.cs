namespace Brindlex.Lobby;

/// <summary>One thing that a match on a stage can win, with an amount that follows the bet. It is switched off when there is none.</summary>
public abstract class StagePerk(ChipStyle style, string? picture = null) : Chip(style, 42, "", picture)
{
    const float CountSeconds = .5f;

    long currentAmount;
    Tween? counting;

    public bool IsActive => Active;

    public abstract void Initialize(
        StagePerkLogicFactory logicFactory,
        GameplaySettings gameplaySettings,
        IBetTier currentBet
    );
    public abstract void ChangeBet(IBetTier betTier);

    protected virtual string Format(long amount) => TextFormatter.Cash(amount);

    protected void ShowAmount(long amount, bool count)
    {
        counting?.Cancel();
        if (count && ActiveInScene)
            counting = this.Count(currentAmount, amount, CountSeconds, shown => Text = Format(shown));
        else
            Text = Format(amount);
        currentAmount = amount;
    }
}
