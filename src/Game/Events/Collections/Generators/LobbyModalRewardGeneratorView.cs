/*
 * Draws one generator of the street and plays its rise in level. RefreshState copies the player's
 * record into the level badge and the info bubble, which the button across the tile opens.
 * AnimateLevelUp plays the effect without touching the badge, so the caller refreshes the tile
 * afterwards.
 */
namespace Brindlex.Events;

/// <summary>A generator in its street, with its level. A tap tells what it makes, or how it is found.</summary>
public sealed class LobbyModalRewardGeneratorView : RewardGeneratorView
{
    const float LevelUpFlashDuration = .5f;

    readonly LevelBadge levelBadge = new() { Place = At(6, 202, 54, 54) };
    readonly RewardGeneratorInfoBubble infoBubble = new();

    public LobbyModalRewardGeneratorView()
    {
        ProgressBar.Place = At(44, 215, 104, 26);
        var openButton = new ZButton
        {
            Place = Across(0, 200),
            ButtonSound = "showInfoBubble",
            Animates = false,
            Children = [infoBubble],
        };
        openButton.SetAction(() => infoBubble.Show());
        Children = [levelBadge, openButton];
    }

    public override void RefreshState(int recentlyGainedRewardGenerators)
    {
        base.RefreshState(recentlyGainedRewardGenerators);
        infoBubble.Initialize(PlayerRewardGenerator);
        SetAndShowLevel(PlayerRewardGenerator.Level);
    }

    public void SetAndShowLevel(int level) => levelBadge.Level = level;

    public void AnimateLevelUp(bool firstTimeLevelUp, Action onComplete)
    {
        if (!firstTimeLevelUp)
        {
            Audio.Play("eventCardZoom");
            FlashAndScaleIcon(LevelUpFlashDuration, onComplete);
            return;
        }
        // The locked look is put on first so that the unlocking starts from it, whatever the
        // record says by now. The callback takes it off and hands on onComplete, for which the
        // room waits.
        DecorateRewardGeneratorLockedStatus(true);
        LockAnimator.AnimateUnlock(() => Guarded.Run(() => DecorateRewardGeneratorLockedStatus(false), onComplete));
    }
}
