namespace Brindlex.App;

/// <summary>Asks the player to wait. Only its host closes it.</summary>
public sealed class ProcessingModal : Modal
{
    readonly ZText description;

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

    public override string OpeningSound => "";
    public override ModalDismissability Dismissability => ModalDismissability.NotDismissable;

    public void Initialize(string descriptionTranslationKey) =>
        description.Text = TranslationStore.GetTranslation(descriptionTranslationKey);
}
