/*
 * Fills the gallery's view table with splash screens, start-up failures and shared modals. Three
 * local functions at the end of Register do the repeated work: Splash puts a splash view in the
 * World and lets a callback fill it, Box does the same with a modal host over a backdrop, and
 * Speech builds on Box to point a message at a clue cell. The remaining views are plain
 * controllers or nodes that are constructed on demand. Since these helpers only store functions,
 * nothing is built until a view is opened.
 */
using Brindlex.App;
using Brindlex.Social;

namespace Brindlex.Gallery;

/// <summary>The splash, the dead ends and the boxes that all scenes share.</summary>
sealed class StartPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        Splash(
            "splash",
            view =>
            {
                view.ShowGuestButton();
                view.ShowFacebookButton();
                view.ShowSecureGameBlurb(SocialPlatform.Facebook);
                view.ShowPrivacyPolicyAndTOSButton();
            }
        );
        Splash("splash-wait", view => view.ShowInfoText("Signing you in"));
        Splash("splash-play", view => view.ShowPlayButton("Good evening. The audience was asking after you."));
        Splash(
            "splash-loading",
            view =>
            {
                view.ShowProgressSlider();
                view.ShowSkipButton(() => { });
            }
        );
        views["force-update"] = () => new ForceUpdateController();
        views["force-restart"] = () => new ForceRestartController();
        // The server is set and remembered before the controller is constructed, so the controller
        // starts with a remembered server to work from.
        views["other-server"] = () =>
        {
            HomeServer.Here = "http://127.0.0.1:8400";
            HomeServer.Remember();
            return new OtherServerController();
        };
        // The text name keeps its underscores for NoShowView, while the key gets hyphens:
        // "disk_full" is registered as "disk-full". Each stored function captures its own texts,
        // so the three do not end up sharing the last one.
        foreach (var texts in new[] { "disk_full", "folder_in_use", "folder_not_writable" })
            views[texts.Replace('_', '-')] = () => new NoShowView(texts);

        Box(
            "information",
            host =>
                host.ShowInformationModal(
                    new()
                    {
                        Title = new("Raise the stakes"),
                        Description = new("The slider on a stage card makes a match dearer, and richer."),
                        Image = "coin",
                    }
                )
        );
        Box("confirmation", host => host.ShowGuestLoginWarningModal(() => { }));
        Box("clear-data", host => host.ShowModalFlowForResetUserData(() => { }));
        Box("quit", host => host.ShowQuitModal(() => { }, ModalDataFactory.QuitToLobbyModalData()));
        Box("processing", host => host.ShowProcessingModal("please_wait"));
        Box("connection", host => host.ShowConnectionErrorModal(credentialType: null));
        Box(
            "currency",
            host =>
                host.ShowCurrencyWarnModal(
                    new()
                    {
                        CurrencyItemReference = "hard_currency",
                        Description = new("A new shuffle of the board costs more than you have."),
                    }
                )
        );
        // The level is given twice, once in the sentence and once as the number 5. Nothing links
        // the two, so change them together.
        Box(
            "locked",
            host =>
                host.ShowFeatureLockModal(
                    new(
                        new("Clubs"),
                        new("Clubs open at level 5."),
                        new("A few good evenings will do."),
                        5,
                        UnlockableFeature.Clubs
                    )
                )
        );
        Box("legal", host => host.ShowPrivacyPolicyAndTOSModal(() => { }, () => { }));
        Box("review", host => host.ShowReviewPromptModal(default, null, null));
        Box("support", host => host.ShowCustomerSupportModal());
        Box("support-form", host => host.ShowHelpSupportModal());
        Box(
            "conflict",
            host =>
                host.AuthModalActions.ShowAuthConflictModal(
                    new("Nova", null, null, 14, 320, 24_580, ""),
                    () => { },
                    () => { },
                    null
                )
        );
        // Does by hand the steps for which other boxes use ShowNew. The prompt must exist before a
        // close action can be made for it, the close action before Initialize, and Open comes last
        // so that the prompt appears already filled. The same close action serves both callbacks.
        Box(
            "facebook",
            host =>
            {
                var prompt = new FacebookPromptModal();
                var stack = host.Find<ModalView>()!;
                var close = host.CreateCloseAction(stack.Wrap(prompt));
                prompt.Initialize(null, close, close, host.AuthModalActions, _ => { });
                host.Open(stack.Wrap(prompt));
            }
        );
        // The overlay is added straight to the host as a child instead of being opened as a modal,
        // so it needs its own Show call once it has been initialized.
        Box(
            "sign-in-required",
            host =>
            {
                var overlay = host.Add(new AuthRequiredOverlay());
                overlay.Initialize(
                    SocialPlatform.Facebook,
                    new("Play your friends"),
                    new("Sign in with {0} to see who is in."),
                    host.AuthModalActions,
                    _ => { },
                    null,
                    showFadeOverlay: true
                );
                overlay.Show();
            }
        );

        // ShowNew takes a ready instance, which this modal needs because its constructor has
        // arguments. The boxes below use Show, which is given only the type.
        Box(
            "league",
            host =>
                host.ShowNew(
                    new FeaturePromptModal("league.prompt", "leagues/1"),
                    (prompt, close) => prompt.Initialize(close(), close(), () => { })
                )
        );
        Box(
            "challenges",
            host => host.Show<Social.SocialChallengeOverlayModal>((sheet, close) => sheet.Initialize(close(), null))
        );
        // Passing Invoke as a method group lets the forced close action fit the delegate type that
        // Initialize expects.
        Box("cleared", host => host.Show<DataClearedModal>((box, close) => box.Initialize(close(force: true).Invoke)));
        // The four speech views share the same cell and message and differ only in the position
        // handed to the modal, so they can be compared side by side.
        Speech("speech", VeskerModal.PositionDefault);
        Speech("speech-clue", VeskerModal.PositionFTUEFirstClueChosen);
        Speech("speech-top", VeskerModal.PositionFTUEPreGamePowerUpsTop);
        Speech("speech-bottom", VeskerModal.PositionFTUEPreGamePowerUpsBottom);

        // The view joins the World before show runs on it. The troubleshoot button is added after
        // the callback, so each splash view has it and callbacks need not ask for it.
        void Splash(string name, Action<SplashView> show) =>
            views[name] = () =>
            {
                var view = World.Add(new SplashView());
                show(view);
                view.ShowTroubleshootButton();
                return view;
            };

        // Adds the "box-" prefix, so "quit" is registered as "box-quit". Each opening gets a new
        // host, already in the World with its backdrop when open runs, which lets callbacks search
        // the host or add children to it.
        void Box(string name, Action<SplashModals> open) =>
            views["box-" + name] = () =>
            {
                var host = World.Add(new SplashModals { Children = [new Backdrop()] });
                open(host);
                return host;
            };

        // Registers through Box, so "speech" becomes "box-speech". The cell is added to the host
        // before the modal is shown because the modal refers to it twice: as the target of the
        // arrow and in the list passed as the last argument.
        void Speech(string name, string position) =>
            Box(
                name,
                host =>
                {
                    var cell = host.Add(new ClueCell(0, "200") { Place = At(263, 264, 114, 118) });
                    var words = new Translateable("Pick any clue. The bigger the number, the trickier the question.");
                    host.ShowVeskerModal(
                        new()
                        {
                            Message = words,
                            Position = position,
                            ArrowData = new(cell, 225),
                        },
                        null,
                        [cell]
                    );
                }
            );
    }
}
