namespace Brindlex.Events;

/// <summary>Play, at the foot of a room's dock, with an entry fee that counts to its new values.</summary>
public sealed class RoomPlayButton : ZButton
{
    readonly Shortcut playKey = new(Key.Enter) { AfterPause = true };
    Tween? counting;
    long currentCost;

    public RoomPlayButton()
        : base(Kit.Primary, TranslationStore.GetTranslation("lobby.room.play"))
    {
        Place = AcrossBottom(14, 88, 20);
        AddComponent(playKey);
    }

    public void ShowCost(GameCost cost, float countSeconds = 0)
    {
        // For gems the player must move the key cursor here.
        playKey.Enabled = cost.ItemReference != Item.HARD_CURRENCY;
        counting?.Cancel();
        if (countSeconds > 0)
            counting = this.Count(currentCost, cost.Amount, countSeconds, Show);
        else
            Show(cost.Amount);
        currentCost = cost.Amount;

        void Show(long amount) => Cost = (ItemIcons.Currency(cost.ItemReference), TextFormatter.Cash(amount));
    }
}
