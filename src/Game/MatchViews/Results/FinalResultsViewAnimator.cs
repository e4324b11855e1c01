/*
 * Plays the results as one list of steps, each of which gets a callback that lets the next one
 * begin. Started joins the four groups and runs them; At inserts the mode's own steps at named
 * moments. Taps reach it in three ways: Hurry shortens the standings, the click-anywhere modal
 * speeds up the rewards, and Update notes input that stops the automatic replay. The flags for
 * these are read when a step runs.
 */
using System.Collections;
using static Brindlex.MatchViews.ResultsSequence;

namespace Brindlex.MatchViews;

/// <summary>The running order of the results: standings, rewards, the modals after them, the host's last words and the buttons.</summary>
public sealed class FinalResultsViewAnimator(FinalResultsAnimatorData data) : Component
{
    const float DelayBeforeAnimationsBegin = .15f,
        TimeToShowCongratulations = 2.4f,
        TimeToShowConsolation = 2.2f;
    /// <summary>
    /// Upper limit for the wait, in case the count takes longer.
    /// </summary>
    const float LongestScoreCount = 3;

    readonly FinalResultsData record = data.FinalResultsData;
    readonly FinalResultsActions actions = data.Actions;
    readonly ResultsVeskerMessage veskerMessage = data.VeskerMessage;
    readonly FinalResultsRewardsAnimator rewardsAnimator = data.RewardsAnimator;
    bool autoReplayInterrupted,
        hurried;

    /// <summary>The buttons are there.</summary>
    public bool Finished { get; private set; }

    ResultsVeskerMessageAnimator Host => veskerMessage.Animator;

    /// <summary>The player tapped during the standings: the host's message is not lingered over.</summary>
    public void Hurry() => hurried = true;

    protected override void Started()
    {
        // Hidden until PopInButtons turns on those that suit the match.
        foreach (
            var button in (ZButton[])
                [
                    veskerMessage.ReturnToLobbyButton,
                    veskerMessage.ReplayButton,
                    veskerMessage.NextChallengeButton,
                    veskerMessage.CreateChallengeButton,
                    veskerMessage.NextRoundButton,
                ]
        )
            button.Active = false;
        // The spreads walk through all four groups at once, before the first step plays.
        // Conditions written directly in those methods are therefore decided here; whatever may
        // change during the sequence has to be read inside a step.
        Run(Play([.. Standings(), .. Rewards(), .. Modals(), .. Finale()]));
    }

    /// <summary>
    /// Once set, the flag stays set until the countdown clears it.
    /// </summary>
    protected override void Update() => autoReplayInterrupted |= Input.PointerHeld || Input.Released(Key.Enter);

    IEnumerable<ResultsStep?> Standings()
    {
        yield return done => Schedule(DelayBeforeAnimationsBegin, done);
        yield return Immediate(data.Header.SlideIn);
        if (data.JackpotBucketAnimator is { } bucket)
        {
            yield return bucket.EnterScreen;
            yield return done => bucket.Animate(record.Score, done);
            yield return bucket.ExitScreen;
        }
        if (data.PlayersAnimator is { } players)
        {
            var congratulate = data.ShouldCongratulatePlayer;
            yield return Immediate(Host.AwaitScores);
            yield return players.PlayEntryAnimations;
            // The verdict falls within this step, so the sound and the host come after it.
            yield return done => AnimatePlayerScores(players, done);
            yield return Immediate(() => Audio.Play(record.ResultSoundEvent));
            yield return Host.SlideIn;
            yield return congratulate ? Host.ShowCongratulations : Host.ShowConsolation;
            // Ends after 2.4 or 2.2 s, or at a tap. A tap during the score count still holds, so
            // this wait then ends at once.
            yield return done =>
                this.WaitUntil(() => hurried, done, congratulate ? TimeToShowCongratulations : TimeToShowConsolation);
            yield return congratulate ? Host.HideCongratulations : Host.HideConsolation;
            yield return Host.HideBeforeRewards;
        }
        yield return Immediate(() => data.Header.FadeOut());
        // Without rewards the ladder stays where it is. The view calls it back under the same
        // condition, so change both together.
        if (record.GotRewards && data.PlayersAnimator != null)
            yield return data.PlayersAnimator.LeaveScreen;
    }

    IEnumerable<ResultsStep?> Rewards()
    {
        yield return Immediate(ShowTopBar);
        // Stays up through the rewards and is taken down in Modals, so a tap anywhere in between
        // speeds them up.
        yield return Immediate(() => data.ModalOwner.ShowClickAnywhereModal(SpeedUpRewards));
        if (record.GotRewards)
            yield return rewardsAnimator.BeginAnimation;
        yield return rewardsAnimator.ShowRewardBoosts;
        yield return AnimateCollectibleRewards;
        yield return At(ResultsMoment.RewardsShown);
        if (data.ShouldShowMasteryItemProgress)
            yield return data.ShowStageMasteryProgressAction;
        // A match without rewards ends this group here and does not reach the CurrenciesLanded
        // moment.
        if (!record.GotRewards)
            yield break;
        yield return done =>
            rewardsAnimator.SendCurrenciesUp(record.WinRewardCurrencyType, record.WinRewardCurrencyAmount ?? 0, done);
        yield return At(ResultsMoment.CurrenciesLanded);
    }

    IEnumerable<ResultsStep?> Modals()
    {
        yield return At(ResultsMoment.RewardsPaid);
        // Comes before the pause, whose own buttons need the taps from then on.
        yield return Immediate(data.ModalOwner.HideClickAnywhereModal);
        if (data.ShowContinueButton)
            yield return data.AdPause.Begin;
        yield return At(ResultsMoment.AdPauseOver);
        if (record.GotRewards)
            yield return Immediate(rewardsAnimator.HideRewards);
        if (data.ShouldShowMasteryStarProgress)
            yield return data.ShowStageMasteryProgressAction;
        yield return At(ResultsMoment.RewardsHidden);
    }

    IEnumerable<ResultsStep?> Finale()
    {
        // Runs beside the sequence, which does not wait for the top bar to settle.
        yield return Immediate(() => Run(SettleTopBar()));
        yield return ShowVeskerAgainAfterRewards;
        yield return At(ResultsMoment.HostReturned);
        yield return PopInButtons;
        yield return At(ResultsMoment.ButtonsShown);
        if (record.ChallengePromptType != FinalResultsChallengePromptType.None)
            yield return Immediate(ShowChallengePrompt);
        if (record.ChallengePromptType == FinalResultsChallengePromptType.ChallengeSent)
            yield return Immediate(actions.ShowChallengeResultModal);
        // Also runs on its own, so Finished is set while the countdown is still going.
        if (data.ShowReplay && Feature.Enabled(Feature.AutoReplay))
            yield return Immediate(() => Run(RunCountdownToNextMatch()));
        yield return Immediate(() => Finished = true);
    }

    /// <summary>
    /// The mode is asked for its steps when the moment arrives, not when the list is built. They
    /// play as a nested sequence whose last step reports back to the outer one.
    /// </summary>
    ResultsStep At(ResultsMoment moment) => done => Run(Play([.. data.StepsAt(moment), Immediate(done)]));

    void AnimatePlayerScores(ResultsPlayersAnimator players, Action done)
    {
        var counted = false;
        players.AnimateScores(() => counted = true);
        // The verdict comes when the count ends, at a tap or after 3 s, whichever is first: a
        // count of 5 s is overtaken at 3. A count that ends later only sets the local flag.
        this.WaitUntil(
            () => counted || hurried,
            (() => data.Header.ShowVerdict(data.ShouldCongratulatePlayer, record.PlayersSortedByWinnings.Count == 1))
                + done,
            LongestScoreCount
        );
    }

    // Above the modals that follow, most of which pay into it.
    static void ShowTopBar()
    {
        TopBarPro.PutOnModalsLayer();
        TopBarPro.ShowBar();
    }

    // Brings the top bar up to date with rewards that have no flight. Pending counts finish first, or they would be
    // added on top.
    static IEnumerator SettleTopBar()
    {
        while (TopBarPro.IsAnimating)
            yield return null;
        TopBarPro.UpdateContents();
    }

    /// <summary>
    /// Nothing in this class resets the flag, so one tap holds for the remaining rewards.
    /// </summary>
    void SpeedUpRewards() => rewardsAnimator.ShouldSkipRewardsAnims = true;

    void AnimateCollectibleRewards(Action done)
    {
        // The flag is checked on entry alone: a tap before this step skips the flights, a tap
        // during them does not cut them short here.
        if (data.CollectibleTier is { } tier && !rewardsAnimator.ShouldSkipRewardsAnims)
            tier.Animator.BeginAnimation(data.CollectibleViews, done);
        else
            done();
    }

    void ShowVeskerAgainAfterRewards(Action done)
    {
        Audio.Play("veskerFinale");
        // The closing text and the offers must be in place before the host is shown.
        data.ShowOffersWithVesker();
        Host.ShowAfterRewards(done);
        // With neither rewards nor a mastery tier above 0, the sequence moves on without waiting
        // for the host's entrance.
        if (!record.GotRewards && record.UpdatedMasteryTier <= 0)
            done();
    }

    /// <summary>
    /// Replay takes precedence over the challenge buttons. Among those, 2 remaining challenges show
    /// the one for the next, 0 the one to create a challenge.
    /// </summary>
    void PopInButtons(Action done)
    {
        if (data.ShowReplay)
            veskerMessage.ReplayButton.Active = true;
        else if (data.UseChallengeReplayButtons)
        {
            veskerMessage.SetSocialCollectionBlurb(record.EventPointsReward?.Icon);
            veskerMessage.SetNextChallengesQueued(data.RemainingChallenges);
            (
                data.RemainingChallenges != 0 ? veskerMessage.NextChallengeButton : veskerMessage.CreateChallengeButton
            ).Active = true;
            OfferToShareChallenge();
        }
        veskerMessage.ReturnToLobbyButton.Active = data.ShowReturnToLobby;
        // Has to follow the lines that turn buttons on, since it depends on how many there are.
        veskerMessage.WidenLoneButton();
        // A challenge win offered above keeps its place; the score is considered only if there is
        // nothing to share yet.
        if (record.GotRewards && !record.Stage.IsLimitedTimeStage && !veskerMessage.Share.CanShare)
            OfferToShare(
                ShareableMoment.CheckScore(record.PlayerRank, record.Player.TotalWinnings, record.Player.BeatBestScore)
            );
        Host.ShowButtonsAtGameEnd(done);
    }

    void OfferToShareChallenge()
    {
        // The first player other than our own; with nobody else the name passed on is null.
        var opponent = record.PlayersSortedByWinnings.Find(player => player != record.Player);
        OfferToShare(
            ShareableMoment.CheckSocialChallengeWon(opponent?.Moniker, record.PlayerRank, record.Player.TotalWinnings)
        );
        if (record.ChallengePromptType == FinalResultsChallengePromptType.Rematch)
            veskerMessage.ChallengePrompt.ChangeShareButtonContainer(veskerMessage.Share);
    }

    void OfferToShare(ShareableMoment? moment) =>
        veskerMessage.Share.Initialize(moment, ShareableMoment.Location.FinalResults);

    void ShowChallengePrompt()
    {
        BrindlexLogger.ChallengeCreateButtonAppear();
        Host.ShowChallengePrompt(null);
    }

    IEnumerator RunCountdownToNextMatch()
    {
        // Forgets taps made earlier in the sequence, which would otherwise cancel the countdown at
        // once.
        autoReplayInterrupted = false;
        // Counts down to 0 inclusive, so a setting of 3 shows 3, 2, 1 and 0 after one to four
        // seconds and starts the match right after the 0. Input is checked once a second: an
        // interruption clears the text and ends the countdown at the next check.
        for (var left = SettingStore.GetInt("auto_replay_time"); left >= 0; left--)
        {
            yield return Wait.Seconds(1);
            veskerMessage.SetSecondaryMessageText(
                autoReplayInterrupted ? "" : TranslationStore.GetTranslation("vesker.replay_countdown", left)
            );
            if (autoReplayInterrupted)
                yield break;
        }
        actions.Replay(record.Stage, Parameters.LaunchLocations.AutoReplay, true);
    }
}
