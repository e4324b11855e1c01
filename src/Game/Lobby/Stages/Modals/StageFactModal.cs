/*
 * Lays out the card once in the constructor, with the fixed captions translated there and the
 * stage's own texts left empty. Initialize only stores the stage and the two actions; OnOpen reads
 * them to fill the card, bind the button and start the confetti and sound. OnClose runs the
 * caller's follow-up. Initialize must therefore come before opening.
 */
namespace Brindlex.Lobby;

/// <summary>Introduces a stage that has just opened: its name, its scenery and one fact about it.</summary>
public sealed class StageFactModal : Modal
{
    readonly StageArt stageBackground;
    readonly ZText stageName,
        stageFact;
    readonly ShareButtonInstantiator share;
    readonly ZButton closeButton;
    readonly Confetti confetti;
    /// <summary>
    /// Null until Initialize in spite of its type, and OnOpen reads its name and fact.
    /// </summary>
    Stage stage = null!;
    IModalCloseAction closeAction = null!;
    Action? whenHiddenAction;

    public StageFactModal() =>
        Content.Children = [
            confetti = new Confetti(),
            new Box
            {
                Skin = Kit.Paper,
                Place = Centre(560, 792),
                Touchable = true,
                Children =
                [
                    stageBackground = new StageArt { Studio = false, Place = Across(16, 352, 16) },
                    new Chip(Ui.Tag.Plaque, 44, TranslationStore.GetTranslation("stage_fact.title"))
                    {
                        Place = TopCentre(-16, 0, 44),
                    },
                    stageName = new ZText("", 46, Kit.Ink, Face.Display) { Place = Across(384, 60, 24) },
                    new ZText(TranslationStore.GetTranslation("stage_fact.did_you_know"), 23, Kit.RoseInk)
                    {
                        Place = Across(456, 34, 24),
                    },
                    stageFact = new ZText("", 26, Kit.SoftInk) { Place = Across(492, 176, 44) },
                    share = new ShareButtonInstantiator { Place = FromRight(32, 32, 72, 68) },
                    closeButton = NoticeBox.MainButton("stage_fact.close"),
                ],
            },
        ];

    public void Initialize(Stage stage, IModalCloseAction closeAction, Action? whenHidden)
    {
        this.stage = stage;
        this.closeAction = closeAction;
        // Replaces any earlier follow-up, also with null, so an action left from a previous use
        // does not carry over.
        whenHiddenAction = whenHidden;
    }

    public override void OnOpen()
    {
        stageBackground.Scenery = stage.Scenery();
        stageName.Text = stage.Name;
        stageFact.Text = stage.Fact;
        // Bound here and not in the constructor, because the action arrives with Initialize.
        Bind(closeButton, closeAction);
        share.Initialize(ShareableMoment.CheckNewStageUnlocked(stage), ShareableMoment.Location.StageFactModal);
        confetti.Throw();
        Audio.Play("finalResultsAwarded");
    }

    /// <summary>
    /// Handed over by reference because the field itself must change if a second close is not to
    /// repeat the action.
    /// </summary>
    public override void OnClose() => ActionExtensions.InvokeOnce(ref whenHiddenAction);
}
