/*
 * Draws one generator with its padlock, progress bar and checkmark. Initialize has to come first:
 * it fetches the player's record and sets the pictures, then calls RefreshState, which derives the
 * lock, the bar and the checkmark from that record. RefreshState can be called again whenever the
 * record has changed. FlashAndScaleIcon is separate from this and animates just the icon and its
 * white silhouette.
 */
namespace Brindlex.Progression;

/// <summary>One generator, 200 by 260: its building, and how far it is from its next level.</summary>
public abstract class RewardGeneratorView : Node
{
    public const float FlashDuration = .25f;

    const float LockedAlpha = .5f;
    const float ScaleUpFactor = 1.25f;

    /// <summary>
    /// Lies exactly over the icon and shares its template, but stays invisible at alpha 0 until a
    /// flash fades it in.
    /// </summary>
    readonly ArtView silhouette = new()
    {
        Place = Across(0, 200),
        Silhouette = 1,
        SilhouetteColor = Kit.White,
        Alpha = 0,
    };
    readonly Mark checkmark = new() { Place = FromRight(4, 210, 36, 36) };

    protected RewardGeneratorView()
    {
        Place = Centre(200, 260);
        LockAnimator.UnlocksAt.Active = false;
        Children = [RewardGeneratorIcon, silhouette, LockAnimator, ProgressBar, checkmark];
    }

    public ArtView RewardGeneratorIcon { get; } = new() { Place = Across(0, 200) };
    public PlayerRewardGenerator PlayerRewardGenerator { get; private set; } = null!;

    protected SimpleProgressBar ProgressBar { get; } = new(Bar.Amber) { Place = At(16, 215, 132, 26) };

    // Sized 0, so that only the padlock is drawn and not its shade.
    protected StageLock LockAnimator { get; } = new(0) { Place = TopCentre(160, 0, 0), Scale = .64f };

    /// <param name="recentlyGainedRewardGenerators">Are left out of the bar, to be added before the player's eyes.</param>
    public void Initialize(RewardGenerator rewardGenerator, int recentlyGainedRewardGenerators)
    {
        Name = $"Generator{rewardGenerator.GeneratorNumber}";
        PlayerRewardGenerator = PlayerRewardGeneratorStore.GetOrCreate(rewardGenerator);
        RewardGeneratorIcon.Template = silhouette.Template = rewardGenerator.Icon();
        RefreshState(recentlyGainedRewardGenerators);
    }

    public virtual void RefreshState(int recentlyGainedRewardGenerators)
    {
        var maxedOut = PlayerRewardGenerator.IsMaxedOut;
        // A maxed-out generator has no progress to ask for, so 1 of 1 stands in and gives a full
        // bar.
        var (required, current) = maxedOut
            ? new(1, 1)
            : PlayerRewardGenerator.GetLevelProgressStatsForGeneratorLevel(recentlyGainedRewardGenerators);
        DecorateRewardGeneratorLockedStatus(PlayerRewardGenerator.IsLocked);
        ProgressBar.Initialize(required);
        ProgressBar.SetProgress(current);
        ProgressBar.SetComplete(maxedOut);
        if (maxedOut)
            ProgressBar.SetCustomText(TranslationStore.GetTranslation("reward_generator_view.generator_maxed_out"));
        // Maxed out, the words fill the bar, which leaves the space at its right to the checkmark.
        // Otherwise the count, 54 wide and shifted by 56, begins 2 past the bar's right end.
        ProgressBar.ProgressCount.Place = maxedOut ? Fill() : FromRight(-56, 0, 54, 26);
        checkmark.Active = maxedOut;
    }

    public void DecorateRewardGeneratorLockedStatus(bool isLocked)
    {
        LockAnimator.Active = isLocked;
        RewardGeneratorIcon.Alpha = isLocked ? LockedAlpha : 1;
    }

    /// <summary>
    /// The way back takes a quarter of the way up: with FlashDuration that is .25 s up and .0625 s
    /// down, so `onComplete` follows after about .31 s. It hangs on the silhouette's fade, not on
    /// the scaling. Both pictures grow by the same factor, so the white keeps covering the icon.
    /// </summary>
    public void FlashAndScaleIcon(float flashDuration, Action? onComplete = null)
    {
        var back = flashDuration / 4;
        silhouette.FadeTo(1, flashDuration, Ease.OutCubic).Then(() => silhouette.FadeTo(0, back).Then(onComplete));
        foreach (var picture in (Node[])[RewardGeneratorIcon, silhouette])
            picture.ScaleTo(ScaleUpFactor, flashDuration).Then(() => picture.ScaleTo(1, back));
    }
}
