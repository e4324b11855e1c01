/*
 * Collects and buys whatever the player can between matches, and books it by source. ClaimAll goes
 * through the pot, calendar, goals, achievements, events, mail and spinner; SeeToTheTill buys gems
 * with credit; SeeToTheClub donates and plays the club's boards. Calls answered later, by the till
 * or the club, are followed by game.Until, which runs the game until the answer is in. The gains
 * go to Books, where an inner booking is left out of the outer one, so bookings may be nested.
 */
using Brindlex.Clubs;
using Brindlex.Data;
using Brindlex.Events;
using Brindlex.Match;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Shop;
using Brindlex.Util;
using static Brindlex.Data.MailboxMessage;

namespace Brindlex.Bench;

sealed partial class Career
{
    public const string Credit = "studio credit";
    public const string PremiumTrack = "premium track";

    /// <summary>
    /// Events whose premium track has been tried for. Add returns false the second time, so a track
    /// that was too dear is not tried again and its price enters GemsLacked once.
    /// </summary>
    readonly HashSet<string> premiumTracksWanted = [];

    /// <summary>
    /// The order matters: claiming the pot can complete a goal, and goals are claimed after it. The
    /// spinner comes last, so spins gained from the claims before it are used in the same round.
    /// </summary>
    void ClaimAll()
    {
        if (PlayerCollectibleStore.CanCompleteNextTier())
            PlayerCollectibleStore.UpgradeAll();
        Books.Book("pot", ClaimPot);
        Books.Book("calendar", ClaimCalendar);
        Books.Book("goals", ClaimGoals);
        Books.Book("achievements", ClaimAchievements);
        // ClimbMountain books its tiers itself. Book then finds no change left over for them, so
        // nothing is counted twice.
        Books.Book("mountains", ClimbMountain);
        Books.Book("generators", ClaimGenerators);
        // The list is copied because opening letters may change the store while the loop runs.
        foreach (var letter in MailboxMessageStore.All.ToList())
            Open(letter);
        Books.Book("spinner", Spin);
    }

    static void ClaimPot()
    {
        // An empty pot does not count towards the goal of collecting it.
        if (CurrencyPotStore.Claim() > 0)
            CurrentGoalHelper.RecordBankCollectedIfApplicable(onProgress: null);
    }

    static void ClaimCalendar()
    {
        // LastClaimedDay, counted from one, is also the zero-based index of the next reward: after
        // two claimed days, index 2 is the third.
        if (ShortDailyCalendarHelper.ShouldShowCalendarOnLobbyOpen)
            ShortDailyCalendarHelper.ClaimRewards(
                ShortDailyCalendarHelper.GetRewards()[ShortDailyCalendarHelper.LastClaimedDay]
            );
    }

    void ClaimGoals()
    {
        PlayerGoalStore.UpdateGoals(User, updateSubscribers: false);
        // Searches afresh after each claim, since the claimed goal has been replaced, and ends
        // when no current goal is claimable.
        while (PlayerGoalStore.CurrentGoals.Find(PlayerGoalStore.RewardClaimable) is { } goal)
            PlayerGoalStore.ClaimAndReplace(goal, User);
    }

    static void ClaimAchievements()
    {
        foreach (var achievement in TieredAchievementStore.All())
            new TieredAchievementHelper(achievement).Claim();
    }

    void Spin()
    {
        if (!User.DailyBonusUnlocked)
            return;
        var rings = new SpinnerRings();
        // Free regular spins go first. When that returns null a premium spin is tried, and the
        // loop ends once both return null.
        while ((rings.SpinRegular(useFreeSpin: true) ?? rings.SpinPremium()) != null) { }
    }

    void ClimbMountain()
    {
        if (JourneyCollectionStore.CurrentInstantRewardEvent() is not { JourneyCollection: { } collection } timed)
            return;
        if (User.Level < collection.UnlockLevel)
            return;
        var participation = timed.GetPlayerParticipation();
        if (collection.IsPremiumCollectionEvent && premiumTracksWanted.Add(timed.Reference))
        {
            if (Buy(PremiumTrack, collection.PremiumRewardUnlockCost))
                participation.UnlockPremium();
        }
        participation.SetLastPointsSeen(participation.PointsEarned);
        // Of two at one threshold the premium one goes first, since the other marks the threshold as claimed.
        foreach (var tier in timed.GetRewards().OrderBy(tier => (tier.PointThreshold, !tier.IsPremium)))
            Books.Book(tier.IsPremium ? PremiumTrack : "mountains", () => tier.GrantIfClaimable(User));
    }

    void ClaimGenerators()
    {
        if (JourneyCollectionStore.CurrentRewardGeneratorEvent() is not { } timed)
            return;
        // Levels go up before the claims, so the rewards below are read from the new level.
        foreach (var generator in timed.GetPlayerRewardGeneratorsReadyToLevelUp())
            generator.ProgressToNextLevel();
        foreach (var reference in timed.GetRewardGeneration().CalculateClaimableGenerators(SystemTime.Now).Flatten())
        {
            // Read anew for each reference, so that a claim builds on what the previous one left.
            var generation = timed.GetRewardGeneration();
            generation.ClaimReward(reference, SystemTime.Now, generation.CalculateClaimableGenerators(SystemTime.Now));
            PlayerRewardGeneratorStore
                .Get(reference)!
                .RewardGeneratorLevel.GetGrantableReward(User.Level)
                ?.Grant(1, User);
        }
    }

    /// <summary>
    /// Notes the player's place if the letter is about a themed room, then claims it. League
    /// letters need their own claim; others are opened if they award an item, except those of type
    /// ClubLBReward, which stay closed.
    /// </summary>
    void Open(MailboxMessage letter)
    {
        if (StageStore.Get(letter.Data.SafeGetString("stage_reference", "")) is { IsThemedEventStage: true })
            ThemedPlaces.Add(letter.Data.GetProperty("final_rank").GetInt32());
        if (letter.MessageType == MessageTypes.LeagueReward)
            Books.Book("league", () => new LeagueSeasonResultsData(letter).Claim(User));
        else if (letter.AwardsItem() && letter.MessageType != MessageTypes.ClubLBReward)
            Books.Book(Sender(letter), letter.Open);
    }

    static string Sender(MailboxMessage letter) =>
        letter.MessageType switch
        {
            MessageTypes.Iap => Credit,
            MessageTypes.ClubGiftBoxReward => "club",
            MessageTypes.LeaderboardReward => letter.Data.SafeGetString("leaderboard_type", "") switch
            {
                LeaderboardType.TOURNAMENT_HIGHEST_SCORE => "tournament",
                LeaderboardType.CLUB_BONUS_GAME_LEADERBOARD => "club",
                _ => "boards",
            },
            _ => "other mail",
        };

    /// <summary>Buys the largest pack of gems that a few days' credit pays for.</summary>
    void SeeToTheTill()
    {
        const int mostCents = 1000;
        if (!Habits.SpendsCredit)
            return;
        var pack = PurchaseStore
            .GetAllForItem(Item.HARD_CURRENCY)
            .FindLast(sold => sold is { InAppPurchase: true, IsPurchaseDrip: false, Cost: <= mostCents })!;
        // Filled in by the callback of Pay. The wait is inside the booking, so gems that arrive
        // with the answer are booked as credit.
        TillOutcome? outcome = null;
        Books.Book(
            Credit,
            () =>
            {
                var order = new TillOrder(new(new PurchaseRequestData(pack)));
                GameAnalytics.BrindlexLogger.IapRequest(order.Logged);
                order.Pay(result => outcome = result);
                game.Until(() => outcome != null);
            }
        );
        // Too little credit is a normal answer: the player tries again on a later evening. Any
        // other answer stops the run, since the gems would no longer follow the plan.
        if (outcome is not (TillOutcome.Paid or TillOutcome.TooLittleCredit))
            throw new InvalidOperationException($"The till's answer was {outcome}.");
    }

    void SeeToTheClub()
    {
        if (User.Level < ClubManager.ClubMinLevelToUnlock)
            return;
        if (!ClubManager.UserInAClub)
            ClubManager.AutoJoinClub([]);
        // Joining is answered later, and Donate and the boards need the club's details.
        game.Until(() => ClubManager.ActiveClubDetails != null);
        Books.Book("club", Donate);
        foreach (
            var board in ClubPlay.Club.BonusGameProgresses.Where(board => board.Unlocked && !board.Complete).ToList()
        )
            PlayBoard(board.Id);
    }

    /// <summary>
    /// Gives the last listed amount that the player holds Cushion times over: with a cushion of 20,
    /// giving 1,000 takes 20,000 coins. The long keeps that product from overflowing. The gift is
    /// cut to the room left in the club's bank, and if no amount fits, LastOrDefault gives 0 and
    /// nothing is sent.
    /// </summary>
    void Donate()
    {
        var club = ClubPlay.Club;
        var affordable = ClubLevelStore
            .Get(club.Level)
            .BankDonationAmounts.LastOrDefault(amount => (long)amount * Habits.Cushion <= User.SoftCurrency);
        var coins = Math.Min(affordable, ClubShopStore.SoftCurrencyRequiredForClubCash(club.Bank.RemainingCapacity));
        if (coins < 1)
            return;
        var answered = false;
        // Registered before the donation is sent, so that the answer cannot be missed. Success and
        // failure both end the wait.
        ClubManager.ClubDonationOperator.AddSingleUseListenerPair(() => answered = true, _ => answered = true);
        ClubManager.BankDonate(coins);
        game.Until(() => answered);
    }

    void PlayBoard(int id)
    {
        // The setting bounds the tries; a board that is complete ends them sooner. It is loaded
        // again before each try because the last action may have changed it.
        for (var tries = SettingStore.GetInt("clubs_max_daily_bonus_game_participations"); tries > 0; tries--)
        {
            var board = LoadBoard(id);
            if (board.Complete)
                return;
            // The lowest position without a clue: with clues at 0, 1 and 3 it is 2. First stops
            // there, so the huge range is not run through.
            var free = Enumerable.Range(0, int.MaxValue).First(at => !board.Clues!.Exists(clue => clue.Position == at));
            var knows = chance.NextDouble() < Habits.Skill;
            ClubBonusGameStore.BonusGameAction(id, free, knows ? Logic.AnswerState.Correct : Logic.AnswerState.Wrong);
            game.Step(.1);
        }
    }

    ClubBonusGameDetails LoadBoard(int id)
    {
        ClubBonusGameDetails? board = null;
        // Listens before asking, and stops listening after the answer, so that later loads do not
        // reach this call's variable.
        ClubBonusGameStore.ClubLoadBonusGameSuccessEvent += Keep;
        ClubBonusGameStore.LoadBonusGame(id);
        game.Until(() => board != null);
        ClubBonusGameStore.ClubLoadBonusGameSuccessEvent -= Keep;
        return board!;

        void Keep(ClubBonusGameDetails loaded) => board = loaded;
    }
}
