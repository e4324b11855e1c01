/*
 * Builds a node tree of a whole board screen from fixed texts, scores and places, so that each
 * call gives an equal but separate tree. Make returns the root without adding it to the world,
 * which is left to the caller. The only behaviour it adds is on the clue cells, which switch their
 * Picked state when clicked.
 */
using Brindlex.Engine;
using Brindlex.Ui;
using static Brindlex.Engine.Place;

namespace Brindlex.Fixtures;

/// <summary>The board from the kit's controls alone, with no match behind it. The engine's figures are measured on it.</summary>
public static class KitBoard
{
    public static Node Make()
    {
        string[] categories = ["Street Food", "Jazz Night", "Deep Space", "Odd Jobs", "Big Cats"];
        var lamps = new LampRow { Place = Across(54, 40) };
        // The third lamp is the current one, to agree with "3/5".
        lamps.Show([LampState.Right, LampState.Wrong, LampState.Now, LampState.Next, LampState.Next], "3/5");
        // Cells run row by row, five to a row: i = 7 is row 1, column 2, so it reads "400" and
        // stands at (263, 390). Cells 3 and 5 are taken, and only 5 bears a stamp.
        var cells = Node.Make(
            15,
            i => new ClueCell(i / 5, $"{(i / 5 + 1) * 200}")
            {
                Place = At(21 + i % 5 * 121, 264 + i / 5 * 126, 114, 118),
                Taken = i is 3 or 5,
                Stamp = i == 5 ? "kit/paw" : null,
            }
        );
        // The action refers to its own cell, so it is set once the cell exists; the loop variable
        // is new in each round, so every cell switches itself.
        foreach (var cell in cells)
            cell.SetAction(() => cell.Picked = !cell.Picked);
        // The category heads share the cells' left edge of 21 and step of 121, so a change to one
        // grid has to be made in the other. Each space in a category becomes a line break, which
        // puts "Street Food" on two lines.
        return new Node
        {
            Children =
            [
                new Backdrop { Floor = 738, Glow = (714, 380) },
                IconButton.Back(),
                new HangingBanner(HangingBanner.RoundTitle("Opening round")) { Children = [lamps] },
                new BoardBorder(0xFFB38A, 0xB0446E, "palm", "camel") { Place = At(6, 146, 628, 502) },
                .. Node.Make(
                    5,
                    i => new CategoryHead(categories[i].Replace(' ', '\n')) { Place = At(21 + i * 121, 162, 114, 94) }
                ),
                .. cells,
                new HostFigure { Place = FromBottom(30, 327, 136, 147) },
                new PlayerCard("Nova", "woman", "600", you: true)
                {
                    Place = FromBottom(173, 355, 294, 108),
                    Rank = 1,
                    ClubPicture = { Path = "fox" },
                },
                new PlayerCard("Otis", "man", "400")
                {
                    Place = FromBottom(20, 233, 294, 108),
                    Rank = 2,
                    ClubPicture = { Path = "owl" },
                },
                new PlayerCard("Pearl", "grandma", "-200") { Place = FromBottom(326, 233, 294, 108), Rank = 3 },
                new ZButton(Kit.Secondary)
                {
                    Place = FromBottom(486, 376, 134, 84),
                    Content =
                    [
                        new Picture("target") { Place = At(8, 4, 46, 46) },
                        new Price("gem", "5") { Place = At(60, 10, 58, 34) },
                        new Bar(Bar.Mint, .5f) { Place = At(12, 54, 110, 16) },
                    ],
                },
                Helper(0, "Shuffle", "dice", "4"),
                Helper(1, "Choose", "wand", "8"),
                Helper(2, "Finder", "magnifier", "6"),
            ],
        };

        // Columns 0 to 2 start at 20, 224 and 428, which leaves 12 between buttons 192 wide.
        static ZButton Helper(int column, string name, string picture, string cost) =>
            new(Kit.Secondary, name, picture)
            {
                Place = FromBottom(20 + column * 204, 78, 192, 84),
                TextSize = 20,
                Children = [new Price("gem", cost) { Place = BottomCentre(-22, 68, 38) }],
            };
    }
}
