using System.Collections;

namespace Brindlex.Progression;

/// <summary>One rung of the win streak's ladder.</summary>
public sealed class WinStreakTier : Box
{
    const float PopInMaxScale = 1.4f,
        PopInTime = .4f,
        StrikeDrawTime = .25f;

    static readonly Skin light = Kit.Well with { Fill = Kit.Night.Fade(.3f), Radius = 16 },
        dark = Kit.Well with { Radius = 16 };

    readonly ZText winsText,
        collectedText;
    readonly Amount reward;
    readonly Node checkmark,
        strike;
    int rewardAmount;

    public WinStreakTier()
    {
        Place = Across(0, 50);
        Children =
        [
            winsText = new ZText("", 26, font: Face.Display)
            {
                Place = LeftMiddle(76, 150, 40),
                Align = TextAlign.Left,
            },
            strike = new Box(Kit.Lilac, 2) { Place = LeftMiddle(70, 104, 4), Pivot = (0, .5f) },
            reward = new Amount("gem", "") { Place = RightMiddle(64, 0, 38), Align = TextAlign.Right },
            collectedText = new ZText(TranslationStore.GetTranslation("win_streak.collected"), 18, Kit.Lilac)
            {
                Place = RightMiddle(60, 110, 30),
            },
            checkmark = new Mark { Place = RightMiddle(14, 34, 34) },
        ];
    }

    public void Initialize(int wins, int rewardAmount, bool lightBackground, bool claimed)
    {
        this.rewardAmount = rewardAmount;
        Skin = lightBackground ? light : dark;
        winsText.Text = Wins(wins);
        reward.Text = $"{rewardAmount}";
        reward.Active = rewardAmount >= 1 && !claimed;
        collectedText.Active = rewardAmount >= 1 && claimed;
        checkmark.Active = strike.Active = claimed;
        winsText.Alpha = collectedText.Alpha = claimed ? .5f : 1;
    }

    public IEnumerator AnimateClaim()
    {
        if (rewardAmount != 0)
        {
            var landed = false;
            TopBarPro.SendUpAndAddToHardCurrencyBar(rewardAmount, reward, new() { OnComplete = () => landed = true });
            yield return Wait.Until(() => landed);
            Audio.Play("finalResultsAwarded");
        }
        checkmark.Active = true;
        yield return TweenHelper.PopIn(checkmark, PopInMaxScale, PopInTime);
    }

    public IEnumerator AnimateStrike()
    {
        strike.Active = true;
        strike.Scale = (0, 1);
        reward.Active = false;
        collectedText.Active = rewardAmount >= 1;
        strike.ScaleTo(1, StrikeDrawTime);
        if (collectedText.Active)
            yield return TweenHelper.PopIn(collectedText, PopInMaxScale, PopInTime);
    }

    public static string Wins(int wins) =>
        wins == 1
            ? TranslationStore.GetTranslation("win_streak.one_win")
            : TranslationStore.GetTranslation("lobby.winstreak_modal.x_wins", wins);
}
