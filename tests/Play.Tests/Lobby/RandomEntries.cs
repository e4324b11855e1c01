using System.Collections;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Shop;
using Brindlex.Social;
using Brindlex.Ui;

namespace Brindlex.Play.Tests;

/// <summary>
/// One player enters the lobby again and again, each time with other things waiting, and presses whatever comes to hand.
/// Every pop-up must come once, in its turn and alone, and the lobby must work afterwards.
/// </summary>
public sealed class RandomEntries(int seed) : IDisposable
{
    static readonly Key[] Keys = [Key.Escape, Key.Escape, Key.Enter, Key.Up, Key.Down];

    /// <summary>By what a pop-up is known on the screen. The others may have nothing to show.</summary>
    static readonly Dictionary<ActionType, string> Looks = new()
    {
        [ActionType.ShowRefundModal] = "InformationModal",
        [ActionType.MoneyPotFirstClaim] = nameof(VeskerModal),
        [ActionType.CollectibleFirstCompleteSetAchievement] = nameof(ZDBankModal),
        [ActionType.StageFactModalIfApplicable] = nameof(StageUnlockRewardModal),
        [ActionType.ReviewPromptModal] = nameof(ReviewPromptModal),
    };

    readonly Random random = new(seed);
    readonly PlayedGame game = PlayedGame.InLobby(seed: seed);
    readonly List<ActionType> due = [],
        started = [];
    readonly HashSet<ActionType> seen = [];
    bool leadsToSecondMatch;

    public int PopUpsSeen { get; private set; }
    public int Presses { get; private set; }

    static LobbyController? Lobby => World.Find<LobbyController>();

    public void Enter()
    {
        var lobby = EnterWithRandomProgress();
        lobby.PopUps.PopUpStarted += popUp =>
        {
            Assert.Equal(0, lobby.GetNumberOfModalsOnStack());
            started.Add(popUp);
        };
        lobby.Run(WatchPopUps(lobby.Find<ModalView>()!));
        game.Until(() => IsOver(lobby) || PressSomething(), limit: 180, what: $"the end of {string.Join(", ", due)}");

        Assert.Equal(due, started);
        Assert.Equal(due.Where(Looks.ContainsKey).Distinct().Order(), seen.Order());
        PopUpsSeen += seen.Count;
        // A key that went down during the last pop-up may have come up on the play button.
        if (LevelManager.Instance.IsTransitioning)
            game.WaitForScene("Game");
        else
            UseLobby(lobby);
    }

    public void Dispose() => game.Dispose();

    LobbyController EnterWithRandomProgress()
    {
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        var left = World.Find<MasterController>();
        BaseController.TransitionToScene("Lobby");
        game.Until(() => !left.Exists());
        due.Clear();
        started.Clear();
        seen.Clear();
        ChooseProgress();
        game.Until(() => Lobby != null);
        return Lobby!;
    }

    /// <summary>Adds to <see cref="due"/> from the most urgent down.</summary>
    void ChooseProgress()
    {
        var user = game.User;
        CrashManager.Reset();
        if (Maybe(.3))
        {
            UserDataStore.Set("crashes_refunded", 0);
            CrashManager.RecordGameType(user, StageStore.FirstNonSpecialStage());
            CrashManager.RecordSoftCurrencySpent(100);
            due.Add(ActionType.ShowRefundModal);
        }

        var potTip = Maybe(.3);
        leadsToSecondMatch = potTip && Maybe(.3);
        CurrencyPotStore.Refill(full: true);
        PlayerAchievementStore.Add(AchievementType.MoneyPotFirstClaim, completed: !potTip);
        PlayerAchievementStore.Add(AchievementType.GameTutorialFinished, completed: !leadsToSecondMatch);
        if (potTip)
            due.Add(ActionType.MoneyPotFirstClaim);

        if (Maybe(.3))
        {
            var pieces = PlayerCollectibleStore.RequiredForTier(PlayerCollectibleStore.HighestCompleteTier);
            foreach (var subject in CollectibleStore.AllKeys())
                PlayerCollectibleStore.Grant(subject, pieces, level: 1);
        }

        user.GrantXp(Math.Max(0, LevelDataStore.XpForLevel(user.Level + random.Next(4)) - user.CumulativeXp));
        user.GrantSoftCurrency(random.Next(500, 5000));
        var newStage = StageStore
            .AllNonSpecial()
            .Any(stage => stage.IsUnlocked(user) && AchievementHelper.EligibleForStageFactSeen(stage));
        var reviews = Maybe(.3);
        var focuses = Maybe(.3);
        // A full set waits for an entry that has room for it.
        var room = potTip || newStage ? 0 : 2 - due.Count - (reviews || focuses ? 1 : 0);
        if (AchievementHelper.EligibleForCollectibleFirstCompleteSet() && room-- > 0)
            due.Add(ActionType.CollectibleFirstCompleteSetAchievement);
        if (newStage)
            due.Add(ActionType.StageFactModalIfApplicable);
        if (reviews)
            LeftByTheMatch(ActionType.ReviewPromptModal, null);
        if (!PlayerCollectibleStore.CanCompleteNextTier() || room > 0)
            due.Add(ActionType.CollectibleGathererTiersUnlock);
        if (focuses)
            LeftByTheMatch(ActionType.FocusOnStageIfVisible, user.HighestUnlockedStage);

        // The host leads straight on to that match, and the rest waits for the entry after it.
        while (leadsToSecondMatch && due[^1] != ActionType.MoneyPotFirstClaim)
            due.RemoveAt(due.Count - 1);
    }

    void LeftByTheMatch(ActionType type, object? data)
    {
        LobbyPopUps.Queue(type, data);
        due.Add(type);
    }

    // In every frame, and being there is enough: one press takes several frames, and may close what has just opened.
    IEnumerator WatchPopUps(ModalView stack)
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            var present = stack.Children.Where(modal => modal.Active).Select(modal => modal.Name);
            seen.UnionWith(started.Where(popUp => present.Contains(Looks.GetValueOrDefault(popUp))));
        }
    }

    bool IsOver(LobbyController lobby)
    {
        if (started.Count < due.Count)
            return false;
        return leadsToSecondMatch
            ? LevelManager.Instance.IsTransitioning
            : Input.Enabled && !lobby.Modals.AnyModalInSight;
    }

    bool PressSomething()
    {
        if (!Maybe(.15))
            return false;
        Presses++;
        if (Maybe(.3))
            game.Host.Press(Keys[random.Next(Keys.Length)]);
        else if (Maybe(.3))
            game.Host.TapAt((random.Next(640), random.Next(1136)));
        else if (Contestant.Controls() is [_, ..] buttons)
            game.Host.Tap(buttons[random.Next(buttons.Count)]);
        return false;
    }

    void UseLobby(LobbyController lobby)
    {
        game.Until(() => game.Host.CanTap("Profile") || game.Host.CanTap("back"));
        if (!game.Host.CanTap("Profile"))
            game.Host.Press(Key.Escape);
        game.Tap("Profile");
        game.WaitFor(nameof(UserProfileModal));
        game.Host.Press(Key.Escape);
        game.Tap("Play");
        game.Until(() =>
            lobby.Find<StageListSubView>() is { ActiveInScene: true } list
            && game.Host.CanTap(list.GetStageInFocus().PlayButton)
        );
        game.Until(() => TopBarPro.SoftCurrencyShown == game.User.SoftCurrency);
        Assert.Equal(due, started);
    }

    bool Maybe(double chance) => random.NextDouble() < chance;
}
