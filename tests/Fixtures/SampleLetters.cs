/*
 * Builds a sample mailbox letter for any message type, for tests that go through them all. Types
 * gives the values to loop over, and Post turns one of them into a letter: ContentOf picks the
 * keys and values for that type, and MailboxMessageStore.Create receives them with a time taken
 * from SystemTime. The contents are pieced together from small dictionaries for goods, texts and
 * club details, all of which are filled by With.
 */
using Brindlex.Data;
using static Brindlex.Data.MailboxMessage;

namespace Brindlex.Fixtures;

/// <summary>A letter of every type, with the keys that its sender gives it.</summary>
public static class SampleLetters
{
    /// <summary>
    /// Stands both for the recipient of a FriendChallenge and for the referer of a ClubInvitation,
    /// so a new value changes both letters.
    /// </summary>
    public const string Friend = "1007";
    public const string Link = "https://sponsor.example/prize";

    /// <summary>
    /// GetValues lists a number once for each name that it has, so Distinct keeps two names for one
    /// number from giving the same letter twice.
    /// </summary>
    public static IEnumerable<MessageTypes> Types =>
        Enum.GetValues<MessageTypes>().Distinct().Except([MessageTypes.Null]);

    /// <summary>Each type has a time of its own, so that no two count as the same letter.</summary>
    public static MailboxMessage Post(MessageTypes type) =>
        MailboxMessageStore.Create(type, ContentOf(type), SystemTime.Now.AddSeconds((int)type - 60));

    /// <summary>
    /// A type without an arm gets empty content instead of an error, so a new type that needs keys
    /// must be given an arm here. Pairs add to the dictionary they follow: LeaderboardReward starts
    /// with the three keys of Goods and gains four, which makes seven.
    /// </summary>
    static Dictionary<string, object> ContentOf(MessageTypes type) =>
        type switch
        {
            MessageTypes.LeaderboardReward => With(
                Goods("soft_currency", 12_345),
                ("leaderboard_type", "all_time"),
                ("stage_reference", "egypt"),
                ("final_rank", 2),
                ("leaderboard_id", 1)
            ),
            MessageTypes.Admin => Texts("", "mailbox.admin_message_body"),
            MessageTypes.SoftCurrencyPurchase => With(Goods("soft_currency", 50_000), ("iap_reference", "p_007")),
            MessageTypes.Iap => With(Goods("hard_currency", 100), ("iap_reference", "p_001")),
            MessageTypes.AdminGrantItem => With(Goods("challenge_energy", 2), [.. Texts("", "").Select(Pair)]),
            MessageTypes.DeepLinkingReward => With(
                Goods("regular_spinner_token", 3),
                [
                    .. Texts("mailbox.deep_link_reward_message_title", "mailbox.deep_link_reward_message_body")
                        .Select(Pair),
                ]
            ),
            MessageTypes.SocialChallengeReward or MessageTypes.PromptForFbConnect or MessageTypes.FbConnectReward =>
                Goods("hard_currency", 20),
            MessageTypes.FriendInviteReward => With(
                Goods("hard_currency", 25),
                ("friend_count", 5),
                ("invite_reward_reference", "invite_5")
            ),
            MessageTypes.FriendChallenge => With([], ("recipient_facebook_id", Friend)),
            MessageTypes.ClubInvitation => With(
                FromClub("mailbox.club_invite_title", "mailbox.club_invite_body"),
                ("club_id", 1),
                ("referer_facebook_id", Friend)
            ),
            MessageTypes.ClubGiftBoxReward => With(
                FromClub("mailbox.club_perk_title", "mailbox.club_perk_body.soft_currency_perk"),
                ("logging_source", "soft_currency_perk"),
                (
                    "rewards",
                    new[]
                    {
                        Goods("soft_currency", 2500),
                        Goods("hard_currency", 15),
                        Goods("challenge_energy", 2),
                        Finds("music", 3),
                        Finds("animals", 2),
                    }
                )
            ),
            MessageTypes.ClubLtoReward => With(
                Goods("hard_currency", 30),
                ("club_name", "Fox Den"),
                ("purchaser_name", "Otis"),
                ("lto_name", "a round of gems"),
                ("offer_reference", "round")
            ),
            MessageTypes.ClubLBReward => With(
                FromClub("mailbox_title.club_leaderboard_reward", "mailbox_body.club_leaderboard_reward"),
                [.. Goods("club_cash", 500).Select(Pair), ("club_won", true), ("rank", 3)]
            ),
            MessageTypes.Sweepstakes => With(
                [],
                ("reward_amount", 40),
                ("message_body_translation_key", "sweepstakes.mailbox_reward_message")
            ),
            MessageTypes.SponsoredReward => With(
                Texts("", ""),
                ("event_reference", "sponsored_event"),
                ("hyperlink", Link)
            ),
            MessageTypes.ChurnedReward => With(
                Goods("hard_currency", 25),
                [.. Texts("mailbox_title.churned_reward", "mailbox_body.churned_reward").Select(Pair)]
            ),
            MessageTypes.LeagueReward => With(
                [],
                ("final_rank", 3),
                ("previous_tier", 2),
                ("new_tier", 3),
                ("reward_reference", "hard_currency"),
                ("reward_quantity", 15)
            ),
            MessageTypes.IapSubscription or MessageTypes.IapDrip or MessageTypes.NoAdsLto => With(
                [],
                ("iap_reference", "p_001")
            ),
            _ => [],
        };

    /// <summary>
    /// The quantity is boxed as an int, and the reward type is "Item" unless a caller overwrites
    /// it, as Finds does.
    /// </summary>
    static Dictionary<string, object> Goods(string item, int quantity) =>
        With([], ("reward_type", "Item"), ("reference", item), ("quantity", quantity));

    /// <summary>
    /// Relies on With replacing a key that is already there. Finds("music", 3) takes reference
    /// "music" and quantity 3 from Goods, then turns "Item" into "Collectible" and adds an object
    /// at level 1.
    /// </summary>
    static Dictionary<string, object> Finds(string subject, int quantity) =>
        With(Goods(subject, quantity), ("reward_type", "Collectible"), ("object_model", new { level = 1 }));

    /// <summary>
    /// The values are translation keys, not the words that a player reads.
    /// </summary>
    static Dictionary<string, object> Texts(string title, string body) =>
        With([], ("title_translation_key", title), ("body_translation_key", body));

    /// <summary>
    /// Every club letter built on this names the same club and icon; ClubLtoReward sets its club
    /// name by itself.
    /// </summary>
    static Dictionary<string, object> FromClub(string title, string body) =>
        With(Texts(title, body), ("club_name", "Fox Den"), ("club_icon", "fox"));

    /// <summary>
    /// With takes tuples, while a dictionary yields KeyValuePairs. This converts them, so that one
    /// dictionary can be spread into another.
    /// </summary>
    static (string, object) Pair(KeyValuePair<string, object> entry) => (entry.Key, entry.Value);

    /// <summary>
    /// Changes the dictionary it is given and returns that same one. Callers here pass a newly made
    /// one each time, so no two letters share content; a cached dictionary would collect keys from
    /// letter to letter.
    /// </summary>
    static Dictionary<string, object> With(Dictionary<string, object> content, params (string Key, object Value)[] more)
    {
        // The indexer lets a later pair win over an earlier one with the same key, where Add would
        // throw.
        foreach (var (key, value) in more)
            content[key] = value;
        return content;
    }
}
