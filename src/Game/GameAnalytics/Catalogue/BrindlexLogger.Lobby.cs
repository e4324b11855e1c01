/*
 * Reports the screens, buttons and popups a player meets outside a match as UI events. The methods
 * are thin wrappers that fix the event name and field keys and pass them to SendUi, some by way of
 * SendNamed, which builds the event name from a prefix and a suffix. Entering the lobby also
 * clears the shared Held.GameId, which the match and progression events read. Opening a mailbox
 * message can write a credit as well, so that method does more than report a click.
 */
namespace Brindlex.GameAnalytics;

// What the player looks at and presses outside a match.
public static partial class BrindlexLogger
{
    /// <summary>
    /// The name is the front part of the event name, so "shop" gives "shop_modal_appear".
    /// ModalHidden needs the same name for the two events to pair up.
    /// </summary>
    public static void ModalShown(string? name) => SendNamed(name, "_modal_appear");

    public static void ModalHidden(string? name) => SendNamed(name, "_modal_dismiss");

    public static void ButtonClick(string? name) => SendNamed(name, "_click");

    /// <summary>
    /// Joins name and suffix into the event name. A null or empty name sends nothing, since the
    /// suffix alone would not tell which control was meant; LobbyNavBarCellClicked relies on this
    /// to drop panels.
    /// </summary>
    static void SendNamed(string? name, string suffix)
    {
        if (!string.IsNullOrEmpty(name))
            SendUi(name + suffix);
    }

    public static void LobbyScreenEnter()
    {
        // The player has left the match, so its id must not stay on later events. Methods that
        // read Held.GameId get null from here until it is set again.
        Held.GameId = null;
        SendUi("lobby_screen_enter");
    }

    /// <summary>
    /// Maps the panel to a stable name, so Store gives "tab_store_button_click". Panels not listed
    /// map to null, which SendNamed ignores; a new tab needs an arm here before its clicks show up.
    /// </summary>
    public static void LobbyNavBarCellClicked(LobbyPanelName panel) =>
        SendNamed(
            panel switch
            {
                LobbyPanelName.Store => "tab_store",
                LobbyPanelName.Rewards => "tab_reward",
                LobbyPanelName.SocialChallenges => "tab_challenge",
                _ => null,
            },
            "_button_click"
        );

    public static void StoreScreenEnter() => SendUi("store_screen_enter");

    public static void ClubScreenEnter() => SendUi("club_screen_enter");

    public static void MailboxScreenEnter() => SendUi("mailbox_screen_enter");

    public static void CollectibleScreenEnter() => SendUi("collectible_screen_enter");

    public static void CollectibleInfoOverlayDismissed() => SendUi("collectible_info_button_dismiss");

    public static void UpgradeAllCollectiblesButtonClicked() => SendUi("collectible_upgrade_all_button_clicked");

    public static void FaqScreenEnter() => SendUi("faq_screen_enter");

    public static void LeaderboardSummaryScreenEnter() => SendUi("leaderboard_summary_screen_enter");

    public static void NativeAchievementButtonClicked() => SendUi("native_achievement_button_click");

    public static void HardCurrencyPlusButtonClicked() => SendUi("hard_currency_store_button_click");

    public static void SoftCurrencyPlusButtonClicked() => SendUi("soft_currency_store_button_click");

    public static void ChallengeEnergyPlusButtonClicked() => SendUi("challenge_energy_store_button_click");

    public static void LevelCarouselDismiss() => SendUi("level_carousel_dismiss");

    public static void EventsCarouselEnter() => SendUi("events_carousel_enter");

    public static void ContactUsButtonClicked() => SendUi("contact_us_button_click");

    public static void LobbyEventBannerView(string eventReference) =>
        SendUi("lobby_event_banner_view", ("source_sink", eventReference));

    /// <summary>
    /// The reference is under "event_reference" here but under "source_sink" in
    /// LobbyEventBannerView, and the event names start differently too. A query that compares views
    /// with clicks has to allow for both.
    /// </summary>
    public static void LobbyEventBannerClick(string eventReference) =>
        SendUi("collection_event_banner_click", ("event_reference", eventReference));

    public static void EventRoomJoinButtonClick(string? reference) =>
        SendUi("event_room_join_button_click", ("source_sink", reference));

    /// <summary>
    /// Also the way out for TournamentPlayButtonClick, which passes the tournament's logging
    /// reference.
    /// </summary>
    public static void EventRoomPlayButtonClick(string? reference) =>
        SendUi("event_room_play_button_click", ("source_sink", reference));

    public static void LimitedTimeRoomUnlocked(string stage) =>
        SendUi("limited_time_room_unlocked", ("stage_reference", stage));

    public static void MusicSettingToggled(bool on) => SendUi("music_toggle_button_click", ("music_status", on));

    public static void SfxSettingToggled(bool on) => SendUi("sfx_toggle_button_click", ("sfx_status", on));

    public static void NotificationMessageAppear(string messageId) =>
        SendUi("notification_message_appear", ("name", messageId));

    public static void NotificationMessageClick(string messageId, string status) =>
        SendUi("notification_message_click", ("name", messageId), ("status", status));

    /// <summary>
    /// The message id travels under "mail_type", the key that MailView uses for a type.
    /// </summary>
    public static void InboxPopupView(string messageId) => SendUi("swrve_view", ("mail_type", messageId));

    public static void InboxPopupDismiss(string messageId) => SendUi("swrve_click", ("mail_type", messageId));

    /// <summary>
    /// Takes the finished mail type, which may be null. The overload for a whole message works out
    /// that value and ends here.
    /// </summary>
    public static void MailboxMessageOpen(string? mailType) =>
        SendUi("mailbox_claim_button_click", ("mail_type", mailType));

    /// <summary>
    /// Derives the mail type from the message and passes it to the string overload, so this does
    /// not call itself.
    /// </summary>
    public static void MailboxMessageOpen(MailboxMessage message) =>
        Safely(() =>
        {
            // Churned-player rewards are credited on opening. LogMailboxMessageRewardClaimed has
            // no case for this message type, and adding one there would count the goods twice.
            if (message.MessageType == MailboxMessage.MessageTypes.ChurnedReward)
                AdminRewardReceive(message.Rewards, "churned_player_reward");
            // A club invitation reports the club id in place of a type, so club 42 is logged as
            // "42". A churned reward reports null, and other messages report their type string.
            MailboxMessageOpen(
                message.MessageType switch
                {
                    MailboxMessage.MessageTypes.ClubInvitation => $"{message.CastData<ClubInvite>().ClubId}",
                    MailboxMessage.MessageTypes.ChurnedReward => null,
                    _ => message.MessageTypeString,
                }
            );
        });

    public static void NativeLeaderboardButtonClicked(int rank, int playerScore) =>
        SendUi("native_leaderboard_button_click", ("rank", rank), ("player_score", playerScore));

    /// <summary>
    /// The flag only chooses between "self" and "other"; the id is sent in both cases.
    /// </summary>
    public static void ProfileModalOpen(bool isPlayer, string? id) =>
        SendUi("player_profile_modal_appear", ("type", isPlayer ? "self" : "other"), ("name", id));

    public static void MailView(string mailType) => SendUi("mail_view", ("mail_type", mailType));

    /// <summary>
    /// Both enum values are turned into text by Snake inside the delegate, so that conversion is
    /// covered by Safely too.
    /// </summary>
    public static void SocialShareButtonClick(SocialSharer.ShareType shareType, ShareableMoment.Location location) =>
        Safely(() => SendUi("social_share_button_click", ("message", Snake(shareType)), ("location", Snake(location))));

    public static void ReviewPromptAppear(string trigger, string source) =>
        SendUi("review_popup_appear", ("trigger", trigger), ("source_sink", source));

    /// <summary>
    /// Carries the same trigger and source fields as ReviewPromptAppear, so a choice can be matched
    /// to the prompt that led to it. Pass the same values to both.
    /// </summary>
    public static void ReviewPromptChoice(string choice, string trigger, string source) =>
        SendUi("review_popup_choice_made", ("trigger", trigger), ("source_sink", source), ("choice_name", choice));

    public static void CustomizeMenuAppear() => SendUi("customize_menu_appear");

    /// <summary>
    /// The amount is how many things were changed while the menu was open, as counted by the
    /// caller.
    /// </summary>
    public static void CustomizeMenuDismiss(int numberChanged) =>
        SendUi("customize_menu_dismiss", ("amount", numberChanged));

    public static void RewardEquip(string title) => SendUi("reward_equip", ("reward_reference", title));

    public static void RewardUnequip(string title) => SendUi("reward_unequip", ("reward_reference", title));

    public static void UnreceivedRewardClick(string title) =>
        SendUi("reward_unreceived_click", ("reward_reference", title));

    public static void ItemAcquiredModalAppear(string type, string item) =>
        SendUi("item_acquired_modal_appear", ("type", type), ("item", item));

    /// <summary>
    /// Closing the modal by equipping the item and closing it without doing so share one event,
    /// told apart by "action_name". Type and item match those of ItemAcquiredModalAppear.
    /// </summary>
    public static void ItemAcquiredModalDisappear(string type, string item, bool equipped) =>
        SendUi(
            "item_acquired_modal_disappear",
            ("type", type),
            ("item", item),
            ("action_name", equipped ? "equip" : "dismiss")
        );
}
