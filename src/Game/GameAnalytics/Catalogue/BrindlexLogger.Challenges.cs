/*
 * Reports what players do on the challenge screens, from opening them to sending a challenge. All
 * but one of the events are plain UI events. The reward for sending goes through Credit instead,
 * because it changes the player's currency.
 */
namespace Brindlex.GameAnalytics;

public static partial class BrindlexLogger
{
    public static void ChallengesScreenEnter() => SendUi("challenge_screen_enter");

    public static void ChallengeInfoButtonClick() => SendUi("challenge_info_button_click");

    public static void ChallengeInfoAppear() => SendUi("challenge_info_appear");

    public static void ChallengeSeeScoresButtonClick() => SendUi("challenge_see_scores_button_click");

    public static void ChallengeCreateButtonClick(string location) =>
        SendUi("challenge_create_button_click", ("location", location), ("game_id", Held.GameId));

    public static void ChallengeSelectFriendsScreenEnter(int friends) =>
        SendUi("challenge_select_friends_screen_enter", ("amount", friends));

    /// <summary>
    /// The flag becomes text: true is sent as "random" and false as "friend".
    /// </summary>
    public static void ChallengeSendButtonClick(int opponents, bool random) =>
        SendUi("challenge_send_button_click", ("amount", opponents), ("type", random ? "random" : "friend"));

    /// <summary>
    /// Credit only builds the event, so the closing Dispatch is needed to send it.
    /// </summary>
    public static void ChallengeSendRewardReceive(int hardCurrency) =>
        Credit("challenge_send_reward_receive", Item.HARD_CURRENCY, hardCurrency, "challenge_friend").Dispatch();
}
