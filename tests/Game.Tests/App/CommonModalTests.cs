/*
 * Tests the dialogs and hints that SplashModals opens over a screen with one button, "Behind".
 * Callbacks append to a shared list, so its content tells which answers ran and in what order. The
 * tests move time on by hand between opening a box and checking it, because boxes appear and leave
 * over time. The last test mixes the dialogs at random and checks that the screen underneath
 * becomes usable again.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.RefData;
using Brindlex.Ui;
using static Brindlex.Engine.Place;

namespace Brindlex.Game.Tests;

public sealed class CommonModalTests : ScreenTest
{
    readonly List<string> seen = [];
    readonly ZButton behind;
    readonly SplashModals modals;

    public CommonModalTests()
    {
        behind = World.Add(new ZButton(Kit.Primary, "Behind") { Place = At(0, 0, 200, 80) });
        behind.SetAction(() => seen.Add("first action"));
        modals = World.Add(new SplashModals());
    }

    [Fact]
    public void InformationIsDismissedByThePlayerOnlyAndEnterAnswersOnlyTheTopBox()
    {
        // Closed by code and not by the player, so its callback must not run: "forced" is in
        // neither expected list.
        modals.ShowInformationModal(new(), () => seen.Add("forced"));
        modals.CloseInformationModal();
        modals.ShowInformationModal(new(), () => seen.Add("dismissed"));
        modals.ShowConfirmationModal(new(), yes => seen.Add($"answered {yes}"));
        Host.Step(.5);
        // Two boxes are open here. Enter reaches the confirmation on top and leaves the
        // information box below to be answered by its own OK.
        Host.Press(Key.Enter);
        Assert.Equal(["answered True"], seen);
        Host.TapWhenReady("OK");
        Assert.Equal(["answered True", "dismissed"], seen);
    }

    [Fact]
    public void NoNumberOfEntersDoesWhatCannotBeUndone()
    {
        // For such a question Enter means no. The first press comes before any step, so a key hit
        // while the box is still opening is covered too, and the later presses must not add a
        // second answer.
        modals.ShowConfirmationModal(new() { CannotBeUndone = true }, yes => seen.Add($"answered {yes}"));
        for (var i = 0; i < 3; i++)
        {
            Host.Press(Key.Enter);
            Host.Step(.5);
        }
        Assert.Equal(["answered False"], seen);
    }

    [Fact]
    public void ASecondNoticeLiesOverTheFirstAndBothAreAnswered()
    {
        modals.ShowInformationModal(new() { Description = new("no_connection") }, () => seen.Add("first"));
        modals.ShowInformationModal(new() { Description = new("please_wait") }, () => seen.Add("second"));
        // Both boxes have an OK, and the tap has to land on the upper one. That is why "second" is
        // recorded before "first".
        Host.TapWhenReady("OK");
        Host.Step(.5);
        Assert.True(Host.Shows(TranslationStore.GetTranslation("no_connection")));
        Host.TapWhenReady("OK");
        Host.Step(.5);
        Assert.Equal(["second", "first"], seen);
        Assert.Empty(modals.FindAll<ConfirmationModal>());
    }

    [Fact]
    public void TheHostLeavesTheScreenForTheTopmostBoxAndComesBack()
    {
        var figure = World.Add(new HostFigure { Place = Centre(240, 260) });
        modals.ShowInformationModal(new());
        modals.ShowInformationModal(new());
        Host.Step(.5);
        // The order is the figure on the screen, then those of the lower and the upper box. Only
        // the last is visible, so the host is never seen twice.
        Assert.Equal([0f, 0, 1], [ShownPart(figure), .. modals.FindAll<HostFigure>().Select(ShownPart)]);
        Host.Tap("OK");
        Host.Step(.5);
        Host.Tap("OK");
        Host.Step(.5);
        Assert.Equal(1, ShownPart(figure));

        // Visibility is read from the alpha of the figure's first child, not from that of the
        // figure itself.
        static float ShownPart(HostFigure host) => host.Children[0].Alpha;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AHintBorrowsAButtonAndGivesItBackWithTheActionInForce(bool passesOn)
    {
        // Takes the place of the constructor's "first action". A hint that gave back an outdated
        // action would put that text into the list.
        behind.SetAction(() => seen.Add("action"));
        var hint = new VeskerModalData { CloseButtons = [behind], CallCloseButtonOriginalActions = passesOn };
        modals.ShowVeskerModal(hint, () => seen.Add("replaced"), [behind]);
        // Showing a second hint on the same button replaces the first: the stack still counts 1,
        // and "replaced" never runs. The back key does not close it either, since this hint waits
        // for its button.
        modals.ShowVeskerModal(hint, () => seen.Add("follow-up"), [behind]);
        Assert.Equal((1, false), (modals.NumberOfModalsOnStack, modals.CloseModalViaBackButton()));
        Host.TapWhenReady("Behind");
        Host.TapWhenReady("Behind");
        // The first tap closes the hint and runs its follow-up, and with passesOn also the
        // button's own action. The second tap finds the button given back, so "action" comes twice
        // with passesOn and once without.
        Assert.Equal(passesOn ? ["follow-up", "action", "action"] : ["follow-up", "action"], seen);
    }

    [Fact]
    public void TheBackKeyClosesAHintWithoutItsFollowUpUnlessItMustBeAnswered()
    {
        modals.ShowVeskerModal(new(), () => seen.Add("skipped"));
        Assert.True(modals.CloseModalViaBackButton());
        // A hint that is not dismissible refuses the back key, but Enter still answers it and runs
        // its follow-up.
        modals.ShowVeskerModal(new() { IsDismissible = false }, () => seen.Add("answered"));
        Assert.False(modals.CloseModalViaBackButton());
        Host.Step(.5);
        Host.Press(Key.Enter);
        Assert.Equal(["answered"], seen);
    }

    [Theory]
    [InlineData("Write a review", true)]
    [InlineData("Later", false)]
    public void TheReviewPromptRecordsItsAnswer(string button, bool yes)
    {
        modals.ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger.HighScore, () => seen.Add("store"), null);
        Host.TapWhenReady(button);
        // A yes runs the store callback and is remembered; "Later" does neither. Both count as one
        // showing and start the waiting time, so a further prompt is not yet due.
        Assert.Equal(
            (yes, yes, 1, false),
            (
                seen.Contains("store"),
                ReviewPromptManager.HasRespondedYes,
                ReviewPromptManager.NumberOfTimesShown,
                ReviewPromptManager.EnoughTimeSinceLastPrompt()
            )
        );
    }

    [Fact]
    public void AnAccountIsGivenUpOnlyAfterASecondQuestion()
    {
        modals.AuthModalActions.ShowAuthConflictModal(
            new("Nova", null, null, 14, 320, 24_580, ""),
            () => seen.Add("kept"),
            () => seen.Add("switched"),
            null
        );
        // Either choice leads to a second question. Cancel goes back to the first box with nothing
        // done, which lets the test choose again, and only Confirm runs a callback.
        foreach (var button in new[] { "Use the other", "Cancel", "Keep this one", "Confirm" })
            Host.TapWhenReady(button);
        Assert.Equal(("kept", 0), (Assert.Single(seen), modals.NumberOfModalsOnStack));
    }

    [Fact]
    public void AThousandOpeningsAndClosingsInAnyOrderLeaveNothingInTheWay()
    {
        // The fixed seed repeats the same moves, so the move number in a failure message can be
        // replayed. The lambdas draw from it too: adding a draw or an entry changes what follows.
        var random = new Random(3);
        Action[] openings =
        [
            () => modals.ShowInformationModal(new() { Image = random.Next(2) == 0 ? "coin" : null }),
            () => modals.ShowConfirmationModal(new(), _ => { }),
            () => modals.ShowQuitModal(() => { }, ModalDataFactory.QuitAppModalData()),
            () => modals.ShowProcessingModal("please_wait"),
            () => modals.ShowConnectionErrorModal(credentialType: null),
            () => modals.ShowCurrencyWarnModal(new() { ObjectsToShow = random.Next(2) == 0 ? [behind] : null }),
            () => modals.ShowFeatureLockModal(default),
            () => modals.ShowPrivacyPolicyAndTOSModal(() => { }, () => { }),
            () => modals.ShowReviewPromptModal(default, null, null),
            () => modals.ShowClickAnywhereModal(null),
            () => modals.ShowVeskerModal(new() { ArrowData = new(behind, 90) }),
            () => modals.ShowVeskerModal(new() { CloseButtons = [behind] }, null, [behind]),
            () =>
                modals.AuthModalActions.ShowAuthConflictModal(
                    new(null, null, null, 2, 0, 0, ""),
                    () => { },
                    () => { },
                    null
                ),
            () => modals.ShowCustomerSupportModal(),
            modals.ShowHelpSupportModal,
        ];
        Action[] closings =
        [
            TapAny,
            TapAny,
            TapAny,
            () => modals.CloseModalViaBackButton(),
            modals.CloseProcessingModal,
            modals.CloseAll,
        ];
        for (var i = 1; i <= 1000; i++)
        {
            // Two moves in five open something and the rest close, with half of the closing picks
            // being a tap on a random button.
            var moves = random.Next(5) < 2 ? openings : closings;
            moves[random.Next(moves.Length)]();
            // Steps of under 0.2 seconds let the next move arrive while a box is still appearing
            // or leaving.
            Host.Step(random.NextDouble() * .2);
            if (i % 25 != 0)
                continue;
            // Every 25th move clears the stack and waits. "Behind" must then react to a tap, with
            // neither a lift nor an interceptor left on it, and no text of a box may remain.
            modals.CloseAll();
            Host.Step(.3);
            Assert.True(
                Host.CanTap(behind) && behind is { Lifted: null, Interceptor: null },
                $"after move {i}: {Glance.Take()}"
            );
            Assert.Equal(["Behind"], Host.ShownTexts());
        }

        void TapAny()
        {
            // Whatever can be tapped at this moment may be picked, "Behind" included, except the
            // button that reads "Clear data".
            var buttons = World
                .Root.FindAll<Pressable>()
                .FindAll(button => Host.CanTap(button) && button is not ZButton { Text: "Clear data" });
            if (buttons.Count > 0)
                Host.Tap(buttons[random.Next(buttons.Count)]);
        }
    }
}
