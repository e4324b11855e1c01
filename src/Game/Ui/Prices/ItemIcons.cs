namespace Brindlex.Ui;

public static class ItemIcons
{
    /// <summary>For fees and prizes, which are gems or else coins.</summary>
    public static string Currency(string? reference) => reference == Item.HARD_CURRENCY ? "gem" : "coin";

    /// <summary>The picture of what can be counted: a currency, a token, experience. None for anything else.</summary>
    public static string? For(string? reference) =>
        reference switch
        {
            Item.SOFT_CURRENCY => "coin",
            Item.HARD_CURRENCY => "gem",
            ChallengeEnergyStore.ITEM_REFERENCE => "heart",
            Item.REGULAR_SPINNER_TOKEN => "shop/token-regular",
            Item.PREMIUM_SPINNER_TOKEN => "shop/token-premium",
            "xp" => "xp",
            ClubItem.CLUB_CASH => "clubs/cash",
            _ => null,
        };
}
