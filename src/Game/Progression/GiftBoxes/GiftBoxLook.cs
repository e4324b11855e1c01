namespace Brindlex.Progression;

/// <summary>The pictures of a gift box: teal for what the show sends, pink for all else, which comes from a club.</summary>
public readonly record struct GiftBoxLook(string Lid, string Base)
{
    public const string ReturningPlayer = "churned_reward";
    public const string League = "league";

    public static GiftBoxLook For(string? giftBoxKey) =>
        giftBoxKey is ReturningPlayer or League
            ? new("gifts/welcome-lid", "gifts/welcome-base")
            : new("gifts/club-lid", "gifts/club-base");
}
