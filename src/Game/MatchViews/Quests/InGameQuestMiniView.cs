/*
 * Shows a running mini challenge in small, and explains it in a bubble. Initialize fills the
 * bubble, the bar, the icon and the reward from one InGameQuestData, which is kept for later.
 * RefreshProgress then plays what has been gained since the player last looked, and needs
 * Initialize to have run.
 */
namespace Brindlex.MatchViews;

/// <summary>The mini challenge beside the board, 134 x 84: picture, reward and progress. A tap tells what it asks.</summary>
public sealed class InGameQuestMiniView : InfoBubbleButton
{
    readonly InGameQuestProgressBar progressBar;
    readonly InGameQuestIcon questIcon;
    readonly GenericRewardItemPro rewardItemView;
    InGameQuestData data = null!;

    public InGameQuestMiniView()
    {
        Style = Kit.Secondary;
        Front.Children =
        [
            questIcon = new InGameQuestIcon { Place = At(9, 5, 42, 42) },
            rewardItemView = new GenericRewardItemPro(23)
            {
                Place = At(54, 11, 30, 30),
                Amount = { Place = LeftMiddle(32, 40, 30), Align = TextAlign.Left },
            },
            progressBar = new InGameQuestProgressBar(15) { Place = AcrossBottom(6, 22, 10) },
        ];
    }

    public void Initialize(InGameQuestData questData, IClickAnywhereModalOwner modalOwner)
    {
        data = questData;
        // This is the inherited Initialize, which takes the owner alone.
        Initialize(modalOwner);
        InfoBubbleHeader = TranslationStore.GetTranslation("mini_challenge.name");
        InfoBubbleBody = data.Tracker.Description;
        progressBar.Initialize(data);
        questIcon.Initialize(data.Tracker.Quest);
        // A challenge may come without a reward; the item is then hidden and not initialized.
        rewardItemView.Active = data.InGameQuestViewOutput != null;
        if (data.InGameQuestViewOutput is { } reward)
            rewardItemView.Initialize(null, reward, isGeneric: true);
    }

    public void RefreshProgress()
    {
        // Asked before the bar moves, because AnimateProgress marks the progress as seen.
        if (data.UnSeenProgressExists)
            questIcon.Pulse(1.35f, .4f);
        progressBar.AnimateProgress();
    }
}
