/*
 * Builds a seat with two exclusive displays, one for searching and one for a found player, and
 * swaps them when somebody arrives. The constructor lays out both and leaves the found one
 * inactive; Initialize then fills in name, club, photo and title. An equipped board affects the
 * plate's skin, text colour and height, so the plate, name and title are placed again there.
 */
namespace Brindlex.MatchViews;

/// <summary>One seat of the matchmaking screen: a question mark in a turning ring until somebody takes it.</summary>
public sealed class MatchmakingPlayer : Node
{
    public const float PlateWidth = 240;

    static readonly ChipStyle clubLine = new(new(), Face.Body, Kit.Lilac)
    {
        Text = .6f,
        Icon = .87f,
        Gap = .2f,
    };
    static readonly ChipStyle clubLineOverArt = clubLine with
    {
        Skin = new() { Fill = Kit.Night.Fade(.75f), Radius = 15 },
    };

    readonly Node unknownDisplay,
        found;
    /// <summary>
    /// It is 1.22 times the picture's size and raised by .11 of it, half of the surplus, so that
    /// ring and picture share a centre.
    /// </summary>
    readonly Picture searchRing;
    readonly AvatarView photo;
    readonly Box board;
    readonly ZText playerName;
    readonly Chip club;
    readonly TitleHolder title;
    readonly Mark checkbox;

    /// <param name="size">Of the picture.</param>
    public MatchmakingPlayer(float size)
    {
        // A seat of size 176 becomes 232 high, the height of the row in MatchmakingView. An object
        // initializer can replace this place, as that view does for its own player.
        Place = Centre(PlateWidth, size + 56);
        Children =
        [
            unknownDisplay = new Node
            {
                Children =
                [
                    new AvatarDisc(null, AvatarRing.Empty)
                    {
                        Place = TopCentre(0, size, size),
                        Children = [new ZText("?", 98, Kit.Lilac, Face.Display) { Place = Fill(bottom: 14) }],
                    },
                    searchRing = new Picture("kit/search")
                    {
                        Place = TopCentre(-size * .11f, size * 1.22f, size * 1.22f),
                    },
                    new ZText(TranslationStore.GetTranslation("matchmaking.searching"), 23, Kit.Lilac)
                    {
                        Place = Across(size + 20, 36),
                    },
                ],
            },
            found = new Node
            {
                Active = false,
                Children =
                [
                    photo = new AvatarView { Place = TopCentre(0, size, size), LeagueBadgeAtSide = true },
                    board = new Box
                    {
                        Place = Across(size - 30, 84),
                        Children =
                        [
                            playerName = ZText.Typed("", 26, Across(9, 36, 12), TextAlign.Centre),
                            club = new Chip(clubLine, 30, "") { Place = TopCentre(44, 200, 30) },
                        ],
                    },
                    title = new TitleHolder(),
                    checkbox = new Mark { Place = At(PlateWidth / 2 + size * .28f, 4, 48, 48) },
                ],
            },
        ];
    }

    public void Initialize(
        string name,
        string? clubName,
        string? clubIcon,
        string? avatar,
        bool isOpponent,
        PlayerDecoration decoration
    )
    {
        unknownDisplay.Active = false;
        found.Active = true;
        Name = playerName.Text = name;
        // The club line needs both name and icon; with either missing it is hidden, and a plate
        // without art shrinks to 58.
        club.Active = !string.IsNullOrEmpty(clubName) && !string.IsNullOrEmpty(clubIcon);
        if (club.Active)
        {
            club.Text = clubName!;
            club.Icon = ClubBadge.PictureOf(clubIcon);
        }
        var leagueBadge = LeagueHelper.GetBadgeForTier(decoration.LeagueBadge);
        photo.Initialize(
            AvatarData.GetCompletelyCustom(default, !isOpponent, null, decoration.EquippedFrame, leagueBadge, avatar)
        );
        var boardLook = DecorationLook.Of(decoration.EquippedBoard);
        // A look without a Board skin falls back to the plain plate of the player's side.
        board.Skin = boardLook?.Board ?? (isOpponent ? Kit.Plate : Kit.YourPlate);
        club.Style = boardLook == null ? clubLine : clubLineOverArt;
        playerName.Color =
            boardLook == null ? Kit.Cream : PlayerDecorationHelper.GetBoardTextColor(decoration.EquippedBoard!);
        // A picture is drawn for a plate of this shape, and would lose its border on a lower one.
        var boardHeight =
            boardLook?.Art != null ? 88
            : club.Active ? 84
            : 58;
        board.Place = Across(photo.Height - 30, boardHeight);
        // Without a club the name sits 2 above the middle of the plate: at 9 for a height of 58,
        // at 24 for 88.
        playerName.Place = Across(club.Active ? 9 : (boardHeight - 40) / 2, 36, 12);
        // The title starts 10 above the plate's lower edge whatever its height: a photo 176 high
        // and a plate of 84 put the plate at 146 to 230 and the title at 220.
        title.Place = TopCentre(photo.Height - 40 + boardHeight, 200, 30);
        title.Initialize(decoration.EquippedTitle);
        this.Pulse(1.05f, .3f);
        checkbox.Appear().After(.1f);
    }

    /// <summary>
    /// A full turn ends at the angle where it began, so the loop shows no jump.
    /// </summary>
    protected override void Created() => searchRing.RotateTo(-360, 1.4f).Loop();
}
