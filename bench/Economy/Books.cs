using Brindlex.App;

namespace Brindlex.Bench;

/// <summary>Where one currency came from and went to, by heading.</summary>
sealed class Account
{
    public Dictionary<string, long> Income { get; } = [];
    public Dictionary<string, long> Spending { get; } = [];

    public long Earned => Income.Values.Sum();
    public long Spent => Spending.Values.Sum();
    public long Balance => Earned - Spent;

    public void Add(string heading, long change)
    {
        if (change == 0)
            return;
        var side = change > 0 ? Income : Spending;
        side[heading] = side.GetValueOrDefault(heading) + Math.Abs(change);
    }

    public static string Shares(Dictionary<string, long> side)
    {
        var total = side.Values.Sum();
        var shares = side.OrderByDescending(entry => entry.Value)
            .Select(entry => $"{entry.Key} {100.0 * entry.Value / total:0.#}");
        return $"{total:N0}, in %: {string.Join(", ", shares)}";
    }
}

/// <summary>A player's coins and gems. What the game pays is read off the player's balances, never worked out here.</summary>
sealed class Books
{
    public const string Unexplained = "unexplained";

    public Account Coins { get; } = new();
    public Account Gems { get; } = new();

    /// <summary>Books what the action changes, but for what it books itself.</summary>
    public void Book(string heading, Action action)
    {
        var (coins, gems) = NotBooked();
        action();
        var after = NotBooked();
        Coins.Add(heading, after.Coins - coins);
        Gems.Add(heading, after.Gems - gems);
    }

    /// <summary>Books all that has changed outside <see cref="Book"/>.</summary>
    public void BookRest(string heading)
    {
        var (coins, gems) = NotBooked();
        Coins.Add(heading, coins);
        Gems.Add(heading, gems);
    }

    /// <summary>Nothing is booked for an item that is no currency.</summary>
    public void Add(string heading, string? item, long change)
    {
        if (item == RefData.Item.SOFT_CURRENCY)
            Coins.Add(heading, change);
        else if (item == RefData.Item.HARD_CURRENCY)
            Gems.Add(heading, change);
    }

    (long Coins, long Gems) NotBooked() =>
        (Vesker.User.SoftCurrency - Coins.Balance, Vesker.User.HardCurrency - Gems.Balance);
}
