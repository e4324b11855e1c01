/*
 * Lays out the league's segment and fills the fields that Initialize, Update and ShowTier work on.
 * The clock and the label for a finished season have the same place, as the logic shows one of
 * them at a time. The badge is a sibling of the panel, so the panel's clipping does not cut it
 * where it stands out.
 */
namespace Brindlex.Events;

public sealed partial class LeagueTopSegment
{
    /// <summary>
    /// The radius equals the ClipRadius of the node inside, so the rays end at the panel's rounded
    /// edge.
    /// </summary>
    static readonly Skin panel = Kit.Panel with { Radius = 28 };

    /// <summary>
    /// The headings start at 158 and are 22 high, which ends them at 180, the height that
    /// LeagueLeaderboard gives this segment and leaves free above its list.
    /// </summary>
    public LeagueTopSegment() =>
        Children = [
            new Box
            {
                Skin = panel,
                Place = Across(0, 148, 20),
                Children =
                [
                    new Node
                    {
                        Clips = true,
                        ClipRadius = 28,
                        Children =
                        [
                            new Rays { Place = At(-244, -264, 680, 680) },
                            new Box { Skin = Kit.Glow(0xFF8CC0, .6f), Place = At(-34, -54, 260, 260) },
                        ],
                    },
                ],
            },
            tierBadge = new Picture { Place = At(28, -14, 168, 168) },
            tierName = new ZText("", 44, font: Face.Display)
            {
                Place = At(214, 24, 280, 50),
                Align = TextAlign.Left,
                Shadow = Kit.TextDrop,
                Wrap = false,
            },
            timeLeft = new CaptionClock(
                TranslationStore.GetTranslation("personal_leagues.modal.rewards_clock_info_text")
            )
            {
                Place = At(214, 82, 36, 36),
                Align = TextAlign.Left,
                Style = CaptionClock.Ringed,
            },
            leaderboardEndedLabel = new Tag(TranslationStore.GetTranslation("league.season_over"), "stopwatch")
            {
                Place = At(214, 82, 36, 36),
                Align = TextAlign.Left,
                Style = CaptionClock.Ringed,
            },
            showTiersButton = new ZButton(Kit.Secondary)
            {
                Place = FromRight(34, 18, 104, 114),
                Content =
                [
                    new Picture(LeagueHelper.GetBadgeForTier(LeagueHelper.TIER_COUNT - 1))
                    {
                        // The badge is that of index TIER_COUNT - 1, the last tier when counted
                        // from 0.
                        Place = TopCentre(6, 72, 72),
                    },
                    new ZText(TranslationStore.GetTranslation("league.leagues"), 15) { Place = Across(78, 22, 4) },
                ],
            },
            headings = new ColumnHeadings { Place = Across(158, 22) },
        ];
}
