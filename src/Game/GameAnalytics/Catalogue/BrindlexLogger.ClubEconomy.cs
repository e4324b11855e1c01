/*
 * Reports a club's goals, levels, bonus games, shop purchases and cash donations. Progress goes
 * out as "clubs" events through SendClubs, while items gained or spent are built with Credit or
 * Debit and then dispatched. Requests, purchases and donations read the player's current club from
 * PlayerClub.Details and send nothing when there is none. Since they read live club values, what
 * they report depends on whether they are called before or after the club is changed.
 */
namespace Brindlex.GameAnalytics;

// A club's goals, bonus games, shop and bank.
public static partial class BrindlexLogger
{
    /// <summary>
    /// The current game's id travels as "match_id" here, whereas the bonus game events use
    /// "game_id".
    /// </summary>
    public static void ClubGoalProgress(int clubLevel, long progress, int goalId, string? goalReference) =>
        SendClubs(
            "quest_progress",
            ("club_level", clubLevel),
            ("amount", progress),
            ("tier", goalId),
            ("name", goalReference),
            ("match_id", Held.GameId)
        );

    public static void ClubGoalCompleted(int clubLevel, long requirement, int goalId, string? goalReference) =>
        SendClubs(
            "quest_complete",
            ("club_level", clubLevel),
            ("amount", requirement),
            ("tier", goalId),
            ("name", goalReference)
        );

    public static void ClubLevelUp(int clubLevel) => SendClubs("club_level_up", ("club_level", clubLevel));

    public static void ClubXpReceive(int clubLevel, long xp, string? goalReference) =>
        ClubItemReceive(clubLevel, ClubItem.CLUB_XP, xp, goalReference);

    public static void ClubCashReceive(int clubLevel, long cash, string? bonusGameReference) =>
        ClubItemReceive(clubLevel, ClubItem.CLUB_CASH, cash, bonusGameReference);

    /// <summary>
    /// The shared path for club XP and club cash as well as other items; the source may be null
    /// when no goal or game is known.
    /// </summary>
    public static void ClubItemReceive(int clubLevel, string item, long amount, string? source) =>
        Credit("club_item_receive", item, amount, source, ("club_level", clubLevel)).Dispatch();

    /// <summary>
    /// "quantity" is what was contributed and "amount" is the total needed: 30 points towards 200
    /// send 30 and 200.
    /// </summary>
    public static void ClubBonusGameUnlockContribution(
        int clubLevel,
        long points,
        long requirement,
        int bonusGameId,
        string? gameReference
    ) =>
        SendClubs(
            "bonus_game_unlock_contribution",
            ("club_level", clubLevel),
            ("amount", requirement),
            ("item", "club_activity_points"),
            ("quantity", points),
            ("tier", bonusGameId),
            ("stage_reference", gameReference),
            ("game_id", Held.GameId)
        );

    public static void ClubBonusGameUnlocked(int bonusGameId, long requirement, int clubLevel, string? gameReference) =>
        SendClubs(
            "bonus_game_unlock",
            ("tier", bonusGameId),
            ("amount", requirement),
            ("club_level", clubLevel),
            ("stage_reference", gameReference)
        );

    public static void ClubBonusGameEntered(long playerScore, string? gameReference) =>
        SendUi("club_bonus_game_enter", ("player_score", playerScore), ("stage_reference", gameReference));

    /// <summary>
    /// "status" tells only whether time ran out, and "answer_correct" is sent beside it, so a wrong
    /// answer given in time is "complete" with false.
    /// </summary>
    public static void ClubBonusGameActionComplete(
        int clubLevel,
        int bonusGameId,
        string? gameReference,
        string subject,
        bool correct,
        bool timedOut,
        string? category,
        string? question,
        int price
    ) =>
        SendClubs(
            "bonus_game_action_complete",
            ("club_level", clubLevel),
            ("tier", bonusGameId),
            ("stage_reference", gameReference),
            ("game_id", Held.GameId),
            ("collectible_reference", subject),
            ("answer_correct", correct),
            ("status", timedOut ? "timeout" : "complete"),
            ("category_reference", category),
            ("question_reference", question),
            ("question_price", price)
        );

    public static void ClubBonusGameCompleted(int bonusGameId, int clubLevel, string? gameReference) =>
        SendClubs(
            "bonus_game_complete",
            ("tier", bonusGameId),
            ("club_level", clubLevel),
            ("stage_reference", gameReference)
        );

    /// <param name="playerScore">Not sent.</param>
    public static void ClubBonusGameCompletedUI(long playerScore, string? gameReference) =>
        SendUi("club_bonus_game_complete", ("stage_reference", gameReference));

    public static void ClubRequest(string itemReference)
    {
        if (PlayerClub.Details is not { } club)
            return;
        // One is added to count the request being made: after 2 earlier requests, 3 is sent. This
        // holds only if the call comes before the club's own count goes up.
        SendUi(
            "club_item_request_button_click",
            ("points_earned", club.GetItemRequestCount(itemReference) + 1),
            ("name", itemReference),
            ("club_level", club.Level)
        );
    }

    /// <summary>Its "amount" is the bank's cash after the purchase, not the item's cost.</summary>
    public static void ClubPurchase(ClubItem item)
    {
        if (PlayerClub.Details is not { } club)
            return;
        // The capacity, cash and request count are read from the club as it stands, so the
        // purchase must already be applied to PlayerClub.Details for the cash to be the balance
        // left.
        Debit(
                "club_shop_purchase",
                ClubItem.CLUB_CASH,
                item.Cost,
                item.Reference,
                ("club_level", club.Level),
                ("tier", club.Bank.Capacity),
                ("amount", club.Bank.Cash),
                ("points_earned", club.GetItemRequestCount(item.Reference))
            )
            .Dispatch();
        // Capacity items send a further event with the new limit, which is also read from the club
        // and so needs the purchase to have been applied. Other item types end with the debit.
        if (item.ItemType == ClubItem.TYPE_INCREASE_BANK_CAPACITY)
            ClubBankCapacityIncrease(club.Bank.Capacity);
        if (item.ItemType == ClubItem.TYPE_INCREASE_CLUB_CAPACITY)
            ClubCapacityIncrease(club.Capacity);
    }

    public static void ClubBankCapacityIncrease(long capacity) =>
        SendClubs("club_bank_capacity_increase", ("tier", capacity));

    public static void ClubCapacityIncrease(int capacity) => SendClubs("club_capacity_increase", ("tier", capacity));

    public static void ClubCashDonateAndReceive(int donation) =>
        Safely(() =>
        {
            if (PlayerClub.Details is not { } club)
                return;
            // The place of the donation among the amounts offered at this club level, counted from
            // 1. With 100, 500 and 1000 on offer, 500 gives 2; an amount not listed gives 0,
            // because IndexOf returns -1.
            var position = ClubLevelStore.Get(club.Level).BankDonationAmounts.IndexOf(donation) + 1;
            // The bank takes no more than it has room for: a donation of 500 with 200 left counts
            // as 200 received. The room is read now, so calling this after the bank has been
            // filled would report too little.
            var received = Math.Min(club.Bank.RemainingCapacity, donation);
            // The player pays the whole donation even when the bank takes only part of it, so the
            // debit holds the full amount and "points_earned" holds what was received.
            Debit(
                    "convert_to_club_cash",
                    "soft_currency",
                    donation,
                    "donation",
                    ("bet_type", position),
                    ("club_level", club.Level),
                    ("points_earned", received),
                    ("club_identifier", club.Id)
                )
                .Dispatch();
            // The other half of the exchange, in club cash. Here "points_earned" is the bank's
            // cash and "cash_spent" is the amount received, so the same key means something
            // different from the debit above.
            Credit(
                    "club_item_receive",
                    ClubItem.CLUB_CASH,
                    received,
                    "donation",
                    ("bet_type", position),
                    ("club_level", club.Level),
                    ("points_earned", club.Bank.Cash),
                    ("tier", club.Bank.Capacity),
                    ("cash_spent", received),
                    ("club_identifier", club.Id)
                )
                .Dispatch();
        });
}
