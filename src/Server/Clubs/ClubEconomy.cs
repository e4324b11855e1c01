/*
 * Handles what members do for their club's goals, shop, bank and bonus boards. Map ties each
 * request to a handler, which checks it against the authored limits and the club's state, and then
 * lets the request's Life make the change or, for a wish, sets it on the member. The bonus board
 * requests go through OfPlayer, which deals with players without a club first. Checks come before
 * changes, and their order decides which refusal the player sees when several apply.
 */
namespace Brindlex.Server;

/// <summary>A club's goals, shop, bank and bonus boards.</summary>
static class ClubEconomy
{
    sealed record Progress(
        long ActivityPointsEarned = 0,
        long SoftCurrencyWon = 0,
        long GamesWon = 0,
        long AnsweredClues = 0
    );

    sealed record OneItem(string ClubItemReference);

    sealed record Donation(int SoftCurrencyDeductionAmount, int ClubCashDonationAmount);

    sealed record OneGame(int ClubBonusGameProgressId);

    /// <summary>
    /// Position is the clue's place on the board, counted from 0, and also its key in the game's
    /// Takers.
    /// </summary>
    sealed record Answer(int ClubBonusGameProgressId, int Position, bool Correct);

    /// <summary>A report is of one match, which cannot have brought more than this.</summary>
    static readonly Progress MostOfAMatch = new(SoftCurrencyWon: int.MaxValue, GamesWon: 1, AnsweredClues: 100);

    public static void Map(Routes routes)
    {
        routes.Changes("clubs_add_progress", ClubRequest.OfMember<Progress>(AddProgress));
        routes.Changes("clubs_shop_request", ClubRequest.OfMember<OneItem>(AskFor));
        routes.Changes("clubs_shop_purchase", ClubRequest.OfMember<OneItem>(Purchase));
        routes.Changes("clubs_bank_donate", ClubRequest.OfMember<Donation>(Donate));
        routes.Reads("clubs_load_bonus_game", OfPlayer<OneGame>(LoadGame));
        routes.Changes("clubs_bonus_game_action", OfPlayer<Answer>(AnswerClue));
    }

    /// <summary>For somebody who is in no club, the game does not exist.</summary>
    static Action<Request, T> OfPlayer<T>(Action<ClubRequest, T> handle) =>
        (request, asked) =>
        {
            // The same refusal as OpenGame gives for an unknown game, so the game has only one
            // case to handle.
            if (ClubTable.IdOf(request.Db, request.Account) == null)
                throw new Refusal("ClubsBonusGameDoesNotExist");
            ClubRequest.Serve(request, member => handle(member, asked));
        };

    static void AddProgress(ClubRequest request, Progress made)
    {
        // Comes before anything is booked, so a report that arrives too soon adds to no goal.
        if (!MatchPace.Allows(request.Db, request.Member.Account, "club"))
            throw Http.Bad("Matches take longer.");
        var member = request.Member;
        var today = request.Club.Today;
        // What is left of the member's daily allowance. With a limit of 500 and 480 already earned
        // today, a report of 50 counts as 20. Should the limit be lowered below what was earned,
        // the room is negative and the line below makes it 0.
        var room = request.Db.Content.Number("clubs_max_daily_activity_points") - member.ActivityPoints.On(today);
        var points = Math.Max(0, Math.Min(made.ActivityPointsEarned, room));
        member.ActivityPoints = member.ActivityPoints.Plus(points, today);
        // The goal gets the capped points, not the reported ones, so it cannot outrun the member's
        // daily total.
        request.Life.AddProgress(member, ClubGoal.ActivityPoints, points);
        request.Life.AddProgress(member, ClubGoal.Coins, Math.Min(made.SoftCurrencyWon, MostOfAMatch.SoftCurrencyWon));
        request.Life.AddProgress(member, ClubGoal.Wins, Math.Min(made.GamesWon, MostOfAMatch.GamesWon));
        request.Life.AddProgress(member, ClubGoal.Clues, Math.Min(made.AnsweredClues, MostOfAMatch.AnsweredClues));
        request.Reply("ClubsAddProgressSuccess");
    }

    static void AskFor(ClubRequest request, OneItem asked)
    {
        // A member has one wish at a time: a new one replaces the last, which then no longer
        // counts towards a purchase.
        request.Member.RequestedItem = Item(request, asked).Reference;
        request.Reply("ClubsShopRequestSuccess");
    }

    static void Purchase(ClubRequest request, OneItem asked)
    {
        var item = Item(request, asked);
        request.RequireManager();
        // A co-leader counts as having requested the item too.
        var wishes =
            1 + request.Club.Members.Count(other => other != request.Member && other.RequestedItem == item.Reference);
        // Below the minimum only the leader may buy. With a minimum of 3, a co-leader needs two
        // others who want the item: 1 + 2 = 3. The buyer's own wish is left out of the count
        // above, or it would count twice.
        if (wishes < request.Db.Content.Number("clubs.minimum_requests_for_coleader_to_purchase_item"))
            request.RequireLeader();
        if (request.Life.IsLocked(item))
            throw new Refusal("ClubsErrorItemLocked");
        if (request.Life.IsSoldOut(item))
            throw new Refusal("ClubsErrorExceededMaxPurchasesForItem");
        if (request.Club.Cash < item.Cost)
            throw new Refusal("ClubsErrorCannotAffordItem");
        request.Life.Buy(item);
        request.Reply("ClubsShopPurchaseSuccess");
    }

    /// <summary>
    /// Takes coins from a member and puts club cash in the bank. At half a unit per coin, with 98
    /// of 100 in the bank, 4 coins are taken: the first 3 bring 1, which leaves room, and all 4
    /// bring 2. 5 coins are refused, because the first 4 already fill it.
    /// </summary>
    static void Donate(ClubRequest request, Donation given)
    {
        var content = request.Content;
        var coins = given.SoftCurrencyDeductionAmount;
        if (
            coins < 1
            || coins > content.LevelOf(request.Club).BankDonationAmountHigh
            || given.ClubCashDonationAmount != content.CashFor(coins)
        )
            throw Http.Bad("The club takes no such donation.");
        if (request.Life.HasDonatedToday(request.Member))
            throw new Refusal("ClubsErrorExceededMaxDonations");
        // Refused only if it would overfill the bank even without its last coin, which may be worth more than the room
        // left.
        if (request.Club.Cash + content.CashFor(coins - 1) >= content.BankCapacity(request.Club))
            throw new Refusal("ClubsErrorBankFull");
        request.Life.Donate(request.Member, given.ClubCashDonationAmount);
        // The price is taken as a grant of a negative quantity, through the player's commands. It
        // is added only once the checks have passed.
        Commands.Add(
            request.Db,
            request.Member.Account,
            "grant_item",
            new { reference = "soft_currency", quantity = -coins }
        );
        request.Reply("ClubsBankDonateSuccess");
    }

    static void LoadGame(ClubRequest request, OneGame asked)
    {
        var game = OpenGame(request, asked.ClubBonusGameProgressId);
        var board = ClubReplies.Game(request.Content, request.Club, game);
        board["completion_requirement"] = game.CluesNeeded;
        board["participation"] = new { participations_today = request.Life.TriesToday(game, request.Member.Account) };
        // Only clues already taken are listed, so a position that is missing here is still open.
        board["clues"] = game
            .Takers.Select(taken => new
            {
                position = taken.Key,
                user_id = taken.Value,
                facebook_id = GreenRoom.SocialId(request.Db, taken.Value),
            })
            .ToList();
        request.Reply("ClubsLoadBonusGameSuccess", board);
    }

    static void AnswerClue(ClubRequest request, Answer answer)
    {
        var game = OpenGame(request, answer.ClubBonusGameProgressId);
        // Positions run from 0 to one less than the size: a board of 5 by 5 ends at 24.
        if (answer.Position < 0 || answer.Position >= request.Content.BoardSize)
            throw Http.Bad("The board has no such clue.");
        if (game.Complete)
            throw new Refusal("ClubsBonusGameAlreadyComplete");
        if (request.Life.TriesToday(game, request.Member.Account) >= request.Content.TriesADay)
            throw new Refusal("ClubsBonusGameMaxParticipations");
        // A clue has one taker. Whoever comes second is refused before the answer is booked, even
        // if it was correct.
        if (game.Takers.ContainsKey(answer.Position))
            throw new Refusal("ClubsBonusGameActionError");
        request.Life.AnswerClue(game, request.Member, answer.Position, answer.Correct);
        request.Reply("ClubsBonusGameActionSuccess");
    }

    /// <summary>
    /// Finds a game only among those of the club's current week, and only while it is open. An
    /// unknown number and a closed game get the same refusal.
    /// </summary>
    static ClubGame OpenGame(ClubRequest request, int id) =>
        request.Club.Week.Games.Find(game => game.Id == id && request.Life.IsOpen(game))
        ?? throw new Refusal("ClubsBonusGameDoesNotExist");

    static ClubContent.Item Item(ClubRequest request, OneItem asked) =>
        request.Content.FindItem(asked.ClubItemReference) ?? throw new Refusal("ClubsErrorItemDoesNotExist");
}
