/*
 * Turns a club item into a picture and, through Measure, into a short figure for it.
 * ClubPurchaseCard and ClubPurchaseModal share both, so an item looks the same in the list and in
 * its modal. Measure returns null for an item with no figure to show, and callers have to allow
 * for that.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The picture of an item in the club's shop.</summary>
public sealed class ClubPurchaseDecorator : Node
{
    /// <summary>How much of it there is: a booster's share, a perk's quantity, a bank's level, a number of seats.</summary>
    public static string? Measure(ClubItem item) =>
        item switch
        {
            { IsBoost: true } => TextFormatter.CeilingPercent(item.Value),
            { IsPerk: true } => TextFormatter.Cash(ClubRewards.CalculatePerkQuantity(item)),
            { ItemType: ClubItem.TYPE_INCREASE_BANK_CAPACITY } => GetTranslation(
                "level_interpolate",
                ClubItemStore.GetLevelOfClubUpgrade(item)
            ),
            { ItemType: ClubItem.TYPE_INCREASE_CLUB_CAPACITY } => $"+{item.Value}",
            _ => null,
        };

    public void Decorate(ClubItem item, bool isLocked)
    {
        // Clears the former picture first, so that decorating the same node again replaces it
        // rather than stacking a second one.
        DestroyChildren();
        Add(
            item.ItemType switch
            {
                ClubItem.TYPE_INCREASE_BANK_CAPACITY => new Picture(ClubLook.Bank),
                ClubItem.TYPE_INCREASE_CLUB_CAPACITY => new Picture(ClubLook.Seat),
                ClubItem.TYPE_ICON => new ClubBadge(item.Reference),
                ClubItem.TYPE_SOFT_CURRENCY_PERK => Three("coin"),
                ClubItem.TYPE_HARD_CURRENCY_PERK => Three("gem"),
                ClubItem.TYPE_COLLECTIBLE_PERK => Three("puzzle"),
                _ => new Picture(BoosterInfoView.PictureOf(item.ItemType)),
            }
        );
        GroupGrey = isLocked ? 1 : 0;
        Alpha = isLocked ? .5f : 1;
    }

    /// <summary>
    /// Two pictures of .56 flank a larger one of .8, given as fractions of the node so that the
    /// group fits any size of decorator. The outer two reach .1 past its sides.
    /// </summary>
    static Node Three(string picture) =>
        new()
        {
            Children =
            [
                new Picture(picture) { Place = new((-.1f, .15f), (.46f, .71f), 0, 0) },
                new Picture(picture) { Place = new((.54f, .15f), (1.1f, .71f), 0, 0) },
                new Picture(picture) { Place = new((.1f, .07f), (.9f, .87f), 0, 0) },
            ],
        };
}
