/*
 * Explains the speed mode in three rules: the number of questions against the clock, the winnings
 * and the collection points. The constructor lays the rules out, and Initialize fills in what
 * depends on the settings and the events.
 */
namespace Brindlex.Events;

public sealed class TurboZInfoOverlayModal : RoomInfoModal
{
    readonly Amount numQuestionsText;
    readonly RoomRule gameRules;
    readonly RoomRule collectionPoints;

    public TurboZInfoOverlayModal()
        : base("turbo_z.info.title", rulesHeight: 340) =>
        Rules.Children = [
            new Box
            {
                Skin = Kit.Treat,
                Place = Across(0, 100),
                Children = [numQuestionsText = new Amount("light-bulb", "") { Place = Centre(68, 68) }],
            },
            gameRules = new RoomRule("stopwatch"),
            new RoomRule("coin", "turbo_z.info.winnings"),
            collectionPoints = new RoomRule(null, "turbo_z.info.collection_points"),
        ];

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction closeAction, Event? activeEvent, Event? activeCollectionEvent)
    {
        CloseAction = closeAction;
        // The collection event's icon takes precedence over the room's own event. Without an
        // active event the picture is left as it was.
        if (activeEvent != null)
            collectionPoints.Picture.Path = (activeCollectionEvent ?? activeEvent).Icon();
        // One setting feeds both the badge and the sentence, so the two numbers agree.
        var questions = GameplaySettingsFactory.Get(StageStore.Get(StageStore.TURBO_Z), false).MaxQuestionsOnClueBoard;
        numQuestionsText.Text = TextFormatter.Count(questions);
        gameRules.Label.Text = TranslationStore.GetTranslation("turbo_z.info.game_rules", questions);
    }
}
