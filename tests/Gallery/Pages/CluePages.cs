/*
 * Covers the clue, wager, reels, power-up, offer and quest views of a match. Makers set up a
 * Rehearsal, change its model or the player's records where a case calls for it, and only then
 * open the scene, so the scene starts from that state. Clue delays its action until the entrance
 * is over, while Explained opens a modal on the reels at once. Quests lays out quest views without
 * a running round.
 */
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.MatchViews;
using Brindlex.RefData;
using static Brindlex.RefData.PowerUpType;

namespace Brindlex.Gallery;

sealed class CluePages : IGalleryArea
{
    // The entrance of a clue is over by then.
    const double Live = 1.6;

    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["clue"] = () => Clue(_ => { });
        views["clue-right"] = () => Clue(match => match.Answer(right: true).Click());
        views["clue-wrong"] = () => Clue(match => match.Answer(right: false).Click());
        views["clue-power-ups"] = () =>
            Clue(
                match =>
                {
                    // Three of the four power-ups brought along are used, so the view also shows
                    // one left unused.
                    foreach (var type in new[] { DoubleChance, Bomb, ExtraTime })
                        match.PowerUp(type).Click();
                },
                new Rehearsal(10, 145, Bomb, DoubleChance, ExtraTime, CollectibleTripler).PickClue()
            );
        views["clue-photo"] = () =>
        {
            var match = new Rehearsal(1, 0, NoPenalty).PickClue();
            // PickClue chooses the question and OpenClue shows it, so changes to the question
            // belong between the two.
            match.Model.SelectedQuestion!.PhotoClue = true;
            match.Model.SelectedQuestion.LeadIn = "Name the place";
            match.OpenClue().Find<PhotoClue>()!.SetContent("sets/paris", null, null);
            return match;
        };
        views["clue-tip"] = () =>
        {
            var match = new Rehearsal(1, 0, Bomb, ExtraTime).Win(2).PickClue();
            // Recorded as not completed just before the clue opens, which leaves the tip due.
            PlayerAchievementStore.Add(AchievementType.PowerupsFirstUse, false);
            return match.OpenClue();
        };
        views["clue-retry"] = () =>
        {
            var match = new Rehearsal(10).PickClue(dailyDouble: true);
            // The retry has to be on offer before the wrong answer is clicked. The match is made
            // here, not in Clue, so that the model can be changed first.
            match.Model.IsDailyDoubleRetryAvailable = true;
            return Clue(_ => match.Answer(right: false).Click(), match);
        };

        views["wager"] = () => new Rehearsal().Win(2).PickClue(dailyDouble: true).OpenWager();
        views["wager-first"] = () =>
        {
            var match = new Rehearsal().Win(2).PickClue(dailyDouble: true);
            PlayerAchievementStore.Add(AchievementType.GameFirstDailyDouble, false);
            return match.OpenWager();
        };
        views["wager-final"] = () => new Rehearsal(8).ReachFinalRound().OpenWager();
        views["wager-premium"] = () =>
        {
            // Switched on before the match is built and its wager opened.
            Flags.Set(Feature.PremiumWagers, true);
            var match = new Rehearsal(12).ReachFinalRound().OpenWager();
            match.Wager.Find<ZSlider>()!.Part = .75f;
            return match;
        };

        views["reels"] = () => Reels(12);
        views["reels-new-player"] = () => Reels(1);
        views["reels-explained"] = () => Explained(match => match.Modals.ShowPowerUpSlotsInfoModal());
        views["power-up-new"] = () => Explained(match => match.Modals.ShowPowerUpInfoModal(DoubleChance, null));
        // Skip(1) drops the enum's lowest value, so the pages begin with the second.
        views["power-up-pages"] = () =>
            Explained(match => match.Modals.ShowPowerUpInfoModalCarousel([.. Enum.GetValues<PowerUpType>().Skip(1)]));
        views["offer"] = () => new Rehearsal(14).OpenOffer();
        views["offer-locked"] = () => new Rehearsal(9).OpenOffer();
        views["quests"] = Quests;
    }

    /// <summary>
    /// A match passed in must already have its clue picked; without one, a level 1 match is made.
    /// The delay matters because the action clicks buttons that are still arriving during the
    /// entrance.
    /// </summary>
    static Rehearsal Clue(Action<Rehearsal> play, Rehearsal? match = null)
    {
        match ??= new Rehearsal(1, 145, Bomb, ExtraTime).PickClue();
        match.OpenClue().Schedule(Live, () => play(match));
        return match;
    }

    static Rehearsal Reels(int level)
    {
        var match = new Rehearsal(level);
        // Marking the types as seen keeps news of them from getting in the way of the reels.
        foreach (var type in Enum.GetValues<PowerUpType>())
            PowerUpStore.MarkSeen(type);
        GameAnalytics.BrindlexLogger.StartGame(match.Model, null, null, new());
        // A respin is offered from level 2 on, so the new player's view shows the reels without
        // one.
        match.OpenReels(respin: level > 1);
        return match;
    }

    static Node Quests()
    {
        var match = new Rehearsal(12);
        match.Add(new Backdrop());
        foreach (var (row, quest) in InGameQuestStore.All().Take(10).Index())
        {
            var data = new InGameQuestData(
                PlayerInGameQuestTrackerFactory.GetPlayerInGameQuest(
                    quest,
                    StageStore.LastUnlockedStage(12, false),
                    PowerUpStore.All(),
                    GameMaxCalculatorFactory.Get(match.Model.Settings)
                )!,
                12
            );
            match.Add(new InGameQuestView { Place = At(20, 30 + row * 108, 450, 84) }).Initialize(data);
            // The rows cycle through none, half and full: a requirement of 10 gives 0, 5, 10 and
            // then 0 again. It is set before the small view is made, which then draws it through
            // RefreshProgress.
            data.Tracker.CurrentProgress = data.Tracker.ProgressRequired * (row % 3) / 2;
            var mini = match.Add(new InGameQuestMiniView { Place = At(486, 30 + row * 108, 134, 84) });
            mini.Initialize(data, match.Modals);
            mini.RefreshProgress();
        }
        return match;
    }

    static Rehearsal Explained(Action<Rehearsal> open)
    {
        var match = Reels(12);
        open(match);
        return match;
    }
}
