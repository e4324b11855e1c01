namespace Brindlex.Clubs;

/// <summary>What a goal or a game pays: a gift box for each member, and experience or cash for the club.</summary>
public sealed class ClubRewardInfo : Node
{
    public const string XPReward = "xp",
        CashReward = "cash";

    readonly Amount rewardQuantity;

    public ClubRewardInfo(Place giftBox, Place amount, TextAlign align = TextAlign.Centre) =>
        Children = [
            new Picture("gift") { Place = giftBox },
            rewardQuantity = new Amount(null, "") { Place = amount, Align = align },
        ];

    public void Initialize(string rewardReference, long quantity, Color textColour)
    {
        rewardQuantity.Icon = rewardReference == CashReward ? ClubLook.Cash : "xp";
        rewardQuantity.Text = TextFormatter.Cash(quantity);
        rewardQuantity.Color = textColour;
    }
}
