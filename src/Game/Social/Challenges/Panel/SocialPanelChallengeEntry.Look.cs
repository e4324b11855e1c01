/*
 * Builds the nodes of a challenge row and holds its chip styles and button positions. The
 * constructor sets up the parts for every kind of entry at once, several of them in the same
 * space. Initialize, in the other half of the class, then decides which are active and where the
 * scores button goes.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Social;

public sealed partial class SocialPanelChallengeEntry
{
    /// <summary>
    /// Must stay above light: static fields are initialized from top to bottom, and light is
    /// derived from this one.
    /// </summary>
    static readonly ChipStyle solid = Ui.Tag.Dark with
    {
        Skin = Ui.Tag.Dark.Skin! with { Fill = Kit.Aubergine },
        Text = .5f,
    };
    static readonly ChipStyle light = solid with { Skin = solid.Skin! with { Fill = Kit.Cream }, Color = Kit.Ink };

    /// <summary>
    /// The rematch button starts at 56. Placed above it, the scores button ends at 8 + 42 = 50 and
    /// leaves a gap of 6; in its lone place it would span 58 to 110 and cover the rematch button.
    /// </summary>
    static readonly Place ScoresAlone = TopCentre(58, 150, 52),
        ScoresAboveRematch = TopCentre(8, 140, 42);

    public SocialPanelChallengeEntry()
    {
        Place = Centre(588, 156);
        Children =
        [
            playerAvatar = new GenericAvatar(showTitle: true) { Place = At(41, 22, 74, 74) },
            opponentAvatar = new GenericAvatar(showTitle: true, clickable: true) { Place = At(473, 22, 74, 74) },
            playerName = ZText.Typed("", 18, At(8, 123, 140, 26), TextAlign.Centre),
            opponentName = ZText.Typed("", 18, At(440, 123, 140, 26), TextAlign.Centre),
            playerCrown = Crown(At(6, 2, 50, 50)),
            opponentCrown = Crown(At(438, 2, 50, 50)),
            location = new Tag("") { Style = solid, Place = TopCentre(118, 280, 30) },
            pendingChallengeContainer = new Tag(GetTranslation("challenge_mode.their_turn"), "hourglass-done")
            {
                Style = light,
                Place = TopCentre(20, 200, 30),
            },
            pendingChallengeCrown = new ShinyCrownIcon { Place = TopCentre(54, 56, 56) },
            seeScoresButton = new ZButton(Kit.Secondary, GetTranslation("challenge_mode.see_scores"))
            {
                Place = ScoresAlone,
            },
            rematchButton = new ZButton(Kit.Premium, GetTranslation("challenge_mode.rematch"))
            {
                Place = TopCentre(56, 160, 56),
            },
            acceptButton = new ZButton(Kit.Premium, GetTranslation("challenge_mode.accept"))
            {
                Place = TopCentre(52, 160, 58),
            },
        ];
    }
}
