/*
 * Reports what the player does in an event's room, from entering it to paying hard currency for a
 * conversion. The clicks go straight to SendUi with the event in source_sink, while the conversion
 * is a debit that carries event_class and event_reference instead. EventRoomEnter has the only
 * branching: it adds category counts when the stage is content restricted and the player has a
 * participation.
 */
namespace Brindlex.GameAnalytics;

// The themed and the speed room.
public static partial class BrindlexLogger
{
    public static void EventRoomEnter(Event? timed) =>
        Safely(() =>
        {
            var source = ("source_sink", (object?)timed.LoggingReference());
            // The pattern also fails for a null event or a null stage, so timed can be used
            // without a check below this block. The participation has to exist before the helper
            // is built from the reference.
            if (
                timed is not { Stage.ContentRestricted: true }
                || !PlayerEventParticipationStore.Exists(timed.Reference)
            )
            {
                SendUi("event_room_enter", source);
                return;
            }
            var pot = new CategoryPurchaseHelper(timed.Reference, avoidInitialClaim: true);
            // An unclaimed pot is counted as if it were already taken: its amount moves from the
            // unowned categories to the available ones. With 3 available, 5 unowned and a
            // claimable pot of 2, tier is 5 and clue_num is 3; without a claimable pot they stay 3
            // and 5. Max keeps clue_num at 0 when the pot is larger than what remains.
            var due = pot.IsClaimable ? pot.SinglePotAmount : 0;
            var unowned = pot.IsClaimable
                ? Math.Max(0, pot.UnownedCategoriesRemaining - due)
                : pot.UnownedCategoriesRemaining;
            SendUi("event_room_enter", source, ("tier", pot.CategoriesAvailable + due), ("clue_num", unowned));
        });

    public static void EventRoomInfoButtonClick(string? reference) =>
        SendUi("event_room_info_button_click", ("source_sink", reference));

    public static void EventRoomCloseButtonClick(Event? timed) =>
        SendUi("event_room_close_button_click", ("source_sink", timed.LoggingReference()));

    public static void EventRoomLeaderboardButtonClick(Event? timed, string leaderboardType) =>
        SendUi(
            "event_room_leaderboard_button_click",
            ("source_sink", timed.LoggingReference()),
            ("leaderboard_type", leaderboardType)
        );

    public static void EventRoomBetButtonClick(Event? timed, int betIndex) =>
        SendUi("event_room_bet_button_click", ("source_sink", timed.LoggingReference()), ("bet_type", betIndex));

    public static void ConvertToThemedCategories(Event? timed, int cost, string purchaseReference) =>
        Safely(() =>
            Debit(
                    "convert_to_themed_categories",
                    Item.HARD_CURRENCY,
                    cost,
                    purchaseReference,
                    ("event_class", timed.ClassLoggingReference()),
                    ("event_reference", timed.LoggingReference())
                )
                .Dispatch()
        );
}
