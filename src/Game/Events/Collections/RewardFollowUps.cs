namespace Brindlex.Events;

/// <summary>What is said about a collection's reward once it has been paid and has flown.</summary>
public sealed class RewardFollowUps(ModalHost modals, Event timed)
{
    int levelShown = Vesker.User.Level;

    /// <summary>To be called before a grant, so that the level that it brings is noticed.</summary>
    public void RememberLevel() => levelShown = Vesker.User.Level;

    public void Show(Reward? reward, Action onComplete)
    {
        // The top bar hides itself after an experience reward, but these rooms need it in view.
        TopBarPro.ShowBar();
        var level = Vesker.User.Level;
        if (reward is { IsDecoration: true })
            modals.ShowDecorationReceivedModal(reward.RewardReference, onComplete);
        else if (reward is { IsSponsoredMessage: true })
            modals.ShowSponsoredEventRewardReceivedModal(timed, onComplete);
        else if (reward is { IsXp: true } && level > levelShown)
        {
            var levelUp = new LevelUpData(levelShown, LevelDataStore.Get(level));
            levelShown = level;
            modals.ShowLevelUpModal(levelUp, () => Guarded.Run(() => TopBarPro.ShowBar(), onComplete));
        }
        else
            onComplete();
    }
}
