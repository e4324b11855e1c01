/*
 * Builds the frame once and fills it for a stage in Initialize, which passes the stage to header
 * and footer and makes one row for each tier. OnOpen then binds the close action that Initialize
 * stored, so Initialize has to come first.
 */
namespace Brindlex.Lobby;

/// <summary>How many right answers each star of a stage takes, and what the next one wins.</summary>
public sealed class StageMasteryInfoModal : Modal
{
    readonly MinimizableModalContentAnimator animator;
    readonly StageMasteryHeader header;
    readonly Column tiers;
    readonly StageMasteryInfoFooter footer;
    readonly ZButton closeButton;
    IModalCloseAction closeAction = null!;

    public StageMasteryInfoModal()
    {
        // One animator serves both the base property and the field, through which Initialize gives
        // it the node to minimise to.
        Animator = animator = new(Overlay, Content);
        Content.Children =
        [
            new Box
            {
                Skin = Kit.Panel,
                Place = Centre(560, 590),
                Touchable = true,
                Children =
                [
                    new Chip(Ui.Tag.Plaque, 44, TranslationStore.GetTranslation("stage_mastery.title"))
                    {
                        Place = TopCentre(-20, 0, 44),
                    },
                    header = new StageMasteryHeader { Place = Across(48, 110, 32) },
                    tiers = new Column(12) { Place = Across(178, 240, 32) },
                    footer = new StageMasteryInfoFooter { Place = AcrossBottom(28, 120, 32) },
                    closeButton = IconButton.Close(),
                ],
            },
        ];
    }

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(Node? transformToMinimizeTo, Stage stage, IModalCloseAction closeAction)
    {
        header.Initialize(stage);
        var completed = stage.Stats.MasteryTierCompleted;
        // Clears the rows of an earlier stage before new ones are made.
        tiers.DestroyChildren();
        // Rows count from 1, so with no tier completed none has the ring. Three rows of 72 with
        // two gaps of 12 fill the column's 240 exactly.
        tiers.Children = Make(
            stage.MasteryTiers.Length,
            i => new StageMasteryInfoTier(i + 1, stage.MasteryTiers[i], i + 1 == completed)
        );
        footer.Initialize(stage);
        this.closeAction = closeAction;
        animator.Initialize(transformToMinimizeTo);
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(Overlay, closeAction);
    }
}
