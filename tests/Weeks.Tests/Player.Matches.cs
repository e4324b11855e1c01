/*
 * Plays matches, event rooms and club boards, whatever tap led to them. The methods that open a
 * room or press play only set things going; PlayWhatHasBegun then sees the scene that loads
 * through to the lobby. GoHome calls it too, so a match begun in a room is played on the way home.
 * The field replays carries a count from PlayJourney to PlayMatch across those scene changes. The
 * draws come from one seeded random, so an added or reordered draw changes what follows for that
 * seed.
 */
namespace Brindlex.Weeks.Tests;

sealed partial class Player
{
    const int FeesInReserve = 3;

    /// <summary>
    /// Picked by the seed modulo three, so seed 4 plays at .75. The seed must not be negative, or
    /// the index would be too.
    /// </summary>
    static readonly double[] KnowledgeBySeed = [.9, .75, .5];

    /// <summary>Matches still to be played on the journey before going home.</summary>
    int replays;

    /// <summary>From the home panel, by the carousel or by "Play again", and back.</summary>
    public void PlayJourney(int matches)
    {
        while (matches > 0 && StartJourneyMatch())
        {
            // Replays are charged in advance and cannot overdraw: of 5 matches at most 2 are
            // replays, which leaves 2, and for the last one Next(1) gives 0.
            replays = random.Next(Math.Min(matches, 3));
            matches -= 1 + replays;
            PlayWhatHasBegun();
            GoHome();
        }
        // Needed when no match could be started, as the carousel is then still open.
        GoHome();
    }

    /// <summary>Leaves the player in the middle of a match, if one can be paid for.</summary>
    public void BeginAMatch()
    {
        if (StartJourneyMatch())
            new MatchPlay(game, NewContestant()).PlayFor(random.Next(2, 130));
    }

    /// <summary>Opens each card of the events panel, and the jackpot room, and plays there once if it can.</summary>
    public void PlayInRooms()
    {
        // Only the references are kept. Each card is looked up again, because a match played from
        // a room leads through other scenes and the lobby's nodes may be new afterwards.
        foreach (var reference in World.Find<EventsPanel>()!.FindAll<StageMini>().ConvertAll(card => card.Reference))
        {
            Tap(World.Find<GridTournamentsAndEventsButton>()!.Find<Pressable>()!);
            Wait(1.5);
            var card = World.Find<EventsPanel>()!.FindAll<StageMini>().Find(card => card.Reference == reference);
            if (card?.Find<ZButton>() is { } door && BringIntoView(door))
            {
                Tap(door);
                Wait(1);
                PlayInTheOpenRoom();
            }
            GoHome();
        }
        if (StageStore.GetJackpotStage() is { } jackpot && jackpot.IsUnlocked(game.User))
        {
            PressPlayOnTheCardOf(jackpot);
            PlayInTheOpenRoom();
            GoHome();
        }
    }

    /// <summary>
    /// Returns as soon as play is tapped, and leaves the match to the caller's GoHome. Until then
    /// it backs out of whatever covers the button, for ten tries of .6 seconds; backing out may
    /// close the room itself, which ends the loop.
    /// </summary>
    void PlayInTheOpenRoom()
    {
        var room = Sight.Shown().OfType<RoomModal>().FirstOrDefault();
        for (var tries = 0; tries < 10 && room is { ActiveInScene: true }; tries++)
        {
            if (room.Find<RoomPlayButton>() is { } play && game.Host.CanTap(play))
            {
                Tap(play);
                return;
            }
            if (!Busy)
                Back();
            Wait(.6);
        }
    }

    void PressPlayOnTheCardOf(Stage wanted)
    {
        Tap(World.Find<HomePanel>()!.GridJourneyButton.JourneyButton);
        Wait(1);
        var carousel = World.Find<Carousel>()!;
        // One key press moves one step: from index 2 to a wanted 5 it presses Up, from 5 to 2
        // Down, and Down also if the focused stage is not in the list. When the moves run out, the
        // stage then in focus is played.
        for (var moves = 0; carousel.StageInFocus.StageModel != wanted && moves < carousel.AllStages.Count; moves++)
        {
            var at = carousel.AllStages.FindIndex(stage => stage == carousel.StageInFocus.StageModel);
            game.Host.Press(at >= 0 && at < carousel.AllStages.IndexOf(wanted) ? Key.Up : Key.Down);
            Wait(1);
        }
        // A double click may have started a match already.
        if (!Busy && game.Host.CanTap(carousel.StageInFocus.PlayButton))
            Tap(carousel.StageInFocus.PlayButton);
        Wait(1);
    }

    bool StartJourneyMatch()
    {
        PressPlayOnTheCardOf(StageToPlay());
        // Success is read from the scene, not from the tap, since a tap on play may be answered by
        // something other than a match.
        if (game.Scene == SceneName.Game || LevelManager.Instance.IsTransitioning)
            return true;
        diary.Count("match not afforded");
        return false;
    }

    /// <summary>
    /// The last unlocked stage whose fee the player could pay three times over: a fee of 100 takes
    /// a balance of 300. The fallback is not checked for its fee, so the start may still fail.
    /// </summary>
    Stage StageToPlay() =>
        StageStore
            .AllNonSpecial()
            .LastOrDefault(stage =>
                stage.IsUnlocked(game.User)
                && stage.Cost(game.User.Level, null) is var fee
                && game.User.CanAfford(fee.Amount * FeesInReserve, fee.ItemReference)
            )
        ?? StageStore.FirstNonSpecialStage();

    /// <summary>Plays the match or the club's board that a tap has led to, as far as the lobby. False if there is none.</summary>
    bool PlayWhatHasBegun()
    {
        // While a transition runs the scene may still read as the lobby, so it has to end before
        // the scene is judged, here and after each round of the loop.
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        if (game.Scene == SceneName.Lobby)
            return false;
        while (game.Scene != SceneName.Lobby)
        {
            if (game.Scene == SceneName.Game)
                PlayMatch();
            else if (game.Scene == SceneName.MegaBoard)
                PlayClubBoard();
            else
                game.EnterLobby();
            game.Until(() => !LevelManager.Instance.IsTransitioning);
        }
        return true;
    }

    void PlayMatch()
    {
        diary.Count(KindOfMatch(Vesker.CurrentGameParameters, Vesker.CurrentStage));
        new MatchPlay(game, NewContestant(), random.Next()).ToTheEnd();
        var results = World.Find<FinalResultsView>()!.Find<ResultsVeskerMessage>()!;
        // A replay is not played here. The transition it starts ends the loop below, and
        // PlayWhatHasBegun finds the game scene again and calls this method anew. If no transition
        // starts, the same loop leaves the results.
        if (replays > 0 && game.Host.CanTap(results.ReplayButton))
        {
            replays--;
            Tap(results.ReplayButton);
            Wait(1);
            if (game.Host.CanTap("Play"))
                game.Host.Tap("Play");
            Wait(1);
        }
        for (var began = World.Time; results.Exists() && !LevelManager.Instance.IsTransitioning; Wait(.5))
        {
            Require(World.Time - began < LongestWayHome, "The results cannot be left.");
            if (game.Host.CanTap(results.ReturnToLobbyButton))
                Tap(results.ReturnToLobbyButton);
            else if (!Busy)
                Back();
        }
    }

    static string KindOfMatch(Parameters? parameters, Stage stage) =>
        (parameters, stage) switch
        {
            ({ ChallengeRecipients: not null } or { SocialChallengeData: not null }, _) => "challenge",
            (_, { IsTournamentStage: true }) => "tournament match",
            (_, { IsJackpotStage: true }) => "jackpot match",
            (_, { IsTurboZStage: true }) => "Turbo match",
            (_, { IsWinStreakEventStage: true }) => "streak match",
            (_, { Special: true }) => "themed match",
            _ => "journey match",
        };

    void PlayClubBoard()
    {
        diary.Count("club board");
        var contestant = NewContestant();
        // For 40 seconds new clues are opened; after that an open one is still answered, but the
        // player otherwise only backs out, with LongestWayHome more to get away.
        var leaveAt = World.Time + 40;
        for (; game.Scene == SceneName.MegaBoard && !LevelManager.Instance.IsTransitioning; Wait(.5))
        {
            Require(World.Time < leaveAt + LongestWayHome, "The club's board cannot be left.");
            var controls = Contestant.Controls();
            var clue = controls.Find(control => control is MegaBoardClueView { Taken: false });
            if (controls.Exists(control => control is AnswerView))
                game.Host.Tap(contestant.NextTap()!);
            else if (World.Time < leaveAt && clue != null)
                Tap(clue);
            else if (!Busy && controls.Count > 0)
                Back();
        }
    }

    Contestant NewContestant() =>
        new(random.Next())
        {
            Knowledge = KnowledgeBySeed[seed % KnowledgeBySeed.Length],
            Curiosity = game.User.Level > 2 && random.Next(4) == 0 ? .08 : 0,
        };
}
