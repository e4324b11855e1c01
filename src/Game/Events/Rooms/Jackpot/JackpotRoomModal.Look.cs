/*
 * Lays out the jackpot's room: top prize, tier rows and reward track in the body, and maximum
 * reward and bet slider in the dock. The amounts stay empty and the column of tiers has no rows
 * until Initialize fills them.
 */
namespace Brindlex.Events;

public sealed partial class JackpotRoomModal
{
    public JackpotRoomModal()
        : base(dockHeight: 244)
    {
        Body.Children =
        [
            jackpotTier = new JackpotTopPrize { Place = Spread(20, 408, 600, 128, down: .2f) },
            tierRows = new Column(spacing: 8)
            {
                Place = Spread(20, 548, 600, 196, down: .35f, grow: .4f),
                Gravity = Gravity.Middle,
            },
            progression = new EventProgression { Place = BottomCentre(254, 600, 128) },
        ];
        Dock.Children =
        [
            new Row(spacing: 26)
            {
                Skin = Kit.Well,
                Place = Across(16, 58, 20),
                Gravity = Gravity.Middle,
                Children =
                [
                    new ZText(TranslationStore.GetTranslation("jackpot_room.earn_up_to"), 18, Kit.Lilac)
                    {
                        Place = Centre(100, 40),
                    },
                    maxRewardText = new Amount(null, ""),
                ],
            },
            betControls = new BetScaleControls { Place = Across(82, 52, 20) },
        ];
    }

    /// <summary>
    /// The table narrows downwards by 40 a row: 560, 520, 480. Three such rows of 60 with two gaps
    /// of 8 take 196, the height given to the column.
    /// </summary>
    static Place RowPlace(int fromTheTop) => Centre(560 - fromTheTop * 40, 60);
}
