/*
 * Chooses the player's matches, plays them and books what they cost and bring. NextMatch gives an
 * Entry, falling back to JourneyMatch when a room returns null; Play runs it, books it through
 * BookMatch, then lets BuyAround spend gems and OpenStages take in new stages. All gem purchases
 * made here go through Buy, which books what was paid or adds the price to GemsLacked. The match
 * counter gives Openings and FirstRepeat their numbers.
 */
using Brindlex.Data;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.RefData;
using Brindlex.Util;

namespace Brindlex.Bench;

sealed partial class Career
{
    /// <summary>
    /// Also compared in BookMatch, to put that room's streak prizes under the room and not under
    /// win streaks in general.
    /// </summary>
    public const string StreakRoom = "streak room";
    public const string Luxuries = "pre-game power-ups";

    /// <summary>Luxuries are bought only from what the player holds beyond this, which is kept for a premium track.</summary>
    const int GemsKept = 200;
    /// <summary>
    /// A lost streak of two is let go; from three on the player tries to buy it back.
    /// </summary>
    const int ShortestStreakWorthSaving = 3;

    sealed record Entry(string Heading, Parameters Parameters);

    // The tutorial's.
    int matches = 1;
    /// <summary>
    /// Journey matches in a row, up to now, below the newest stage. LongestDry keeps the highest
    /// value.
    /// </summary>
    int dry;

    /// <summary>Half of an evening is the journey. A room that is closed or too dear gives way to it.</summary>
    Entry NextMatch(int ofTheEvening) =>
        ofTheEvening switch
        {
            1 => ThemedMatch(),
            3 => TournamentMatch(),
            5 => JackpotMatch() ?? SpeedMatch() ?? StreakMatch(),
            _ => null,
        } ?? JourneyMatch();

    Entry JourneyMatch()
    {
        Stage? stage;
        // Waits half an hour at a time and claims everything again, until the coins reach for some
        // stage. Each round adds one to Waits.
        for (; (stage = Habits.DearestAffordable(User)) == null; Waits++)
        {
            game.Clock.Now += TimeSpan.FromMinutes(30);
            ClaimAll();
        }
        var isNewest = stage == User.HighestUnlockedStage;
        dry = isNewest ? 0 : dry + 1;
        LongestDry = Math.Max(LongestDry, dry);
        // The stake is raised on the newest stage alone; an older one is played because coins are
        // short.
        var stake = isNewest ? Habits.Stake(User, stage, BetScale.StageTypes.JourneyHUS) : null;
        return new("journey", Parameters.Journey(stage, Parameters.LaunchLocations.Carousel, stake));
    }

    Entry? ThemedMatch()
    {
        // The newcomer's own room is left when its track has ended.
        var rooms = StageStore.All().FindAll(room => room.IsThemedEventStage && IsOpen(room));
        // False sorts before true, so rooms whose track is unfinished come first and, among
        // equals, the newcomer's own. MinBy gives null when no room is open.
        if (rooms.MinBy(room => (room.ActiveEvent!.PlayerHasCompleted(), !room.ActiveEvent.FtueEvent)) is not { } stage)
            return null;
        var timed = stage.ActiveEvent!;
        if (timed.FtueEvent && timed.PlayerHasCompleted())
            return null;
        new CategoryPurchaseHelper(timed.Reference, avoidInitialClaim: false).Claim();
        var stake = Habits.Stake(User, stage, BetScale.StageTypes.ThemedEvent);
        return new("themed room", Parameters.ThemedEvent(stage, timed.Reference, stake, default));
    }

    Entry? TournamentMatch()
    {
        var tournament = TournamentStore.Get(Tournament.DAILY)!;
        var stage = StageStore.Get(tournament.Reference)!;
        if (!stage.IsUnlocked(User))
            return null;
        TournamentHelper.AttemptBucketAssign(tournament);
        // The place in a bucket may come later than the call, and the match cannot be set up
        // without the participation.
        game.Until(() => TournamentHelper.GetCurrentParticipation(tournament) != null);
        var participation = TournamentHelper.GetCurrentParticipation(tournament)!;
        return new("tournament", Parameters.TournamentMatch(stage, tournament, participation));
    }

    /// <summary>
    /// Null sends NextMatch on to the speed room, then the streak room, and at last the journey.
    /// </summary>
    Entry? JackpotMatch()
    {
        var stage = StageStore.GetJackpotStage()!;
        if (!stage.IsUnlocked(User) || !CanAffordRooms)
            return null;
        JackpotHelper.ResetJackpotAmountAndTimeIfApplicable(forceReset: false);
        return new("jackpot room", Parameters.Jackpot(Habits.Stake(User, stage, BetScale.StageTypes.Jackpot)));
    }

    Entry? SpeedMatch()
    {
        var stage = StageStore.GetTurboZStage()!;
        if (!IsOpen(stage))
            return null;
        var stake = Habits.Stake(User, stage, BetScale.StageTypes.TurboZ);
        return new("speed room", Parameters.TurboZ(stage, stage.ActiveEvent!.Reference, stake));
    }

    Entry? StreakMatch()
    {
        var stage = StageStore.GetWinStreakStage()!;
        if (!IsOpen(stage))
            return null;
        stage.Stats.UpdateWinStreakEventInfoIfRequired(writeData: true);
        var price = stage.Cost(User.Level).Amount;
        if (User.CanAffordHardCurrency(price))
            return new(StreakRoom, Parameters.WinStreak(stage, default));
        // This room is paid for in gems. A price out of reach is noted as lacking before the
        // evening falls back to the journey.
        GemsLacked += price;
        return null;
    }

    /// <summary>
    /// Asks for three times the newest stage's base fee: with a fee of 1,000, 3,000 coins. 3L makes
    /// the product a long, so large fees do not overflow.
    /// </summary>
    bool CanAffordRooms => User.SoftCurrency >= 3L * User.HighestUnlockedStage.BaseCost;

    bool IsOpen(Stage room) => room.IsActiveEventStage && room.IsUnlocked(User) && CanAffordRooms;

    void Play(Entry entry)
    {
        // Counted before playing, so that FirstRepeat and Openings name this match. The tutorial
        // was number 1, so the first match here is 2.
        matches++;
        PlayedMatch match = null!;
        // BookMatch runs inside, so "levels" gets what it leaves unexplained: with a fee of 500, a
        // win of 1,200 and 1,000 coins more in the end, 300 go to levels.
        Books.Book(
            "levels",
            () =>
            {
                match = player.Play(entry.Parameters);
                BookMatch(entry.Heading, match);
            }
        );
        BuyAround(match);
        if (match.Results.PlayerWon)
            Wins++;
        if (FirstRepeat == null && player.Asked.GetDuplicateElements().Count > 0)
            FirstRepeat = matches;
        OpenStages();
    }

    /// <summary>
    /// Books the known parts of a match from its results, with costs as negative amounts. Missing
    /// amounts become 0 and book nothing.
    /// </summary>
    void BookMatch(string heading, PlayedMatch match)
    {
        var results = match.Results;
        Books.Add(heading, match.Fee.ItemReference, -match.Fee.Amount);
        Books.Add(heading, results.WinRewardCurrencyType, results.WinRewardCurrencyAmount ?? 0);
        BookPrize(heading == StreakRoom ? heading : "win streak", results.WinStreakReward);
        if (results.InGameQuestData is { Tracker.Completed: true } quest)
            BookPrize("quests", quest.InGameQuestGrantableOutput);
        foreach (var tier in results.EventRewardsGranted?.Values.ToList() ?? [])
            BookPrize("room tracks", tier.Output);
        foreach (var reason in new[] { CurrencySpendReason.PowerUpPurchase, CurrencySpendReason.DdAndFzPowerUps })
            Books.Gems.Add("power-ups", -match.Model.CurrencySpender.GetHardCurrencyExpenditure(reason));

        // A null prize has no reference, matches neither currency and so books nothing.
        void BookPrize(string source, Reward? prize) => Books.Add(source, prize?.RewardReference, prize?.Quantity ?? 0);
    }

    // The simulated player brings all reels along and makes no use of pre-game power-ups: both are only paid for here.
    void BuyAround(PlayedMatch match)
    {
        var streaks = match.Mode.WinStreaks;
        var lost = match.Results.PreviousWinStreak;
        // Buy stands last in the condition, so gems are spent only if the streak can be saved and
        // is long enough. The streak is restored only if the payment went through.
        if (
            match.Results.CanSaveWinStreak
            && lost >= ShortestStreakWorthSaving
            && Buy(
                match.Mode is WinStreakEventMode ? StreakRoom : "streak savers",
                streaks.SaverCostForTier(lost).FinalCost
            )
        )
            streaks.RestoreWinStreak(lost);

        // The last price in the setting. Whether it could be paid makes no difference to the play,
        // so the result is not used.
        Buy("third reel", SettingStore.GetIntArray(PregamePowerUpSlotsLogic.LOCKED_COST_KEY)[^1]);

        foreach (var powerUp in PreGamePowerUpStore.All())
        {
            if (!PreGamePowerUpHelper.PowerUpTypeEligible(powerUp.Type, match.Mode, User.Level))
                continue;
            var price = powerUp.Cost(SpeedBrindlexHelper.IsSpeedBrindlex(match.Mode.GameplaySettings));
            // A power-up for 60 gems is bought from 260 upwards. Otherwise its price goes to
            // LuxuriesLacked, apart from what the player truly missed.
            if (User.HardCurrency - price >= GemsKept)
                Buy(Luxuries, price);
            else
                LuxuriesLacked += price;
        }
    }

    /// <summary>
    /// Returns whether the gems were paid. If not, nothing is booked and the whole price counts as
    /// lacking.
    /// </summary>
    bool Buy(string heading, int gems)
    {
        var paid = User.UseHardCurrency(gems);
        if (paid)
            Books.Gems.Add(heading, -gems);
        else
            GemsLacked += gems;
        return paid;
    }

    void OpenStages()
    {
        // Skips the stage open from the start and those already recorded: with three unlocked and
        // one in Openings, the third is new. This relies on the store listing stages in the order
        // they unlock. Several opened by one match are all handled, under the same match number.
        var opened = StageStore.AllNonSpecial().Where(stage => stage.IsUnlocked(User)).Skip(1 + Openings.Count);
        // Fixed as a list before the loop, since granting coins and importing packs act on the
        // state the query reads.
        foreach (var stage in opened.ToList())
        {
            StagePacks.Import(stage);
            Books.Book("new stages", () => User.GrantSoftCurrency(stage.GetUnlockRewardAmount(User.Level)));
            Openings.Add(matches);
        }
    }
}
