/*
 * Plays the rewards panel in stages that the caller starts one by one: BeginAnimation,
 * ShowRewardBoosts, MoveEventsPointsTo, SendCurrenciesUp and HideRewards. All but the last report
 * through onComplete. The panel must be populated beforehand, because the active lines and the
 * cards are collected when the entrance starts. ShouldSkipRewardsAnims is read afresh at several
 * points, so setting it midway shortens what is still to come.
 */
namespace Brindlex.MatchViews;

/// <summary>Plays the rewards panel: its entrance, the boosts, and the pay-out into the top bar.</summary>
/// <param name="group">The panel with all that comes and goes with it.</param>
public sealed class FinalResultsRewardsAnimator(
    FinalResultsData data,
    FinalResultsRewards rewards,
    Node playerCard,
    Node group
)
{
    const float FirstLineDelay = .2f,
        DelayBetweenLines = .1f,
        LinePopTime = .25f,
        TimeToRead = .35f;

    public bool ShouldSkipRewardsAnims { get; set; }

    public void BeginAnimation(Action onComplete)
    {
        group.Active = true;
        if (playerCard.Active)
            playerCard.RiseIn();
        var last = rewards.RiseIn(.08f);
        // Inactive lines are left out, as they would otherwise take up a delay and leave a pause.
        // The cards follow the lines.
        List<Node> lines = [.. rewards.FindAll<RewardLine>().Where(line => line.Active), .. rewards.CollectibleViews];
        // Up to six entries start .1 seconds apart; beyond that they share .6 seconds, so 12 start
        // .05 apart. With none, the float division gives infinity and the minimum is still .1.
        var apart = Math.Min(DelayBetweenLines, .6f / lines.Count);
        for (var i = 0; i < lines.Count; i++)
            last = lines[i]
                .Appear(LinePopTime)
                .After(FirstLineDelay + i * apart)
                .OnStart(() => Audio.Play("answerPopIn"));
        // Waits on the entry that starts last, or on the panel's own rise if there are no entries.
        // The skip flag is read at that moment, so a skip during the entrance still drops the
        // reading time.
        last.Then(() => group.Schedule(ShouldSkipRewardsAnims ? 0 : TimeToRead, onComplete));
    }

    /// <summary>All boosts play at once; the first of them reports.</summary>
    public void ShowRewardBoosts(Action onComplete)
    {
        var journey = data.JourneyMultiplierBoost;
        var collectibles = data.TotalCollectiblesGranted;
        // The data holds the extra share and the badge shows the whole factor: .5 becomes 1.5, and
        // 0 becomes 1, which gets no badge.
        var eventMultiplier = data.EventPointMultiplier + 1;
        // The completion goes to the first boost that plays, which sets this to null; later ones
        // receive null and report to nobody.
        var unclaimed = (Action?)onComplete;

        if (data.XPWon is { TotalBonus: >= 1 } xp)
            Play(
                rewards.Xp.Boosts,
                xp.VipBonus > 0,
                journey?.XpMultiplier,
                1,
                done => rewards.TweenXpTextBy(xp.TotalBonus, done)
            );
        if (collectibles.TotalQuantityFromSources(FinalResultsRewards.BoostSources) > 0)
            Play(
                rewards.CollectibleBoosts,
                collectibles.TotalQuantityFromSources(RewardSource.VIPBonus) > 0,
                journey?.CollectibleMultiplier("all"),
                1,
                IncreaseCollectibles
            );
        // Neither VIP nor a multiplier is passed, so the badge falls back to its general bonus
        // text.
        if (data.SoftCurrencyFromClubBoosts >= 1)
            Play(
                rewards.Currency.Boosts,
                false,
                null,
                1,
                done => rewards.TweenCurrencyTextBy(data.SoftCurrencyFromClubBoosts, done)
            );
        if (data.EventPointsReward is { BoostAmount: >= 1 } points)
            Play(
                rewards.EventRewardsView.Boosts,
                false,
                journey?.EventPointsMultiplier,
                eventMultiplier,
                done => rewards.EventRewardsView.TweenPointsBy(points.BoostAmount, done)
            );
        if (data.RewardGeneratorEventRewards is { RewardGenerators.Count: > 0, BoostAmount: >= 1 } generators)
            Play(
                rewards.RewardGeneratorEventRewardsView.Boosts,
                false,
                null,
                eventMultiplier,
                done => rewards.RewardGeneratorEventRewardsView.TweenPointsBy(generators.BoostAmount, done)
            );
        // Reached with a value only if no boost played; the step then ends at once.
        unclaimed?.Invoke();

        void Play(
            RewardBoostsView view,
            bool vip,
            float? journeyShare,
            float eventPointsMultiplier,
            Action<Action?> increase
        )
        {
            // Copied before the clearing, because the closure below runs later and would find
            // unclaimed already null.
            var done = unclaimed;
            unclaimed = null;
            // Turns the journey's share into a factor: .25 becomes 1.25, and null becomes 1, which
            // shows no badge.
            view.Initialize(vip, (journeyShare ?? 0) + 1, eventPointsMultiplier);
            // The amount starts to rise when the badge has melted away, and done is passed on to
            // that count.
            view.Animate(() => increase(done));
        }
    }

    public void MoveEventsPointsTo(Node target, Action onComplete)
    {
        var icon = rewards.EventRewardsView.Icon;
        // A separate item flies from the icon, so the picture in the line stays where it is.
        var eventPoints = icon.Add(new ItemAnimator(icon.Path));
        eventPoints.Initialize();
        // The joined delegate plays the sound first and then calls onComplete.
        eventPoints.SendUp(target, eventPoints.Destroy, (() => Audio.Play("collectibleToPanel")) + onComplete);
    }

    /// <summary>
    /// Pays out in a fixed order, currency and then experience, by making SendXpUp the completion
    /// of the currency. The caller's onComplete is thus handed down to the experience step. Without
    /// a currency or with an amount below 1 it starts at experience.
    /// </summary>
    public void SendCurrenciesUp(string? currencyReference, long amount, Action onComplete)
    {
        if (currencyReference == null || amount < 1)
        {
            SendXpUp(onComplete);
            return;
        }
        var settings = new TopBarAnimProperties
        {
            OnComplete = () => SendXpUp(onComplete),
            RevertTopBarStateAfter = true,
        };
        // Skipping still hands the amount to the top bar, and the settings keep their OnComplete,
        // so experience follows here as well.
        if (ShouldSkipRewardsAnims)
        {
            TopBarPro.AddAndCommitCurrency(currencyReference, amount, settings with { SkipAnimation = true });
            return;
        }
        Audio.Play("awardSoftCurrency");
        rewards.Currency.Icon.Pulse(1.25f);
        // The flight takes an int, so an amount above 2,147,483,647 is capped at that; a bare cast
        // could turn it negative.
        TopBarPro.SendUpAndAdd(
            currencyReference,
            (int)Math.Min(amount, int.MaxValue),
            rewards.Currency.Icon,
            settings with
            {
                OnBegin = () => Audio.Play("finalResultsAwarded"),
            }
        );
    }

    /// <summary>
    /// Slide and fade start together, and no completion is reported to the caller.
    /// </summary>
    public void HideRewards()
    {
        group.ShiftTo((-200, 0), .2f, Ease.InQuad);
        group.FadeOut();
    }

    void IncreaseCollectibles(Action? onComplete)
    {
        var boosted = data.TotalCollectiblesGranted.FromSources(FinalResultsRewards.BoostSources);
        // Counts down so that the last entry alone carries the completion: with three entries it
        // becomes 2, 1 and 0. An empty set would never report, which is why ShowRewardBoosts
        // checks for a total above 0 first.
        var left = boosted.Count;
        foreach (var (reference, quantity) in boosted)
            rewards.TweenCollectibleAmountBy(reference, quantity, --left == 0 ? onComplete : null);
    }

    void SendXpUp(Action onComplete)
    {
        var settings = new TopBarAnimProperties { OnComplete = onComplete };
        // The skip is tested before the experience, so level changes are committed even when the
        // match gave none.
        if (ShouldSkipRewardsAnims)
            TopBarPro.CommitLevelChanges(settings with { SkipAnimation = true });
        else if (data.XPWon is { } xp)
        {
            Audio.Play("awardXp");
            rewards.Xp.Icon.Pulse(1.25f);
            TopBarPro.SendUpAndAddToLevelBar(xp.Total, rewards.Xp.Icon, settings);
        }
        else
            onComplete();
    }
}
