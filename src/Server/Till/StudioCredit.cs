namespace Brindlex.Server;

/// <summary>An account's play money, in cents. It grows with each whole day since the account was made, up to a limit.</summary>
sealed class StudioCredit(Db db, long account)
{
    /// <param name="AsOf">The last day that has been counted in.</param>
    sealed record Balance(long Cents, DateTime AsOf);

    public long Cents => Current().Cents;

    public void Spend(long cents)
    {
        var balance = Current();
        Keep(balance with { Cents = balance.Cents - cents });
    }

    Balance Current()
    {
        var stored =
            db.Row(
                row => new Balance(row.GetInt64(0), Db.Time(row.GetInt64(1))),
                "SELECT cents, as_of FROM studio_credit WHERE account = $1",
                account
            ) ?? new Balance(db.Content.Number("till.starting_credit"), Accounts.CreatedAt(db, account)!.Value);
        // After a purchase with the clock ahead, it would otherwise not grow until that date.
        if (stored.AsOf > db.Now)
            Keep(stored = stored with { AsOf = db.Now });
        var days = (db.Now - stored.AsOf).Days;
        var grown = stored.Cents + days * db.Content.Number("till.daily_credit");
        return new(Math.Min(grown, db.Content.Number("till.most_credit")), stored.AsOf.AddDays(days));
    }

    void Keep(Balance balance) =>
        db.Run("INSERT OR REPLACE INTO studio_credit VALUES ($1, $2, $3)", account, balance.Cents, balance.AsOf);
}
