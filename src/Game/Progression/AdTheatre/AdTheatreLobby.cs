/*
 * Connects the lobby to the theatre. SetUp places the home button, whose click opens the modal and
 * starts a new controller for the visit. The modal gets UpdateAdTheatreButton as well, to bring
 * the button up to date when the goals are renewed.
 */
namespace Brindlex.Progression;

/// <summary>The theatre's share of the lobby.</summary>
public sealed class AdTheatreLobby : LobbyFeature
{
    public override void SetUp() => UpdateAdTheatreButton();

    public void ShowAdTheatreModal()
    {
        // Show has to come before the controller, which fetches this modal from the host and may
        // at once hide it or open its info modal through the actions set here.
        Modals.Show<AdTheatreModal>(
            (modal, close) =>
                modal.InitializeModalActions(
                    ShowAdTheatreInfoModal,
                    close(() => Lobby.SelectPanelByName(LobbyPanelName.Store)),
                    close(),
                    UpdateAdTheatreButton
                )
        );
        new AdTheatreController(
            new AdTheatreLogger(),
            GoalDelegatorFactory.GetAdTheatreDelegator(User),
            GoalDelegatorFactory.GetAdTheatreMetaDelegator(User),
            Modals.Modal<AdTheatreModal>(),
            Modals,
            User
        ).InitializeAdTheatreView();
    }

    /// <summary>
    /// The offer is passed as a function, so it can be evaluated again later; each evaluation may
    /// refresh the goals.
    /// </summary>
    void UpdateAdTheatreButton() =>
        Home.InitializeAdTheatreButton(
            () => AdTheatreHelper.IsOffered(User),
            ShowAdTheatreModal,
            level => Lobby.ShowFeatureLockedModal(UnlockableFeature.RewardedAdsTheatre, level)
        );

    void ShowAdTheatreInfoModal() =>
        Modals.ShowInformationModal(
            new()
            {
                Title = new("ads_theatre.title"),
                Description = new("ads_theatre.info"),
                Image = "popcorn",
            }
        );
}
