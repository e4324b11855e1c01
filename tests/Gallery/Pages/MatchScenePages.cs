/*
 * Stages match screens with sample data and callbacks that mostly do nothing. OverAMatch builds
 * the scene shared by the purchase, quest and advertisement views, then lets a callback open one
 * flow on its modals; matchmaking and the advertisement break add their own views instead. Quest
 * reads the quest, stage and power-up stores, so these have to be filled before a view that uses
 * it is opened.
 */
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Services;

namespace Brindlex.Gallery;

sealed class MatchScenePages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["matchmaking"] = Matchmaking;
        views["match-gems"] = () => OverAMatch(modals => modals.BeginImpulsePurchaseFlow(new()));
        views["store-coins"] = () =>
            OverAMatch(modals => modals.BeginImpulsePurchaseFlow(new() { InputItemReference = Item.SOFT_CURRENCY }));
        views["quest-reward"] = () => OverAMatch(modals => modals.ShowInGameQuestRewardModal(Quest(), () => { }));
        views["advertisement"] = () => OverAMatch(_ => HouseAds.Panel!.Show(rewarded: true, _ => { }));
        views["advertisement-break"] = () =>
        {
            var view = World.Add(new InterstitialAdView());
            view.Show(1);
            view.PlayAd("gallery", () => { }, () => { }, () => { });
            // After the intro, and before it fades for the advertisement.
            World.Schedule(.8, view.StopRoutines);
            return view;
        };
    }

    static InGameQuestData Quest()
    {
        // Uses the first quest in the store, so an empty store throws here. The closing ! only
        // quiets the compiler: a null from the factory would be passed on.
        var quest = PlayerInGameQuestTrackerFactory.GetPlayerInGameQuest(
            InGameQuestStore.All()[0],
            StageStore.FirstNonSpecialStage(),
            PowerUpStore.All(),
            GameMaxCalculatorFactory.Get(GameplaySettingsFactory.Get(StageStore.FirstNonSpecialStage(), false))
        )!;
        return new(quest, 5);
    }

    static Node Matchmaking()
    {
        var view = World.Add(new MatchmakingView());
        view.InitializeWinStreakHeader(4);
        view.InitializeInGameQuest(Quest());
        view.AddPlayer("You", "Fox Den", "fox", "woman");
        // AddUnfoundPlayer returns the new slot. This one is filled in as a found opponent, while
        // the next is left waiting and agrees with ShowMissing(1).
        view.AddUnfoundPlayer()
            .Initialize("Otis", "Night Owls", "owl", "man", isOpponent: true, new PlayerDecoration());
        view.AddUnfoundPlayer();
        view.ShowMissing(1);
        view.SetActionsAndTransitioner(() => { }, () => { }, () => { }, new App.FadeScreen(), cancellable: true);
        return view;
    }

    static Node OverAMatch(Action<GameModals> show)
    {
        var modals = new GameModals();
        var scene = World.Add(new Node { Children = [new Backdrop(), new TopBarPro(), modals] });
        // Static, so it is called only after this scene's bar has been added.
        TopBarPro.PutOnModalsLayer();
        show(modals);
        return scene;
    }
}
