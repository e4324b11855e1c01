/*
 * Queues a draw for each account and sweepstakes at upload time and settles it once it falls due.
 * AwaitDraws runs before an upload is handled and registers a due item with a showing/account key.
 * Settle later takes that key apart, has Draw work out the place, claims it in sweepstakes_places
 * and sends the outcome as mailbox commands. The table's primary key keeps a place from being
 * given twice within one showing.
 */
namespace Brindlex.Server;

/// <summary>
/// Makes each sweepstakes' draw. A person's entries lie in their own data, so their share of it is settled after their first
/// upload past its end.
/// </summary>
sealed class SweepstakesFeature() : Feature("sweepstakes")
{
    const string DrawKind = "sweepstakes_draw";

    public override string[] Migrations =>
        [
            "CREATE TABLE sweepstakes_places (showing TEXT, place INTEGER, account INTEGER NOT NULL, PRIMARY KEY (showing, place))",
        ];

    public override void Map(Routes routes)
    {
        routes.Before("upload_remote_data", AwaitDraws);
        routes.Settles(DrawKind, Settle);
    }

    static void AwaitDraws(Request request)
    {
        foreach (
            var showing in request
                .Db.Programme.Announced(request.Db.Now)
                .Where(showing => showing.TargetModel == "Sweepstakes")
        )
            Due.AddAfterUpload(
                request.Db,
                DrawKind,
                $"{showing.Reference}/{request.Account}",
                showing.End,
                request.Account
            );
    }

    static void Settle(Db db, Due due)
    {
        // The key was put together in AwaitDraws: "spring/42" gives showing spring and account 42,
        // so a slash inside a showing's reference would shift the parts.
        var key = due.Key.Split('/');
        var account = long.Parse(key[1]);
        if (db.Programme.Find(key[0]) is not { } showing)
            return;
        var draw = new Draw(db, showing);
        if (draw.EntriesOf(account) == 0)
            return;

        // Somebody whose entries arrive late cannot have a place that has been paid: they get the next one free.
        var place = draw.PlaceOf(account);
        // The insert changes no row when the place is taken, so the loop tries the next: with 3
        // and 4 gone, an entrant placed 3rd gets 5, and the prize goes by that final place.
        while (
            db.Run("INSERT OR IGNORE INTO sweepstakes_places VALUES ($1, $2, $3)", showing.Reference, place, account)
            == 0
        )
            place++;
        Announce(db, account, draw.PrizeFor(place));
    }

    static void Announce(Db db, long account, Draw.Prize? prize)
    {
        const string title = "sweepstakes.draw_title";
        if (prize == null)
        {
            Commands.Add(
                db,
                account,
                "mailbox_message",
                new { title_translation_key = title, body_translation_key = "sweepstakes.no_prize_letter" }
            );
            return;
        }
        // One command for each item, so a prize of three items is sent as three commands with the
        // same letter.
        foreach (var item in prize.Items)
            Commands.Add(
                db,
                account,
                "mailbox_message_grant_item",
                new
                {
                    title_translation_key = title,
                    body_translation_key = prize.Letter,
                    reward_type = "Item",
                    reference = item.Reference,
                    quantity = item.Quantity,
                }
            );
    }
}
