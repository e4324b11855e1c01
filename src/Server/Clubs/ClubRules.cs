namespace Brindlex.Server;

/// <summary>What data/clubs.json says.</summary>
sealed record ClubRules(
    int Seats,
    long BankCapacity,
    List<ClubRules.Goal> Goals,
    List<ClubRules.Game> Games,
    List<ClubRules.ResidentClub> Clubs,
    List<string> BarredWords
)
{
    public sealed record Goal(string Reference, string Reward, int Xp);

    /// <param name="UnlockShare">The share of a usual week's activity points that opens it.</param>
    public sealed record Game(string Reference, string Reward, int Cash, double UnlockShare);

    /// <param name="Size">How many residents sit in it at first.</param>
    public sealed record ResidentClub(
        string Name,
        string Icon,
        int Level,
        int Size,
        string Description,
        bool InviteOnly = false
    );
}
