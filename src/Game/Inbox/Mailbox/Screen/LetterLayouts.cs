/*
 * Turns a mailbox message into the MailboxLetter that a row displays, with its texts, picture,
 * prize, button and press action. Create picks a layout by message type, then adds the received
 * date and, where the layout set no press action, the claim callback. The layouts share helpers:
 * Worded for fixed translation keys, OwnTitle and OwnBody for keys that the message carries, Prize
 * for the reward. Exceptions are not caught here; MailboxModal logs them, leaves the message out
 * of the list and marks it as read. ShortDailyCalendar stands apart, as it needs no message.
 */
using System.Text.Json;
using static Brindlex.Data.MailboxMessage;
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Inbox;

/// <summary>How one message reads. A key that its type cannot do without throws when it is missing or of the wrong kind.</summary>
sealed class LetterLayouts(MailboxMessage message, MailboxActions actions, Action claim)
{
    /// <summary>
    /// Serves message types that Create does not list, and messages whose own title key is missing
    /// or empty.
    /// </summary>
    const string DefaultTitleKey = "mailbox.admin_message_title";
    const string DefaultBodyKey = "mailbox.admin_message_body";

    static readonly LetterButton seeClub = new("mailbox.club_invite_button");

    JsonElement Data => message.Data;
    /// <summary>
    /// Empty when the message names no club, so the club letters are still built.
    /// </summary>
    string ClubName => Text("club_name");
    string ClubIcon => ClubBadge.PictureOf(Text("club_icon"));

    /// <summary>
    /// Static because no message lies behind this entry. It does not pass through Create either, so
    /// it has to set its own OnPress, and its row shows no date.
    /// </summary>
    public static MailboxLetter ShortDailyCalendar(Action openShortDailyCalendarModal) =>
        Worded(LetterBand.Friends, "mailbox.short_daily_calendar.title", "mailbox.short_daily_calendar.body") with
        {
            Icon = "calendar",
            Button = LetterButton.View,
            OnPress = openShortDailyCalendarModal,
        };

    /// <summary>
    /// A type without a case still gets a letter with the default texts and its prize. A new type
    /// needs a case only if it should look or act differently, but Prize must then be able to read
    /// its data.
    /// </summary>
    public MailboxLetter Create()
    {
        var letter = message.MessageType switch
        {
            MessageTypes.LeaderboardReward => LeaderboardReward(),
            MessageTypes.Admin => Notice(),
            MessageTypes.AdminGrantItem or MessageTypes.DeepLinkingReward => Grant(),
            MessageTypes.SoftCurrencyPurchase or MessageTypes.Iap => Receipt(
                "purchase.unclaimed",
                "mailbox.iap_message_body"
            ) with
            {
                Prize = Prize(),
            },
            MessageTypes.IapSubscription => Subscription(),
            MessageTypes.IapDrip => Drip(),
            MessageTypes.NoAdsLto => Receipt("no_ads_lto.mailbox_title", "no_ads_lto.mailbox_body") with
            {
                Button = LetterButton.Dismiss,
            },
            MessageTypes.LeagueReward => LeagueReward(),
            MessageTypes.FbConnectReward => ConnectReward(),
            MessageTypes.PromptForFbConnect => ConnectPrompt(),
            MessageTypes.FriendInviteReward => FriendInviteReward(),
            MessageTypes.FriendChallenge => FriendChallenge(),
            MessageTypes.ClubGiftBoxReward => ClubGiftBox(),
            MessageTypes.ClubInvitation => ClubInvitation(),
            MessageTypes.ClubLBReward => ClubLeaderboardResult(),
            MessageTypes.ClubLtoReward => ClubOfferGift(),
            MessageTypes.HelpshiftConversation => SupportReply(),
            MessageTypes.ChurnedReward => ReturningPlayersGift(),
            MessageTypes.Sweepstakes => Sweepstakes(),
            MessageTypes.SponsoredReward => SponsoredReward(),
            _ => Worded(LetterBand.Show, DefaultTitleKey, DefaultBodyKey) with { Prize = Prize() },
        };
        // A layout's own OnPress wins, and the others get claim, which leads to
        // MailboxModal.OpenMailboxMessage. A notice with a Dismiss button, for example, sets no
        // OnPress, so pressing it takes the same way as a claim, and the modal decides by type
        // what happens.
        return letter with { Received = message.ReceivedDate, OnPress = letter.OnPress ?? claim };
    }

    /// <summary>
    /// The parameters go into the body only; a title that needs one has to be translated by its
    /// layout.
    /// </summary>
    static MailboxLetter Worded(LetterBand band, string titleKey, string bodyKey, params object[] bodyParameters) =>
        new(band, GetTranslation(titleKey), GetTranslation(bodyKey, bodyParameters));

    static MailboxLetter Receipt(string titleKey, string bodyKey) =>
        Worded(LetterBand.Receipt, titleKey, bodyKey) with
        {
            Icon = "trolley",
        };

    /// <summary>
    /// Meant for keys a letter can do without, since the fallback is an empty string. Where a
    /// layout cannot go on without a value it uses GetProperty, which throws when the key is
    /// missing.
    /// </summary>
    string Text(string key) => Data.SafeGetString(key, "");

    string OwnTitle(params object[] parameters) =>
        GetTranslation(OwnKey("title_translation_key", DefaultTitleKey), parameters);

    string OwnBody(params object[] parameters) =>
        GetTranslation(OwnKey("body_translation_key", DefaultBodyKey), parameters);

    /// <summary>
    /// An empty key counts as a missing one, so both lead to the default text.
    /// </summary>
    string OwnKey(string field, string otherwise) => Text(field) is { Length: > 0 } key ? key : otherwise;

    /// <summary>
    /// Gives null for a quantity of zero or less, and the row then shows no prize and a wider body.
    /// Soft currency is written as cash, and all its digits go along only where the cash form would
    /// cut some off. Other rewards show their digits with commas and have nothing to expand.
    /// </summary>
    LetterPrize? Prize()
    {
        var reward = message.CastData<MailboxReward>();
        if (reward.Quantity <= 0)
            return null;
        // The icon registered for the item comes first, and the reward's own icon fills in where
        // there is none.
        var icon = ItemIcons.For(reward.Reference) ?? reward.RewardIcon();
        var digits = TextFormatter.Commas(reward.Quantity);
        if (reward.Reference != Item.SOFT_CURRENCY)
            return new(icon, digits);
        return new(
            icon,
            TextFormatter.Cash(reward.Quantity),
            TextFormatter.WouldTruncateCash(reward.Quantity) ? digits : null
        );
    }

    /// <summary>
    /// The type and the final rank are required and throw when missing. The stage reference is
    /// optional, since not every board belongs to a stage.
    /// </summary>
    MailboxLetter LeaderboardReward()
    {
        var type =
            Data.GetProperty("leaderboard_type").GetString() ?? throw new InvalidValueException("No leaderboard type.");
        var rank = Data.GetProperty("final_rank").GetInt32();
        var stage = StageStore.Get(Text("stage_reference"));
        // A known stage lends the board its name. Otherwise a translation key is put together,
        // which ends in the type, or in the stage reference for the club bonus game board. With
        // that type and the reference "abc", the key is "leaderboards.titles.abc".
        var board =
            stage?.Name
            ?? GetTranslation(
                "leaderboards.titles."
                    + (type == LeaderboardType.CLUB_BONUS_GAME_LEADERBOARD ? Text("stage_reference") : type)
            );
        return new(
            LetterBand.Ranks,
            GetTranslation("mailbox.leaderboard_message_title", board),
            GetTranslation("mailbox.leaderboard_message_body", TextFormatter.LeaderboardPlace(rank))
        )
        {
            // Falls through from the stage's icon to the rank's icon to the trophy, so a stage
            // without an icon still gets a picture.
            Icon = stage?.ThemedStageIcon() ?? Tollver.LeaderboardRankIcon(rank, type) ?? "trophy",
            Prize = Prize(),
        };
    }

    /// <summary>
    /// The title and the badge come from the previous tier, the body from the final rank. The gift
    /// box appears if there is a reward for the tier, for the rank or for both. A press goes
    /// straight to the season results modal, which is given the message, and does not pass through
    /// claim.
    /// </summary>
    MailboxLetter LeagueReward()
    {
        var results = message.CastData<LeagueMailboxData>();
        var title = GetTranslation(
            "mailbox.league_leaderboard_message_title",
            LeagueHelper.GetTierName(results.PreviousTier)
        );
        var body = GetTranslation(
            "mailbox.league_leaderboard_message_body",
            TextFormatter.LeaderboardPlace(results.FinalRank)
        );
        return new(LetterBand.Ranks, title, body)
        {
            Icon = LeagueHelper.GetBadgeForTier(results.PreviousTier),
            GiftBox = results.TierReward != null || results.RankReward != null ? GiftBoxLook.League : null,
            Button = LetterButton.GiftBox,
            OnPress = () => actions.OpenLeagueSeasonResultsModal(message),
        };
    }

    /// <summary>
    /// The mere presence of club_action makes it a club letter, whatever its value. Only then does
    /// the body receive the club's name.
    /// </summary>
    MailboxLetter Notice() =>
        Data.ContainsKey("club_action")
            ? new(LetterBand.Club, OwnTitle(), OwnBody(ClubName)) { Icon = ClubIcon, Button = LetterButton.Dismiss }
            : new(LetterBand.Show, OwnTitle(), OwnBody()) { Button = LetterButton.Dismiss };

    /// <summary>
    /// Stricter than OwnTitle and OwnBody, which would quietly use the default texts: a grant
    /// without either key throws and gets no row. Only presence is tested, so a key that is there
    /// but empty still leads to the default.
    /// </summary>
    MailboxLetter Grant()
    {
        if (!Data.ContainsKey("title_translation_key") || !Data.ContainsKey("body_translation_key"))
            throw new InvalidValueException("A grant lacks the keys of its texts.");
        return new(LetterBand.Show, OwnTitle(), OwnBody()) { Prize = Prize() };
    }

    MailboxLetter Subscription() =>
        Receipt("purchase.new_subscription", "mailbox.iap_subscription_message_body") with
        {
            Prize = Prize(),
            Button = LetterButton.Dismiss,
        };

    /// <summary>
    /// The joined delegates run in order, so the message is marked as read before OpenShop closes
    /// the mailbox. This letter does not use claim, so the marking has to happen here.
    /// </summary>
    MailboxLetter Drip() =>
        Receipt("zd_gb_drip.mailbox_title", "zd_gb_drip.mailbox_body") with
        {
            Button = new("zd_gb_drip.mailbox_button", Pays: true),
            OnPress = message.MarkAsReadAndSeen + actions.OpenShop,
        };

    MailboxLetter ConnectReward() =>
        Worded(
            LetterBand.Friends,
            "incentivized_fb_connect.reward_message.title",
            "incentivized_fb_connect.reward_message.body"
        ) with
        {
            Icon = GreenRoomLook.Mark,
            Prize = Prize(),
        };

    /// <summary>
    /// The quantity is used twice, as a parameter of the body and as the prize beside it. A press
    /// starts the Facebook sign-in and claims nothing.
    /// </summary>
    MailboxLetter ConnectPrompt() =>
        Worded(
            LetterBand.Friends,
            "incentivized_fb_connect.connect_prompt_message.title",
            "incentivized_fb_connect.connect_prompt_message.body",
            message.CastData<MailboxReward>().Quantity
        ) with
        {
            Icon = GreenRoomLook.Mark,
            Prize = Prize(),
            Button = LetterButton.Connect,
            OnPress = actions.SignInToFacebook,
        };

    /// <summary>
    /// The count of friends falls back to 0 and cannot keep the letter from being built.
    /// </summary>
    MailboxLetter FriendInviteReward() =>
        Worded(
            LetterBand.Show,
            "mailbox.friend_invite_reward_message_title",
            "mailbox.friend_invite_reward_message_body",
            Data.SafeGetInt("friend_count", 0)
        ) with
        {
            Icon = "handshake",
            Prize = Prize(),
        };

    /// <summary>
    /// The friend's name has to be fetched, so the letter first reads "Friend" and carries Naming
    /// along in Names. The row calls Naming again when the name arrives: for "Ana" it translates
    /// both texts with "Ana" and keeps everything else.
    /// </summary>
    MailboxLetter FriendChallenge()
    {
        var friend = Text("recipient_facebook_id");
        var unnamed = new MailboxLetter(LetterBand.Friends, "", "")
        {
            CrownedFriend = friend,
            Button = new("challenge_mode.challenge_friends_button"),
            Names = (friend, Naming),
        };
        return Naming(unnamed, "Friend");

        static MailboxLetter Naming(MailboxLetter letter, string name) =>
            letter with
            {
                Title = GetTranslation("mailbox.friend_challenge_message_title", name),
                Body = GetTranslation("mailbox.friend_challenge_message_body", name),
            };
    }

    /// <summary>
    /// The logging source doubles as the key by which GiftBoxLook finds the pictures of the box.
    /// The press falls back to claim, which shows the gift modal for this type.
    /// </summary>
    MailboxLetter ClubGiftBox() =>
        new(LetterBand.Club, OwnTitle(ClubName), OwnBody(ClubName))
        {
            Icon = ClubIcon,
            GiftBox = Text("logging_source"),
            Button = LetterButton.GiftBox,
        };

    /// <summary>
    /// The body stays empty until the name of the referer is known, because the text cannot be
    /// worded without it. The title needs only the club's name and is there from the start.
    /// </summary>
    MailboxLetter ClubInvitation() =>
        new(LetterBand.Club, OwnTitle(ClubName), "")
        {
            Icon = ClubIcon,
            Button = seeClub,
            Names = (Text("referer_facebook_id"), (letter, name) => letter with { Body = OwnBody(name, ClubName) }),
        };

    /// <summary>
    /// The quantity and the reference are read only for a win, so a lost result may lack them. A
    /// win at rank 3 with quantity 5 gives the body 3, 5 and the translated name of the reward; a
    /// loss at rank 3 gives it only the 3 and shows no prize.
    /// </summary>
    MailboxLetter ClubLeaderboardResult()
    {
        var won = Data.GetProperty("club_won").GetBoolean();
        var rank = Data.GetProperty("rank").GetInt32();
        var body = won
            ? OwnBody(
                rank,
                Data.GetProperty("quantity").GetInt32(),
                GetTranslation("clubs." + Data.GetProperty("reference").GetString())
            )
            : OwnBody(rank);
        return new(LetterBand.Club, OwnTitle(ClubName), body)
        {
            Icon = ClubIcon,
            Prize = won ? Prize() : null,
            Button = seeClub,
        };
    }

    /// <summary>
    /// The buyer gets a message too, so the purchaser's id is compared with the player's own to
    /// choose between the two wordings.
    /// </summary>
    MailboxLetter ClubOfferGift()
    {
        var gift = message.CastData<ClubLtoReward>();
        var body =
            gift.PurchaserId == Vesker.User.Id
                ? GetTranslation("mailbox.club_lto.body_self", gift.LtoName)
                : GetTranslation("mailbox.club_lto.body_others", gift.PurchaserName, gift.LtoName);
        return new(LetterBand.Club, GetTranslation("mailbox.club_lto.title", ClubName), body)
        {
            Icon = ClubIcon,
            Prize = Prize(),
            Button = new("mailbox.club_lto.claim_button", Pays: true),
        };
    }

    /// <summary>
    /// Claim comes first and opens the message. If that fails, OpenMailboxMessage catches the
    /// exception, so the conversation is still shown.
    /// </summary>
    MailboxLetter SupportReply() =>
        Worded(LetterBand.Show, "helpshift.mailbox_message_title", "helpshift.mailbox_message_body") with
        {
            Icon = "wrench",
            Button = LetterButton.ContactUs,
            OnPress = claim + actions.OpenHelpshiftConversation,
        };

    /// <summary>
    /// Sets no OnPress, so claim leads to the modal for returning players' gift boxes.
    /// </summary>
    MailboxLetter ReturningPlayersGift() =>
        new(LetterBand.Club, OwnTitle(), OwnBody())
        {
            GiftBox = GiftBoxLook.ReturningPlayer,
            Button = LetterButton.GiftBox,
        };

    /// <summary>
    /// What the letter offers depends on whether a sweepstakes event runs while the row is being
    /// built. If one does, the button views that very event; if not, it dismisses the letter, and
    /// the null OnPress makes Create put claim in its place. The ticket prize is shown only for an
    /// amount above zero.
    /// </summary>
    MailboxLetter Sweepstakes()
    {
        var notice = message.CastData<SweepstakesMailboxMessageData>();
        var running = SweepstakesStore.GetActiveSweepstakesEvent();
        return Worded(
            LetterBand.Show,
            "sweepstakes.mailbox_title",
            notice.MessageBodyTranslationKey ?? DefaultBodyKey
        ) with
        {
            Icon = "tickets",
            Prize = notice.RewardAmount > 0 ? new("ticket", TextFormatter.Cash(notice.RewardAmount)) : null,
            Button = running == null ? LetterButton.Dismiss : LetterButton.View,
            OnPress =
                running == null
                    ? null
                    : () =>
                    {
                        // Claim is bypassed on this path, so the message must be marked as read
                        // here.
                        message.MarkAsReadAndSeen();
                        actions.OpenSweepstakesModal(running);
                    },
        };
    }

    /// <summary>
    /// The amount is left empty on purpose: the prize is a picture only, and the row draws it at 80
    /// by 80 instead of 52 by 52 when it finds an empty amount.
    /// </summary>
    MailboxLetter SponsoredReward()
    {
        var sponsored = EventStore.Get(Text("event_reference"));
        return new(LetterBand.Club, OwnTitle(), OwnBody())
        {
            Icon = sponsored.SponsorshipMailIcon() ?? "letter",
            Prize = new(sponsored.SponsoredRewardIcon(Text("reward_image_reference")) ?? "gift", ""),
        };
    }
}
