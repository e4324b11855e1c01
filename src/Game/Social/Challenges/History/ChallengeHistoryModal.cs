/*
 * Shows the data given to Initialize, which must therefore be called before OnOpen. OnOpen fills
 * the avatars, the counts and the list from ChallengeStore at once, while the opponent's picture
 * and name are fetched and come in later.
 */
namespace Brindlex.Social;

/// <summary>The record against one opponent: both counts of wins, and each challenge, newest first.</summary>
public sealed partial class ChallengeHistoryModal : Modal
{
    const int MAX_NAME_LENGTH = 10;

    readonly Sheet sheet;
    readonly ZText titleText;
    readonly AvatarView playerAvatar,
        opponentAvatar;
    readonly Node wins;
    readonly Box playerWins,
        opponentWins;
    readonly ScrollList list;
    ChallengeHistoryModalData data;
    IModalCloseAction closeAction = null!;

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(ChallengeHistoryModalData data, IModalCloseAction closeAction)
    {
        this.data = data;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        var opponent = data.OpponentFbId;
        Bind(sheet.Close, closeAction);
        playerAvatar.Initialize(PlayerAvatar());
        opponentAvatar.Initialize(OpponentAvatar(data.OpponentEquippedDecorations));
        ShowWins(ChallengeStore.GetChallengeHistory(opponent));

        // Made into a list because the cells are used twice; a lazy query would build a second set
        // for the avatars, and the rows on show would never get their picture.
        var cells = ChallengeStore.GetSortedChallengeResults(opponent).Select(Cell).ToList();
        if (cells.Count == 0)
            list.ShowEmpty(TranslationStore.GetTranslation("challenge_history.none"), "glove");
        else
            list.Show(cells);
        // Every row is against the same opponent, so one request serves the header and all the
        // cells.
        Portrait.FetchAndPopulateAvatarFromFacebook(
            opponent,
            [opponentAvatar, .. cells.Select(cell => cell.OpponentAvatar)]
        );

        titleText.Text = "";
        AuthenticatedUserSocialDataManager.FetchFbShortName(
            this,
            opponent,
            name =>
            {
                // The name may arrive after the modal has been given another opponent, and must
                // not end up over that one's record.
                if (data.OpponentFbId == opponent)
                    ShowTitle(name);
            }
        );
    }

    internal static AvatarData PlayerAvatar() =>
        AvatarData.GetForCustomItems(Vesker.User, TitleHelper.GetActive(), PlayerDecorationHelper.GetActiveFrame());

    /// <summary>
    /// Without decorations the title and frame are simply null; the picture is filled in later by
    /// the fetch in OnOpen.
    /// </summary>
    internal static AvatarData OpponentAvatar(PlayerDecoration? worn) =>
        AvatarData.GetCompletelyCustom(default, false, worn?.EquippedTitle, worn?.EquippedFrame, null, null);

    ChallengeHistoryModalCell Cell(ChallengeResult result)
    {
        var cell = new ChallengeHistoryModalCell();
        cell.Initialize(result, data.OpponentFbId);
        return cell;
    }

    void ShowWins(ChallengeHistory? history)
    {
        // No history hides the whole block, which differs from a history of 0 : 0. On a tie
        // neither side leads, so both flaps get the trailing skin.
        wins.Active = history != null;
        if (history == null)
            return;
        var mine = history.GetScore(Vesker.User.FacebookId);
        var theirs = history.GetScore(data.OpponentFbId);
        CountUp(playerWins, mine, leads: mine > theirs);
        CountUp(opponentWins, theirs, leads: theirs > mine);
    }

    void ShowTitle(string opponentName) =>
        titleText.Text =
            $"{TextFormatter.Truncate(Vesker.User.Name, MAX_NAME_LENGTH)} {TranslationStore.GetTranslation("challenge_history.vs")} {opponentName}";
}
