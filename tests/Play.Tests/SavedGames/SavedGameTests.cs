/*
 * Unpacks the files of a device and its server into a temporary folder, plays on from them, and
 * checks that no progress is lost. The test reads the progress straight from the device's SQLite
 * file before the program opens it, and again while the program is closed between two starts. Then
 * it plays a match against the unpacked server data. One run has the server gone at first, so the
 * opening must work from the device's files alone.
 */
using System.IO.Compression;
using Brindlex.App;
using Brindlex.Data;
using Microsoft.Data.Sqlite;

namespace Brindlex.Play.Tests;

/// <summary>Each archive holds the files of a device and its server, as an earlier version of the game left them.</summary>
public sealed class SavedGameTests : IDisposable
{
    /// <summary>
    /// The rows of these queries go into one list of strings, so a row counts as lost when any
    /// selected column changes, not only when it vanishes.
    /// </summary>
    static readonly string[] Progress =
    [
        "SELECT reference, quantity FROM player_items WHERE quantity > 0",
        "SELECT collectible_reference, level, quantity FROM player_collectibles",
        "SELECT achievement_reference, complete, progress, claimed FROM player_achievements",
        "SELECT stage_reference, games_played, correct_answers, mastery_tier FROM stage_stats",
        "SELECT reference FROM questions WHERE seen",
        """
            SELECT reference, value FROM user_data WHERE reference LIKE 'number_of_%' OR reference LIKE 'equipped_%'
                OR reference IN ('user_id', 'level', 'cumulative_xp', 'best_score', 'longest_win_streak')
            """,
    ];

    readonly string folder = Directory.CreateTempSubdirectory("brindlex-saved-").FullName;

    [Theory]
    [InlineData("first-release", true)]
    [InlineData("first-release", false)]
    public void AnEarlierVersionsGameOpensWithAllItsProgressAndPlaysOn(string archive, bool serverAnswersAtFirst)
    {
        ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "SavedGames", archive + ".zip"), folder);
        var device = Path.Combine(folder, PlayedGame.FirstDevice);
        var before = ReadProgress(device);

        using var game = new PlayedGame(
            at: Repeatable.Now.AddDays(200),
            server: options => options with { DataFile = Path.Combine(folder, "server.sqlite"), Timetables = null }
        );
        if (!serverAnswersAtFirst)
            game.Server.Faults.Set("", Server.Fault.Gone);
        // The constructor has already started the program on another folder. Device only counts at
        // the next start, so it is the restart that opens the unpacked data.
        game.Device = device;
        game.Restart();
        game.Until(() => Vesker.StoresLoaded && game.Host.CanTap("Play"));
        // The check runs after the program has stopped and before it starts again. Except keeps
        // what only the old list has: new rows pass, but "a|5" turned into "a|6" leaves "a|5" over
        // and fails.
        game.Restart(() => Assert.Empty(before.Except(ReadProgress(device))));

        game.Server.Faults.Clear();
        game.EnterLobby();
        game.DismissPopUps();
        var matches = game.User.NumberOfGamesCompleted;
        game.PlayMatch();
        game.ComeBack();
        Assert.Equal(matches + 1, game.User.NumberOfGamesCompleted);
        Assert.False(RemoteDataStore.Conflict);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    static List<string> ReadProgress(string device)
    {
        // Without pooling, disposing of the connection really closes the file, so no handle stays
        // behind when the game opens it.
        using var file = new SqliteConnection($"Data Source={Path.Combine(device, "database.sqlite")};Pooling=False");
        file.Open();
        List<string> rows = [];
        foreach (var query in Progress)
        {
            using var command = new SqliteCommand(query, file);
            using var reader = command.ExecuteReader();
            while (reader.Read())
                rows.Add(string.Join('|', Enumerable.Range(0, reader.FieldCount).Select(reader.GetValue)));
        }
        return rows;
    }
}
