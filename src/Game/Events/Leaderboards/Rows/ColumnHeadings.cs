/*
 * Puts four translated headings at fixed places over the columns of a list. Only the score heading
 * moves: ShowsPrizes shows or hides the prize column and shifts the score to suit.
 */
namespace Brindlex.Events;

/// <summary>The line above a list of ranks, 22 high and as wide as the canvas.</summary>
public sealed class ColumnHeadings : Node
{
    readonly ZText score;
    readonly ZText prize;

    public ColumnHeadings(
        string nameKey = "leaderboards.column.player",
        string scoreKey = "leaderboards.column.winnings"
    )
    {
        Children =
        [
            Heading("leaderboards.column.rank", At(26, 0, 54, 22), TextAlign.Centre),
            Heading(nameKey, At(156, 0, 160, 22), TextAlign.Left),
            score = Heading(scoreKey, default, TextAlign.Right),
            prize = Heading("leaderboards.column.prize", FromRight(30, 0, 102, 22), TextAlign.Centre),
        ];
        // Goes through the setter to give the score heading its place, which was left at default
        // above.
        ShowsPrizes = false;
    }

    public bool ShowsPrizes
    {
        set
        {
            prize.Active = value;
            // The prize column takes the space from 30 to 132 off the right edge, so the score
            // ends at 144, 12 clear of it.
            score.Place = FromRight(value ? 144 : 38, 0, 160, 22);
        }
    }

    static ZText Heading(string key, Place place, TextAlign align) =>
        new(TranslationStore.GetTranslation(key), 15, Kit.Lilac)
        {
            Place = place,
            Align = align,
            Wrap = false,
        };
}
