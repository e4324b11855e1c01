/*
 * Lets the player pick one subject and hands its reference to the caller. Initialize must come
 * before OnOpen, as it stores the callbacks that OnOpen binds and builds a button for each
 * subject. A tap goes through Choose, which keeps the selection, the highlighted button and the
 * submit button in step. Submit reports the choice and closes, and both ways of ending the modal
 * meet in Finish.
 */
namespace Brindlex.MatchViews;

/// <summary>Asks from which subject the premium shuffler shall deal, and shows how well the player knows each.</summary>
public sealed class PremiumShuffleModal : Modal
{
    readonly SubjectStatsView subjectStatsView;
    readonly ZButton closeButton,
        submitButton;
    /// <summary>
    /// Empty until Initialize fills it; Choose walks it to move the highlight.
    /// </summary>
    Dictionary<Collectible, SubjectButton> instantiatedButtons = [];
    IModalCloseAction closeAction = null!;
    Action<string> subjectSelectAction = null!;
    Action? onClose;
    Collectible? selectedCollectible;

    public PremiumShuffleModal() =>
        Content.Children = [
            new Box
            {
                Skin = Kit.Panel,
                Place = Centre(608, 836, y: 70),
                Touchable = true,
                Children =
                [
                    ZText.Title(
                        TranslationStore.GetTranslation("premium_shuffle.title"),
                        44,
                        Across(22, 56, 60),
                        Kit.Gold
                    ),
                    new ZText(TranslationStore.GetTranslation("premium_shuffle.text"), 20, Kit.Lilac)
                    {
                        Place = Across(80, 56, 40),
                    },
                    subjectStatsView = new SubjectStatsView { Place = TopCentre(146, 568, 568) },
                    submitButton = new GoldZButton(TranslationStore.GetTranslation("board.shuffle"), "wand")
                    {
                        Name = "Submit",
                        Place = BottomCentre(22, 480, 80),
                        UIEventName = "premium_shuffle_submit",
                        Components = [new Shortcut(Key.Enter) { AfterPause = true }],
                    },
                    closeButton = IconButton.Close(),
                ],
            },
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    /// <param name="onClose">Follows the buttons and the back key alike.</param>
    public void Initialize(
        Dictionary<Collectible, float> subjectStats,
        IModalCloseAction closeAction,
        Action<string> subjectSelectAction,
        Action onClose
    )
    {
        this.closeAction = closeAction;
        this.subjectSelectAction = subjectSelectAction;
        this.onClose = onClose;
        instantiatedButtons = subjectStatsView.Initialize(() => new SubjectButton(), subjectStats);
        foreach (var (subject, button) in instantiatedButtons)
            button.Initialize(subject, Choose);
        // Clears the choice of an earlier use and leaves the submit button unusable until a
        // subject is tapped.
        Choose(null);
    }

    public override void OnOpen()
    {
        // Bound here and not in the constructor, because closeAction arrives only with Initialize.
        Bind(closeButton, closeAction);
        Bind(submitButton, Submit);
    }

    public override void OnDismiss() => Finish();

    // A forced close skips OnDismiss, so it finishes here.
    public override void OnClose() => Finish();

    /// <summary>
    /// OnDismiss and OnClose may both come for one closing, so the callback goes through InvokeOnce
    /// by reference and is not run twice.
    /// </summary>
    void Finish() => ActionExtensions.InvokeOnce(ref onClose);

    void Choose(Collectible? collectible)
    {
        selectedCollectible = collectible;
        // Every button is set, not just the tapped one, so the former choice loses its highlight.
        // Null matches no key, so it deselects them all.
        foreach (var (subject, button) in instantiatedButtons)
            button.IsSelected = subject == collectible;
        submitButton.Usable = collectible != null;
    }

    void Submit()
    {
        // Guards the call below, which needs a subject, even though Choose also makes the button
        // unusable without one.
        if (selectedCollectible == null)
            return;
        // The choice is reported before the close, so the caller knows the subject by the time
        // onClose runs.
        subjectSelectAction(selectedCollectible.Reference);
        closeAction.Invoke();
    }
}
