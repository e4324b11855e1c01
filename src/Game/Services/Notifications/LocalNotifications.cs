/*
 * Hands the local notification manager a fixed table of notification creators and their ids, then
 * lets it work through two callbacks. CanScheduleNotifications answers whether the player's data
 * is ready, and LogOpened turns a received payload into a log entry. Initialize itself schedules
 * nothing; it only sets up the manager's shared instance.
 */
using System.Text.Json;

namespace Brindlex.Services;

/// <summary>All that the game reminds an absent player of.</summary>
public static class LocalNotifications
{
    /// <summary>
    /// Equal to the id of the first creator in the registry, and no id there lies below it.
    /// </summary>
    const int BASE_NOTIFICATION_ID = 500000;

    public static void Initialize()
    {
        // The ids are fixed, also the one of seven digits and the two of one creator.
        var registry = new OrderedDictionary<ILocalNotificationCreator, int>
        {
            [new BrindlexPotFullNotificationCreator()] = 500000,
            [new TournamentEndingSoonNotificationCreator()] = 500004,
            [new LimitedTimeOfferExpiringNotificationCreator()] = 500005,
            [new JourneyCollectionEventNotificationCreator()] = 500006,
            [new BrindlexPotForgotNotificationCreator()] = 500007,
            [new BrindlexPotOnePotFullNotificationCreator()] = 500008,
            [new BrindlexPotTwoPotFullNotificationCreator()] = 500009,
            [new BrindlexPotThreePotFullNotificationCreator()] = 5000010,
            [new BrindlexPotFourPotFullNotificationCreator()] = 500011,
            [new BrindlexPotFivePotFullNotificationCreator()] = 500012,
            [new JourneyCollectionEventNotificationCreator()] = 500013,
            [new JourneyCollectionEventJustBegunNotification()] = 500014,
            [new EventGeneratorSlotsFullNotificationCreator()] = 500015,
            [new JourneyMultipliersJustBegunNotificationCreator()] = 500017,
            [new JourneyMultipliersJustEndingSoonNotificationCreator()] = 500018,
            [new ChurnRewardNotificationCreator()] = 500019,
            [new FtueThemedEventNotificationCreator()] = 500020,
            [new LeagueNotificationCreator()] = 500021,
            [new EventCategoryClaimNotificationCreator()] = 500022,
            [new DripClaimNotificationCreator()] = 500023,
            [new PlayerInactiveDayOneNotificationCreator()] = 500024,
            [new PlayerInactiveDayThreeNotificationCreator()] = 500025,
            [new PlayerInactiveDaySevenNotificationCreator()] = 500026,
            [new JourneyCollectionHalfwayThroughNotification()] = 500027,
            [new DebugNotificationCreator()] = 599999,
        };
        var manager = LocalNotificationManager.Instance;
        // CanScheduleNotifications goes in as a method, not as a value, so its answer can change
        // between this call and later ones, for instance once the player has signed in.
        manager.Initialize(
            registry,
            BASE_NOTIFICATION_ID,
            CanScheduleNotifications,
            LocalNotificationLoggingOptions.None
        );
        manager.SetReceiveNotificationCallback(LogOpened);
    }

    /// <summary>
    /// The &amp;&amp; stops at the first false: the user and the stores are looked at only after
    /// the reference data is loaded and the player is authenticated.
    /// </summary>
    public static bool CanScheduleNotifications() =>
        ReferenceDataStore.Loaded && AuthenticationStore.IsAuthenticated && Vesker.HasUser && Vesker.StoresLoaded;

    static void LogOpened(string payload)
    {
        // A payload that is not JSON, such as an empty string, ends in the catch. The logging call
        // stands inside the try too, so a JsonException from there is swallowed as well.
        try
        {
            BrindlexLogger.NotificationOpen(JsonElement.Parse(payload));
        }
        catch (JsonException)
        {
            // Another program may have made the notification up; there is nothing to log then.
        }
    }
}
