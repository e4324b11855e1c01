/*
 * Shows the section of generated reward slots, or an offline notice in its stead, depending on
 * SystemTime.HasServerTime. Initialize must come before OnOpen, which binds the close action and
 * fills the section for the event. From then on CheckOnline runs once a second and swaps the two
 * when the server time comes or goes. While a claim runs, the section's ClaimingRewards holds back
 * both that swap and dismissal.
 */
namespace Brindlex.Events;

/// <summary>What the generators have made. It follows from the server's time, so without that there is only a notice.</summary>
public sealed class GeneratedRewardsModal : Modal
{
    readonly ArtView backgroundDecoration = new();
    readonly ArtView foregroundDecoration = new() { Place = AcrossBottom(18, 110, 12) };
    readonly GeneratedRewardsSection section = new();
    readonly ShowBox box;
    readonly Node offlineSection = new()
    {
        Active = false,
        Children =
        [
            new HostFigure(HostMood.Sorry) { Place = TopCentre(110, 200, 217) },
            new ZText(TranslationStore.GetTranslation("reward_generator.offline"), 23) { Place = Across(344, 110, 50) },
        ],
    };
    Event currentEvent = null!;
    IModalCloseAction closeAction = null!;

    public GeneratedRewardsModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Add(
            box = new ShowBox(640, above: backgroundDecoration)
            {
                Children = [section, offlineSection, foregroundDecoration],
            }
        );
    }

    public override ModalDismissability Dismissability =>
        section.ClaimingRewards ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    /// <summary>
    /// Read from the offline notice itself, so there is no second field that could disagree with
    /// what is shown.
    /// </summary>
    public bool OnlineMode => !offlineSection.Active;

    public void Initialize(Event currentEvent, RewardFollowUps followUps, IModalCloseAction closeAction)
    {
        this.currentEvent = currentEvent;
        this.closeAction = closeAction;
        var collection = currentEvent.JourneyCollection!;
        section.Initialize(currentEvent, followUps);
        box.Sign.ApplyLook(collection, collection.GeneratedRewardsModalTitle());
        backgroundDecoration.Template = collection.GeneratedRewardsModalBackgroundDecoration();
        foregroundDecoration.Template = collection.GeneratedRewardsModalForegroundDecoration();
    }

    public override void OnOpen()
    {
        Bind(box.Close, closeAction);
        Bind(Overlay, closeAction);
        // Needed here because the repeated check waits a second before its first run.
        ShowMode(SystemTime.HasServerTime);
        Repeat(1, CheckOnline, first: 1);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        StopRoutines();
    }

    /// <summary>
    /// ShowMode runs on a change alone, since it rebuilds or destroys the slots. A change that
    /// comes during a claim is not lost: the two values still differ at the first check after the
    /// claim.
    /// </summary>
    public void CheckOnline()
    {
        // A claim that has begun keeps its slots.
        if (SystemTime.HasServerTime != OnlineMode && !section.ClaimingRewards)
            ShowMode(SystemTime.HasServerTime);
        Vesker.CheckOnline();
    }

    protected override void Update()
    {
        if (!currentEvent.Active)
            closeAction.Invoke();
    }

    void ShowMode(bool online)
    {
        offlineSection.Active = !online;
        if (online)
            section.Populate();
        else
            section.Clear();
    }
}
