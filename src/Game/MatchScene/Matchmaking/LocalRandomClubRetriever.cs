/*
 * Draws a random club name from a shipped text list, read once on first use, and a random badge
 * from the store's icon items; both are null when there is nothing to draw from.
 */
namespace Brindlex.MatchScene;

/// <summary>Invents the club of a computer opponent.</summary>
public static class LocalRandomClubRetriever
{
    /// <summary>
    /// A missing file counts as empty text and gives an empty list.
    /// </summary>
    static readonly Lazy<List<string>> names = new(() =>
        [
            .. (Shipped.Text("data/AllClubNamesNoQuotes.txt") ?? "").Split(
                ['\r', '\n'],
                StringSplitOptions.RemoveEmptyEntries
            ),
        ]
    );

    /// <summary>Never the player's own.</summary>
    public static string? GetClubName(string? localUserClubName) =>
        Draw(names.Value.FindAll(name => name != localUserClubName))?.Replace("\"", "");

    public static string? GetClubBadge() =>
        Draw([.. ClubItemStore.AllItemsByType("icon").Select(item => item.Reference)]);

    static string? Draw(List<string> options) => options.Count == 0 ? null : options.PickOne();
}
