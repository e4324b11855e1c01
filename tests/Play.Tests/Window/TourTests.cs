using Brindlex.Clubs;
using Brindlex.Events;
using Brindlex.Inbox;
using Brindlex.Lobby;
using Brindlex.Progression;
using Brindlex.Shop;
using Brindlex.Social;

namespace Brindlex.Play.Tests;

/// <summary>Every tab and room in the real window, on days of the programme when the rooms are open.</summary>
public sealed class TourTests : IDisposable
{
    const string Events = nameof(GridTournamentsAndEventsButton),
        Clubs = "Clubs";

    static readonly DateTime secondDay = new(2026, 6, 16, 12, 0, 0, DateTimeKind.Utc),
        streakDay = secondDay.AddDays(8),
        turboDay = secondDay.AddDays(15);

    readonly string folder = Directory.CreateTempSubdirectory("brindlex-tour-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [WindowFact]
    public void EveryTabShortcutEventRoomAndClubRoomOpensAndLeavesTheLogEmpty()
    {
        using (var prepared = ClubMemberOnStreakDay())
            prepared.CopyDataTo(folder);
        using (var game = WindowedGame.At(streakDay, folder))
        {
            var player = new WindowedPlayer(game);
            player.SignInAndPlay();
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
            QuitWithEmptyLog(game);
        }

        using var nextWeek = WindowedGame.At(turboDay, folder);
        var returning = new WindowedPlayer(nextWeek);
        returning.SignInAndPlay();
        returning.Visit<TurboZRoomModal>(Events, Card("turbo_z"));
        QuitWithEmptyLog(nextWeek);
    }

    void QuitWithEmptyLog(WindowedGame game)
    {
        game.Quit();
        Assert.Equal("", File.ReadAllText(Path.Combine(folder, "brindlex.log")));
    }

    static string Card(string reference) => $"{nameof(StageMini)}{reference}/ZButton";

    static string Door(string name) => $"ClubHouse/Node/{name}";

    // The programme's collections begin for a player after their first week.
    static PlayedGame ClubMemberOnStreakDay()
    {
        var game = PlayedGame.Undisturbed(22, ClubPlay.Prepare, secondDay, server => server with { Timetables = null });
        game.JoinGreenRoom();
        game.ComeBack(after: streakDay - secondDay);
        game.DismissPopUps();
        game.TakeTheOfferedSeat();
        Rooms.UnlockJackpot();
        return game;
    }
}
