/*
 * Draws one rung: the number of wins, and either the gems it pays or the signs that they have been
 * collected. Initialize must come first, as the look and both animations depend on the amount and
 * the state it stores. ApplyLook derives skin and colours from the highlight, the claim and the
 * heat, and runs again whenever the highlight changes. When a win pays, the modal runs
 * AnimateClaim and then AnimateStrike, which together turn an unclaimed row into a collected one.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>One rung of the win streak's ladder.</summary>
public sealed class WinStreakTier : Box
{
    const float PopInMaxScale = 1.4f,
        PopInTime = .4f,
        StrikeDrawTime = .25f;

    public const float RowHeight = 58;

    static readonly Skin spent = Kit.Well;

    readonly ZText winsText;
    readonly ZText collectedText;
    readonly ZText amountText;
    readonly Heap rewardIcon;
    readonly Node reward;
    readonly Node checkmark;
    readonly Node strike;
    int rewardAmount;
    /// <summary>
    /// From 0 to 2, used only while the rung is neither highlighted nor claimed.
    /// </summary>
    int heat;
    bool claimed;

    public WinStreakTier()
    {
        Place = Across(0, RowHeight);
        Children =
        [
            winsText = new ZText("", 28, font: Face.Display)
            {
                Place = LeftMiddle(22, 180, 40),
                Align = TextAlign.Left,
            },
            strike = new Box(Kit.RoseLight, 1),
            reward = new Node
            {
                Children =
                [
                    rewardIcon = new Heap { Place = Heap.Standing(356, 53, 34) },
                    amountText = new ZText("", 38, font: Face.Display)
                    {
                        Place = RightMiddle(22, 72, 44),
                        Align = TextAlign.Right,
                    },
                ],
            },
            collectedText = new ZText(TranslationStore.GetTranslation("win_streak.collected"), 18)
            {
                Place = RightMiddle(60, 110, 30),
            },
            checkmark = new Mark { Place = RightMiddle(14, 38, 38) },
        ];
    }

    /// <summary>The highest rung that the player's streak has reached.</summary>
    public bool Highlighted
    {
        get;
        set
        {
            field = value;
            ApplyLook();
        }
    }

    /// <param name="part">How far up the ladder it is, from 0 to 1: higher rungs are hotter and show more gems.</param>
    public void Initialize(int wins, int rewardAmount, float part, bool claimed)
    {
        this.rewardAmount = rewardAmount;
        this.claimed = claimed;
        // The factor stays just under 3 so that the top rung, with part 1, gives 2 and not 3. A
        // part of .5 gives 1.495, cut to 1.
        heat = (int)(part * 2.99f);
        winsText.Text = Wins(wins);
        // Measured from the text, which therefore has to be set first. The line begins 4 to the
        // left of the words and ends 4 beyond them.
        strike.Place = LeftMiddle(18, winsText.Measure().X + 8, 2);
        // The pivot at the left end makes the line grow from left to right when AnimateStrike
        // scales it.
        strike.Pivot = (0, .5f);
        amountText.Text = $"{rewardAmount}";
        // Squaring the part keeps the lower rungs modest: 0 shows 1 gem, .5 shows 2 and 1 shows 5.
        rewardIcon.Show("gem", 1 + (int)(part * part * 4));
        reward.Active = rewardAmount >= 1 && !claimed;
        collectedText.Active = rewardAmount >= 1 && claimed;
        checkmark.Active = strike.Active = claimed;
        ApplyLook();
    }

    /// <summary>
    /// Sends the gems to the top bar, waits until they have landed, and only then swaps the reward
    /// for the checkmark, since the icon is where the flight begins. A rung that pays 0 goes
    /// straight to the checkmark.
    /// </summary>
    public IEnumerator AnimateClaim()
    {
        if (rewardAmount != 0)
        {
            yield return Wait.ForCallback(landed =>
                TopBarPro.SendUpAndAddToHardCurrencyBar(rewardAmount, rewardIcon, new() { OnComplete = landed })
            );
            Audio.Play("finalResultsAwarded");
        }
        reward.Active = false;
        checkmark.Active = true;
        yield return TweenHelper.PopIn(checkmark, PopInMaxScale, PopInTime);
    }

    public IEnumerator AnimateStrike()
    {
        strike.Active = true;
        // Width 0 but full height, so that only the length of the line is animated.
        strike.Scale = (0, 1);
        collectedText.Active = rewardAmount >= 1;
        // Not waited for, so it is drawn while the word pops in. Without a reward there is no
        // word, and the routine ends while the line is still growing.
        strike.ScaleTo(1, StrikeDrawTime);
        if (collectedText.Active)
            yield return TweenHelper.PopIn(collectedText, PopInMaxScale, PopInTime);
    }

    /// <summary>
    /// One win has a text of its own; other numbers, 0 included, are put into the plural text.
    /// </summary>
    public static string Wins(int wins) =>
        wins == 1
            ? TranslationStore.GetTranslation("win_streak.one_win")
            : TranslationStore.GetTranslation("lobby.winstreak_modal.x_wins", wins);

    /// <summary>
    /// The highlight outranks the claim: a claimed rung on which the player stands gets the
    /// player's skin and full opacity, and fades to .7 only when the highlight leaves it.
    /// </summary>
    void ApplyLook()
    {
        Skin =
            Highlighted ? Kit.YourRow
            : claimed ? spent
            : RoomSkins.Heat(heat);
        winsText.Color = amountText.Color = collectedText.Color = Highlighted || claimed ? Kit.Cream : Kit.Ink;
        winsText.Alpha = collectedText.Alpha = claimed && !Highlighted ? .7f : 1;
    }
}
