/*
 * Builds one strip for a league board in its constructor, so a changed zone needs a new view. The
 * zone's type picks the skin, the ink and the way both outer arrows point; its description and its
 * reward fill the row between them.
 */
namespace Brindlex.Events;

/// <summary>The line in a league that says what the season's end brings to those on one side of it.</summary>
public sealed class LeaderboardZoneEntryView : Box
{
    static readonly Skin promotion = new() { Fill = new(0x74F2CB, 0x2BD3A0), Radius = 14 };
    static readonly Skin demotion = new() { Fill = new(0xC9380E, 0xA82A08), Radius = 14 };
    static readonly Skin stay = new() { Fill = Kit.Night.Fade(.62f), Radius = 14 };

    public LeaderboardZoneEntryView(LeaderboardZoneEntry zone)
    {
        var (skin, ink) = zone.Type switch
        {
            LeaderboardZoneType.Promotion => (promotion, Kit.MintInk),
            LeaderboardZoneType.Demotion => (demotion, Kit.White),
            _ => (stay, Kit.Lilac),
        };
        // Whatever is neither promotion nor demotion has fallen to the stay skin, and gets a lower
        // strip, 32 instead of 44, with arrows of 20 instead of 26.
        var height = skin == stay ? 32 : 44;
        var arrowSize = skin == stay ? 20 : 26;
        // The arrow points at the players the line speaks of, so a stay zone can have either:
        // StayPointingUp shares its arrow with Promotion, StayPointingDown with Demotion.
        var arrow = zone.Type is LeaderboardZoneType.Promotion or LeaderboardZoneType.StayPointingUp
            ? Glyph.Up
            : Glyph.Down;
        var words = Amount.Bare with { Font = Face.Body, Text = .47f, Color = ink };

        Skin = skin;
        Place = Centre(600, height);
        Children =
        [
            new Glyph(arrow, ink) { Place = LeftMiddle(12, arrowSize, arrowSize) },
            new Row(spacing: 8)
            {
                Gravity = Gravity.Middle,
                Children =
                [
                    new Chip(words, height, zone.Description),
                    new Amount("gem", TextFormatter.Cash(zone.RewardQuantity))
                    {
                        Place = Centre(height - 12, height - 12),
                        Color = ink,
                        Active = zone.RewardQuantity > 0,
                    },
                ],
            },
            new Glyph(arrow, ink) { Place = RightMiddle(12, arrowSize, arrowSize) },
        ];
    }
}
