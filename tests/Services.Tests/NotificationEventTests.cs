/*
 * Follows one local notification through being scheduled, cancelled and opened, and compares what
 * the analytics client queues on its JSON and typed tracks. Which steps are logged depends on the
 * options given to LocalNotificationLogger, so each case lists the names it expects, in order.
 * Steps that are repeated on purpose must add nothing.
 */
using Brindlex.Analytics;
using Brindlex.Protocol.Cormet.Data;
using Proto = Brindlex.Protocol.Cormet;

namespace Brindlex.Services.Tests;

public sealed class NotificationEventTests
{
    [Theory]
    [InlineData(LocalNotificationLoggingOptions.None, "")]
    [InlineData(LocalNotificationLoggingOptions.Cancelled, "cancelled")]
    [InlineData(LocalNotificationLoggingOptions.All, "scheduled cancelled interacted")]
    public void WhatIsSwitchedOnGoesOutOnBothTracksUnderOneId(LocalNotificationLoggingOptions options, string names)
    {
        using var game = new TestGame();
        // The client has to be shut down before it can start again with the schema ids that the
        // typed notification events need.
        CormetAnalytics.Instance.Shutdown();
        CormetAnalytics.Instance.Init(
            new()
            {
                EnvironmentName = Proto.App.Types.EnvironmentName.Staging,
                GameName = Proto.App.Types.GameName.Brindlex,
                SchemaIds = [new Ids()],
            }
        );
        var records = new List<BaseEvent>();
        var typed = new List<Proto.BaseEvent>();
        // The first callback gets a packed typed event, which is parsed back from its bytes, and
        // the second gets the JSON track's record.
        CallbackManager.RegisterCallback(
            "test",
            envelope => typed.Add(Proto.BaseEvent.Parser.ParseFrom(envelope.Value)),
            records.Add
        );

        LocalNotificationLogger.Instance.Init(options);
        LocalNotificationManager.Instance.Schedule(42, "Hello", "key", "group", SystemTime.Now);
        LocalNotificationManager.Instance.Cancel(42);
        // Nothing is left to cancel, so this must not log a second "cancelled".
        LocalNotificationManager.Instance.Cancel(42);
        // Looks like a start from notification 42. It is set only now, so the first Init found
        // nothing to report, and of the two that follow only one may log.
        LaunchIntent.Extras = new() { ["notification_type"] = "local", ["local_notification_id"] = "42" };
        LocalNotificationLogger.Instance.Init(options);
        LocalNotificationLogger.Instance.Init(options);

        // With None both lists stay empty, and the checks below then hold by themselves.
        Assert.Equal(names, string.Join(' ', records.Select(record => record.Name)));
        Assert.All(records, record => Assert.Equal("42", $"{record.GetEventData("message_id")}"));
        // Pairs the tracks one by one: each event must have the same id and name on both, in the
        // same order.
        Assert.Equal(
            records.Select(record => ($"{record.EventId}", "local_notification", record.Name)),
            typed.Select(each => (each.EventId, each.EventInfo.Type, each.EventInfo.Name))
        );
    }

    /// <summary>
    /// Gives each of the three messages its own number. A typed event without one isn't sent.
    /// </summary>
    sealed class Ids : IDescriptorMapping
    {
        public IEnumerable<KeyValuePair<string, int>> DescriptorMapping =>
            [
                new(LocalNotificationScheduledData.Descriptor.FullName, 1),
                new(LocalNotificationCancelledData.Descriptor.FullName, 2),
                new(LocalNotificationInteractedData.Descriptor.FullName, 3),
            ];
    }
}
