/*
 * Compares the player's league tier and rank with the saved ones, shows an arrow for the
 * difference, and then saves the present values. A change is therefore used up by the refresh that
 * shows it, and the next refresh without a new change clears the arrow.
 */
namespace Brindlex.Lobby;

/// <summary>Its arrow says which way the player has gone in the league since it was last refreshed.</summary>
public sealed class LeaderboardsButton : LobbyNotificationButton
{
    readonly Glyph arrowUp = new(Glyph.Up, Kit.Mint) { Place = At(4, 20, 26, 26), Active = false };
    readonly Glyph arrowDown = new(Glyph.Down, Kit.RedLight) { Place = At(4, 20, 26, 26), Active = false };

    public LeaderboardsButton()
        : base("medal", TranslationStore.GetTranslation("home.ranks")) => Children = [arrowUp, arrowDown];

    // Apart from the rank last viewed on the board, whose rows still have to tell the places gained since then.
    static string RankKey => $"leaderboards_button_last_rank_user_{Vesker.User.Id}";

    protected override int UnlockLevel => Feature.Enabled(Feature.League) ? LeagueHelper.LevelRequirement : 0;

    protected override void Created() => AuthenticationStore.OnCredentialUpdate += Refresh;

    protected override void Destroyed() => AuthenticationStore.OnCredentialUpdate -= Refresh;

    protected override void Press()
    {
        Refresh();
        base.Press();
    }

    protected override void UpdateDisplay()
    {
        arrowUp.Active = arrowDown.Active = false;
        if (Locked)
            return;
        // Set before the league checks, so the badge works with the league off or not yet loaded.
        SetNotificationExclamation(FacebookHelper.GetAuthStatus() != FacebookAuthStatus.FullyAuthorized);
        if (Feature.Disabled(Feature.League) || !LeagueHelper.IsLoaded)
            return;

        var board = LeaderboardStoreHelper.LeagueLeaderboardHelper($"{Vesker.User.Id}");
        var tier = LeagueHelper.GetPlayerTierIndex();
        var rank = LeagueHelper.GetPlayerRank();
        var lastRank = ZPlayerPrefs.GetInt(RankKey);
        // The tier decides first: index 4 after 3 gives a positive change and the up arrow.
        var change = tier.CompareTo(board.GetLastPlayerTierViewed());
        // A smaller rank is better, so the old one is compared with the new: 12 then 9 gives 1,
        // up. A rank of 0 on either side is not compared.
        if (change == 0 && rank > 0 && lastRank > 0)
            change = lastRank.CompareTo(rank);
        arrowUp.Active = change > 0;
        arrowDown.Active = change < 0;
        // Saved after the comparison, which would otherwise find no difference.
        ZPlayerPrefs.SetInt(RankKey, rank);
        board.UpdateLastTierViewed(tier);
    }
}
