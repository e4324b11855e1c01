using Brindlex.App;
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Fixtures;

/// <summary>Opens the special rooms in a game that has no programme.</summary>
public static class Rooms
{
    public static Stage AddSpecialStage(string reference)
    {
        var stage = new Stage
        {
            Reference = reference,
            Special = true,
            Rtp = 1.2f,
            RewardMultiplier = 1,
            CostCurrencyType = Stage.UseHighestUnlockedStage,
            RewardCurrencyType = Stage.UseHighestUnlockedStage,
        };
        StageStore.Add(stage);
        return stage;
    }

    public static Event RunEventOn(Stage stage) => RunEventOn(stage.Reference, Event.STAGE_MODEL);

    /// <summary>Takes away the collection that every new player has, for a test that runs its own or wants none.</summary>
    public static void RemoveFirstCollection() => EventStore.Remove("first_collection");

    public static Event RunEventOn(string target, string model)
    {
        if (model == Event.JOURNEY_COLLECTION_MODEL)
            RemoveFirstCollection();
        var evt = new Event
        {
            Reference = target + "_event",
            TargetModel = model,
            TargetReference = target,
            EventType = Event.EventTypes.Active,
            Start = SystemTime.Now.AddDays(-1),
            Finish = SystemTime.Now.AddDays(1),
        };
        EventStore.Add(evt);
        return evt;
    }

    /// <summary>One free entry; the others cost twice the highest stage.</summary>
    public static Parameters Tournament()
    {
        var tournament = new Tournament
        {
            Reference = "cup",
            NumFreeEntries = 1,
            CostMultiplier = 2,
            XpMultiplier = 1,
            CollectibleMultiplier = 1,
        };
        TournamentStore.Add(tournament);
        var entry = new PlayerTournamentParticipation
        {
            TournamentReference = "cup",
            LastUnlockedStageReference = Vesker.User.HighestUnlockedStage.Reference,
        };
        return Parameters.TournamentMatch(AddSpecialStage("cup"), tournament, entry);
    }

    /// <summary>As if its level had been reached and enough had been won.</summary>
    public static void UnlockJackpot()
    {
        // Asking makes the player's records of its requirements.
        LimitedTimeStageHelper.GetLimitedTimeStageState(StageStore.GetJackpotStage()!, Vesker.User);
        foreach (
            var rule in PlayerLimitedTimeStageParameterStore.GetPlayerLimitedTimeStageParametersForStage(
                StageStore.JACKPOT
            )
        )
            if (rule.ParameterType == LimitedTimeStageParameterType.UnlockRequirement)
                rule.SetProgress(rule.RequirementValue);
    }

    public static Parameters Jackpot()
    {
        LimitedTimeStageParameterStore.Add(
            new()
            {
                Reference = "jackpot_level",
                StageReference = "jackpot",
                ParameterTypeString = "UnlockRequirement",
                RequirementTypeString = "PlayerLevel",
                RequirementValue = 1,
            }
        );
        return Parameters.Jackpot(null);
    }
}
