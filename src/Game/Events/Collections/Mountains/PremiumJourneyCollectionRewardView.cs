namespace Brindlex.Events;

/// <summary>A prize of the premium track: golden, locked until that is bought, and the way to buy it.</summary>
public sealed class PremiumJourneyCollectionRewardView : JourneyCollectionRewardView
{
    static readonly Skin golden = Tile(Kit.Premium);

    readonly ZButton rewardButton = new();

    public PremiumJourneyCollectionRewardView(EventReward eventReward, Action onClickAction)
        : base(eventReward)
    {
        Skin = golden;
        Window.Skin = new() { Fill = (Color)0x5C1450, Radius = 16 };
        Item.Amount.Color = Kit.Ink;
        Add(rewardButton).SetAction(onClickAction);
    }

    public override bool IsNext
    {
        set { }
    }

    public override void UpdateRewardView(JourneyCollectionRewardViewData viewData)
    {
        base.UpdateRewardView(viewData);
        Item.SetLocked(viewData.IsLocked);
    }

    public void SetInteractable(bool interactable) => rewardButton.Usable = interactable;
}
