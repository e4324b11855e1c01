/*
 * Makes a club member's data in a game without a window, then leads the real window through the
 * tabs and rooms with it. SaveMemberTo must come first, and the window must then run on the same
 * folder with its clock at Day, because the open rooms depend on the date. Each visit in VisitAll
 * names the view that should open and the controls that lead to it.
 */
using Brindlex.Clubs;
using Brindlex.Events;
using Brindlex.Inbox;
using Brindlex.Lobby;
using Brindlex.Progression;
using Brindlex.Shop;
using Brindlex.Social;

namespace Brindlex.Play.Tests;

/// <summary>A club's member who sees every tab and room in the real window.</summary>
public static class Tour
{
    const string Events = nameof(GridTournamentsAndEventsButton),
        Clubs = "Clubs";

    /// <summary>
    /// Must stay above Day, since static fields are set in the order they are written. Below it,
    /// Day would be counted from the empty date, not from this one.
    /// </summary>
    static readonly DateTime secondDay = new(2026, 6, 16, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>When most of the events' rooms are open.</summary>
    public static readonly DateTime Day = secondDay.AddDays(8);

    /// <summary>As the data folder of the real program.</summary>
    public static void SaveMemberTo(string folder)
    {
        // The programme's collections begin for a player after their first week.
        using var game = PlayedGame.Undisturbed(
            22,
            ClubPlay.Prepare,
            secondDay,
            server => server with { Timetables = null }
        );
        game.JoinGreenRoom();
        // Moves the clock on by the eight days between the two fields, so the player is past the
        // first week when the data is copied.
        game.ComeBack(after: Day - secondDay);
        game.DismissPopUps();
        game.TakeTheOfferedSeat();
        Rooms.UnlockJackpot();
        // Comes last, because changes made after the copy would not reach the folder.
        game.CopyDataTo(folder);
    }

    /// <summary>From the lobby; it ends in the club.</summary>
    public static void VisitAll(WindowedPlayer player)
    {
        player.Visit<ShopPanel>("Store");
        player.Visit<RewardsPanel>("Rewards");
        player.Visit<SocialChallengesPanel>("SocialChallenges");
        player.Visit<StageListSubView>("Journey");
        player.Visit<ZDBankModal>("BankInfo");
        player.Visit<AdTheatreModal>(nameof(AdTheatreButton));
        player.Visit<UserProfileModal>("Profile");
        player.Visit<LeaderboardsModal>("Ranks");
        player.Visit<GoalsModal>("GoalsButton/Goals");
        player.Visit<SpinnerModal>("Free spin");
        player.Visit<MailboxModal>("Mail");
        player.Visit<SweepstakesEmailModal>("Mail", $"{nameof(SweepstakesMailboxMessage)}/ZButton");
        player.Visit<TournamentModal>(Events, Card("daily_tournament"));
        player.Visit<EventRoomModal>(Events, Card("movie_night"));
        player.Visit<WinStreakEventModal>(Events, Card("win_streak"));
        // The jackpot room is reached from the journey tab in two further steps: the indicator of
        // the limited stage, then the play button within the jackpot's part.
        player.Visit<JackpotRoomModal>(
            "Journey",
            $"{nameof(LimitedTimeStageIndicator)}.*",
            $"Jackpot/.*{nameof(StagePlayButton)}"
        );
        player.Visit<JourneyCollectionEventModal>(Events, Card("kites"));
        player.Visit<RewardGeneratorCollectionRoomModal>(Events, Card("sweet_shop"));
        player.Visit<ClubGoalsView>(Clubs, Door("Goals"));
        player.Visit<ClubGamesView>(Clubs, Door("Games"));
        player.Visit<ClubLeaderboardView>(Clubs, Door("Leaderboards"));
        player.Visit<ClubMembersView>(Clubs, Door("Members"));
        player.Visit<ClubShopView>(Clubs, Door("Shop"));
        player.Visit<ChatView>(Clubs, Door("Chat"));
        player.Visit<ClubDonationModal>(Clubs, Door("ZButton"));
    }

    /// <summary>
    /// Card("kites") gives "StageMinikites/ZButton", the path to the button on that event's card.
    /// </summary>
    public static string Card(string reference) => $"{nameof(StageMini)}{reference}/ZButton";

    static string Door(string name) => $"ClubHouse/Node/{name}";
}
