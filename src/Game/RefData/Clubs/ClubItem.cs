/*
 * Describes one article of the shop and sorts it by its type into upgrades, perks, boosts and
 * icons, from which the other properties follow. Types that fit none of these, such as club cash
 * and club experience, answer false to every one of the questions.
 */
namespace Brindlex.RefData;

/// <summary>Something that a club can buy in its shop.</summary>
public sealed class ClubItem : ReferenceRecord
{
    /// <summary>
    /// The type strings are compared exactly with ItemType, so a new type also has to be added to
    /// the group below that it belongs to.
    /// </summary>
    public const string TYPE_INCREASE_CLUB_CAPACITY = "increase_club_capacity";
    public const string TYPE_INCREASE_BANK_CAPACITY = "increase_bank_capacity";
    public const string TYPE_COLLECTIBLE_BOOST = "collectible_boost";
    public const string TYPE_SOFT_CURRENCY_BOOST = "soft_currency_boost";
    public const string TYPE_XP_BOOST = "xp_boost";
    public const string TYPE_SOFT_CURRENCY_PERK = "soft_currency_perk";
    public const string TYPE_HARD_CURRENCY_PERK = "hard_currency_perk";
    public const string TYPE_COLLECTIBLE_PERK = "collectible_perk";
    public const string TYPE_ICON = "icon";
    public const string CLUB_CASH = "club_cash";
    public const string CLUB_XP = "club_xp";

    public int Cost { get; init; }
    public int Order { get; init; }

    /// <summary>The size of its effect.</summary>
    public float Value { get; init; }

    public string ItemType { get; init; } = "";
    public int UnlockLevel { get; init; }
    public int MaxPurchases { get; init; }

    /// <summary>
    /// False for 0, which is also what an item without a value in the content gets.
    /// </summary>
    public bool HasValue => Value > 0;
    public string NameTranslationKey => "clubs.items." + Reference;
    public string TypeTranslationKey => "clubs.items." + ItemType;
    /// <summary>
    /// Built from the type, not the reference, so items of one type share a description:
    /// "clubs.items.xp_boost.description".
    /// </summary>
    public string DescriptionTranslationKey => TypeTranslationKey + ".description";
    public bool IsUpgrade => ItemType is TYPE_INCREASE_BANK_CAPACITY or TYPE_INCREASE_CLUB_CAPACITY;
    public bool IsPerk => ItemType is TYPE_SOFT_CURRENCY_PERK or TYPE_HARD_CURRENCY_PERK or TYPE_COLLECTIBLE_PERK;
    public bool IsBoost => ItemType is TYPE_COLLECTIBLE_BOOST or TYPE_XP_BOOST or TYPE_SOFT_CURRENCY_BOOST;
    public bool IsIcon => ItemType == TYPE_ICON;
    /// <summary>
    /// Everything in the groups above except upgrades.
    /// </summary>
    public bool IsBenefit => IsPerk || IsBoost || IsIcon;
}
