namespace Brindlex.Match;

/// <summary>Asks for the highest wager, on a daily double or in the final round.</summary>
public sealed class MaxWagerPlayerQuestTracker(InGameQuest quest) : PlayerQuestTracker(quest, 1)
{
    public override InGameQuestUpdateCallbacks UpdateCallbacks =>
        new(
            (_, result, _) =>
                CountIf(
                    result.MaxedOutWager
                        && (
                            Quest.QuestType == InGameQuest.InGameQuestType.MaxDailyDoubleWager
                                ? result.WasDailyDouble
                                : result.WasFinalBrindlex
                        )
                )
        );

    protected override object[] DescriptionParameters => [];
}
