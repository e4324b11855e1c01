/*
 * Joins the reward panel to the item panel: choosing a tier below calls ShowTier above. Initialize
 * fills both and stores the close action, which OnOpen binds to the button and the overlay.
 */
namespace Brindlex.Lobby;

/// <summary>The pieces that each star of a stage takes, and what it wins.</summary>
public sealed class StageMasteryItemModal : Modal
{
    readonly MinimizableModalContentAnimator animator;
    readonly MasteryRewardPanel rewardPanel;
    readonly MasteryItemPanel itemPanel;
    readonly ZButton closeButton;
    IModalCloseAction closeAction = null!;

    public StageMasteryItemModal()
    {
        Animator = animator = new(Overlay, Content);
        Content.Children =
        [
            new Node
            {
                // The panels take 150 and 440 of the 606, which leaves a gap of 16.
                Place = Centre(520, 606),
                Touchable = true,
                Children =
                [
                    rewardPanel = new MasteryRewardPanel { Place = Across(0, 150) },
                    itemPanel = new MasteryItemPanel { Place = AcrossBottom(0, 440) },
                    closeButton = IconButton.Close(),
                ],
            },
        ];
    }

    public override bool HideWhenOtherModalShowsOnTop => true;

    public void Initialize(Node? transformToMinimizeTo, Stage stage, IModalCloseAction closeAction)
    {
        // Comes before the item panel, which selects a tier while it initialises and so calls
        // ShowTier at once, with 2 for a stage that has one star.
        rewardPanel.Initialize(stage);
        itemPanel.InitializeForModal(stage, rewardPanel.ShowTier);
        this.closeAction = closeAction;
        animator.Initialize(transformToMinimizeTo);
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(Overlay, closeAction);
    }
}
