/*
 * Queues commands as they arrive from the network and applies them once the game allows it.
 * HandleGetCommands fills the queue, and ProcessAllCommands first retries the commands that failed
 * before, then drains the queue. For each new command ProcessNextCommand keeps a FailedCommand
 * record, and Apply runs the processor, moves the last id on and deletes that record in one
 * transaction. The last id and the surviving records together tell which ids must not be taken
 * from the queue again. AllowProcessing has to be called before ProcessAllCommands does anything.
 */
namespace Brindlex.Data;

/// <summary>Applies the server's commands, each once: in one transaction with the record of its id.</summary>
public static class CommandStore
{
    const string EventName = "GetCommands";
    const string LastCommandIdKey = "last_command_id";
    const string ReportName = "CommandStoreException";
    /// <summary>
    /// The first attempt, from the queue, is not counted, so a command gets up to six attempts: one
    /// there and five in Retry.
    /// </summary>
    const int MaxRetries = 5;

    static readonly Dictionary<string, ICommandProcessor> CommandProcessors = new()
    {
        ["achievement_progress"] = new AchievementProgressCommandProcessor(),
        ["friend_joined"] = new FriendJoinedCommandProcessor(),
        ["grant_item"] = new GrantItemCommandProcessor(),
        ["set_item_quantity"] = new SetItemQuantityCommandProcessor(),
        ["iap_complete_multi_output"] = new IapCompleteMultiOutputCommandProcessor(),
        ["leaderboard_reward"] = new LeaderboardRewardCommandProcessor(),
        ["club_goal_reward"] = new ClubGoalRewardCommandProcessor(),
        ["club_invite"] = new ClubInviteCommandProcessor(),
        ["club_bonus_game_reward"] = new ClubBonusGameRewardCommandProcessor(),
        ["club_perk"] = new ClubPerkCommandProcessor(),
        ["mailbox_message"] = new MailboxMessageCommandProcessor(),
        ["mailbox_message_grant_item"] = new MailboxMessageGrantItemCommandProcessor(),
        ["remove_credential"] = new RemoveCredentialCommandProcessor(),
        ["tournament_leaderboard_reward"] = new TournamentLeaderboardRewardCommandProcessor(),
        ["set_player_data"] = new SetPlayerDataCommandProcessor(),
        ["adjust_integer_player_data"] = new AdjustIntegerPlayerDataCommandProcessor(),
        ["set_lifetime_highest_purchase"] = new SetLifetimeHighestPurchaseCommandProcessor(),
        ["club_activity_leaderboard_result"] = new ClubLeaderboardCommandProcessor(),
        ["club_gift_output"] = new ClubLtoRewardCommandProcessor(),
    };

    sealed class State
    {
        public Queue<Command> CommandQueue { get; } = new();
        public bool Fetching { get; set; }
        public bool ReadyToProcess { get; set; }
    }

    /// <summary>Some commands have changed the player's data.</summary>
    public static event Action? Applied;

    static State Held => Lifetime.Player.Of<State>();

    internal static int? LastCommandId =>
        UserDataStore.Exists(LastCommandIdKey) ? UserDataStore.GetInt(LastCommandIdKey) : null;

    public static ICommandProcessor? GetCommandProcessor(string? commandName) =>
        CommandProcessors.GetValueOrDefault(commandName ?? "");

    /// <summary>Commands may come with the reply to any request.</summary>
    public static void ListenForCommands() => NetworkManager.AddListenerOnce(EventName, HandleGetCommands);

    public static void GetCommands()
    {
        // Comes before the early return, so the listener is there even without a token or while a
        // request is still running.
        ListenForCommands();
        if (Held.Fetching || !Settings.HasToken)
            return;
        Held.Fetching = true;
        Held.CommandQueue.Clear();
        NetworkManager.SendObject(EventName, null, _ => Held.Fetching = false, _ => Held.Fetching = false);
    }

    /// <summary>Until the game has loaded, commands only wait.</summary>
    public static void AllowProcessing()
    {
        Held.ReadyToProcess = true;
        ProcessAllCommands();
    }

    public static void HandleGetCommands(NetworkDataEvent networkDataEvent)
    {
        if (networkDataEvent.ToObject<List<Command>>() is not { Count: > 0 } commands)
            return;
        commands.ForEach(Held.CommandQueue.Enqueue);
        ProcessAllCommands();
    }

    public static void ProcessAllCommands()
    {
        if (!Held.ReadyToProcess)
            return;
        // Retries run before the queue and in order of id, so an older failure gets its chance
        // ahead of newer commands. A command that fails in the loop below waits for the next pass.
        var applied = FailedCommand.All().Filter(Retry).Map(failed => failed.Id);
        while (Held.CommandQueue.Count > 0)
        {
            // A command leaves the queue before it runs, so an error costs only that command and
            // the loop still comes to an end.
            try
            {
                if (ProcessNextCommand(out var id))
                    applied.Add(id);
            }
            catch (Exception error)
            {
                Report(error);
            }
        }
        if (applied.IsEmpty())
            return;
        // The id logged is the last one applied in this pass, which need not be the highest: if
        // only a retry of 4 succeeds after 9 was recorded, it is 4.
        BrindlexLogger.ProcessedCommandBatch(applied.Count, applied.LastOrDefault());
        Applied?.Invoke();
        RemoteDataStore.SyncData(null, 10);
    }

    /// <summary>For a new account, whose server counts its commands from one.</summary>
    public static void StartAnew()
    {
        // Records left from the old account would make ProcessNextCommand skip new commands that
        // have the same ids.
        FailedCommand.ForgetAll();
        if (LastCommandId != null)
            UserDataStore.Set(LastCommandIdKey, 0);
    }

    /// <summary>False when the queue was empty or the command was skipped.</summary>
    public static bool ProcessNextCommand(out int processedCommandId)
    {
        processedCommandId = -1;
        if (!Held.CommandQueue.TryDequeue(out var command))
            return false;
        if (GetCommandProcessor(command.Name) == null)
        {
            Log.Exception(
                ReportName,
                $"CommandStore: Attempted to process unknown command: {command.Name} with id: {command.Id}. This command has been skipped."
            );
            return false;
        }
        // With 7 recorded, ids up to 7 are skipped and 8 goes on; with nothing recorded the
        // comparison with null is false. An id that has a failed record is left to Retry, even if
        // the server sends it again.
        if (LastCommandId >= command.Id || FailedCommand.Exists(command.Id))
            return false;
        // The command's own transaction deletes this record, so a rollback leaves the command to be tried again.
        FailedCommand.Keep(command);
        Apply(command);
        processedCommandId = command.Id;
        return true;
    }

    static void Apply(Command command)
    {
        using var transaction = new Transaction();
        // ProcessNextCommand has checked the name beforehand. On a retry a name without a
        // processor throws here and counts as a failed attempt.
        CommandProcessors[command.Name].Process(command);
        MarkApplied(command.Id);
        transaction.Commit();
        if (!FailedCommand.Exists(command.Id))
            return;
        // The transaction was undone. The flush reloads the stores: the next command must not build on their amounts.
        Database.Flush();
        throw new DatabaseWriteException($"The command {command.Id} was not stored");
    }

    static void MarkApplied(int id)
    {
        // A retry may apply an older id: with 9 recorded, applying 6 keeps 9, so that 7 to 9 are
        // not taken for new commands.
        UserDataStore.Set(LastCommandIdKey, Math.Max(id, LastCommandId ?? id));
        FailedCommand.Forget(id);
    }

    static bool Retry(FailedCommand failed)
    {
        try
        {
            Apply(Json.Read<Command>(failed.Text)!);
            return true;
        }
        catch (Exception error)
        {
            Report(error);
        }

        if (++failed.Retries < MaxRetries)
            Database.Save(failed);
        else
        {
            Log.Exception(ReportName, $"CommandStore: Gave up on the command {failed.Text}");
            // Giving up records the id as if the command had been applied, so it is neither
            // retried nor accepted from the queue again.
            MarkApplied(failed.Id);
        }
        return false;
    }

    static void Report(Exception error) =>
        Log.Exception(
            ReportName,
            $"CommandStore: An uncaught exception occurred while processing a command: {error.GetType().Name}, Message: {error.Message}",
            error.StackTrace ?? ""
        );
}
