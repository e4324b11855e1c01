/*
 * Shows a bonus game's title, its rewards and the club's members ranked by clues taken. Initialize
 * has to run before OnOpen: it stores the close action and builds the store helper, which the
 * rewards segment and the member entries then share. OnOpen binds the sheet's close button and
 * fills the entries if there is an active club.
 */
namespace Brindlex.Clubs;

/// <summary>Who has taken how many clues of a bonus board, under the prizes for the most.</summary>
public sealed class ClubBonusGameLeaderboardModal : Modal
{
    readonly Sheet sheet;
    readonly ZText bonusGameLeaderboardTitle;
    readonly RewardsSegment bonusGameRewardsSegment;
    readonly ClubMemberEntries leaderboardEntries;
    IModalCloseAction closeAction = null!;
    LeaderboardStoreHelper storeHelper = null!;

    public ClubBonusGameLeaderboardModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            sheet = new Sheet(Fill(6, 80, 6, 24))
            {
                Children =
                [
                    bonusGameLeaderboardTitle = ZText.Title("", 44, Across(24, 52, 70), Kit.Gold),
                    bonusGameRewardsSegment = new RewardsSegment { Place = TopCentre(92, 600, 178) },
                    leaderboardEntries = new ClubMemberEntries { Place = Fill(top: 284, bottom: 28) },
                ],
            },
        ];
    }

    /// <summary>
    /// A missing reference becomes an empty text, and without an active club the capacity passed on
    /// is 0.
    /// </summary>
    public static LeaderboardStoreHelper BoardOf(string? bonusGameReference, int bonusGameId) =>
        LeaderboardStoreHelper.ClubBonusGameHelper(
            LeaderboardType.CLUB_BONUS_GAME_LEADERBOARD,
            bonusGameReference ?? "",
            bonusGameId,
            ClubManager.ActiveClubDetails?.Capacity ?? 0
        );

    public void Initialize(string? bonusGameReference, int bonusGameId, IModalCloseAction closeAction)
    {
        this.closeAction = closeAction;
        bonusGameLeaderboardTitle.Text = ClubGameEntry.NameOf(bonusGameReference);
        storeHelper = BoardOf(bonusGameReference, bonusGameId);
        bonusGameRewardsSegment.Initialize(storeHelper);
    }

    /// <summary>
    /// Without an active club the entries stay unfilled, but the close button is still bound.
    /// </summary>
    public override void OnOpen()
    {
        Bind(sheet.Close, closeAction);
        if (ClubManager.ActiveClubDetails is { } club)
            leaderboardEntries.Show(club, storeHelper, "light-bulb");
    }
}
