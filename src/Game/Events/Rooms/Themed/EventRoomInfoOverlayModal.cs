/*
 * Builds two speech bubbles of rules, two of which are left blank because their picture and text
 * depend on the event. Initialize fills those in and stores the close action, and must run before
 * OnOpen, which binds that action. With no event the two rules stay blank, but the modal can still
 * be closed.
 */
namespace Brindlex.Events;

/// <summary>Explains event points around the room's own track and bet, which are lifted above it.</summary>
public sealed class EventRoomInfoOverlayModal : Modal
{
    /// <summary>
    /// Serves both as the general text's key and as the start of an event's own key.
    /// </summary>
    const string EventPointsInstructionKey = "events.info.event_points";
    const string FourthPointCategoryPurchaseKey = "events.info.fourth_point";
    const string FourthPointNoCategoryPurchaseKey = "events.info.fourth_point_no_purchase";

    /// <summary>
    /// This rule and fourthPoint are the blank ones; the constructor keeps hold of them for
    /// Initialize.
    /// </summary>
    readonly RoomRule eventPoints;
    readonly RoomRule fourthPoint;
    readonly ZButton closeButton;
    IModalCloseAction closeAction = null!;

    public EventRoomInfoOverlayModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Children =
        [
            ZText.Title(TranslationStore.GetTranslation("events.info.title"), 46, Across(108, 60, 40), Kit.Gold),
            new SpeechBubble(side: BubbleTail.Down)
            {
                Place = At(20, 182, 600, 180),
                Children = [Rules(eventPoints = new RoomRule(), new RoomRule("gift", "events.info.rewards"))],
            },
            new SpeechBubble(side: BubbleTail.Down)
            {
                Place = FromBottom(20, 290, 600, 260),
                Children =
                [
                    Rules(
                        new RoomRule("trophy", "events.info.leaderboard"),
                        new RoomRule("coin", "events.info.bet"),
                        fourthPoint = new RoomRule()
                    ),
                ],
            },
            closeButton = NoticeBox.MainButton("events.info.close", AcrossBottom(14, 88, 20)),
        ];

        static Column Rules(params RoomRule[] rules) =>
            new(spacing: 8)
            {
                Place = Fill(24, 0, 24, 0),
                Gravity = Gravity.Middle,
                Children = rules,
            };
    }

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(IModalCloseAction closeAction, Event? activeEvent)
    {
        // Stored ahead of the early return, as OnOpen needs it even when there is no event.
        this.closeAction = closeAction;
        if (activeEvent == null)
            return;
        eventPoints.Picture.Path = fourthPoint.Picture.Path = activeEvent.Icon();
        // An event may have its own wording: a target reference of "abc" looks for
        // "events.info.event_points.abc", and the general key is used when that lookup gives null.
        var ownKey = $"{EventPointsInstructionKey}.{activeEvent.TargetReference}";
        eventPoints.Label.Text = TranslationStore.GetTranslation(
            TranslationStore.Get(ownKey) != null ? ownKey : EventPointsInstructionKey
        );
        // A missing stage fails the pattern too, and so gets the text without purchases.
        fourthPoint.Label.Text = TranslationStore.GetTranslation(
            activeEvent.Stage is { ContentRestricted: true }
                ? FourthPointCategoryPurchaseKey
                : FourthPointNoCategoryPurchaseKey
        );
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        // A tap on the dimmed surroundings closes the modal just as the button does.
        Bind(Overlay, closeAction);
    }
}
