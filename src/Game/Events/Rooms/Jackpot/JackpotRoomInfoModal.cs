/*
 * Explains the jackpot room with a picture of coins and a short text, set into the rules column
 * that the base class builds. Initialize supplies the close action, which the base binds on
 * opening, so it must come first.
 */
namespace Brindlex.Events;

public sealed class JackpotRoomInfoModal : RoomInfoModal
{
    const string DescriptionKey = "jackpot_info_modal.blurb";
    const string LimitedTimeOnlyDescriptionKey = "jackpot_info_modal.limited_time";

    Action? onDismiss;

    public JackpotRoomInfoModal()
        : base("jackpot_info_modal.title", rulesHeight: 300) =>
        Rules.Children = [
            new Box
            {
                Skin = Kit.Treat,
                Place = Across(0, 120),
                Children = [new Heap("coin", 6) { Place = Heap.Standing(240, 108, 52) }],
            },
            new ZText(Description(), 23, Kit.SoftInk) { Place = Across(0, 172) },
        ];

    public void Initialize(IModalCloseAction closeAction, Action? onDismiss = null)
    {
        CloseAction = closeAction;
        this.onDismiss = onDismiss;
    }

    public override void OnDismiss() => ActionExtensions.InvokeOnce(ref onDismiss);

    /// <summary>
    /// Evaluated once, in the constructor: the sentence on limited time is there or not according
    /// to the jackpot's state when the modal was made.
    /// </summary>
    static string Description() =>
        TranslationStore.GetTranslation(DescriptionKey)
        + (
            JackpotHelper.IsJackpotStageAlwaysActive
                ? ""
                : " " + TranslationStore.GetTranslation(LimitedTimeOnlyDescriptionKey)
        );
}
