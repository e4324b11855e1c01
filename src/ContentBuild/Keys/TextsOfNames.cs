/*
 * Builds the keys of texts whose names the code puts together from a set of names, where the
 * instructions alone do not show each key. All pairs sets of names with templates, and Of fills
 * each name into each template of its set. TextCheck treats the results like keys found in the
 * code: a whole one must exist unless it is optional, and a text that matches one counts as shown.
 * So a set that is too long demands texts needlessly, and one that is too short can get texts
 * refused as unshown.
 */
using Brindlex.App;
using Brindlex.Clubs;
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Shop;
using Brindlex.Social;
using Brindlex.Util;

namespace Brindlex.ContentBuild;

/// <summary>The texts that the game names after the members of an enumeration, or of another set that its code holds.</summary>
static class TextsOfNames
{
    /// <summary>
    /// Taken out of every set, wherever the names come from, so that no text is demanded for a
    /// member that stands for nothing. The comparison is exact and covers the whole name: "None"
    /// goes, but the full key "collectible.None" in the last set of All stays. A name that needs no
    /// text in one set only is excepted in that set instead, as "SegmentedBadge" is for the badges.
    /// Except also drops duplicates, so a name that several joined enumerations share is used once.
    /// </summary>
    static readonly string[] NothingToTell = ["None", "NoError"];

    /// <summary>
    /// Each name goes with each template of its set: "league.info" and "tournament_modal.info" with
    /// four templates make eight keys, "league.info.line_1" among them. A template picks its
    /// spelling with the placeholder: the name as it is, in lower case, or as Underscore gives it.
    /// Lower case is invariant, so the keys do not depend on the language of the machine. A
    /// misspelt placeholder would stay in the key with its braces, and TextCheck would report that
    /// key as missing. The same key may come from two sets, which does no harm, as TextCheck
    /// collects the keys in a set.
    /// </summary>
    public static IEnumerable<string> Of(CodeStrings code) =>
        from set in All(code)
        from name in set.Names.Except(NothingToTell)
        from text in set.Texts
        select text.Replace("{Name}", name)
            .Replace("{lowername}", name.ToLowerInvariant())
            .Replace("{snake_name}", name.Underscore());

    /// <summary>
    /// Names from Enum.GetNames follow the enumeration, so a new member demands its texts at the
    /// next build. Names written out here must be kept in step with the code by hand. Those from
    /// GivenTo are texts passed to a constructor; a '*' among them makes a pattern, which accepts
    /// texts but demands none. The LeaderboardType entries supply their values, not the names of
    /// the constants. One name may stand in several sets with different templates: ALL_TIME gets
    /// its titles and tab heading from one, its subtitle from another. The template "{Name}" alone
    /// takes the name as the whole key.
    /// </summary>
    static (IEnumerable<string> Names, string[] Texts)[] All(CodeStrings code) =>
        [
            (
                Enum.GetNames<UnlockableFeature>(),
                [
                    "lobby.feature_locked_title.{snake_name}",
                    "lobby.feature_locked_description_first.{snake_name}",
                    "lobby.feature_locked_description_second.{snake_name}",
                ]
            ),
            (Enum.GetNames<InGameQuest.InGameQuestType>(), ["mini_challenge.{snake_name}.description"]),
            (Enum.GetNames<JourneyMultiplier.BonusTypes>(), ["stage_ribbon.{snake_name}"]),
            (Enum.GetNames<HelpSupportModal.HelpCategories>(), ["customer_support_modal.{snake_name}"]),
            (Enum.GetNames<LobbyPanelName>(), ["{Name}"]),
            (Enum.GetNames<Logic.RoundType>(), ["{lowername}_result"]),
            (Enum.GetNames<PowerUpType>(), ["powerups.{lowername}.name", "powerups.{lowername}.description"]),
            (Enum.GetNames<Purchase.BadgeType>().Except(["SegmentedBadge"]), ["store.badge.{snake_name}"]),
            (Enum.GetNames<SocialSharer.ShareType>(), ["social.{snake_name}.title", "social.{snake_name}.description"]),
            (Enum.GetNames<TitleHelper.TitleFilterMode>(), ["rewards_panel.filter_button.{snake_name}"]),
            (code.GivenTo(typeof(FeatureLadder.Opening), ".ctor"), ["vesker.feature_opens.{Name}"]),
            (code.GivenTo(typeof(SubscriptionBenefit), ".ctor"), ["subscription.benefit.{Name}"]),
            (["coffee", "rocket", "couch", "plant", "cupcake"], ["house_ad.{Name}.brand", "house_ad.{Name}.slogan"]),
            (["gems", "xp", "finds", "pot", "extra"], ["vip_modal.column.{Name}"]),
            (["is_refund", "prize_given", "limit_exceeded"], ["refund.description.{Name}"]),
            (
                ["board", "frame", "stamp", "title"],
                ["aesthetic_rewards.tab.{Name}", "short_daily_calendar.kind.{Name}"]
            ),
            (
                ["regular_spinner_token", "premium_spinner_token"],
                ["spinner.purchase_modal.title.{Name}", "spinner.purchase_modal.description.{Name}"]
            ),
            (
                ["1", "2", "3", "4", "5", "6"],
                [
                    "reward_generator_level_up.footer_description.generator_{Name}.sweet_shop",
                    "reward_generator_level_up.footer_description.generator_{Name}.toy_town",
                ]
            ),
            (["0", "1", "2"], ["purchase.reward_generator_purchase_giftbox_{Name}"]),
            (["1", "2", "3", "4", "5"], ["local_notification.brindlex_dollar_pot_{Name}"]),
            (["1", "3", "7"], ["local_notification.player_inactive_day_{Name}"]),
            (
                ["league.info", "tournament_modal.info"],
                ["{Name}.title", "{Name}.line_1", "{Name}.line_2", "{Name}.line_3"]
            ),
            (["disk_full", "folder_in_use", "folder_not_writable"], ["{Name}.title", "{Name}.body", "{Name}.button"]),
            // Clubs.
            (Enum.GetNames<ClubJoinType>(), ["clubs.join_type.{snake_name}"]),
            (Enum.GetNames<ClubSubPanelName>(), ["clubs.home.{lowername}"]),
            (
                Enum.GetNames<ClubMemberRole>(),
                [
                    "user_profile.club_role.{lowername}",
                    "stranger_profile_modal.set_role_{lowername}.confirm_description",
                ]
            ),
            (
                [
                    .. Enum.GetNames<ClubCreationResult>(),
                    .. Enum.GetNames<ClubJoinResult>(),
                    .. Enum.GetNames<ClubLeaveResult>(),
                    .. Enum.GetNames<ClubFindResult>(),
                    .. Enum.GetNames<ClubIconAndJoinTypeUpdateResult>(),
                ],
                ["clubs.{snake_name}"]
            ),
            ([.. Enum.GetNames<ClubKickResult>(), .. Enum.GetNames<ClubSetRoleResult>()], ["clubs.{Name}"]),
            (Enum.GetNames<ClubDescriptionUpdateResult>(), ["{snake_name}.title", "{snake_name}.description"]),
            (Enum.GetNames<ClubBonusGameActionError>(), ["clubs.mega_brindlex.error.{snake_name}"]),
            (
                Enum.GetNames<ClubProgressType>(),
                [
                    "clubs.{snake_name}_desc",
                    "mailbox.club_goal_reward_title.{snake_name}",
                    "mailbox.club_goal_reward_body.{snake_name}",
                ]
            ),
            (
                ["mega_brindlex", "late_brindlex"],
                [
                    "club.{Name}.info.title",
                    "club.{Name}.info.description",
                    "leaderboards.titles.{Name}",
                    "mailbox.club_bonus_game_reward_title.{Name}",
                    "mailbox.club_bonus_game_reward_body.{Name}",
                ]
            ),
            (["shop", "goals", "games", "members", "chat"], ["club.{Name}.info.title", "club.{Name}.info.description"]),
            // Letters.
            (["club_invite", "deep_link_reward_message"], ["mailbox.{Name}_title", "mailbox.{Name}_body"]),
            (
                ["churned_reward", "club_leaderboard_reward", "club_leaderboard_try_again"],
                ["mailbox_title.{Name}", "mailbox_body.{Name}"]
            ),
            // The host.
            (
                ["winning", "losing", "rank_agnostic.high_score", "rank_agnostic.low_score"],
                ["vesker.brindlex.round_summary.{Name}", "vesker.speed_brindlex.round_summary.{Name}"]
            ),
            // Leaderboards.
            (
                [
                    LeaderboardType.ALL_TIME,
                    LeaderboardType.ALL_TIME_FACEBOOK,
                    LeaderboardType.DAILY_CUMULATIVE_EARNED,
                    LeaderboardType.LEAGUE_LEADERBOARD,
                ],
                ["leaderboards.titles.{Name}", "leaderboards.tab_heading.{Name}"]
            ),
            (
                [
                    LeaderboardType.CLUB_ACTIVITY_LEADERBOARD,
                    LeaderboardType.CLUB_GOAL_LEADERBOARD,
                    LeaderboardType.CLUB_BONUS_GAME_LEADERBOARD,
                ],
                ["leaderboards.titles.{Name}"]
            ),
            (
                [
                    LeaderboardType.STAGE_CUMULATIVE_EARNED,
                    LeaderboardType.STAGE_CUMULATIVE_EARNED + LeaderboardType.FACEBOOK_SUFFIX,
                    LeaderboardType.TOURNAMENT_HIGHEST_SCORE,
                ],
                ["leaderboards.titles.{Name}", "leaderboards.subtitles.{Name}"]
            ),
            ([LeaderboardType.ALL_TIME, LeaderboardType.DAILY_CUMULATIVE_EARNED], ["leaderboards.subtitles.{Name}"]),
            (["1", "2", "3"], ["leaderboards.place_{Name}"]),
            // Whole keys that reach the screen by a way that is not followed: in a letter, a pair or from the server.
            (
                [
                    "clubs.club_cash",
                    "collectible.None",
                    "double_brindlex_results",
                    "green_room.done",
                    "green_room.join",
                    "journey_collection.unclaimed_letter",
                    "mailbox.club_perk_title",
                    "results",
                    "single_brindlex_results",
                    "sweepstakes.draw_title",
                    "sweepstakes.no_prize_letter",
                    "vesker.double_brindlex.round_summary.rank_agnostic",
                    "vesker.exit_during_game",
                    "vesker.exit_during_game.forfeit_challenge_respond",
                    "vesker.exit_during_game_with_streak",
                ],
                ["{Name}"]
            ),
        ];
}
