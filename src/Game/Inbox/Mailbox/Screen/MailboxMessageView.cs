/*
 * Gives a mailbox row its behaviour. Created wires the row and its inner button to the same Press,
 * which runs the letter's OnPress. If the letter names someone, Created also asks for that name,
 * and Reword puts the new texts in place when it comes. The modal uses Message and Contains to
 * find a message's row again.
 */
namespace Brindlex.Inbox;

/// <summary>One row of the mailbox, made for one letter. All of it is its button.</summary>
public sealed partial class MailboxMessageView : ZButton
{
    const float POP_TIME = .21f;
    const float MAX_MESSAGE_SCALE = 1.05f;

    readonly MailboxLetter letter;
    readonly ZText messageTitle;
    readonly ZText messageBody;
    readonly ExpandableText rewardAmount;
    readonly ZButton button;

    /// <summary>None for an entry that is no message.</summary>
    public MailboxMessage? Message { get; init; }
    public Node CheckmarkIcon { get; }
    public Node CurrencyIcon { get; }

    public bool Contains(MailboxMessage message) => Message == message;

    protected override void Created()
    {
        SetAction(Press);
        button.SetAction(Press);
        button.IsKeyStop = false;
        AddComponent(new Shortcut(Key.Enter));
        if (FindAbove<ScrollArea>() is { } list)
            rewardAmount.SetParentScrollRect(list);
        // Matches only if Names is set. The callback rewords the letter the row was made from.
        if (letter.Names is (var id, var reword))
            AuthenticatedUserSocialDataManager.FetchFbShortName(this, id, name => Reword(reword(letter, name)));
    }

    static string Timestamp(DateTime? received) => received is { } time ? TextFormatter.DateAndTime(time) : "";

    static GenericAvatar Portrait(string socialId)
    {
        var avatar = new GenericAvatar();
        avatar.Initialize(
            Vesker.User,
            new PlayerIdentifier(socialId),
            null,
            PlayerDecorationHelper.GetActiveFrame(),
            PlayerDecorationHelper.GetActiveLeagueBadge()
        );
        avatar.LoadAvatar();
        // A wide frame would reach into the letter's text.
        avatar.Scale = avatar.HasWideFrame ? .72f : 1;
        return avatar;
    }

    /// <summary>
    /// The pop is given half of POP_TIME, .105 seconds, and the action does not wait for it.
    /// </summary>
    void Press()
    {
        TweenHelper.SimplePop(this, 1, MAX_MESSAGE_SCALE, POP_TIME / 2);
        letter.OnPress?.Invoke();
    }

    /// <summary>
    /// Replaces the texts only, so a reworded letter cannot change the picture, prize or button.
    /// </summary>
    void Reword(MailboxLetter named)
    {
        messageTitle.Text = named.Title;
        messageBody.Text = named.Body;
    }
}
