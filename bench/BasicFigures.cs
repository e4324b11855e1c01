/*
 * Enters into the common dictionary the figures whose measuring is done by other classes, such as
 * StartUp, Memory and PlayerData. It holds no state and measures nothing itself.
 */
namespace Brindlex.Bench;

/// <summary>What belongs to no one feature: drawing, starting, memory, whole matches, the player's data, the server.</summary>
sealed class BasicFigures : IBenchArea
{
    /// <summary>
    /// Stores method groups, so no measurement runs here; one starts when its delegate is called.
    /// The names share one dictionary with whatever the caller has already put there, and the
    /// indexer replaces an existing entry silently, so a new name must differ from the others. A
    /// method added here must take no arguments and return a Figure.
    /// </summary>
    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["board-to-flat-loop"] = MovingBoard.ToFlatLoop;
        figures["board-to-drawn-anew"] = MovingBoard.ToDrawnAnew;
        figures["board-allocation"] = MovingBoard.Allocation;
        figures["first-picture"] = WindowCosts.FirstPicture;
        figures["steady-screen"] = WindowCosts.SteadyScreen;
        figures["first-start"] = StartUp.FirstStart;
        figures["returning-start"] = StartUp.ReturningStart;
        figures["play-to-lobby"] = StartUp.PlayToLobby;
        figures["start-after-eight-weeks"] = StartUp.AfterEightWeeks;
        figures["reference-data"] = ReferenceDataLoad.Start;
        figures["large-journey"] = ReferenceDataLoad.LargeJourney;
        figures["carousel-frames"] = CarouselFrames.Measure;
        figures["opponents"] = Opponents.Journey;
        figures["other-modes"] = Opponents.OtherModes;
        figures["planning"] = Opponents.Planning;
        figures["memory"] = Memory.Headless;
        figures["window-memory"] = Memory.InWindow;
        figures["window-memory-sped-up"] = Memory.InWindowSpedUp;
        figures["idle-lobby"] = IdleLobby.InSight;
        figures["minimised-lobby"] = IdleLobby.Minimised;
        figures["matches"] = Matches.Soak;
        figures["lobby-entries"] = LobbyEntries.Soak;
        figures["game-kills"] = PlayerData.Kills;
        figures["queued-writes"] = PlayerData.QueuedWrites;
        figures["idle-read"] = PlayerData.IdleRead;
        figures["server-kills"] = ServerLoad.Kills;
        figures["server-load"] = ServerLoad.UsualMix;
    }
}
