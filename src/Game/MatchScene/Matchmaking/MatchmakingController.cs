/*
 * Fills the empty slots of the matchmaking screen with opponents handed in beforehand, either at
 * once or in a coroutine whose pauses imitate a search. InitializeSlots has to come first, because
 * each reveal takes one slot out of uninitializedPlayers. Both ways end in FinishedMatchmaking,
 * which shows the quest tip first if modals were set, and then tells the view.
 */
using System.Collections;

namespace Brindlex.MatchScene;

/// <summary>Shows opponents who are already known as if they were being found, one after another.</summary>
public sealed class MatchmakingController : BaseController
{
    const float DelayBetweenPlayerPopulatedAndQuestFtue = .5f;

    readonly MatchmakingView view;
    readonly List<MatchmakingPlayer> uninitializedPlayers = [];
    GameModals? questFtueModals;
    /// <summary>
    /// First the running search, later the delayed quest tip, so Halt can stop whichever of the two
    /// is pending.
    /// </summary>
    Routine? search;

    public MatchmakingController() => view = Add(new MatchmakingView());

    public void InitializeTheme(IGameTheme theme) => view.InitializeTheme(theme);

    public void InitializeWinStreakHeader(int winStreak) => view.InitializeWinStreakHeader(winStreak);

    public void InitializeInGameQuest(InGameQuestData questData) => view.InitializeInGameQuest(questData);

    /// <summary>
    /// Has to be called before the last reveal, since FinishedMatchmaking checks the field right
    /// after it.
    /// </summary>
    public void ShowQuestFTUEBeforeProceeding(GameModals modals) => questFtueModals = modals;

    public void InitializeSlots(int count)
    {
        for (var i = 0; i < count; i++)
            uninitializedPlayers.Add(view.AddUnfoundPlayer());
    }

    public void SetActionsAndTransitioner(
        Action back,
        Action continueAction,
        Action hide,
        Transitioner transitioner,
        bool cancellable
    ) => view.SetActionsAndTransitioner(back, continueAction, hide, transitioner, cancellable);

    public void PopulatePlayerImmediately(GamePlayer player)
    {
        Reveal(player, 0);
        FinishedMatchmaking();
    }

    /// <summary>
    /// Needs at least one AI player and a slot for each, as the coroutine takes opponents[0]
    /// outright.
    /// </summary>
    public void PopulatePlayersAndStartLoading(List<GamePlayer> players) =>
        search = Run(RandomlyLoadPlayers(players.FindAll(player => player.AI)));

    /// <summary>The scene is being left: the screen stays as it is, and leaves the curtain alone.</summary>
    public void Halt()
    {
        search?.Stop();
        // Disable may have destroyed the view already.
        if (view.Exists())
            view.Halt();
    }

    public void Disable() => view.Destroy();

    protected override void Created()
    {
        var user = Vesker.User;
        view.AddPlayer(TranslationStore.GetTranslation("matchmaking_you"), user.ClubName, user.ClubIcon, user.Avatar);
    }

    IEnumerator RandomlyLoadPlayers(List<GamePlayer> opponents)
    {
        var least = SettingStore.GetFloat("matchmaking_min_time");
        var most = SettingStore.GetFloat("matchmaking_max_time");
        yield return Wait.Seconds(least);
        // The first opponent lands in a random slot and the others fill what is left from the
        // front. With slots A, B and C, a draw of 1 fills B, then A, then C.
        Reveal(opponents[0], Tollver.Rand.Next(uninitializedPlayers.Count));
        // With a minimum of 1 and a maximum of 3, a draw of .5 waits 2 seconds.
        yield return Wait.Seconds(float.Lerp(least, most, Tollver.Rand.NextSingle()));
        for (var i = 1; i < opponents.Count; i++)
            Reveal(opponents[i], 0);
        FinishedMatchmaking();
    }

    void Reveal(GamePlayer opponent, int emptySlot)
    {
        // GetGenericProfileData calls back before it returns, so the update has run by the time
        // the values are read below.
        if (opponent.AvatarTexture == null)
            OpponentProfilesManager.GetGenericProfileData(opponent.UpdateNameAndAvatarAndDecoration);
        uninitializedPlayers
            .PopAt(emptySlot)
            .Initialize(
                opponent.Moniker,
                opponent.ClubName,
                opponent.ClubIcon,
                opponent.AvatarTexture,
                isOpponent: true,
                opponent.Decoration
            );
        // PopAt has shortened the list, so its count is the number of opponents still missing.
        view.ShowMissing(uninitializedPlayers.Count);
    }

    void FinishedMatchmaking()
    {
        if (questFtueModals is { } modals)
            search = Schedule(DelayBetweenPlayerPopulatedAndQuestFtue, () => ShowInGameQuestFtue(modals, Finish));
        else
            Finish();

        void Finish()
        {
            BrindlexLogger.MatchmakingScreenFinished();
            view.Finished();
        }
    }

    void ShowInGameQuestFtue(GameModals modals, Action onComplete) =>
        modals.ShowVeskerModal(
            new VeskerModalData
            {
                Message = new("mini_challenge.ftue_matchmaking"),
                Position = VeskerModal.PositionFTUEMiniChallengeMatchmaking,
                IsDismissible = false,
            },
            onComplete,
            [view.InGameQuestObject]
        );
}
