/*
 * Shows the standing between the player and one opponent, with the buttons that fit the entry's
 * type. Rows are pooled: Initialize fills one for an entry, and Reset clears the opponent before
 * it serves another. The player's own name follows an authentication event and is refreshed on
 * activation, while the opponent's name arrives by callback. The opponentId field ties that
 * callback to the entry now on show.
 */
namespace Brindlex.Social;

/// <summary>The player against one opponent: whose turn it is, and who wears the crown.</summary>
public sealed partial class SocialPanelChallengeEntry : DuelRow, IReusable
{
    public enum EntryType
    {
        InboundRematch,
        InboundChallenge,
        PendingChallenge,
        NoActionsPending,
    }

    public readonly record struct PlayerData(User User, bool HasCrown);

    public readonly record struct OpponentData(string FacebookId, PlayerDecoration EquippedDecorations, bool HasCrown);

    /// <param name="Challenge">None for one that is completed.</param>
    public readonly record struct EntryData(
        EntryType Type,
        PlayerData PlayerData,
        OpponentData OpponentData,
        Challenge? Challenge,
        string StageReference
    );

    public readonly record struct EntryActions(Action EnterChallenge, Action OpenScoresModal);

    readonly GenericAvatar playerAvatar,
        opponentAvatar;
    readonly ZText playerName,
        opponentName;
    readonly Node playerCrown,
        opponentCrown,
        pendingChallengeCrown,
        pendingChallengeContainer;
    readonly Tag location;
    readonly ZButton seeScoresButton,
        rematchButton,
        acceptButton;

    /// <summary>
    /// The opponent on show now, compared with the one a name was fetched for.
    /// </summary>
    string opponentId = "";

    public void Initialize(EntryData entry, EntryActions actions)
    {
        location.Text = TranslationStore.GetTranslation(
            "challenge_mode.play_in_location",
            ShowStage(entry.StageReference).Name
        );
        ShowPlayers(entry.PlayerData, entry.OpponentData);

        var pending = entry.Type == EntryType.PendingChallenge;
        pendingChallengeContainer.Active = pending;
        // The large crown stands for a contest that nobody leads yet, so it needs a pending
        // challenge and no crown on either side.
        pendingChallengeCrown.Active = pending && !entry.PlayerData.HasCrown && !entry.OpponentData.HasCrown;
        rematchButton.Active = entry.Type == EntryType.InboundRematch;
        acceptButton.Active = entry.Type == EntryType.InboundChallenge;
        // Reads the states set just above, so it has to follow them. Scores are offered for a
        // rematch, a finished entry and a pending one where somebody wears the crown. A pending
        // entry without crowns shows the large crown instead, and a first inbound challenge shows
        // the accept button.
        seeScoresButton.Active = !acceptButton.Active && !pendingChallengeCrown.Active;
        seeScoresButton.Place = rematchButton.Active ? ScoresAboveRematch : ScoresAlone;
        rematchButton.SetAction(actions.EnterChallenge);
        acceptButton.SetAction(actions.EnterChallenge);
        // The click is logged after the modal's action has run.
        seeScoresButton.SetAction(actions.OpenScoresModal + BrindlexLogger.ChallengeSeeScoresButtonClick);
    }

    /// <summary>
    /// The name is emptied too, because Initialize does not clear it and the old one would show
    /// until the next fetch answers.
    /// </summary>
    public void Reset()
    {
        opponentId = "";
        opponentName.Text = "";
    }

    public void UpdateUserName(string name) => playerName.Text = name;

    /// <summary>
    /// Paired with Destroyed: the event would otherwise keep a reference to the row and go on
    /// calling it.
    /// </summary>
    protected override void Created() => AuthenticationStore.OnUserNameUpdate += UpdateUserName;

    protected override void Destroyed() => AuthenticationStore.OnUserNameUpdate -= UpdateUserName;

    // A row that was made while its panel was hidden has not heard of a new name.
    protected override void Activated() => UpdateUserName(Vesker.User.Name);

    void ShowPlayers(PlayerData player, OpponentData opponent)
    {
        var user = player.User;
        playerAvatar.Initialize(
            user,
            user.PlayerIdentifier,
            TitleHelper.GetActive(),
            PlayerDecorationHelper.GetActiveFrame(),
            PlayerDecorationHelper.GetActiveLeagueBadge()
        );
        playerCrown.Active = player.HasCrown;

        var worn = opponent.EquippedDecorations;
        opponentAvatar.Initialize(
            user,
            new(null, opponent.FacebookId),
            worn.EquippedTitle,
            worn.EquippedFrame,
            worn.LeagueBadge
        );
        opponentAvatar.LoadAvatar();
        opponentCrown.Active = opponent.HasCrown;
        // Set before the fetch, so that a name delivered at once already passes the check below.
        opponentId = opponent.FacebookId;
        AuthenticatedUserSocialDataManager.FetchFbShortName(
            this,
            opponent.FacebookId,
            name =>
            {
                // A row may be given another opponent while a fetch is under way. If it asked for
                // "A" and now shows "B", the late name of "A" is dropped.
                if (opponentId == opponent.FacebookId)
                    opponentName.Text = name;
            }
        );
    }
}
