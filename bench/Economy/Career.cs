using Brindlex.Data;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Util;

namespace Brindlex.Bench;

/// <summary>
/// One player's twelve weeks after the tutorial, six matches every evening, against the real server with its whole programme.
/// No screen is touched: the lobby runs, and the player makes the calls that its buttons would. Nobody watches an advertisement.
/// This file keeps the record; <c>Matches</c> plays, <c>Claims</c> collects and buys.
/// </summary>
sealed partial class Career
{
    public const int Weeks = 12;
    public const int MatchesAnEvening = 6;

    /// <summary>How things stood at the end of an evening.</summary>
    /// <param name="Fee">Of the newest stage, at the lowest stake.</param>
    /// <param name="TopFee">The same at the highest stake.</param>
    /// <param name="CoinPack">What the store's smallest pack of coins holds.</param>
    public sealed record Evening(
        int Level,
        long Coins,
        long Gems,
        long CoinsEarned,
        long CoinsSpent,
        long Fee,
        long TopFee,
        long CoinPack,
        int FindsTier
    );

    readonly PlayedGame game;
    readonly Random chance;
    readonly SimulatedPlayer player;

    Career(Habits habits, PlayedGame game, int seed)
    {
        Habits = habits;
        this.game = game;
        chance = new SeededRandom(seed);
        player = new(habits.Skill, seed)
        {
            NoAnswerRate = .4,
            PowerUpRate = .3,
            ReckoningRate = .5,
            BuyingRate = habits.BuyingRate,
            PaysForRetry = price => Buy("second tries", price),
        };
    }

    public Habits Habits { get; }
    public Books Books { get; } = new();
    public List<Evening> Evenings { get; } = [];

    /// <summary>The match after which each further stage opened.</summary>
    public List<int> Openings { get; } = [];

    /// <summary>Most journey matches in a row for which the newest stage was too dear.</summary>
    public int LongestDry { get; private set; }

    /// <summary>How often no stage at all could be paid for.</summary>
    public int Waits { get; private set; }

    /// <summary>The match in which a clue first came a second time.</summary>
    public int? FirstRepeat { get; private set; }

    /// <summary>The price of all that the player wanted for gems and could not pay for. Luxuries are not counted.</summary>
    public long GemsLacked { get; private set; }

    /// <summary>The same for the luxuries: the power-ups that are offered before a match.</summary>
    public long LuxuriesLacked { get; private set; }

    /// <summary>On the themed rooms' boards, of 101.</summary>
    public List<int> ThemedPlaces { get; } = [];

    public int Wins { get; private set; }
    public int League { get; private set; }

    User User => game.User;

    public static Career Live(Habits habits, int seed = 1)
    {
        var mondayEvening = Repeatable.Now.Date.AddDays(-2).AddHours(19);
        using var game = PlayedGame.InLobby(
            prepare: AsNewcomer,
            seed: seed,
            at: mondayEvening,
            server: options => options with { Timetables = null }
        );
        var career = new Career(habits, game, seed);
        career.Books.BookRest("start");
        for (var day = 0; day < Weeks * 7; day++)
        {
            if (day > 0)
                game.ComeBack(mondayEvening.AddDays(day) - game.Clock.Now);
            career.PlayEvening();
        }
        return career;
    }

    static void AsNewcomer(User user)
    {
        ShortDailyCalendarHelper.OnlyShowCalendarIfUserIsNew(playerJustStarted: true);
        SpinnerStore.DailySpinner!.LastFreeSpinTime = Tollver.Epoch;
    }

    void PlayEvening()
    {
        game.Step(1);
        SeeToTheTill();
        for (var match = 0; match < MatchesAnEvening; match++)
        {
            ClaimAll();
            Play(NextMatch(match));
            game.Clock.Now += TimeSpan.FromMinutes(4);
            game.Step(.3);
        }
        SeeToTheClub();
        ClaimAll();
        Books.BookRest(Books.Unexplained);

        var stage = User.HighestUnlockedStage;
        League = LeagueHelper.IsLoaded ? LeagueHelper.GetPlayerTierIndex() : League;
        Evenings.Add(
            new(
                User.Level,
                User.SoftCurrency,
                User.HardCurrency,
                Books.Coins.Earned,
                Books.Coins.Spent,
                stage.BaseCost,
                stage.Cost(User.Level, new BetScaleHelper(User, stage).AllBetTiers()[^1]).Amount,
                PurchaseStore.GetAllForItem(Item.SOFT_CURRENCY)[0].HighestRewardQuantity,
                PlayerCollectibleStore.HighestCompleteTier
            )
        );
    }
}
