namespace Brindlex.Inbox;

/// <summary>The colour of a letter's title bar, which tells who it is from.</summary>
public enum LetterBand
{
    Show,
    Club,
    Friends,
    Ranks,
    Receipt,
}

/// <summary>All that a row of the mailbox shows. Texts are translated, pictures named by their paths.</summary>
public sealed record MailboxLetter(LetterBand Band, string Title, string Body)
{
    /// <summary>None for the host's own face.</summary>
    public string? Icon { get; init; }

    /// <summary>The social id of the friend whose portrait, crowned, takes the icon's place.</summary>
    public string? CrownedFriend { get; init; }
    public DateTime? Received { get; init; }
    public LetterPrize? Prize { get; init; }

    /// <summary>The key of a gift box, which is shown in place of a prize.</summary>
    public string? GiftBox { get; init; }
    public LetterButton Button { get; init; } = LetterButton.Claim;

    /// <summary>In place of the mailbox's own way of opening the message.</summary>
    public Action? OnPress { get; init; }

    /// <summary>The social id of someone whom the letter names, and how it reads once that name is known.</summary>
    public (string? Id, Func<MailboxLetter, string, MailboxLetter> Reword)? Names { get; init; }
}

/// <param name="ExpandedAmount">All the digits, where <paramref name="Amount"/> hides some.</param>
public sealed record LetterPrize(string? Icon, string Amount, string? ExpandedAmount = null);

/// <param name="Pays">It is mint, not plum.</param>
public sealed record LetterButton(string TextKey, bool Pays = false)
{
    public static readonly LetterButton Claim = new("mailbox.claim", Pays: true);
    public static readonly LetterButton Dismiss = new("mailbox.dismiss");
    public static readonly LetterButton Connect = new("mailbox.connect");
    public static readonly LetterButton GiftBox = new("mailbox.open");
    public static readonly LetterButton ContactUs = new("mailbox.contact_us");
    public static readonly LetterButton View = new("mailbox.view");
}
