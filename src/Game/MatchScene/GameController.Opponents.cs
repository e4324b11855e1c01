/*
 * Chooses how a match gets its opponents and brings them to the table. FindOpponents picks one of
 * two coroutines: playing alone leads straight through Initialize, the charge and the first
 * screen, while matchmaking hands those last two to the matchmaking controller. A search asks for
 * recorded players first and fills the seats left with random profiles. Profiles arrive in
 * callbacks that add to the shared players list, and these stop once transitioningScenes is set.
 */
using System.Collections;

namespace Brindlex.MatchScene;

// Filling the seats. The match is initialised once, when the last of them is taken.
public sealed partial class GameController
{
    /// <summary>
    /// The order decides: a received challenge wins over recipients, and both win over a tournament
    /// or jackpot stage. An empty or missing recipient list does not match.
    /// </summary>
    IEnumerator FindOpponents() =>
        parameters switch
        {
            { SocialChallengeData: { } challenge } => InitializeWithMatchmaking(challenge.OpponentId),
            { ChallengeRecipients: [var friend, ..] } => InitializeWithMatchmaking(friend),
            _ when parameters.Tournament != null || stage.IsJackpotStage || OpponentsWanted < 1 =>
                InitializeWithoutMatchmaking(),
            _ => InitializeWithMatchmaking(null),
        };

    /// <summary>
    /// The setting counts the human too: 3 players make 2 opponents.
    /// </summary>
    static int OpponentsWanted => SettingStore.GetInt("number_of_players") - 1;

    IEnumerator InitializeWithoutMatchmaking()
    {
        matchmakingController.Disable();
        yield return null;
        // Comes first of the three, because the charge uses the currency spender and the logger
        // that are set here.
        Initialize();
        ChargeForGame();
        ShowFirstScreen();
    }

    IEnumerator InitializeWithMatchmaking(string? opponentId)
    {
        matchmakingController.InitializeTheme(theme);
        matchmakingController.InitializeSlots(opponentId == null ? OpponentsWanted : 1);
        if (mode.QuestData is { } quest)
        {
            matchmakingController.InitializeInGameQuest(quest);
            if (InGameQuestHelper.ShouldShowMatchmakingFTUE())
                matchmakingController.ShowQuestFTUEBeforeProceeding(modals);
        }
        if (mode.WinStreaks is { Enabled: true } streaks && streaks.RetrieveWinStreak() is > 0 and var streak)
            matchmakingController.InitializeWinStreakHeader(streak);

        yield return Wait.Seconds(FadeScreen.FadeTime);
        // Given before the search starts, so that the actions are in place when the last seat
        // fills. Cancelling is offered only in an open search outside the tutorial.
        matchmakingController.SetActionsAndTransitioner(
            BackToLobbyFromMatchmaking,
            ShowFirstScreen,
            ChargeForGame,
            Transitioner,
            cancellable: !inTutorial && opponentId == null
        );
        BrindlexLogger.MatchmakingScreenShown();
        if (opponentId == null)
            SearchForGhosts();
        else
            OpponentProfilesManager.GetSpecificProfileData(opponentId, profile => SeatFriend(opponentId, profile));
    }

    void BackToLobbyFromMatchmaking()
    {
        if (transitioningScenes)
            return;
        BrindlexLogger.MatchmakingCanceled();
        BackToLobby();
    }

    void SeatFriend(string friendId, OpponentData profile)
    {
        if (transitioningScenes)
            return;
        // The friend who is sent a challenge is only shown: the match itself is played alone.
        var friend = MakeOpponent(profile, friendId, ghost: false);
        // Missing decorations become an empty object, not null, so Seat does not generate a level
        // and title for the friend.
        if (parameters.SocialChallengeData is { } challenge)
            Seat(friend, challenge.Challenge?.SenderEquippedDecorations ?? new());
        else
            friend.SetDecoration(profile.Decoration);
        matchmakingController.PopulatePlayerImmediately(friend);
        Initialize();
    }

    void SearchForGhosts()
    {
        // Declared before it is built because the callback reads it; without a fetcher or payload
        // there are 0 recorded players, and random profiles are fetched for the whole table.
        GhostReplayFetcher? fetcher = null;
        fetcher = new GhostReplayFetcher(
            TargetScores(),
            _ =>
            {
                if (transitioningScenes)
                    return;
                var ghosts = fetcher?.Payload is { } payload ? PopulateFromFacebookIds(payload) : 0;
                FetchRandomProfileData(OpponentsWanted - ghosts);
            }
        );
    }

    int[] TargetScores()
    {
        var streak = WinStreakStore.EligibleForWinStreak(stage, User) ? mode.WinStreaks.RetrieveWinStreak() : 0;
        // Needs at least one opponent, or scores[0] would throw; FindOpponents sends smaller
        // counts past the matchmaking.
        var scores = new int[OpponentsWanted];
        scores[0] = FullGameAIGoalCalculator.RandomScoreForStage(stage, mode.GameplaySettings, streak, User.Level);
        // The others draw below a share of the first score: with 10000 and a multiplier of .5, a
        // draw of .25 gives 1250 before rounding to the wager increment.
        var limit = SettingStore.GetFloat("ai_secondary_score_limit_multiplier") * scores[0];
        for (var i = 1; i < scores.Length; i++)
            scores[i] = ((int)(Tollver.Rand.NextDouble() * limit)).RoundTo(SettingStore.GetInt("wager_increment"));
        return scores;
    }

    /// <returns>How many seats the recorded players will take: never more than there are.</returns>
    int PopulateFromFacebookIds(GhostReplayPayload payload)
    {
        var ids = payload.FacebookIds ?? [];
        var count = Math.Min(ids.Count, OpponentsWanted);
        for (var i = 0; i < count; i++)
        {
            // Club details are matched to ids by position; a shorter club list yields the default
            // instead of throwing.
            var id = ids[i];
            var (clubName, clubIcon, _) = ClubDetails.ClubMatchDetails.From(payload.ClubInfo?.ElementAtOrDefault(i));
            OpponentProfilesManager.GetSpecificProfileData(
                id,
                profile => PopulateOpponentCallback(profile with { ClubName = clubName, ClubIcon = clubIcon }, id),
                clubName,
                clubIcon
            );
        }
        // Counts requests, not arrivals, so the random fetch need not wait for these profiles.
        return count;
    }

    void FetchRandomProfileData(int count) =>
        OpponentProfilesManager.GetRandomProfileData(
            count,
            profile =>
            {
                if (transitioningScenes)
                    return;
                if (Tollver.Rand.NextDouble() < SettingStore.GetFloat("clubs.generate_random_club_probability"))
                    profile = profile with
                    {
                        ClubName = LocalRandomClubRetriever.GetClubName(User.ClubName),
                        ClubIcon = LocalRandomClubRetriever.GetClubBadge(),
                    };
                PopulateOpponentCallback(profile, null);
            }
        );

    /// <param name="ghostId">The social id of the recorded player whom it stands for.</param>
    void PopulateOpponentCallback(OpponentData profile, string? ghostId)
    {
        if (transitioningScenes)
            return;
        Seat(MakeOpponent(profile, ghostId, ghost: ghostId != null), profile.Decoration);
        // The human holds one place: with 2 opponents wanted the match starts at 3 players.
        // Testing for the exact count makes the last arrival, and no earlier one, initialise it.
        if (players.Count != OpponentsWanted + 1)
            return;
        Initialize();
        matchmakingController.PopulatePlayersAndStartLoading(players);
    }

    GamePlayer MakeOpponent(OpponentData profile, string? socialId, bool ghost) =>
        new(
            profile.PlayerName,
            profile.Avatar,
            ai: true,
            socialId,
            ghost,
            profile.ClubName,
            profile.ClubIcon,
            mode.GameplaySettings
        );

    void Seat(GamePlayer opponent, PlayerDecoration? decoration)
    {
        players.Add(opponent);
        // Counted after the add: the human has rank 1, so the first opponent gets 2.
        opponent.SetStartingRank(players.Count);
        if (decoration == null)
            opponent.GenerateLevelAndTitle(stage.UnlockLevel, User.Level);
        else
            opponent.SetDecoration(decoration);
    }
}
