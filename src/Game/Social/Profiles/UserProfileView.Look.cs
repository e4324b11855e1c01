/*
 * Lays out the profile card in its constructor, for the player's own page or for somebody else's,
 * and assigns the readonly nodes that the rest of the class fills. No player data is needed yet:
 * the figures start empty and the dial grid has no children until Refresh. Labels are translated
 * here, once, as the card is built.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Social;

public sealed partial class UserProfileView
{
    /// <param name="inMirror">The player's own card is seen in the dressing room; anybody else's stands on a stage.</param>
    public UserProfileView(bool inMirror)
    {
        // The own card needs 40 units more above the figures, because its decoration button
        // reaches down to 298 and the figures' pictures stick out 24 above their plates.
        var figuresTop = inMirror ? 338 : 298;
        // The subject statistics and the club actions take this same place, and ToggleClubActions
        // shows one of them at a time. On the own card it starts at 554, below the club display,
        // which ends at 338 + 104 + 76 = 518.
        var subjectsPlace = inMirror ? Across(554, 424) : Fill(top: 492);
        // Several sizes depend on each other. Four figures of 141 with three gaps of 12 fill the
        // card's width of 600. The grid of 576 x 384 holds four columns of 144 and four rows of
        // 96, so 16 dials fit. The co-leader and demote buttons lie on the same spot, which works
        // because InitializeClubActions activates just one of them.
        Children =
        [
            inMirror
                ? new Picture("people/mirror") { Place = Across(0, 300) }
                : new Showcase(0xB98AE0) { Place = Across(0, 262) },
            avatarWithScoreboard = new AvatarWithScoreboard
            {
                Place = At(inMirror ? 142 : 148, inMirror ? 96 : 104, 294, 108),
                Scale = 1.28f,
                TitleUnderPortrait = true,
            },
            level = new LevelBadge { Place = At(446, inMirror ? 56 : 70, 72, 72) },
            playerDecorationButton = new ZButton(
                Kit.Primary,
                GetTranslation("aesthetic_rewards.modal.title"),
                "paintbrush"
            )
            {
                Place = At(320, 234, 212, 64),
                ButtonSound = "buttonClick",
            },
            new Row(spacing: 12)
            {
                Place = Across(figuresTop, 92),
                Children =
                [
                    Figure("clapper", "user_profile.games_played", out totalGamesWon),
                    Figure("fire", "user_profile.longest_win_streak", out longestWinStreak),
                    Figure("coin", "user_profile.lifetime_winnings", out lifeTimeZdEarned),
                    Figure("crown", "user_profile.challenge_crowns", out challengeCrownsText),
                ],
            },
            clubInfoDisplay = new ClubProfileDisplay { Place = Across(figuresTop + 104, 76) },
            subjectStatsHolder = new ProfileSection("user_profile.statistics")
            {
                Place = subjectsPlace,
                Children = [subjectStats = new Grid(144, 96, columns: 4) { Place = Centre(576, 384, y: -12) }],
            },
            clubActionsHolder = new Box
            {
                Skin = Kit.Panel,
                Place = subjectsPlace,
                Active = false,
                Children =
                [
                    ZText.Title(GetTranslation("stranger_profile_modal.club_role"), 34, Across(24, 44, 90), Kit.Gold),
                    exitClubsViewButton = new IconButton(Glyph.Back) { Place = At(20, 20, 56, 56) },
                    promoteToColeaderButton = new ZButton(
                        Kit.Secondary,
                        GetTranslation("stranger_profile_modal.make_coleader"),
                        "star"
                    )
                    {
                        Place = Across(96, 80, 40),
                    },
                    demoteButton = new ZButton(Kit.Secondary, GetTranslation("stranger_profile_modal.demote"))
                    {
                        Place = Across(96, 80, 40),
                    },
                    promoteToLeaderButton = new ZButton(
                        Kit.Secondary,
                        GetTranslation("stranger_profile_modal.make_leader"),
                        "crown"
                    )
                    {
                        Place = Across(192, 80, 40),
                    },
                    removeMemberManageButton = new ZButton(
                        Kit.Accent,
                        GetTranslation("stranger_profile_modal.remove_from_club")
                    )
                    {
                        Place = Across(296, 80, 40),
                    },
                ],
            },
        ];
    }

    /// <summary>
    /// Makes one plate with a picture, a value and a translated name. The value label comes back
    /// through the out parameter so that the constructor can assign it straight to a readonly
    /// field. The picture starts 24 above the plate and ends 30 below its top edge, just
    /// overlapping the value's box, which starts at 28.
    /// </summary>
    static Box Figure(string picture, string nameKey, out ZText value) =>
        new()
        {
            Skin = Kit.Plate with { Radius = 22 },
            Place = Centre(141, 92),
            Children =
            [
                new Picture(picture) { Place = TopCentre(-24, 54, 54) },
                value = new ZText("", 32, Kit.Amber, Face.Display) { Place = Across(28, 38, 10), Wrap = false },
                new ZText(GetTranslation(nameKey), 15, Kit.Lilac) { Place = Across(63, 22, 4), Wrap = false },
            ],
        };
}
