namespace Brindlex.Match;

/// <summary>The wager screen as <see cref="WageringController"/> drives it. Its theme and its modals are its own business.</summary>
public interface IWageringView
{
    void Initialize(
        Logic.RoundType round,
        Logic model,
        IGameWagerTransformer transformer,
        WageringViewData data,
        CategoryShuffleLogic shuffleLogic
    );
    void Show();
    void Hide();
    void PlayAnimations();

    /// <summary>The action is dropped when the screen is gone by then.</summary>
    Routine? Schedule(double seconds, Action action);

    void ShowDailyDoubleFTUE();
    void UpdateWagerAmount(GameWager stake, GameWager scoreAfterStake);
    void UpdateMiniHardCurrencyBar(bool visible);

    /// <summary>Lets the top bar count down by the price of a premium wager, and then go back to how it was.</summary>
    void ShowHardCurrencySpent(int price);

    void SetShuffleInfo(ICost cost);
    void SetCategoryShuffleAction(Action shuffle);
    void DisableShuffle();
    void ShuffleCategories(Action afterComplete, bool free);
    void UpdateCategory(string name, bool tween);
    void UpdateCollectible(string subject);
    void ResetAfterShuffle();
}
