/*
 * Shows one pot's cash beside a countdown to the moment it fills. The constructor draws both at
 * once; while the node is active, a repeating check works out the time left and rewrites the text
 * when its wording would change. Show writes the text and remembers the duration it was drawn for.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>An open pot of the bank: what it holds, and when it will be full.</summary>
public sealed class ZDBankModalVIPTier : Box
{
    readonly ZText timeRemainingText = new("", 18)
    {
        Place = RightMiddle(14, 170, 30),
        Align = TextAlign.Right,
        Wrap = false,
    };
    readonly DateTime claimTime;
    TimeSpan previousTimeRemaining;

    public ZDBankModalVIPTier(long cashAmount, DateTime fullAt)
    {
        claimTime = fullAt;
        Skin = Kit.Plate with { Fill = new(0x86225F, 0x621A55), Radius = 14 };
        Children =
        [
            new Amount("coin", TextFormatter.Cash(cashAmount))
            {
                Place = LeftMiddle(8, 0, 30),
                Align = TextAlign.Left,
                Color = Kit.Gold,
            },
            timeRemainingText,
        ];
        var left = Remaining;
        // With under three whole days left, the first text is in hours, rounded up: 2 days 5 h 10
        // min is 53.17 hours and reads 54h.
        Show(left, left.Days > 2 ? TextFormatter.AbbreviatedDuration(left) : $"{Math.Ceiling(left.TotalHours)}h");
    }

    /// <summary>
    /// Clamped, so a moment already past gives zero, which Show takes as full, and not a negative
    /// span.
    /// </summary>
    TimeSpan Remaining => claimTime > SystemTime.Now ? claimTime - SystemTime.Now : TimeSpan.Zero;

    protected override void Activated() =>
        Repeat(
            1,
            () =>
            {
                var left = Remaining;
                if (left == TimeSpan.Zero || !TextFormatter.DurationStringsMatch(left, previousTimeRemaining))
                    Show(left, TextFormatter.AbbreviatedDuration(left));
            }
        );

    void Show(TimeSpan left, string text)
    {
        previousTimeRemaining = left;
        timeRemainingText.Text =
            left == TimeSpan.Zero
                ? GetTranslation("zd_bank_info.full")
                : $"<size=15>{GetTranslation("zd_bank_info.full_in")}</size> {text}";
    }
}
