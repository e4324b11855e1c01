/*
 * Gives the club code typed access to the authored items, levels and rules, and works out from
 * them what a particular club is entitled to. Levels follow from the club's experience, while
 * seats and bank room are an authored base plus what its purchases add. Nothing is stored here:
 * each figure is worked out from the club at the time of asking.
 */
namespace Brindlex.Server;

/// <summary>What is authored about clubs: the catalogue's items and levels, and data/clubs.json.</summary>
sealed class ClubContent(ServerContent content)
{
    public sealed record Item(
        string Reference,
        string ItemType,
        int Cost = 0,
        double Value = 0,
        int UnlockLevel = 1,
        int MaxPurchases = 0
    )
    {
        public bool IsIcon => ItemType == "icon";
        public bool IsPerk => ItemType.EndsWith("_perk", StringComparison.Ordinal);

        /// <summary>A booster or an upgrade: those of one type are bought in the order of their levels.</summary>
        public bool IsStep => !IsIcon && !IsPerk;
    }

    public sealed record Level(int Reference, long CumulativeXp, int BankDonationAmountLow, int BankDonationAmountHigh);

    public ClubRules Authored => content.File<ClubRules>("data/clubs.json");

    /// <summary>What residents may say, by occasion.</summary>
    public Dictionary<string, List<string>> Lines =>
        content.File<Dictionary<string, List<string>>>("data/club_lines.json");

    public List<Item> Items => content.Records<Item>("club_item");
    public List<Level> Levels => content.Records<Level>("club_level");
    public int BoardSize =>
        (int)(content.Number("clubs.mega_brindlex.board_width") * content.Number("clubs.mega_brindlex.board_height"));
    public long TriesADay => content.Number("clubs_max_daily_bonus_game_participations");

    public static ClubContent Of(Db db) => new(db.Content);

    public Item? FindItem(string reference) => Items.Find(item => item.Reference == reference);

    public List<Item> StartingIcons() =>
        Items.FindAll(item => item.IsIcon && item.UnlockLevel <= content.Number("clubs.initial_badge_unlocklevel"));

    public Level LevelOf(Club club) => LevelAt(club.Xp);

    /// <summary>
    /// Relies on the levels being listed by rising CumulativeXp and on one that starts at or below
    /// the given experience. With levels starting at 0, 100 and 250, 120 gives the second.
    /// </summary>
    public Level LevelAt(long xp) => Levels.FindLast(level => level.CumulativeXp <= xp)!;

    /// <summary>From 0 to 1.</summary>
    public double LevelProgress(Club club)
    {
        var level = LevelOf(club);
        var next = Levels.Find(other => other.Reference == level.Reference + 1);
        // With levels starting at 100 and 250, a club at 175 is at 75 / 150 = 0.5. The last level
        // has no next one and counts as full.
        return next == null ? 1 : (double)(club.Xp - level.CumulativeXp) / (next.CumulativeXp - level.CumulativeXp);
    }

    public long Seats(Club club) => Authored.Seats + Bought(club, "increase_club_capacity");

    /// <summary>
    /// Residents take up seats as people do, since both are in Members.
    /// </summary>
    public bool HasFreeSeat(Club club) => club.Members.Count < Seats(club);

    public long BankCapacity(Club club) => Authored.BankCapacity + Bought(club, "increase_bank_capacity");

    /// <summary>
    /// Fractions are cut off: at half a unit per coin, 5 coins give 2. ClubEconomy.Donate demands
    /// exactly this figure from the game, so a change in the rounding would turn donations away.
    /// </summary>
    public long CashFor(long coins) => (int)((float)content.Fraction("clubs.donation_club_cash_per_zd") * coins);

    long Bought(Club club, string itemType) =>
        Items
            .Where(item => item.ItemType == itemType)
            .Sum(item => (long)item.Value * club.Purchases.GetValueOrDefault(item.Reference));
}
