/*
 * Turns the match's record into a filled screen and an animator that plays it. Initialize adds
 * either the jackpot bucket or the ladder of players, fills the rewards, the advertisement's
 * button and the host's texts, and then gathers the results for the animator. The offers come
 * later: the animator calls back into PrepareSecondAppearance when the host returns. The record,
 * the actions and the players' animator are kept in fields for that second phase.
 */
namespace Brindlex.MatchViews;

/// <summary>The end of every match. It puts the screen together from the match's record; its animator plays it.</summary>
public sealed partial class FinalResultsView : Node
{
    readonly FinalResultsHeader header;
    readonly Node standings,
        rewardsGroup,
        offers,
        masteryHolder;
    readonly Player playerOnRewardsPanel;
    readonly FinalResultsRewards rewards;
    readonly FinalResultsCollectibleTier collectibleTier;
    readonly FinalResultsAdPause adPause;
    readonly ResultsVeskerMessage veskerMessage;
    readonly Pressable hurryButton;
    FinalResultsData data = new();
    FinalResultsActions actions = null!;
    /// <summary>
    /// Stays null in a jackpot match, which has a bucket and no ladder.
    /// </summary>
    ResultsPlayersAnimator? playersAnimator;

    public FinalResultsViewAnimator? Animator { get; private set; }
    /// <summary>
    /// Null until Initialize has run, despite its type.
    /// </summary>
    public FinalResultsRewardsAnimator RewardsAnimator { get; private set; } = null!;

    /// <summary>The reward track of a themed or jackpot match.</summary>
    public EventProgression? EventProgression { get; private set; }

    /// <summary>
    /// A win without a point counts only against somebody: alone with a score of 0 there are no
    /// congratulations, with a second player there are.
    /// </summary>
    bool ShouldCongratulatePlayer => data.PlayerWon && (data.Score >= 1 || data.PlayersSortedByWinnings.Count > 1);

    /// <summary>Once. The sequence begins with the next frame.</summary>
    public void Initialize(
        FinalResultsData resultData,
        FinalResultsActions actions,
        ICommonModalOwner modalOwner,
        IModeRules mode,
        Func<ResultsMoment, IEnumerable<ResultsStep>> stepsAt
    )
    {
        data = resultData;
        this.actions = actions;
        Active = true;
        var jackpot = data.Stage.IsJackpotStage ? AddJackpotBucket() : null;
        // Bucket and ladder exclude each other, and the animator plays whichever of the two it is
        // given.
        if (jackpot == null)
            AddPlayers();
        // Must precede the animator's data below, which reads whether the collection panel is
        // active.
        PopulateRewards();
        InitializeRewardedAdButton(modalOwner, mode.EventPoints);
        AddEventProgression();
        InitializeVeskerMessage();
        RewardsAnimator = new(data, rewards, playerOnRewardsPanel, rewardsGroup);

        // Comes last because its data is read from what the steps above left behind, such as the
        // state of the advertisement's button, which decides whether there is a pause.
        // AddMasteryPanel also adds its panel while the data is being filled. The return button is
        // left out in just one case: the first-show check fails and the second-show check passes.
        Animator = AddComponent(
            new FinalResultsViewAnimator(
                new(data, actions)
                {
                    StepsAt = stepsAt,
                    ModalOwner = modalOwner,
                    Header = header,
                    VeskerMessage = veskerMessage,
                    PlayersAnimator = playersAnimator,
                    JackpotBucketAnimator = jackpot,
                    RewardsAnimator = RewardsAnimator,
                    CollectibleViews = rewards.CollectibleViews,
                    CollectibleTier = collectibleTier.Active ? collectibleTier : null,
                    ShowStageMasteryProgressAction = AddMasteryPanel(),
                    AdPause = adPause,
                    ShowContinueButton = adPause.AdButton.Container.Active,
                    ShowOffersWithVesker = () => PrepareSecondAppearance(mode.Replayable),
                    ShouldCongratulatePlayer = ShouldCongratulatePlayer,
                    ShowReplay = mode.Replayable,
                    ShowReturnToLobby =
                        AchievementHelper.EligibleForGameFirstShowFinished()
                        || !AchievementHelper.EligibleForGameSecondShowFinished(),
                    UseChallengeReplayButtons = mode.UseChallengeReplayButtons,
                    RemainingChallenges = ChallengeStore.ActiveInboundChallenges.Count,
                }
            )
        );
        // Possible only now that the animator exists.
        hurryButton.SetAction(Animator.Hurry);
    }

    public void ShowChallengePromptText() => veskerMessage.ChallengePrompt.ShowText();

    public void HideChallengePrompt() => veskerMessage.ChallengePrompt.Active = false;

    /// <summary>
    /// A missing bet becomes the tier without a multiplier and a missing win becomes 0, so the
    /// bucket can play for a match that paid nothing.
    /// </summary>
    JackpotBucketAnimator AddJackpotBucket()
    {
        var bet = data.Bet ?? new NoMultiplierBetTier();
        var bucket = Add(new JackpotBucket());
        bucket.Initialize(bet, data.JackpotTiers);
        // AddPlayers, which would fill this player, does not run for a jackpot.
        playerOnRewardsPanel.Active = false;
        return new(bucket, bet, data.WinRewardCurrencyAmount ?? 0);
    }

    /// <summary>
    /// Sets up the player twice: within the ladder, and as a single entry above the rewards for
    /// when the ladder has left. The single entry shows a rank only if there were at least two
    /// players.
    /// </summary>
    void AddPlayers()
    {
        var players = standings.Add(new Players());
        players.Initialize(
            PlayerMode.FinalResults,
            data.PlayersSortedByWinnings,
            data.ShouldDecorateLeadingPlayerWithCrown,
            data.GameWagerTransformer,
            data.CurrencyWinningsByRank
        );
        players.PrepareToAnimatePlayers();
        playersAnimator = players.AddComponent(new ResultsPlayersAnimator(players));
        playerOnRewardsPanel.InitializeStandalone(
            data.Player,
            data.GameWagerTransformer,
            Player.ResultsWidth,
            showCrown: data.PlayerWon && data.ShouldDecorateLeadingPlayerWithCrown,
            showRank: data.PlayersSortedByWinnings.Count > 1
        );
    }

    /// <summary>
    /// Fills the overview with amounts before bonuses; the boosts have a step of their own in the
    /// sequence. Rewards that the record holds as null get no row.
    /// </summary>
    void PopulateRewards()
    {
        rewards.PopulateCollectibles(data);
        rewards.PopulatePlayerResultsOverview(
            data.XPWon?.BaseAmount,
            data.WinRewardCurrencyAmountBeforeBonuses,
            data.WinRewardCurrencyType
        );
        if (data.RewardedMasteryItems is { } items)
            rewards.PopulateMasteryItemResultsOverview(StageMasteryHelper.GetItemCount(items));
        if (data.EventPointsReward is { } points)
            rewards.PopulateInstantRewardEventResultsOverview(points.Icon, points.BaseAmount);
        if (data.RewardGeneratorEventRewards is { } generators)
            rewards.PopulateRewardGeneratorEventResultsOverview(
                generators.CollectionEvent.Icon(),
                generators.BaseAmount
            );

        // The panel needs both a grant and a tier left to reach; a user without a tier counts as
        // level 0. When inactive it is passed to the animator as null, and the flights are
        // skipped.
        collectibleTier.Active =
            data.TotalCollectiblesGranted.TotalQuantity() != 0
            && (Vesker.User.CurrentTier?.SetLevel ?? 0) < PlayerCollectibleStore.MaxLevel;
        if (collectibleTier.Active)
            collectibleTier.Initialize(data.TotalCollectiblesGranted, data.InitialCollectibleTier);
    }

    /// <summary>
    /// Leaves EventProgression null unless the match earned event points, names its event and was
    /// played on an event or jackpot stage. Users of the property must expect null.
    /// </summary>
    void AddEventProgression()
    {
        var stage = data.Stage;
        if (
            data.EventPointsReward is not { } points
            || string.IsNullOrEmpty(data.EventReference)
            || !(stage.IsEventStage || stage.IsJackpotStage)
        )
            return;
        EventProgression = Add(new EventProgression { Place = BottomCentre(14, 600, 128), Active = false });
        // Takes the total from before the match and the gain separately, so the track can show the
        // step between them.
        EventProgression.InitializeForFinalResults(
            data.EventPreviousTotalPoints,
            points.TotalAmount,
            data.EventPreviousLastTierClaimed,
            EventRewardStore.ForEvent(data.EventReference),
            stage.IsJackpotStage ? LimitedTimeStageHelper.RewardIcon(StageStore.JACKPOT) : stage.ThemedStageIcon()
        );
    }

    /// <summary>
    /// Adds at most one panel and returns its animation unplayed, for the animator to place in the
    /// sequence. Mastery items take precedence over stars; without items, a tier below 1 gives no
    /// panel and null.
    /// </summary>
    ResultsStep? AddMasteryPanel()
    {
        if (data.RewardedMasteryItems is { } items)
        {
            var itemPanel = masteryHolder.Add(new StageMasteryItemProgress());
            itemPanel.Initialize(data.Stage, data.UpdatedMasteryTier, items);
            return itemPanel.Animate;
        }
        if (data.UpdatedMasteryTier < 1)
            return null;
        var starPanel = masteryHolder.Add(new StageMasteryProgress());
        starPanel.Initialize(data.UpdatedMasteryTier, data.Stage);
        return starPanel.Animate;
    }

    void InitializeRewardedAdButton(ICommonModalOwner modalOwner, EventPoints? eventPoints)
    {
        if (data.EventPointsReward is not { } reward || eventPoints == null)
            return;
        // The logic fixes its amount when it is first read, which happens on the next line. What
        // is granted after the advertisement therefore matches what was offered.
        var logic = new CollectionEventPointsRewardedAdPlacementLogic(eventPoints, data, Vesker.User);
        // The boosted figure feeds the animation and the log, while the logic grants its own
        // amount without this boost.
        var quantity = eventPoints.WithBoosts(logic.RewardToGrant.Quantity);
        // The pause's resume method goes along as the continuation, because after a reward the
        // advertisement's animator does not resume the pause itself.
        var hooks = rewards.EventRewardsView.CreateAdAnimationLogic(
            reward.TotalAmount,
            quantity,
            adPause.ResumeAnimationsAfterRewards
        );
        var animator = new CollectionEventRewardedAdAnimator(
            adPause,
            new RewardedAdModalAnimator(modalOwner, hooks),
            () =>
                BrindlexLogger.RewardedAdCurrencyCollect("event_pts", quantity, "match_end_reward", data.EventReference)
        );
        var controller = RewardedAdControllerFactory.GetCollectionEventPointsPlacement(
            Vesker.User,
            modalOwner,
            logic,
            new CustomIconRewardedAdButtonView(adPause.AdButton, "", reward.Icon),
            animator
        );
        // Run now so that the button's state is settled before Initialize reads it for the
        // animator. The same method is kept below to refresh the button when the pause begins, so
        // it has to bear repeated calls.
        controller.Initialize();
        adPause.ShowAdButton = controller.Initialize;
    }

    void InitializeVeskerMessage()
    {
        veskerMessage.ChallengePrompt.Initialize(
            data.ChallengePromptType,
            actions.ShowFriendPickerModal,
            actions.Rematch,
            data.EventPointsReward?.Icon
        );
        veskerMessage.ReturnToLobbyButton.SetAction(actions.BackToLobby);
        // False leaves the play-again modal in the way; the automatic replay passes true.
        veskerMessage.ReplayButton.SetAction(() =>
            actions.Replay(data.Stage, Parameters.LaunchLocations.Replay, false)
        );
        veskerMessage.CreateChallengeButton.SetAction(actions.CreateChallenge);
        veskerMessage.NextChallengeButton.SetAction(actions.NextChallenge);

        veskerMessage.SetRoundBannerImage(
            data.GameplaySettings.HasFinalBrindlex ? Logic.RoundType.FinalBrindlex : Logic.RoundType.DoubleBrindlex
        );
        var maker = data.ResultsMessageMaker;
        // An early exit gets the earlier round's text unless the player is congratulated. A
        // disqualified winner thus reads the final round's text here, but the earlier round's text
        // at the very end, where the win is not considered.
        var text = TranslationStore.GetTranslation(
            data.PlayerDisqualifiedEarly && !ShouldCongratulatePlayer
                ? maker.BeforeRewardsAfterDoubleBrindlex(data.PlayerRank, data.Score)
                : maker.BeforeRewardsAfterFinalBrindlex(data.PlayerRank, data.Score)
        );
        // The animator chooses between congratulations and consolation by the same value, so the
        // text must go to the matching place.
        if (ShouldCongratulatePlayer)
            veskerMessage.SetCongratulationsText(text);
        else
            veskerMessage.SetMessageText(text);
    }

    /// <summary>
    /// Runs when the host returns, just before he is shown, and replaces his first message with the
    /// closing one.
    /// </summary>
    void PrepareSecondAppearance(bool showReplay)
    {
        var maker = data.ResultsMessageMaker;
        veskerMessage.SetMessageText(
            TranslationStore.GetTranslation(
                data.PlayerDisqualifiedEarly
                    ? maker.VeryEndOfGameAfterDoubleBrindlex(data.PlayerRank, data.Score)
                    : maker.VeryEndOfGameAfterFinalBrindlex(data.PlayerRank, data.Score)
            )
        );

        // The first case that fits wins: a replayable win with both a recommended stage and ghosts
        // shows the recommendation alone. The ladder is called back only if there were rewards,
        // since otherwise it never left.
        if (showReplay && data.PlayerWon && data.RecommendedStage is { } next)
            ShowRecommendNextStage(next);
        else if (showReplay && data.HasGhostOpponents)
            ShowGhostReplayChallenge();
        else if (data.Stage.IsJackpotStage)
            ShowPlayerInPlaceOfLadder();
        else if (data.GotRewards)
            playersAnimator?.ReturnToScreen();
        // Only the first two cases add an offer, and it takes the place of the standings.
        if (offers.Children.Count > 0)
            standings.Active = false;
    }

    /// <summary>
    /// A jackpot match never added a ladder, so a single player is created here, without crown or
    /// rank.
    /// </summary>
    void ShowPlayerInPlaceOfLadder()
    {
        var player = standings.Add(new Player { Place = Centre(Player.ResultsWidth, 140) });
        player.InitializeStandalone(
            data.Player,
            data.GameWagerTransformer,
            Player.ResultsWidth,
            showCrown: false,
            showRank: false
        );
        player.Appear();
    }

    /// <summary>
    /// Replays the recommended stage, not the one just played, and asks through the play-again
    /// modal first.
    /// </summary>
    void ShowRecommendNextStage(Stage next)
    {
        var segment = offers.Add(new StageRecommendation());
        segment.Initialize(
            () => actions.Replay(next, Parameters.LaunchLocations.RecommendedStage, false),
            next,
            data.GameplaySettings,
            Vesker.User
        );
        segment.SlideIn();
    }

    void ShowGhostReplayChallenge()
    {
        var segment = offers.Add(new GhostReplayChallenge());
        segment.Initialize(
            data.Ghosts,
            data.GameWagerTransformer,
            actions.ShowImpulseChallengeEnergyStore,
            actions.ChallengePlayer
        );
        // Energy can change while the offer is open, so it is read from the store again on every
        // repeat.
        Repeat(
            1,
            () =>
                segment.UpdateEnergy(
                    ChallengeEnergyStore.CurrentChallengeEnergy,
                    ChallengeEnergyStore.ChallengeEnergyCapacity
                )
        );
    }
}
