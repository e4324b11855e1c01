/*
 * Prepares a member's data with Tour, then takes the real window through the tabs and rooms on
 * Tour.Day and through one more room a week later. Both runs share the folder, so the second
 * continues from the first.
 */
using Brindlex.Events;
using Brindlex.Lobby;

namespace Brindlex.Play.Tests;

/// <summary>Every tab and room in the real window, on days of the programme when the rooms are open.</summary>
public sealed class TourTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-tour-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [WindowFact]
    public void EveryTabShortcutEventRoomAndClubRoomOpensAndLeavesTheLogEmpty()
    {
        Tour.SaveMemberTo(folder);
        using (var game = WindowedGame.At(Tour.Day, folder))
        {
            var player = new WindowedPlayer(game);
            player.SignInAndPlay();
            Tour.VisitAll(player);
            QuitWithEmptyLog(game);
        }

        using var nextWeek = WindowedGame.At(Tour.Day.AddDays(7), folder);
        var returning = new WindowedPlayer(nextWeek);
        returning.SignInAndPlay();
        returning.Visit<TurboZRoomModal>(nameof(GridTournamentsAndEventsButton), Tour.Card("turbo_z"));
        QuitWithEmptyLog(nextWeek);
    }

    void QuitWithEmptyLog(WindowedGame game)
    {
        game.Quit();
        // Read only after quitting, so that lines written while closing count too. Any text at all
        // fails the test, not just errors.
        Assert.Equal("", File.ReadAllText(Path.Combine(folder, "brindlex.log")));
    }
}
