/*
 * Tests that what the server has acknowledged survives the sudden end of its process, and that no
 * request is stored in part. Run starts the process kills + 1 times on one folder; every start
 * after the first checks each player's rows, then all players upload at once until the process is
 * disposed of under them. The array acknowledged links the rounds: it holds each player's last
 * confirmed count.
 */
namespace Brindlex.Server.Tests;

/// <summary>Players upload ever higher counts, each in all rows of one request, while the server is killed under them.</summary>
public static class KilledServer
{
    const int Players = 4,
        Rows = 20;

    /// <returns>What was wrong after a restart, and how many uploads were acknowledged.</returns>
    public static async Task<(List<string> Faults, long Uploads)> Run(int kills)
    {
        var folder = Directory.CreateTempSubdirectory("brindlex-server-").FullName;
        var players = new Client[Players];
        var acknowledged = new long[Players];
        var faults = new List<string>();
        // The fixed seed repeats the same delays, 0 to 99 milliseconds, on each run.
        var random = new Random(1);
        // The extra round lets the state left by the last counted kill be checked too.
        for (var run = 0; run <= kills; run++)
        {
            Task[] uploading;
            using (var server = new ServerProcess(folder))
            {
                for (var i = 0; i < Players; i++)
                {
                    (players[i] ??= await Client.SignIn(server.Url)).Url = server.Url;
                    if (run > 0)
                        await Check(i, run);
                    await Upload(i, force: true);
                }
                uploading = [.. Enumerable.Range(0, Players).Select(UploadUntilKilled)];
                await Task.Delay(random.Next(100));
            }
            // Old uploads must have ended before the next round, since that round gives the same
            // clients a new address and reads their counts.
            await Task.WhenAll(uploading);
        }
        Directory.Delete(folder, recursive: true);
        return (faults, acknowledged.Sum());

        async Task Check(int i, int run)
        {
            var counts = (await players[i].Copy())["player_items"]!
                .AsArray()
                .Select(row => (long)row!["quantity"]!)
                .ToList();
            // With 7 acknowledged, twenty rows of 7 or of 8 pass, because an upload can be stored
            // while its reply is lost. Twenty rows of 6 mean a lost upload, and a mix of 7 and 8 a
            // half-stored one. The row count is tested first, so counts[0] is not read from an
            // empty list.
            if (counts.Count != Rows || counts.Distinct().Count() != 1 || counts[0] < acknowledged[i])
                faults.Add($"Start {run} found {string.Join(' ', counts)}; {acknowledged[i]} was acknowledged.");
        }

        async Task Upload(int i, bool force)
        {
            var rows = Enumerable
                .Range(0, Rows)
                .Select(row => new
                {
                    guid = $"{row}",
                    item_reference = $"{row}",
                    quantity = acknowledged[i] + 1,
                });
            Assert.Equal("UploadedRemoteData", await players[i].Upload(new() { ["player_items"] = rows }, force));
            // Counted only once the reply has been checked, so an upload cut off by the kill is
            // not taken as acknowledged.
            acknowledged[i]++;
        }

        // Ends only by an exception. Connection errors are the expected end; a wrong reply fails
        // the assertion in Upload and surfaces when Run awaits the tasks.
        async Task UploadUntilKilled(int i)
        {
            try
            {
                while (true)
                    await Upload(i, force: acknowledged[i] % 2 == 0);
            }
            catch (Exception error)
                when (error is HttpRequestException or IOException or System.Net.Sockets.SocketException) { }
        }
    }
}
