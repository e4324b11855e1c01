/*
 * Holds the player behind a waiting box that stays invisible at first. OnOpen schedules the
 * fade-in, and closing cancels it, so a short wait can pass unseen.
 */
namespace Brindlex.App;

/// <summary>Asks the player to wait. Only its host closes it.</summary>
public sealed class ProcessingModal : Modal
{
    /// <summary>Most answers come sooner, and a box that only flashes up says nothing.</summary>
    const float SecondsBeforeItShows = .4f;
    /// <summary>
    /// Counted after the delay, so the box is fully visible .6 seconds after opening.
    /// </summary>
    const float FadeSeconds = .2f;

    readonly ZText description;
    Tween? appearing;

    public ProcessingModal() =>
        Content.Children = [
            new HostBox(262, HostMood.Thinking)
            {
                Children =
                [
                    new WaitRing { Place = At(230, 56, 100, 100) },
                    description = new ZText("", 26, Kit.Ink) { Place = At(40, 168, 480, 70) },
                ],
            },
        ];

    /// <summary>
    /// Silent, as a sound would betray a wait that ends before the box appears.
    /// </summary>
    public override string OpeningSound => "";
    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;

    public void Initialize(string descriptionTranslationKey) =>
        description.Text = TranslationStore.GetTranslation(descriptionTranslationKey);

    public override void OnOpen()
    {
        Alpha = 0;
        appearing = this.FadeTo(1, FadeSeconds).After(SecondsBeforeItShows);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // Without this, a fade still pending or running could go on raising Alpha during the
        // close.
        appearing?.Cancel();
    }
}
