namespace Brindlex.Events;

/// <summary>Play, at the foot of a room's dock, with an entry fee that counts to its new values.</summary>
public sealed class RoomPlayButton : ZButton
{
    Tween? counting;
    long currentCost;

    public RoomPlayButton()
        : base(Kit.Primary, TranslationStore.GetTranslation("lobby.room.play"))
    {
        Place = AcrossBottom(14, 88, 20);
        AddComponent(new Shortcut(Key.Enter) { AfterPause = true });
    }

    public void ShowCost(GameCost cost, float countSeconds = 0)
    {
        counting?.Cancel();
        if (countSeconds > 0)
            counting = this.Count(currentCost, cost.Amount, countSeconds, Show);
        else
            Show(cost.Amount);
        currentCost = cost.Amount;

        void Show(long amount) => Cost = (ItemIcons.Currency(cost.ItemReference), TextFormatter.Cash(amount));
    }
}
