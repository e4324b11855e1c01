/*
 * Builds the tables of the database file step by step, as SQL that takes it from an empty schema
 * to the current one. MigrationManager registers the list by timestamp, and its Migrate, called
 * while the file is opened, runs the steps the file does not record yet, sorted by timestamp and
 * not by their place here. Each step relies on the tables as the earlier ones left them:
 * 20160425152927, for example, copies the guid and sync_status columns that 20160113000000 added.
 * A step's SQL and its record are committed together, so a step that fails leaves neither behind
 * and stops the ones after it.
 */
namespace Brindlex.Data;

/// <summary>
/// The history of the schema. Files of every age are out there: a step that has shipped is never changed,
/// a change of the schema is a new step at the end.
/// </summary>
static class Migrations
{
    /// <summary>
    /// Timestamps must be unique, since a repeated one throws when the list is registered. A new
    /// one must also sort last, because a file with a user_version of 3 and no records has its
    /// first three steps recorded without running them, and starts with AddUserLevel at position 4.
    /// A step slipped in at position 2 would be skipped there, while AddUserDataTable, moved to 4,
    /// would run again and fail on the existing user_data. SQLite adds a NOT NULL column only with
    /// a default other than null, which existing rows then show: old stage_stats rows get a
    /// win_rate of 0.33.
    /// </summary>
    public static readonly Migration[] All =
    [
        new(
            "20160101000000",
            "AddItemsTable",
            "CREATE TABLE player_items (reference TEXT PRIMARY KEY NOT NULL, quantity INTEGER NOT NULL DEFAULT 0);"
        ),
        new(
            "20160102000000",
            "AddCurrencies",
            "INSERT INTO player_items (reference, quantity) VALUES ('hard_currency', 0);"
        ),
        new(
            "20160103000000",
            "AddUserDataTable",
            """
            CREATE TABLE user_data (reference TEXT PRIMARY KEY NOT NULL, value TEXT NOT NULL);
            INSERT INTO user_data (reference, value) VALUES ('energy', '0');
            INSERT INTO user_data (reference, value) VALUES ('last_energy_update', '01-01-01');
            """
        ),
        new(
            "20160104000000",
            "AddUserLevel",
            """
            INSERT INTO user_data (reference, value) VALUES ('level', '1');
            INSERT INTO user_data (reference, value) VALUES ('xp_remaining', '0');
            """
        ),
        new(
            "20160105000000",
            "AddCumulativeUserXp",
            """
            DELETE FROM user_data WHERE reference = 'xp_remaining';
            INSERT INTO user_data (reference, value) VALUES ('cumulative_xp', '0');
            """
        ),
        new(
            "20160106000000",
            "AddCollectiblesTable",
            """
            CREATE TABLE collectibles (reference TEXT PRIMARY KEY NOT NULL, level INTEGER NOT NULL DEFAULT 0,
                next_claim_time TEXT NOT NULL, equipped INTEGER NOT NULL DEFAULT 0);
            """
        ),
        new(
            "20160107000000",
            "RemoveEnergyFromUserData",
            """
            DELETE FROM user_data WHERE reference = 'energy';
            DELETE FROM user_data WHERE reference = 'last_energy_update';
            """
        ),
        new(
            "20160108000000",
            "AddLastCurrencyClaimed",
            "INSERT INTO user_data (reference, value) VALUES ('last_currency_claim', '01-01-01');"
        ),
        new(
            "20160110000000",
            "AddPlayerCollectiblesTable",
            """
            DROP TABLE collectibles;
            CREATE TABLE player_collectibles (subject TEXT NOT NULL, level INTEGER NOT NULL DEFAULT 0,
                quantity INTEGER NOT NULL DEFAULT 0, next_claim_time TEXT NOT NULL, equipped INTEGER NOT NULL DEFAULT 0,
                PRIMARY KEY (subject, level));
            """
        ),
        new(
            "20160111000000",
            "AddCategoriesTable",
            """
            CREATE TABLE categories (reference TEXT PRIMARY KEY NOT NULL, pack_reference TEXT NOT NULL, name TEXT NOT NULL,
                questions TEXT NOT NULL, used BOOLEAN NOT NULL DEFAULT 0, FOREIGN KEY(pack_reference) REFERENCES packs(reference));
            """
        ),
        new(
            "20160112000000",
            "AddPacksTable",
            "CREATE TABLE packs (reference TEXT PRIMARY KEY NOT NULL, version INTEGER NOT NULL);"
        ),
        new(
            "20160113000000",
            "AddRemoteDataFields",
            """
            ALTER TABLE player_items ADD COLUMN guid TEXT DEFAULT '';
            ALTER TABLE player_items ADD COLUMN sync_status INTEGER NOT NULL DEFAULT 1;
            ALTER TABLE player_collectibles ADD COLUMN guid TEXT DEFAULT '';
            ALTER TABLE player_collectibles ADD COLUMN sync_status INTEGER NOT NULL DEFAULT 1;
            ALTER TABLE user_data ADD COLUMN guid TEXT DEFAULT '';
            ALTER TABLE user_data ADD COLUMN sync_status INTEGER NOT NULL DEFAULT 1;
            """
        ),
        new(
            "20160115000000",
            "AddStageStatsTable",
            """
            CREATE TABLE stage_stats (stage_reference TEXT NOT NULL PRIMARY KEY, average_rtp REAL NOT NULL default 0,
                win_loss_streak INTEGER NOT NULL default 0, guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1);
            """
        ),
        new(
            "20160420000000",
            "TurnHardCurrencySoft",
            """
            INSERT INTO player_items (reference, quantity)
                SELECT 'soft_currency', quantity FROM player_items WHERE reference = 'hard_currency';
            UPDATE player_items SET quantity = 0, sync_status = 2 WHERE reference = 'hard_currency';
            """
        ),
        new(
            "20160422113208",
            "AddQuestionsTable",
            """
            CREATE TABLE questions (reference TEXT PRIMARY KEY NOT NULL, category_reference TEXT NOT NULL, clue TEXT NOT NULL,
                subject TEXT NOT NULL, difficulty INTEGER NOT NULL, answers TEXT NOT NULL, seen BOOLEAN NOT NULL DEFAULT 0);
            """
        ),
        new(
            "20160425152927",
            "ChangePlayerCollectibleReference",
            """
            ALTER TABLE player_collectibles RENAME TO player_collectibles_bak;
            CREATE TABLE player_collectibles (collectible_reference TEXT NOT NULL, level INTEGER NOT NULL DEFAULT 0,
                quantity INTEGER NOT NULL DEFAULT 0, next_claim_time TEXT NOT NULL, equipped INTEGER NOT NULL DEFAULT 0,
                guid TEXT default '', sync_status INTEGER NOT NULL DEFAULT 1, PRIMARY KEY (collectible_reference, level));
            INSERT INTO player_collectibles (collectible_reference, level, quantity, next_claim_time, equipped, guid, sync_status)
                SELECT subject, level, quantity, next_claim_time, equipped, guid, sync_status FROM player_collectibles_bak;
            DROP TABLE player_collectibles_bak;
            """
        ),
        new(
            "20160428113208",
            "RemoveQuestionsAndSeenColumnsFromCategoriesTable",
            "ALTER TABLE categories ADD COLUMN questions_remaining INTEGER NOT NULL DEFAULT 5;"
        ),
        new(
            "20160503152927",
            "AddRemainingUsesToPlayerCollectibles",
            "ALTER TABLE player_collectibles ADD COLUMN remaining_uses INTEGER NOT NULL DEFAULT 0;"
        ),
        new(
            "20160518135350",
            "AddMailboxMessagesTable",
            """
            CREATE TABLE mailbox_messages (message_type TEXT NOT NULL, data TEXT NOT NULL, received_date TEXT NOT NULL,
                guid TEXT DEFAULT '' PRIMARY KEY, seen INTEGER NOT NULL default 0, read INTEGER NOT NULL default 0,
                sync_status INTEGER NOT NULL default 1);
            """
        ),
        new(
            "20160622160132",
            "AddPlayerAchievementsTable",
            """
            CREATE TABLE player_achievements (achievement_reference TEXT PRIMARY KEY NOT NULL,
                complete INTEGER NOT NULL default 0, guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1);
            """
        ),
        new(
            "20160704121729",
            "AddLeadInColumnToQuestions",
            "ALTER TABLE questions ADD COLUMN lead_in TEXT NOT NULL DEFAULT '';"
        ),
        new(
            "20160713165534",
            "AddAverageScoreToStageStats",
            "ALTER TABLE stage_stats ADD COLUMN average_score REAL NOT NULL DEFAULT 0;"
        ),
        new(
            "20160809152809",
            "AddGlobalContentFieldToPack",
            "ALTER TABLE packs ADD COLUMN global_content BOOLEAN NOT NULL DEFAULT 1;"
        ),
        new(
            "20161110120541",
            "AddNameIndexToCategoriesTable",
            "CREATE INDEX categories_name_idx ON categories (name);"
        ),
        new(
            "20161219161846",
            "RemoveTemporaryCollectibleColumns",
            """
            ALTER TABLE player_collectibles RENAME TO player_collectibles_bak;
            CREATE TABLE player_collectibles (collectible_reference TEXT NOT NULL, level INTEGER NOT NULL DEFAULT 0,
                quantity INTEGER NOT NULL DEFAULT 0, equipped INTEGER NOT NULL DEFAULT 0,
                guid TEXT default '', sync_status INTEGER NOT NULL DEFAULT 1, PRIMARY KEY (collectible_reference, level));
            INSERT INTO player_collectibles (collectible_reference, level, quantity, equipped, guid, sync_status)
                SELECT collectible_reference, level, quantity, equipped, guid, sync_status FROM player_collectibles_bak;
            DROP TABLE player_collectibles_bak;
            """
        ),
        new(
            "20170110134812",
            "AddPlayerEventParticipationsTable",
            """
            CREATE TABLE player_event_participations (event_reference TEXT PRIMARY KEY NOT NULL,
                points_earned INTEGER NOT NULL default 0, last_points_seen INTEGER NOT NULL default 0,
                last_tier_claimed INTEGER NOT NULL default 0, guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1);
            """
        ),
        new(
            "20170119135409",
            "AddGamesPlayedToStageStats",
            "ALTER TABLE stage_stats ADD COLUMN games_played INTEGER NOT NULL DEFAULT 1;"
        ),
        new(
            "20170201133759",
            "AddPlayedStageToStageStats",
            """
            ALTER TABLE stage_stats ADD COLUMN played_stage INTEGER NOT NULL DEFAULT 0;
            UPDATE stage_stats SET played_stage = 1, sync_status = 2;
            """
        ),
        new(
            "20170203162129",
            "AddCategoryIndexToQuestions",
            "CREATE INDEX questions_category_reference_idx ON questions (category_reference);"
        ),
        new(
            "20170313152500",
            "AddWinRateToStageStats",
            "ALTER TABLE stage_stats ADD COLUMN win_rate REAL NOT NULL DEFAULT 0.33;"
        ),
        new(
            "20170313164600",
            "AddCorrectRateToCategoriesTable",
            "ALTER TABLE categories ADD COLUMN correct_rate REAL NOT NULL DEFAULT 0.5;"
        ),
        new(
            "20170331000000",
            "AddPlayerTournamentParticipationsTable",
            """
            CREATE TABLE player_tournament_participations (tournament_reference TEXT NOT NULL,
                tournament_bucket_reference TEXT NOT NULL, last_unlocked_stage_reference TEXT NOT NULL,
                num_matches_played INTEGER NOT NULL default 0, tournament_iteration INTEGER NOT NULL default 0,
                guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1,
                PRIMARY KEY (tournament_reference, tournament_iteration));
            """
        ),
        new(
            "20170331104500",
            "AddProgressAndClaimToPlayerAchievements",
            """
            ALTER TABLE player_achievements ADD COLUMN progress INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE player_achievements ADD COLUMN claimed INTEGER NOT NULL DEFAULT 0;
            """
        ),
        new(
            "20170407142700",
            "AddPlayerGoalsTable",
            """
            CREATE TABLE player_goals (number INTEGER PRIMARY KEY NOT NULL DEFAULT 0, reference TEXT NOT NULL,
                progress INTEGER NOT NULL DEFAULT 0, progress_last_seen INTEGER NOT NULL DEFAULT 0,
                claimed INTEGER NOT NULL DEFAULT 0, guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1);
            """
        ),
        new(
            "20170510144000",
            "AddProgressRequirementToPlayerGoalsTable",
            "ALTER TABLE player_goals ADD COLUMN progress_requirement INTEGER NOT NULL DEFAULT 0;"
        ),
        new(
            "20170518145550",
            "RemoveRedundantCategoriesQuestion",
            """
            CREATE TABLE copyCategories AS SELECT reference, pack_reference, name, used, correct_rate FROM categories;
            DROP TABLE categories;
            ALTER TABLE copyCategories RENAME TO categories;
            """
        ),
        new(
            "20170524144441",
            "AddBucketNumberToPlayerTournamentParticipation",
            """
            ALTER TABLE player_tournament_participations ADD COLUMN tournament_bucket_number INTEGER NOT NULL DEFAULT 1;
            UPDATE player_tournament_participations SET tournament_bucket_number = 1, sync_status = 2;
            """
        ),
        new(
            "20170531094307",
            "AddPlayerOffersTable",
            """
            CREATE TABLE player_offers (offer_group TEXT PRIMARY KEY NOT NULL, offer TEXT NOT NULL default '',
                expires_at TEXT NOT NULL default '', times_activated INTEGER NOT NULL default 0,
                guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1);
            """
        ),
        // Of several rows with one reference, the one with the highest "used" stays.
        new(
            "20170605160652",
            "SetPrimaryKeyOnCategories",
            """
            ALTER TABLE categories RENAME TO categories_bak;
            CREATE TABLE categories(reference TEXT PRIMARY KEY, pack_reference TEXT, name TEXT, used NUM, correct_rate REAL);
            INSERT INTO categories (reference, pack_reference, name, used, correct_rate)
                SELECT reference, pack_reference, name, max(used), correct_rate FROM categories_bak GROUP BY reference;
            DROP TABLE categories_bak;
            """
        ),
        new(
            "20170608110200",
            "AddCorrectlyAnsweredCluesToStageStats",
            "ALTER TABLE stage_stats ADD COLUMN correct_answers INTEGER NOT NULL DEFAULT 0;"
        ),
        new(
            "20171122121246",
            "AddPlayerRewardGeneratorsTable",
            """
            CREATE TABLE player_reward_generators (reference TEXT PRIMARY KEY NOT NULL DEFAULT '',
                last_generation_time TEXT NOT NULL DEFAULT '', guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1);
            """
        ),
        new(
            "20180126100717",
            "AddMasteryTierToStageStats",
            "ALTER TABLE stage_stats ADD COLUMN mastery_tier INTEGER NOT NULL DEFAULT -1;"
        ),
        new(
            "20180212104820",
            "AddSlotIndexToPlayerGoals",
            "ALTER TABLE player_goals ADD COLUMN slot_index INTEGER NOT NULL DEFAULT -1;"
        ),
        new(
            "20180315152020",
            "AddPlayerGoalsV4Columns",
            """
            ALTER TABLE player_goals ADD COLUMN appearance_count INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE player_goals ADD COLUMN last_appearance_date TEXT NOT NULL DEFAULT '';
            """
        ),
        new(
            "20180315173402",
            "AddPlayerGoalsProgressReference",
            "ALTER TABLE player_goals ADD COLUMN progress_reference TEXT NOT NULL DEFAULT '';"
        ),
        new(
            "20180327154738",
            "AddPlayerLimitedTimeStageParametersTable",
            """
            CREATE TABLE player_limited_time_stage_parameters (stage_reference TEXT NOT NULL, parameter_type TEXT NOT NULL,
                requirement_type TEXT NOT NULL, requirement_value FLOAT NOT NULL DEFAULT 0,
                current_progress FLOAT NOT NULL DEFAULT 0, guid TEXT DEFAULT '', sync_status INTEGER NOT NULL default 1,
                PRIMARY KEY(stage_reference, parameter_type, requirement_type));
            """
        ),
        new(
            "20181003164641",
            "AddPhotoClueColumnToQuestions",
            "ALTER TABLE questions ADD COLUMN photo_clue INTEGER NOT NULL DEFAULT 0;"
        ),
        new(
            "20181108102519",
            "AddLastCategoryClaimTimeColumnToPlayerEventParticipation",
            "ALTER TABLE player_event_participations ADD COLUMN last_category_claim_time TEXT NOT NULL DEFAULT '';"
        ),
        new(
            "20181108102845",
            "AddRemainingCategoriesColumnToPlayerEventParticipation",
            "ALTER TABLE player_event_participations ADD COLUMN remaining_categories INTEGER NOT NULL DEFAULT 0;"
        ),
        new(
            "20190426133834",
            "AddCurrentLevelAndQuantityToPlayerRewardGenerator",
            """
            ALTER TABLE player_reward_generators ADD COLUMN level INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE player_reward_generators ADD COLUMN quantity INTEGER NOT NULL DEFAULT 0;
            """
        ),
        new(
            "20190826140011",
            "AddPlayerGoalProTable",
            """
            CREATE TABLE player_goal_pros (reference TEXT NOT NULL, placement_reference TEXT NOT NULL,
                progress_reference TEXT NOT NULL, progress_requirement INTEGER NOT NULL DEFAULT 0,
                current_progress INTEGER NOT NULL DEFAULT 0, progress_last_seen INTEGER NOT NULL DEFAULT 0,
                reward_claimed INTEGER NOT NULL DEFAULT 0, guid TEXT PRIMARY KEY NOT NULL DEFAULT '',
                sync_status INTEGER NOT NULL default 1);
            """
        ),
        new(
            "20191023134432",
            "AddPremiumUnlockedColumnToPlayerEventParticipation",
            "ALTER TABLE player_event_participations ADD COLUMN premium_unlocked INTEGER NOT NULL DEFAULT 0;"
        ),
        new(
            "20191127112351",
            "AddUserLevelAndCollectibleTierToPlayerEventParticipation",
            """
            ALTER TABLE player_event_participations ADD COLUMN user_level_at_event_start INTEGER NOT NULL DEFAULT 0;
            ALTER TABLE player_event_participations ADD COLUMN highest_complete_collectible_tier INTEGER NOT NULL DEFAULT 0;
            """
        ),
        new(
            "20211125160210",
            "AddLastPlayedEventReferenceToStageStats",
            "ALTER TABLE stage_stats ADD COLUMN last_played_event_reference TEXT NOT NULL DEFAULT '';"
        ),
        new(
            "20220301090000",
            "AddFailedCommandsTable",
            "CREATE TABLE failed_commands (id INTEGER PRIMARY KEY NOT NULL, command TEXT NOT NULL, retries INTEGER NOT NULL DEFAULT 0);"
        ),
        new(
            "20220301100000",
            "AddUnreadableRowsTable",
            "CREATE TABLE unreadable_rows (source TEXT NOT NULL, content TEXT NOT NULL, PRIMARY KEY (source, content));"
        ),
    ];
}
