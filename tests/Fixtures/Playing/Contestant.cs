using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Events;
using Brindlex.MatchViews;
using Brindlex.Shop;
using Brindlex.Ui;

namespace Brindlex.Fixtures;

/// <summary>
/// Decides what to tap in a match, among what a player could tap now. It knows no host, so it serves with a window and without.
/// It never leaves the scene.
/// </summary>
public sealed class Contestant(int seed = 1)
{
    static readonly string[] WaysOut = ["Home", "Leave", "Quit"];

    readonly Random random = new(seed);
    bool wasShortOfGems;

    /// <summary>The chance of each answer being right.</summary>
    public double Knowledge { get; init; } = .7;

    /// <summary>The chance of trying any control at all instead of going on: power-ups, helpers, advertisements, explanations.</summary>
    public double Curiosity { get; init; }

    /// <summary>The results have played to their end, and nothing covers their buttons.</summary>
    public static bool AtTheEnd =>
        World.Find<FinalResultsView>()?.Find<ResultsVeskerMessage>() is { } buttons
        && Array.Exists([buttons.ReturnToLobbyButton, buttons.ReplayButton], button => Sight.Obstacle(button) == null);

    public static List<Pressable> Controls() =>
        [.. Sight.Shown().OfType<Pressable>().Where(control => Sight.Obstacle(control) == null)];

    /// <summary>Null while there is nothing to do but wait.</summary>
    public Node? NextTap()
    {
        var controls = Controls().FindAll(control => !LeavesTheScene(control) && !BuysAMembership(control));
        if (random.NextDouble() < Curiosity)
            return Any(controls);

        // Or a second try that cannot be paid for would lead to the store for ever.
        wasShortOfGems |= World.Find<ImpulsePurchaseModal>() is { ActiveInScene: true };
        if (wasShortOfGems && controls.Find(control => control is ZButton { Text: "No thanks" }) is { } decline)
            return decline;

        var answers = controls.OfType<AnswerView>().ToList();
        var knows = random.NextDouble() < Knowledge;
        return answers.Find(answer => answer.AnswerModel.Correct && knows)
            ?? Any(answers.FindAll(answer => !answer.AnswerModel.Correct))
            ?? Any(answers)
            ?? Any(controls.FindAll(control => control is CategoryQuestion { Selected: false }))
            ?? controls.Find(control =>
                control is ZButton { Name: not "WatchAd" } button && button.Style == Kit.Primary
            )
            ?? controls.Find(control =>
                control.Name is "Anywhere" or "close" || control is ZButton { Text: "Play without" }
            )
            // What is left under a modal is what it points at, or its own buttons.
            ?? (World.Find<ModalView>() is { NumberOfModalsOnStack: > 0 } ? Any(controls) : null);
    }

    // Its gifts would stand in the balances without the results having shown them.
    static bool BuysAMembership(Pressable control) =>
        control.FindAbove<SubscriptionBenefitsModal>() != null && control.Name != "close";

    static bool LeavesTheScene(Pressable control) =>
        control is ZButton button && (WaysOut.Contains(button.Text) || button.UIEventName == "replay")
        || control is RoomPlayButton
        || control.FindAbove<MatchmakingView>() != null
        || control.FindAbove<GhostReplayChallenge>() != null
        || control.FindAbove<StageRecommendation>() != null;

    Node? Any<T>(List<T> options)
        where T : Node => options.Count == 0 ? null : options[random.Next(options.Count)];
}
