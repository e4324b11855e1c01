/*
 * Enters the lobby ten times for each of 50 seeded random players and passes only if all 500
 * entries succeed.
 */
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

static class LobbyEntries
{
    const int Players = 50,
        EntriesEach = 10;

    public static Figure Soak()
    {
        var sound = 0;
        var popUps = 0;
        var presses = 0;
        for (var seed = 1; seed <= Players; seed++)
        {
            try
            {
                using var player = new RandomEntries(seed);
                // The count rises only after Enter has returned: a fault in the third entry leaves
                // two counted, and the seed's other entries are not tried.
                for (var entry = 0; entry < EntriesEach; entry++, sound++)
                    player.Enter();
                popUps += player.PopUpsSeen;
                presses += player.Presses;
            }
            catch (Exception fault)
            {
                Console.Error.WriteLine($"Seed {seed}: {fault.Message}");
            }
        }
        const int goal = Players * EntriesEach;
        return new($"{sound} sound entries, {popUps} pop-ups, {presses} random presses", $"{goal}", sound == goal);
    }
}
