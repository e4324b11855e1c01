/*
 * Quotes and takes payment for one order at a time, with studio credit as the money. TellPrice and
 * Pay share the same path: IsPaid looks for the order, OnSale asks Sale whether it may be sold,
 * and QuoteOf sets the price beside the credit. Pay then spends, records the order and calls
 * Deliver, which queues the goods, the gift for the buyer's club and the new spending figures as
 * commands. Unless the payment is refused, both end by replying with commands.
 */
using System.Globalization;

namespace Brindlex.Server;

/// <summary>
/// The payment service: sells what is priced in dollars for studio credit. The charge and the command that delivers the
/// goods are one transaction, once for each order.
/// </summary>
sealed class TillFeature() : Feature("till")
{
    /// <param name="Order">Made by the game for one visit to the till.</param>
    sealed record Asked(string Order, string IapReference, string? OfferChoiceReference = null);

    sealed record Quote(long Price, long Credit, bool FreeTrial);

    const string DeliveryCommand = "iap_complete_multi_output";
    const string NotForSale = "TillNotForSale";

    /// <summary>
    /// An order's id is unique only within its account, so a lookup needs both.
    /// </summary>
    public override string[] Migrations =>
        [
            """
                CREATE TABLE studio_credit (account INTEGER PRIMARY KEY, cents INTEGER NOT NULL, as_of INTEGER NOT NULL);
                CREATE TABLE till_orders (
                    account INTEGER, id TEXT, purchase TEXT NOT NULL, price INTEGER NOT NULL, at INTEGER NOT NULL,
                    PRIMARY KEY (account, id)) WITHOUT ROWID;
                """,
        ];

    public override void Map(Routes routes)
    {
        routes.Reads<Asked>("till_quote", TellPrice);
        routes.Changes<Asked>("till_pay", Pay);
        routes.Feature<ReferenceDataFeature>().Withholds.Add(SetOffers.WouldBeWonTwice);
    }

    static void TellPrice(Request request, Asked asked)
    {
        // This must come first: after payment the delivery may still be waiting, and OnSale would
        // then call a paid order not for sale.
        if (IsPaid(request, asked))
            request.Reply("TillPaid");
        else if (OnSale(request, asked) is { } sale)
            request.Reply("TillQuoted", QuoteOf(request, sale));
        else
            request.Reply(NotForSale);
        request.ReplyWithCommands();
    }

    static void Pay(Request request, Asked asked)
    {
        var (db, account) = (request.Db, request.Account);
        // A repeated payment for the same order skips the charge and the delivery and gets the
        // same answer, so the game can ask again after a lost reply.
        if (!IsPaid(request, asked))
        {
            var sale = OnSale(request, asked) ?? throw new Refusal(NotForSale);
            var quote = QuoteOf(request, sale);
            // Credit equal to the price is enough. The refusal carries the quote with both sums.
            if (quote.Credit < quote.Price)
                throw new Refusal("TillTooLittleCredit", quote);
            new StudioCredit(db, account).Spend(sale.Price);
            // Free trials are written too, which is how Sale knows that one was used. The row must
            // be in before Deliver, where RecordSpending adds up this table and counts on this
            // order being in the sum.
            db.Run(
                "INSERT INTO till_orders VALUES ($1, $2, $3, $4, $5)",
                account,
                asked.Order,
                asked.IapReference,
                sale.Price,
                db.Now
            );
            Deliver(db, account, sale, asked);
        }
        request.Reply("TillPaid");
        request.ReplyWithCommands();
    }

    static bool IsPaid(Request request, Asked asked) =>
        request.Db.Number("SELECT 1 FROM till_orders WHERE account = $1 AND id = $2", request.Account, asked.Order)
        != null;

    /// <summary>
    /// Nothing is sold until the last purchase has arrived: a player whose answer was lost would pay again for the same
    /// pack, and the uploaded data would still show an offer that has been bought.
    /// </summary>
    static Sale? OnSale(Request request, Asked asked) =>
        Commands.Waiting(request.Db, request.Account).Exists(command => command.Name == DeliveryCommand)
            ? null
            : Sale.Find(request.Db, request.Account, asked.IapReference, asked.OfferChoiceReference);

    static Quote QuoteOf(Request request, Sale sale) =>
        new(sale.Price, new StudioCredit(request.Db, request.Account).Cents, sale.FreeTrial);

    static void Deliver(Db db, long account, Sale sale, Asked asked)
    {
        Commands.Add(
            db,
            account,
            DeliveryCommand,
            new
            {
                iap_reference = sale.Purchase.Reference,
                items = sale.Items(db),
                offer_choice_reference = asked.OfferChoiceReference,
                free_trial = sale.FreeTrial,
            }
        );
        // Only a limited deal has a choice; its club reward goes out only if the buyer is in a
        // club.
        if (sale.Choice is { ClubMembersReward: not null } choice && Club.Of(db, account) is { } club)
            GiveToClub(db, account, club, choice);
        // A trial at price 0 leaves the spending figures and the last payment date as they were.
        if (sale.Price > 0)
            RecordSpending(db, account, sale.Price);
    }

    static void GiveToClub(Db db, long buyer, Club club, Sale.ChoiceRecord choice)
    {
        var name = new PlayerCopy(db, buyer).Card().Name;
        var gift = new
        {
            purchaser_name = name,
            purchaser_user_id = buyer,
            offer_choice_reference = choice.Reference,
            club_name = club.Name,
            club_icon = club.Icon,
        };
        foreach (var member in club.People)
            Commands.Add(db, member, "club_gift_output", gift);
        // In the message text, {0} is the buyer's name and {1} the offer's.
        var news = string.Format(
            CultureInfo.InvariantCulture,
            db.Content.Text("clubs.chat_club_lto_bought_message"),
            name,
            db.Content.Text(choice.OfferName)
        );
        ChatLog.Add(db, club.Id, buyer, ChatLog.InfoLine, news, db.Now);
    }

    /// <summary>The figures by which the game chooses its offers and its segment, and the invitation that they may earn.</summary>
    static void RecordSpending(Db db, long account, long price)
    {
        // The order just paid is in the sum, so spent - price is the total before it: 7000 after a
        // price of 2000 means 5000 before, and a tier whose sum is 6000 is earned.
        var spent = db.Number("SELECT sum(price) FROM till_orders WHERE account = $1", account)!.Value;
        Set("total_amount_spent", spent);
        Set(
            "total_purchase_count",
            db.Number("SELECT count(*) FROM till_orders WHERE account = $1 AND price > 0", account)!.Value
        );
        Set("last_payment_date", Http.Time(db.Now));
        if (VipInvitations.EarnedBetween(db, spent - price, spent) is { } tier)
            Set("vip_tier", tier);

        void Set(string reference, object value) =>
            Commands.Add(db, account, "set_player_data", new { reference, value = $"{value}" });
    }
}
