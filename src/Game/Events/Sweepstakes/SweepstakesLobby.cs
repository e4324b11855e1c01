/*
 * Opens the sweepstakes screens and wires them together. The entry pop-up leads to the sign-up
 * form; the mailbox leads to the form or, once signed up, to the goals. Each Show method gives its
 * modal the navigation actions, then a controller over a goals service from the factory fills the
 * view. From the form the player goes on to the goals, and from there to the prize info or the
 * lobby.
 */
namespace Brindlex.Events;

/// <summary>The way into the sweepstakes: one invitation at entry, and after that its message in the mailbox.</summary>
public sealed class SweepstakesLobby : LobbyFeature
{
    public override void Enter()
    {
        Lobby.AddComponent(ActionTrackerFactory.GetActionTracker(User));
        // Registers the handler for the request that QueueEntryPopUps makes; without it the
        // request has nothing here to open the form.
        PopUps.Handle(ActionType.ShowSweepstakesSignUpModal, ShowSweepstakesSignUpModal);
    }

    public override void QueueEntryPopUps()
    {
        // Asks only when a draw is running, the player has reached its unlock level and the
        // sign-up service still wants the prompt. It merely asks: the form opens when the handler
        // is called.
        if (
            SweepstakesStore.GetActiveSweepstakesEvent()?.Sweepstakes is { } sweepstakes
            && User.Level >= sweepstakes.UnlockLevel
            && new SweepstakesSignUpService(sweepstakes).ShouldPromptPlayerToSignUp
        )
            Allowance.Ask(ActionType.ShowSweepstakesSignUpModal);
    }

    // Nobody signs up for a draw that has closed.
    public override void TimedFeaturesChanged()
    {
        // Only the form is closed here. The goals screen closes itself through its clock, whose
        // end action is the view's Close.
        if (SweepstakesStore.GetActiveSweepstakesEvent() == null)
            Modals.Close<SweepstakesEmailModal>();
    }

    /// <param name="sweepstakesEvent">None for a mailbox message that has outlived its draw.</param>
    public void ShowFromMailbox(Event? sweepstakesEvent)
    {
        // Stops quietly for a missing event, an inactive one or one without a sweepstakes.
        if (sweepstakesEvent is not { Active: true, Sweepstakes: { } sweepstakes })
            return;
        // Decided at the click, so the same message leads to the form before the sign-up and to
        // the goals after it.
        if (new SweepstakesSignUpService(sweepstakes).HasPlayerSignedUp)
            ShowSweepstakesGoalsModal(sweepstakesEvent, SweepstakesLogger.OnGoalsModalAppearFromMailbox);
        else
            ShowSweepstakesEmailModal(sweepstakesEvent, sweepstakes);
    }

    static void OpenRules() => MasterController.OpenLinkInSetting("sweepstakes.official_rules.link");

    void ShowSweepstakesSignUpModal()
    {
        // Looked up again, as the draw may have ended between the request and this call.
        if (SweepstakesStore.GetActiveSweepstakesEvent() is not { Sweepstakes: { } sweepstakes } running)
            return;
        // Showing the form counts as the prompt, whether or not the player signs up. The mailbox
        // route does not mark it.
        new SweepstakesSignUpService(sweepstakes).MarkPlayerHasBeenPromptedToSignUp();
        ShowSweepstakesEmailModal(running, sweepstakes);
    }

    void ShowSweepstakesEmailModal(Event sweepstakesEvent, Sweepstakes sweepstakes)
    {
        // A new form each time, so no address, tick or error is carried over from an earlier one.
        // The callback ignores its own modal argument because this instance is already at hand.
        var modal = new SweepstakesEmailModal();
        Modals.ShowNew(
            modal,
            (_, close) =>
                modal.InitializeModalActions(
                    new()
                    {
                        ModalOwner = Modals,
                        OpenGoals = () =>
                            ShowSweepstakesGoalsModal(
                                sweepstakesEvent,
                                SweepstakesLogger.OnGoalsModalAppearAfterSignUp
                            ),
                        OpenRules = OpenRules,
                        OpenPrivacyPolicy = () => MasterController.OpenLinkInSetting("sweepstakes.privacy_policy.link"),
                        OpenTermsOfUse = () => MasterController.OpenLinkInSetting("sweepstakes.terms_of_use.link"),
                        Close = close(),
                        OnOpen = SweepstakesLogger.OnEmailModalAppear,
                    }
                )
        );
        var goals = SweepstakesGoalsServiceFactory.Get(sweepstakesEvent, User);
        // Runs after the modal has its actions, since a submission can call on them for the
        // connection error and for the way to the goals.
        new SweepstakesEmailController(
            sweepstakes,
            goals,
            VeskerOnlineStatus.Instance,
            new SweepstakesSignUpService(sweepstakes),
            modal
        ).InitializeView();
    }

    /// <summary>
    /// The caller passes the log action for the route taken, and the modal runs it when it opens.
    /// </summary>
    void ShowSweepstakesGoalsModal(Event sweepstakesEvent, Action onOpen)
    {
        Modals.Show<SweepstakesGoalsModal>(
            (modal, close) =>
                modal.InitializeModalActions(
                    () => ShowSweepstakesInfoModal(sweepstakesEvent.Sweepstakes!),
                    onOpen,
                    close(),
                    OpenRules
                )
        );
        var goals = SweepstakesGoalsServiceFactory.Get(sweepstakesEvent, User);
        // Takes the modal back from Modals, so the controller fills the instance just shown.
        new SweepstakesGoalsController(goals, Modals.Modal<SweepstakesGoalsModal>(), Go).InitializeView();

        void Go(Goal.UIDestinations destination)
        {
            // All modals go before the lobby acts on the destination, so none is left covering the
            // place the player is sent to.
            Modals.CloseAll();
            Lobby.OnGoalModalEntryGoButtonClick(destination);
        }
    }

    /// <summary>
    /// Initialize runs in the callback and supplies both texts and actions, so this screen needs no
    /// controller.
    /// </summary>
    void ShowSweepstakesInfoModal(Sweepstakes sweepstakes) =>
        Modals.Show<SweepstakesInfoModal>((modal, close) => modal.Initialize(sweepstakes, OpenRules, close()));
}
