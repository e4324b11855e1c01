/*
 * Builds the home page's node tree and places its five blocks by the height of the window. The
 * constructor assigns each child to its field as it goes, so the Initialize methods can reach them
 * afterwards. Created finishes the ad button and lays the page out once, and Resized repeats the
 * layout when the size changes.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

public sealed partial class HomePanel
{
    /// <summary>
    /// Margin is the space left and right of each block. MostExtraArt limits how much the journey's
    /// picture may grow before the rest of the height goes to the gaps.
    /// </summary>
    const float Margin = 20,
        MostExtraArt = 150;

    /// <summary>
    /// These rows are kept as fields because Resized has to move them; the buttons inside follow
    /// their row.
    /// </summary>
    readonly Node tiles,
        money,
        shortcuts;

    /// <summary>
    /// The ornaments tile and both ad buttons start inactive, and the method that initializes each
    /// decides whether it appears. Flex lets the visible members of a row share its width, so a
    /// hidden one leaves no hole.
    /// </summary>
    public HomePanel()
        : base(LobbyPanelName.Home) =>
        PanelContent.Children = [
            mainContentContainer = new Node
            {
                Children =
                [
                    GridJourneyButton = new GridJourneyButton(),
                    collectionEventBanner = new CollectionEventBanner(),
                    tiles = new Row(16)
                    {
                        Children =
                        [
                            gridTournamentsAndEventsButton = new GridTournamentsAndEventsButton
                            {
                                Place = Centre(292, 138),
                                Flex = 1,
                            },
                            gridClubsButton = new GridClubsButton { Place = Centre(292, 138), Flex = 1 },
                            gridOrnamentsButton = new GridOrnamentsButton
                            {
                                Place = Centre(292, 138),
                                Flex = 1,
                                Active = false,
                            },
                        ],
                    },
                    money = new Row(14)
                    {
                        Children =
                        [
                            moneyPot = new MoneyPot { Place = Centre(444, 108), Flex = 1 },
                            rewardedAdButton = new RewardedAdButton { Place = Centre(142, 108), Active = false },
                            adTheatreButton = new AdTheatreButton { Place = Centre(142, 108), Active = false },
                        ],
                    },
                    shortcuts = new Row(12)
                    {
                        Children =
                        [
                            settingsButton = new HomePanelAvatar(GetTranslation("home.profile")),
                            mailboxButton = new MailboxButton(),
                            leaderboardsButton = new LeaderboardsButton(),
                            GoalsButton = new GoalsButton(),
                            dailySpinnerButton = new DailySpinnerButton(),
                            pulloutBar = new PulloutBar(
                                setLtoButton = new SetLtoButton(),
                                journeyCollectionEventButton = new JourneyCollectionEventButton(),
                                reviewButton = new LobbyNotificationButton("star", GetTranslation("home.rate"))
                            ),
                        ],
                    },
                ],
            },
        ];

    protected override void Created()
    {
        // The button's usual icon is removed, as the coin and the badge put on its front take its
        // place.
        rewardedAdButton.Button.Icon = null;
        rewardedAdButton.Button.Front.Children =
        [
            new Picture("coin") { Place = TopCentre(4, 70, 70) },
            new Badge(GetTranslation("home.free"), Badge.Mint) { Icon = Glyph.Play, Place = TopCentre(60, 0, 34) },
        ];
        // The five blocks got no Place in the constructor, so they need this first layout.
        Resized();
    }

    /// <summary>A taller window goes first to the journey's picture, then to the gaps.</summary>
    protected override void Resized()
    {
        // A window below the least height counts as having no extra, so the blocks never move
        // closer than their base positions. With 100 extra, the picture takes it all and the gaps
        // stay as they are. With 200, the picture grows by 150 and each gap by 10: the banner
        // moves from 512 to 672 and the shortcuts from 892 to 1082.
        var extra = Math.Max(0, Height - Viewport.LeastHeight);
        var art = MathF.Floor(Math.Min(extra, MostExtraArt));
        // Four of the five shares go between the blocks and the fifth stays below the shortcuts.
        // Rounding down keeps the positions whole.
        var gap = MathF.Floor((extra - art) / 5);
        GridJourneyButton.Place = Across(104, 392 + art, Margin);
        collectionEventBanner.Place = Across(512 + art + gap, 84, Margin);
        tiles.Place = Across(612 + art + gap * 2, 138, Margin);
        money.Place = Across(766 + art + gap * 3, 108, Margin);
        shortcuts.Place = Across(892 + art + gap * 4, 100, Margin);
    }
}
