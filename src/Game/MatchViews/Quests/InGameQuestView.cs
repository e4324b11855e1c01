/*
 * Shows what the coming match's mini challenge asks and what it pays. The constructor lays out the
 * picture, the text and the reward; Initialize fills them, and places the reward last because its
 * amount varies in width.
 */
namespace Brindlex.MatchViews;

/// <summary>The mini challenge of the coming match and its reward, on a panel 84 high.</summary>
public sealed class InGameQuestView : Box
{
    static readonly Skin panel = Kit.Panel with { Radius = 28 };

    readonly ZText descriptionText;
    readonly GenericRewardItemPro rewardItemView;

    public InGameQuestView()
    {
        Skin = panel;
        Children =
        [
            new Picture("target") { Place = LeftMiddle(14, 56, 56) },
            descriptionText = new ZText("", 20)
            {
                Place = Fill(82, 6, 120, 6),
                Align = TextAlign.Left,
                LineHeight = 1.25f,
            },
            rewardItemView = new GenericRewardItemPro(30)
            {
                Amount = { Place = LeftMiddle(48, 64, 40), Align = TextAlign.Left },
            },
        ];
    }

    public void Initialize(InGameQuestData questData)
    {
        descriptionText.Text = questData.Tracker.Description;
        rewardItemView.Active = questData.InGameQuestViewOutput != null;
        // Without a reward the item is already hidden, and there is nothing to measure.
        if (questData.InGameQuestViewOutput is not { } reward)
            return;
        rewardItemView.Initialize(null, reward, isGeneric: true);
        // Measured after Initialize has set the amount. The icon is 44 wide and the amount starts
        // at 48, so a text 50 wide puts the icon 78 from the right edge and ends 24 from it.
        rewardItemView.Place = RightMiddle(28 + rewardItemView.Amount.Measure().X, 44, 44);
    }
}
