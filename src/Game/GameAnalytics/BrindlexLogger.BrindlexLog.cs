/*
 * Collects the fields of one event through chained calls and sends it with Dispatch. Nothing
 * leaves before that call, so a log that is never dispatched is lost. Dispatch brings the event to
 * the main thread, reads the context there, and gives both to the listeners and then to the
 * analytics client.
 */
namespace Brindlex.GameAnalytics;

public static partial class BrindlexLogger
{
    /// <summary>An event in the making.</summary>
    public sealed class BrindlexLog
    {
        readonly CormetEvent cormetEvent = [];

        public BrindlexLog(string category, string type, IEnumerable<KeyValuePair<string, object?>>? data = null) =>
            With(data).EventData("event_category", category).EventData("event_type", type);

        public BrindlexLog EventData(string key, object? value)
        {
            cormetEvent.EventData(key, value);
            return this;
        }

        /// <summary>Leaves the key out when there is no value.</summary>
        public BrindlexLog WhenSet(string key, object? value) => value == null ? this : EventData(key, value);

        public BrindlexLog With(params ReadOnlySpan<(string Key, object? Value)> fields)
        {
            foreach (var (key, value) in fields)
                EventData(key, value);
            return this;
        }

        /// <summary>
        /// Null counts as no fields, so optional data needs no check by the caller.
        /// </summary>
        public BrindlexLog With(IEnumerable<KeyValuePair<string, object?>>? data)
        {
            foreach (var (key, value) in data ?? [])
                EventData(key, value);
            return this;
        }

        /// <summary>Opponents are numbered by their place in the list of all players, from 1.</summary>
        public BrindlexLog AddScores(Logic model, bool useTotalWinnings)
        {
            int Score(GamePlayer player) => useTotalWinnings ? player.TotalWinnings : player.Winnings;
            EventData("player_score", Score(model.CurrentPlayer));
            // The number is the place in the whole list: with an AI, the player and another AI,
            // the keys are opponent_1_score and opponent_3_score, without a 2.
            for (var i = 0; i < model.Players.Count; i++)
                if (model.Players[i].AI)
                    EventData($"opponent_{i + 1}_score", Score(model.Players[i]));
            return this;
        }

        public BrindlexLog AddOpponentDailyAndPointDoubleStatuses(Logic model)
        {
            for (var i = 0; i < model.Players.Count; i++)
            {
                var player = model.Players[i];
                if (!player.AI)
                    continue;
                // Sent for each opponent, true or false, while the doubler's key below appears
                // only if it was used, with the score change before multipliers.
                EventData($"opponent_{i + 1}_get_dailydouble", player.LastTurnInfo.UsedDailyDouble);
                if (player.LastTurnInfo.UsedPointDoubler)
                    EventData($"opponent_{i + 1}_use_doubler", player.LastTurnInfo.ScoreChangeBeforeMultipliers);
            }
            return this;
        }

        public void Dispatch()
        {
            if (Disabled)
                return;
            if (BrindlexLoggerConfig.IsOnOtherThread)
            {
                // Dispatch starts over on the main thread, so the context is that of the later
                // moment when it runs there, not of this call.
                World.Post(Dispatch);
                return;
            }
            // With neither a listener nor a client, the context is not even gathered. A listener
            // alone is enough to go on.
            if (Dispatched == null && !BrindlexLoggerConfig.Initialized)
                return;
            // Read once, so that listeners and client get the same context.
            var context = BrindlexLoggerConfig.GetContextData(Held.ContextDataOverrides);
            // Guarded apart from the client's dispatch below, so a listener that throws does not
            // keep the event from the client.
            Safely(() => Dispatched?.Invoke(cormetEvent, context));
            if (BrindlexLoggerConfig.Initialized)
                Safely(() => cormetEvent.Dispatch(context));
        }
    }
}
