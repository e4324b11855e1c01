/*
 * Loads the player's existing challenges when activated, and opens the friend picker with what is
 * known by then. SendChallenge remembers the picked friends, and NoteSent counts them as
 * challenged once the sending is reported as a success.
 */
namespace Brindlex.MatchScene;

/// <summary>Sends the match that was just played to friends picked afterwards, for a mode whose results carry its recording.</summary>
public sealed class ResultsChallengeSender(GameModals modals, FinalResultsData data, Action showChallengeResultModal)
    : Component
{
    const float TopBarSlideSpeed = 3;

    /// <summary>
    /// Null until the challenges have loaded. The picker can open before that, with just the score
    /// and the stage.
    /// </summary>
    ChallengeLoadPayload? payload;
    readonly List<string> sentFromHere = [];
    /// <summary>
    /// The latest pick, not yet confirmed. NoteSent copies it to sentFromHere.
    /// </summary>
    List<string> fbIdsToChallenge = [];

    FriendPickerModalData PickerData =>
        payload == null
            ? new(data.Score, data.Stage)
            : FriendPickerModalData.For(payload, data.Stage, sentFromHere) with
            {
                Score = data.Score,
            };

    public void ShowFriendPickerModal()
    {
        TopBarPro.SetSlideSpeed(TopBarSlideSpeed);
        TopBarPro.HideBar();
        modals.FriendPickerFlow.Begin(
            Vesker.User,
            PickerData,
            (ids, _) => SendChallenge(ids),
            () => TopBarPro.ShowBar()
        );
    }

    /// <returns>Whether every friend has been challenged now.</returns>
    public bool NoteSent()
    {
        sentFromHere.AddRange(fbIdsToChallenge);
        // While no list of challenged friends is known, the ones sent from here stand in for it.
        return modals.FriendPickerFlow.FriendIdsSubsetOf(PickerData.ChallengedFacebookFriends ?? sentFromHere);
    }

    protected override void Activated()
    {
        ChallengeStore.ChallengeLoadSuccess += OnChallengesLoad;
        ChallengeStore.ChallengeLoadFailure += modals.FriendPickerFlow.OnLoadChallengeIdsFail;
        // Asked for after subscribing, so that even an immediate answer is heard.
        ChallengeStore.LoadChallenges();
    }

    protected override void Deactivated()
    {
        ChallengeStore.ChallengeLoadSuccess -= OnChallengesLoad;
        ChallengeStore.ChallengeLoadFailure -= modals.FriendPickerFlow.OnLoadChallengeIdsFail;
    }

    void OnChallengesLoad(ChallengeLoadPayload loaded)
    {
        // Stored before PickerData is read, which would otherwise be built without the loaded
        // challenges.
        payload = loaded;
        var (challenged, rematch, _, _, _) = PickerData;
        modals.FriendPickerFlow.UpdateFriendPickerChallengedIds(challenged!, rematch!);
    }

    void SendChallenge(List<string> ids)
    {
        TopBarPro.ShowBar();
        BrindlexLogger.ChallengeCreateButtonClick("game_end");
        // Set even for an empty pick, so that ids from an earlier one are not counted again.
        fbIdsToChallenge = ids;
        if (ids.Count == 0)
            return;
        ChallengeStore.SendChallenges(ids, data.ChallengeDatumToSend!);
        showChallengeResultModal();
    }
}
