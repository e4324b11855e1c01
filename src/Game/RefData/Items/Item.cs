namespace Brindlex.RefData;

/// <summary>Anything that is counted in the player's inventory: currencies, tokens, decorations.</summary>
public sealed class Item : ReferenceRecord
{
    public const string SOFT_CURRENCY = "soft_currency";
    public const string HARD_CURRENCY = "hard_currency";
    public const string PREMIUM_SPINNER_TOKEN = "premium_spinner_token";
    public const string REGULAR_SPINNER_TOKEN = "regular_spinner_token";

    public string Type { get; init; } = "";
    public int InitialQuantity { get; init; }

    /// <summary>Paid in its place when a decoration that the player owns is given again.</summary>
    public int HardCurrencyValue { get; init; }

    public string Name => TranslationStore.GetTranslation(Reference);

    /// <summary>Its type, but coins and gems by name: the collector keeps their balances.</summary>
    public string LoggingType => Reference is SOFT_CURRENCY or HARD_CURRENCY ? Reference : Type;
    public bool IsTitle => Type == "title" || IsTimedTitle;
    public bool IsTimedTitle => Type == "limited_time_title";
    public bool IsFrame => Type == "frame";
    public bool IsStamp => Type == "stamp";
    public bool IsBoard => Type == "board";
    public bool IsDecoration => IsBoard || IsFrame || IsStamp || IsTitle;
}
