/*
 * Shows one of three things for a profile: a club button, a button for joining a club, or a notice
 * that there is no club. The constructor builds all three, and Initialize turns on the one that
 * fits the user and fills in the club's details if there are any. Disable hides them all until
 * Initialize is called again.
 */
namespace Brindlex.Social;

/// <summary>The club of a profile, 76 high: the way to it, the way to join one, or the word that there is none.</summary>
public sealed class ClubProfileDisplay : Node
{
    /// <summary>
    /// Also the club button's disabled style, so a club that cannot be opened looks the same apart
    /// from the missing info glyph.
    /// </summary>
    static readonly ButtonStyle tile = Kit.Tile(0x1C7688, 0x13566E, 0x0A3446);

    readonly ZButton clubButton,
        joinClubButton;
    readonly ClubBadge clubIcon;
    readonly ZText clubName;
    readonly Tag clubRole;
    readonly Node moreInfo,
        notInClubText;

    public ClubProfileDisplay() =>
        Children = [
            clubButton = new ZButton(tile)
            {
                Name = "club",
                DisabledStyle = tile,
                Content =
                [
                    clubIcon = new ClubBadge { Place = LeftMiddle(18, 54, 60) },
                    clubName = new ZText("", 30, font: Face.Display)
                    {
                        Place = Fill(88, 0, 210, 0),
                        Align = TextAlign.Left,
                        Wrap = false,
                        Tags = false,
                        Ellipsis = true,
                    },
                    clubRole = new Tag("") { Align = TextAlign.Right },
                    moreInfo = new Glyph(Glyph.Info, Kit.Cream) { Place = RightMiddle(22, 28, 28) },
                ],
            },
            joinClubButton = new ZButton(tile, TranslationStore.GetTranslation("user_profile.join_club"), "tent"),
            notInClubText = new Box
            {
                Skin = Kit.Well,
                Children = [new ZText(TranslationStore.GetTranslation("user_profile.not_in_club"), 23, Kit.Lilac)],
            },
        ];

    public void Initialize(UserProfileData userData, Action<int> showClubById, Action<LobbyPanelName> switchToView)
    {
        // The three conditions exclude each other: in a club, not in one on the player's own
        // profile, and not in one on somebody else's.
        clubButton.Active = userData.IsInClub;
        joinClubButton.Active = !userData.IsInClub && userData.IsLocalPlayer;
        notInClubText.Active = !userData.IsInClub && !userData.IsLocalPlayer;
        joinClubButton.SetAction(() => switchToView(LobbyPanelName.Clubs));
        if (!userData.IsInClub)
            return;

        // Somebody who has a club of their own is not led to another.
        moreInfo.Active = clubButton.Usable = userData.IsLocalPlayer || PlayerClub.Details == null;
        // Reached only for a user in a club, for whom a club name is expected.
        clubName.Text = userData.ClubName!;
        clubIcon.Show(userData.ClubIcon);
        clubRole.Active = userData.ClubRole != null;
        // Moves left to 70 when the glyph, which takes 22 + 28 = 50 on the right, is shown. The
        // role then ends 70 + 130 = 200 from the edge, within the 210 that the name leaves free.
        clubRole.Place = RightMiddle(moreInfo.Active ? 70 : 18, 130, 38);
        if (userData.ClubRole is { } role)
            clubRole.Text = TranslationStore.GetTranslation(
                "user_profile.club_role." + role.ToString().ToLowerInvariant()
            );
        clubButton.SetAction(() =>
        {
            // The player's own club opens in the clubs panel. For another's club the view goes to
            // Home first, and the club is then shown by its id.
            switchToView(userData.IsLocalPlayer ? LobbyPanelName.Clubs : LobbyPanelName.Home);
            if (!userData.IsLocalPlayer)
                showClubById(userData.ClubId);
        });
    }

    public void Disable() => clubButton.Active = joinClubButton.Active = notInClubText.Active = false;
}
