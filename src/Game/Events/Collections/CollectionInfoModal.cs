/*
 * Builds a dialog that explains a collection in numbered rows under a titled sign. A subclass
 * calls Explain once, before the modal opens, because OnOpen binds the box and the close action
 * that Explain sets.
 */
namespace Brindlex.Events;

/// <summary>The rules of a collection, a picture and a sentence each.</summary>
public abstract class CollectionInfoModal : Modal
{
    const float LineHeight = 120;

    readonly ZButton okButton = new(Kit.Primary, TranslationStore.GetTranslation("journey_collection.info_modal.close"))
    {
        Place = AcrossBottom(28, 80, 24),
    };
    ShowBox box = null!;
    IModalCloseAction closeAction = null!;

    protected CollectionInfoModal() => Overlay.Skin = Kit.DeepDim;

    public override void OnOpen()
    {
        // The cross, the button and a tap beside the box share one action, so every way out ends
        // alike.
        Bind(box.Close, closeAction);
        Bind(okButton, closeAction);
        Bind(Overlay, closeAction);
    }

    protected void Explain(
        JourneyCollection collection,
        string title,
        ArtTemplate? above,
        List<(Node Picture, string Text)> lines,
        IModalCloseAction close
    )
    {
        closeAction = close;
        okButton.AddComponent(new Shortcut(Key.Enter));
        // The box grows with the rows: three give 196 + 3 * 120 = 556.
        box = Content.Add(new ShowBox(196 + lines.Count * LineHeight, above: new ArtView { Template = above }));
        box.Sign.ApplyLook(collection, title);
        foreach (var (index, (picture, text)) in lines.Index())
        {
            picture.Place = LeftMiddle(14, 88, 88);
            // Rows start at 76, 196, 316 and so on; each is 108 high, which leaves a gap of 12
            // before the next.
            box.Add(
                new Box
                {
                    Skin = Kit.Well,
                    Place = Across(76 + index * LineHeight, LineHeight - 12, 24),
                    Children = [picture, new ZText(text, 20) { Place = Fill(120, 8, 16, 8), Align = TextAlign.Left }],
                }
            );
        }
        box.Add(okButton);
    }
}
