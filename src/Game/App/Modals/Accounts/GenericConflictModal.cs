/*
 * Lets the player pick one of two sets of progress. Initialize stores the data and the two
 * actions, and OnOpen passes them to the side views and their buttons, so it has to run before the
 * modal opens. Dismissing is a third outcome, reported through Dismissed.
 */
namespace Brindlex.App;

/// <summary>Shows two sets of progress side by side to choose from. Its buttons do not close it: whoever asked does.</summary>
public sealed class GenericConflictModal : Modal
{
    readonly ZText title,
        description;
    readonly ConflictSideView current,
        other;
    GenericConflictData data;
    Action keepCurrent = null!,
        signInToOther = null!;
    bool dismissable;

    public GenericConflictModal()
    {
        // The sides fill the width of 600: 24 + 268 + 16 + 268 + 24.
        var box = Content.Add(
            new HostBox(720, HostMood.Thinking)
            {
                Place = Centre(600, 720, y: -80),
                Children =
                [
                    description = new ZText("", 23, Kit.SoftInk) { Place = Across(112, 100, 36) },
                    current = new ConflictSideView(TranslationStore.GetTranslation("conflict_modal.current"))
                    {
                        Place = At(24, 226, 268, 468),
                    },
                    other = new ConflictSideView(TranslationStore.GetTranslation("conflict_modal.other"))
                    {
                        Place = At(308, 226, 268, 468),
                    },
                ],
            }
        );
        // The box makes its own title, so it is taken from there and not created with the
        // description.
        title = box.Title;
    }

    /// <summary>
    /// Read from the field, which is false until Initialize says otherwise.
    /// </summary>
    public override ModalDismissability Dismissability =>
        dismissable ? ModalDismissability.Dismissable : ModalDismissability.NotDismissable;

    /// <summary>
    /// Set apart from Initialize, which does not clear it.
    /// </summary>
    public Action? Dismissed { get; set; }

    public void Initialize(
        string titleText,
        string desc,
        GenericConflictData data,
        bool dismissable,
        Action keepCurrent,
        Action signInToOther
    )
    {
        // The texts change at once, but the sides and buttons wait for OnOpen.
        title.Text = titleText;
        description.Text = desc;
        this.data = data;
        this.dismissable = dismissable;
        this.keepCurrent = keepCurrent;
        this.signInToOther = signInToOther;
    }

    public override void OnDismiss() => Dismissed?.Invoke();

    public override void OnOpen()
    {
        current.Show(data.Current);
        other.Show(data.Other);
        Bind(current.Button, keepCurrent);
        Bind(other.Button, signInToOther);
    }
}
