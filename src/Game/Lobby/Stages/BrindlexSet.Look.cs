/*
 * Lays out the studio in an art space of 600 by 400 and fits it to the node's real size. Resized
 * works out one scale and offset for all pieces, and Piece.Fit turns them into a place and a skin.
 * A piece has neither before its first Fit, so Created calls Resized too. The order of the pieces
 * is the order in which PopUp raises them.
 */
namespace Brindlex.Lobby;

public sealed partial class BrindlexSet
{
    const float ArtWidth = 600,
        ArtHeight = 400;

    public BrindlexSet(float radius = 26)
    {
        Clips = true;
        Children =
        [
            scenery = new StageArt
            {
                Studio = false,
                Radius = radius,
                Keep = 1,
                Active = false,
            },
            .. pieces = [
                new Piece("floor", 50, 290, 500, 110, Sheet("sets/studio-floor")),
                new Piece("monitor", 190, 166, 220, 184, Sheet("sets/studio-board")),
                new Piece(
                    "host",
                    80,
                    172,
                    120,
                    190,
                    new(Skin.Picture(HostFigure.PictureOf(HostMood.Happy)), 84, 176, 112, 121),
                    Sheet("sets/studio-desk")
                ),
                new Piece("podiums", 372, 266, 160, 90, Sheet("sets/studio-podiums")),
            ],
        ];
    }

    protected override void Created() => Resized();

    protected override void Resized()
    {
        // The larger ratio covers the whole node, and what sticks out is clipped. At 600 by 500
        // the scale is max(1, 1.25) = 1.25, the art is 750 wide and left is -75, cut evenly on
        // both sides. At 900 by 400 the scale is 1.5 and top is -200, so the floor stays in view
        // and the top is lost.
        var scale = Math.Max(Width / ArtWidth, Height / ArtHeight);
        foreach (var piece in pieces)
            piece.Fit((Width - ArtWidth * scale) / 2, Height - ArtHeight * scale, scale);
    }

    static Layer Sheet(string picture) => new(Skin.Picture(picture), 0, 0, ArtWidth, ArtHeight);

    /// <summary>The rectangle of the art in which one piece stands, so that the empty rest of its sheets is never drawn.</summary>
    sealed class Piece(string kind, float x, float y, float width, float height, params Layer[] sheets) : Box
    {
        /// <summary>The name under which a stage may bring its own.</summary>
        public string Kind => kind;

        /// <summary>
        /// Takes effect at the next Fit, which is why LoadScenery calls Resized after setting it.
        /// Null means the studio's own sheets.
        /// </summary>
        public string? OwnPicture { get; set; }

        public void Fit(float left, float top, float scale)
        {
            // The middle of the lower edge stays put when the piece is scaled, so that PopUp makes
            // it grow from the floor.
            Pivot = (.5f, 0);
            Place = At(
                MathF.Round(left + x * scale),
                MathF.Round(top + y * scale),
                MathF.Round(width * scale),
                MathF.Round(height * scale)
            );
            // Sheets are placed in the art's space but drawn from the piece's corner, so that
            // corner is subtracted: the floor starts at x 50, and its sheet at 0 is drawn at -50
            // times the scale. A stage's own picture replaces all the sheets and is taken to be as
            // large as the whole art.
            var layers = Array.ConvertAll(
                OwnPicture == null ? sheets : [Sheet(OwnPicture)],
                sheet => new Layer(
                    sheet.Skin,
                    (sheet.X - x) * scale,
                    (sheet.Y - y) * scale,
                    sheet.Width * scale,
                    sheet.Height * scale
                )
            );
            Skin = new() { Layers = new(layers) };
        }
    }
}
