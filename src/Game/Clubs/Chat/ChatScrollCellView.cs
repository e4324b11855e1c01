/*
 * Lays out one chat message as a bubble with author, time and text, beside a portrait or, for an
 * announcement, with a gift picture inside. Initialize fills in the texts, then
 * ConfigureChatBubble sets colours and text size, and Arrange measures the result and places
 * everything. That order matters, because the measurements depend on the texts and on the size.
 * ChatView reuses its cells, so Initialize may run many times on one.
 */
using System.Globalization;

namespace Brindlex.Clubs;

/// <summary>One line of the chat in its bubble: the player's own on the right, an announcement across the whole width.</summary>
public sealed class ChatScrollCellView : Node
{
    const float FullWidth = 600,
        WidestBubble = 456,
        PortraitRoom = 74,
        Margin = 20,
        GiftRoom = 104,
        BodyTop = 34;

    static readonly Skin normalChatBubble = ClubLook.Card with { Radius = new(26, 26, 26, 8) };
    static readonly Skin playerChatBubble = ClubLook.Card with
    {
        Fill = new(0xC41F63, 0xA3145A),
        Radius = new(26, 26, 8, 26),
    };
    static readonly Skin infoChatBubble = ClubLook.Card with { Fill = new(0xFFDC78, 0xFFB83F), Radius = 26 };

    readonly Portrait portrait;
    readonly Pressable chatBubbleBg;
    readonly Picture gift;
    readonly ZText playerLabel,
        timestampLabel,
        chatBodyText;

    public ChatScrollCellView() =>
        Children = [
            portrait = new Portrait(),
            chatBubbleBg = new Pressable
            {
                Children =
                [
                    gift = new Picture("gift") { Place = At(16, 12, 76, 76) },
                    playerLabel = ZText.Typed("", 18, default),
                    timestampLabel = new ZText("", 15)
                    {
                        Place = FromRight(Margin, 10, 110, 24),
                        Align = TextAlign.Right,
                        Wrap = false,
                    },
                    chatBodyText = new ZText
                    {
                        Align = TextAlign.Left,
                        Vertical = TextVertical.Top,
                        Tags = false,
                        BestFit = false,
                    },
                ],
            },
        ];

    public ChatMsg? ChatMessage { get; private set; }

    /// <summary>
    /// Counts whole days of 24 hours, not calendar days: 47 hours give "[1 day ago]" and 49 give
    /// "[2 days ago]". Anything below one day shows the time of day, such as "[3:05 pm]".
    /// </summary>
    public static string TimestampText(DateTime? sent)
    {
        if (sent is not { } time)
            return "???";
        var days = (SystemTime.Now - time).Days;
        return days switch
        {
            < 1 => $"[{time.ToString("h:mm tt", CultureInfo.InvariantCulture).ToLowerInvariant()}]",
            1 => "[1 day ago]",
            _ => $"[{days} days ago]",
        };
    }

    public void Initialize(ChatMsg message, Action<ChatScrollCellView> cellClicked)
    {
        ChatMessage = message;
        playerLabel.Text = $"[{message.UserName}]";
        timestampLabel.Text = TimestampText(message.Timestamp);
        chatBodyText.Text = message.Message;
        // The cell hands over itself, and the listener reads ChatMessage from it, which by then is
        // the message currently shown.
        chatBubbleBg.SetAction(() =>
        {
            Audio.Play("showInfoBubble");
            cellClicked(this);
        });

        var isInfo = message.Type == ChatMessageType.Info;
        ConfigureChatBubble(isInfo, message.FromLocalPlayer);
        Arrange(isInfo, message.FromLocalPlayer);
        // Set on each call, because a reused cell may have shown someone else before. The local
        // player's picture comes from the user; others are looked up if the message carries an id.
        portrait.SetPicture(message.FromLocalPlayer ? Vesker.User.Avatar : null);
        if (!message.FromLocalPlayer && message.FacebookId != null)
            portrait.Show(message.FacebookId);
    }

    void ConfigureChatBubble(bool isInfo, bool isLocalPlayer)
    {
        chatBubbleBg.Skin =
            isInfo ? infoChatBubble
            : isLocalPlayer ? playerChatBubble
            : normalChatBubble;
        chatBodyText.Color = isInfo ? Kit.Ink : Kit.Cream;
        chatBodyText.TextSize = isInfo ? 20 : 23;
        playerLabel.Color =
            isInfo ? Kit.Ink
            : isLocalPlayer ? Kit.Cream
            : Kit.Gold;
        timestampLabel.Color =
            isInfo ? Kit.Ink
            : isLocalPlayer ? Kit.Cream
            : Kit.Lilac;
        portrait.Ring = isLocalPlayer ? AvatarRing.You : AvatarRing.Other;
        portrait.Active = !isInfo;
        gift.Active = isInfo;
    }

    void Arrange(bool isInfo, bool isLocalPlayer)
    {
        var left = isInfo ? GiftRoom : Margin;
        // Room for text once the margins are off: 600 - 104 - 20 = 476 for an announcement, 456 -
        // 20 - 20 = 416 for other messages.
        var widest = (isInfo ? FullWidth : WidestBubble) - left - Margin;
        var body = chatBodyText.Measure(widest);
        var heading = playerLabel.Measure().X + timestampLabel.Measure().X + 24;
        // A bubble is as wide as its text or its heading, whichever is wider, up to the limit.
        // With a body of 100 and a heading of 180.4 the text gets 181 + 2 = 183, and the bubble
        // 223.
        var textWidth = isInfo ? widest : Math.Min(widest, MathF.Ceiling(Math.Max(body.X, heading)) + 2);
        var width = left + textWidth + Margin;
        // A body 27.5 high gives 34 + 27.5 + 13, rounded up to 75. An announcement is at least 100
        // high, as its gift reaches down to 88.
        var height = Math.Max(isInfo ? 100 : 0, MathF.Ceiling(BodyTop + body.Y + 13));

        // The row keeps the full width whatever the bubble measures, so that bubbles can be set
        // against either side of it.
        Place = Centre(FullWidth, height);
        playerLabel.Place = At(left, 10, textWidth - timestampLabel.Measure().X - 12, 24);
        chatBodyText.Place = At(left, BodyTop, textWidth, body.Y + 2);
        // Other bubbles stand 74 in from their side, which leaves room for the portrait of 64 and
        // a gap of 10.
        chatBubbleBg.Place =
            isInfo ? Fill()
            : isLocalPlayer ? FromRight(PortraitRoom, 0, width, height)
            : At(PortraitRoom, 0, width, height);
        portrait.Place = isLocalPlayer ? FromBottomRight(0, 0, 64, 64) : FromBottom(0, 0, 64, 64);
    }
}
