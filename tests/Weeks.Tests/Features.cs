/*
 * Maps each feature to one piece of evidence and looks for it in a diary. NotTakenUp runs
 * WasTakenUp over the whole table, and both only read the diary. The evidence must match a logged
 * transaction type or a counted happening letter for letter: "sweepstakes" is found only because
 * Life counts "evening in a sweepstakes".
 */
namespace Brindlex.Weeks.Tests;

/// <summary>Tells from a diary which features were really used, since a player who gets nowhere finds no fault either.</summary>
public static class Features
{
    // A transaction that the game logs, or a count of the diary's.
    static readonly Dictionary<string, string> Evidence = new()
    {
        ["goals"] = "goal_reward_receive",
        ["calendar"] = "calendar_reward_claim",
        ["spinner"] = "spinner_reward_receive",
        ["mail"] = "giftbox_reward_receive",
        ["advertisements"] = "ads_rewarded_currency_collect",
        ["store"] = "convert_to_hard_currency",
        ["membership"] = "subscription_reward_receive",
        ["bank"] = "tier_bonus_collect",
        ["VIP"] = "vip_levelup_reward_receive",
        ["league"] = "league_reward_receive",
        ["tournament"] = "tournament match",
        ["themed room"] = "themed match",
        ["Turbo room"] = "Turbo match",
        ["jackpot room"] = "jackpot match",
        ["streak room"] = "streak match",
        ["mountains"] = "event_tier_reward_claim",
        ["generators"] = "event_slot_reward_claim",
        ["sweepstakes"] = "evening in a sweepstakes",
        ["club presents"] = "club_reward_claim",
        ["club bank"] = "convert_to_club_cash",
        ["club board"] = "club board",
        ["club chat"] = "chat",
        ["Green Room"] = "fb_incent_reward_claim",
        ["challenges"] = "challenge_reward_receive",
        ["decorations"] = "evening with a decoration",
    };

    public static IEnumerable<string> NotTakenUp(Diary diary) =>
        Evidence.Keys.Where(feature => !WasTakenUp(feature, diary));

    /// <summary>
    /// Either source is enough, so the table need not say which one it means. A feature that is not
    /// in the table throws KeyNotFoundException.
    /// </summary>
    public static bool WasTakenUp(string feature, Diary diary) =>
        diary.Transactions.Contains(Evidence[feature]) || diary.Counts.ContainsKey(Evidence[feature]);
}
