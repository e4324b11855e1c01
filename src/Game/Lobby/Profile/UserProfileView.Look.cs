/*
 * Lays out the profile card: a panel with the avatar, the level and four figures, and below it a
 * panel for the win rate in each subject. The constructor fills the fixed parts and leaves the
 * values blank for Refresh. The subject rows depend on the data, so Refresh creates them through
 * SubjectWinRate and hangs them under subjectStats.
 */
namespace Brindlex.Lobby;

public sealed partial class UserProfileView
{
    public UserProfileView() =>
        Children = [
            new Box
            {
                Skin = Kit.Panel,
                Place = Across(0, 400),
                Children =
                [
                    avatarWithScoreboard = new AvatarWithScoreboard { Place = At(76, 38, 294, 108), Scale = 1.25f },
                    level = new LevelBadge { Place = FromRight(36, 36, 104, 104) },
                    Figure(0, 0, "clapper", "user_profile.games_played", out totalGamesWon),
                    Figure(1, 0, "fire", "user_profile.longest_win_streak", out longestWinStreak),
                    Figure(0, 1, "coin", "user_profile.lifetime_winnings", out lifeTimeZdEarned),
                    Figure(1, 1, "crown", "user_profile.challenge_crowns", out challengeCrownsText),
                ],
            },
            new Box
            {
                Skin = Kit.Panel,
                Place = Fill(0, 416, 0, 0),
                Children =
                [
                    ZText.Title(
                        TranslationStore.GetTranslation("user_profile.statistics"),
                        30,
                        Across(14, 42, 24),
                        Kit.Gold
                    ),
                    subjectStats = new Node { Place = Fill(20, 64, 20, 12) },
                ],
            },
        ];

    /// <summary>
    /// Hands back the value's text through the out parameter, so that the constructor can store it
    /// in a field while it builds the tree. The wells are 274 by 92 with gaps of 12: column 1, row
    /// 1 lands at 20 + 286 = 306 and 184 + 104 = 288, and ends at 380 inside the panel of 400.
    /// </summary>
    static Box Figure(int column, int row, string picture, string nameKey, out ZText value) =>
        new()
        {
            Skin = Kit.Well,
            Place = At(20 + column * 286, 184 + row * 104, 274, 92),
            Children =
            [
                new Picture(picture) { Place = LeftMiddle(12, 60, 60) },
                value = new ZText("", 35, Kit.Amber, Face.Display)
                {
                    Place = At(84, 10, 180, 42),
                    Align = TextAlign.Left,
                    Wrap = false,
                },
                new ZText(TranslationStore.GetTranslation(nameKey), 18, Kit.Lilac)
                {
                    Place = At(84, 52, 180, 28),
                    Align = TextAlign.Left,
                },
            ],
        };

    // Two columns, whose rows share the height that there is.
    static Vec2 Cell(int index, int rows) => (index % 2 * .51f, 1 - (index / 2 + .5f) / rows);

    /// <summary>
    /// Both anchors are the same point, so the entry keeps a fixed 274 by 46 around it, however
    /// high the panel is. More rows bring the entries closer together but do not shrink them.
    /// </summary>
    static Node SubjectWinRate(int index, int rows, Collectible subject, float rate) =>
        new()
        {
            Place = new(Cell(index, rows), Cell(index, rows), (0, -23), (274, 23)),
            Children =
            [
                new Picture(subject.Icon()) { Place = LeftMiddle(0, 42, 42) },
                new ZText(subject.Name, 18) { Place = At(52, 0, 150, 26), Align = TextAlign.Left },
                new ZText(TextFormatter.Percent(rate), 18, Kit.Lilac)
                {
                    Place = FromRight(8, 0, 64, 26),
                    Align = TextAlign.Right,
                },
                new Bar(Bar.Mint, rate) { Place = At(52, 27, 214, 16) },
            ],
        };
}
