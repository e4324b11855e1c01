/*
 * Turns joining and leaving an experiment into library records. A join has its own record type,
 * while an exit becomes a generic one with the two name fields renamed.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class ABTestEventConverter : EventConverter
{
    const string Test = "test_name";
    const string Choice = "choice_name";

    public override BaseEvent Convert(CormetEvent happened)
    {
        // Test and Choice are passed to the constructor, so they are named again as fields for
        // AddAllEventData to leave out.
        if (happened.Type == "ab_test_join")
            return AddAllEventData(new ABJoin(happened.Text(Test), happened.Text(Choice)), happened, Test, Choice);
        return AddAllEventData(new GenericEvent("ab_test", "exit_experiment"), happened, Test, Choice)
            .Rename(happened, Test, "experiment_name")
            .Rename(happened, Choice, "experiment_group");
    }
}
