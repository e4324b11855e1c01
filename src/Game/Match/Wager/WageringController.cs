/*
 * Takes the wager screen from opening to a placed stake. Enable clears the state of the previous
 * wager and gives the view callbacks that lead back here: slider moves go through ChangeStake to
 * the model, and submitting goes to Bet, which charges for a premium stake before it calls
 * wagerAction. These steps share hasWagered and premiumWagerPrice. Once hasWagered is set, slider,
 * shuffle and submit have no effect until the next Enable.
 */
namespace Brindlex.Match;

/// <summary>Connects the wager screen of a daily double or the final round to the match.</summary>
/// <param name="wagerAction">Is given the stake, once for each wagered clue.</param>
/// <param name="showImpulsePurchaseModalAction">Offers hard currency, and calls what it is given when that offer closes.</param>
public sealed class WageringController(
    IWageringView view,
    Logic model,
    IModeRules mode,
    ICurrencySpender currencySpender,
    ILogger logger,
    IGameWagerTransformer wagerTransformer,
    Stage stage,
    Action<int> wagerAction,
    Action<Action> showImpulsePurchaseModalAction
)
{
    readonly CategoryShuffleLogic shuffleLogic = new(
        currencySpender,
        stage,
        model,
        new FinalBrindlexShuffleParameters()
    );
    Routine? entrance;
    bool hasWagered;
    int premiumWagerPrice;

    /// <summary>
    /// Read afresh each time because a shuffle can replace the category. Enable and a successful
    /// shuffle both need one to be selected.
    /// </summary>
    Category Category => model.SelectedCategory ?? throw new InvalidGameActionException("No clue is open.");

    public void Enable(string title, float animationDelay)
    {
        // Left over from the previous clue, the flag would block this wager and the price would be
        // charged for a normal stake.
        hasWagered = false;
        premiumWagerPrice = 0;
        // Must come before the view data is made and the amounts are shown, as both read the
        // current wager.
        model.SetToDefaultWager();
        view.Initialize(model.CurrentRoundType, model, wagerTransformer, MakeViewData(title), shuffleLogic);
        ShowAmounts();
        view.Show();
        HandleAchievementSetup(model.InDailyDoubleMode);
        // Kept so that Disable can stop the animations when the screen closes before the delay is
        // over.
        entrance = view.Schedule(animationDelay, view.PlayAnimations);
        UpdateShuffleInfo();
        view.UpdateMiniHardCurrencyBar(PremiumWagerEnabled(model.InFinalBrindlex));
        // On a stage with restricted content, a category themed for the stage's pack must stay, so
        // the view gets no shuffle action.
        if (stage.ContentRestricted && Category.IsThemed(stage.PackReference))
            view.DisableShuffle();
        else
            view.SetCategoryShuffleAction(ShuffleCategory);
    }

    public void Disable()
    {
        entrance?.Stop();
        view.Hide();
    }

    public void UpdateShuffleInfo() => view.SetShuffleInfo(shuffleLogic.Cost);

    public void HandleAchievementSetup(bool inDailyDouble)
    {
        if (!AchievementHelper.EligibleForGameFirstDailyDouble(inDailyDouble))
            return;
        PlayerAchievementStore.Add(AchievementType.GameFirstDailyDouble, false);
        view.ShowDailyDoubleFTUE();
        BrindlexLogger.DailyDoublePopupShown();
    }

    public void ShuffleCategory()
    {
        if (hasWagered)
            return;
        // Both are read before the shuffle, which may raise the cost. Read afterwards, the log and
        // the spending record could show the price of the next shuffle.
        var free = shuffleLogic.IsFreeShuffleAvailable;
        var price = shuffleLogic.Cost.FinalCost;
        var shuffled = shuffleLogic.ShuffleAndPossiblyIncreaseCost("");
        logger.ShuffleFinalBrindlex(model, price, shuffled);
        if (!shuffled)
        {
            ShowImpulsePurchaseModal();
            return;
        }
        CrashManager.RecordHardCurrencySpent(price);
        // Taken after the shuffle has changed the model but before the animation, so that the
        // callback shows the result of this shuffle even if the model has moved on.
        var name = Category.Name;
        var subject = model.OpenQuestion.Subject;
        view.ShuffleCategories(
            () =>
            {
                UpdateShuffleInfo();
                view.UpdateCategory(name, tween: true);
                view.UpdateCollectible(subject);
                view.ResetAfterShuffle();
            },
            free
        );
    }

    public void ShowImpulsePurchaseModal()
    {
        // The bar stays hidden while the offer is open. Only the callback brings it back, so the
        // offer must call it however it closes.
        view.UpdateMiniHardCurrencyBar(false);
        showImpulsePurchaseModalAction(() => view.UpdateMiniHardCurrencyBar(true));
    }

    /// <summary>
    /// CurrentQuestion is the number of questions already taken from the round: 30 in total with 12
    /// remaining gives 18. ChangeBetAction passes a price of 0, so that sliding back from a premium
    /// stake to a normal one also drops its price.
    /// </summary>
    WageringViewData MakeViewData(string title) =>
        new()
        {
            Title = title,
            SortedPlayers = model.GetSortedPlayersByWinnings(),
            Category = Category,
            TotalQuestionsInRound = model.TotalQuestionsInRound,
            QuestionAnswerRecord = model.RoundRecords[model.CurrentRoundType],
            CurrentQuestion = model.TotalQuestionsInRound - model.QuestionsRemainingInRound,
            CurrentWager = model.CurrentWager,
            MinWager = model.MinWager,
            MaxWager = model.MaxWager,
            WagerIncrement = model.WagerIncrement,
            ShuffleActive = mode.ShuffleActive,
            SubmitAction = Bet,
            OnShuffleAdAppear = () => logger.ShuffleCategoriesAdVisible(model.CurrentRoundType),
            CalculateNormalBet = CalculateNormalBet,
            PremiumWagerEnabled = PremiumWagerEnabled,
            CalculatePremiumBet = CalculatePremiumBet,
            CalculateMaxPremiumBet = (round, competitorScore) =>
                WageringLogic.CalculateMaximumPremiumBet(round, competitorScore, model.MaxWager),
            CalculatePremiumGbCost = (bet, score, competitorScore) =>
                WageringLogic.CalculatePremiumGbCost(bet, model.MaxWager, score, competitorScore),
            ChangeBetAction = bet => ChangeStake(model.ChangeWager, bet, price: 0),
            ChangePremiumBetAction = (bet, price) => ChangeStake(model.ChangePremiumWager, bet, price),
        };

    bool PremiumWagerEnabled(bool isFinal) =>
        mode.PremiumWageringAllowed && WageringLogic.PremiumWagerEnabled(model.User.Level, isFinal);

    /// <summary>
    /// The slider value counts increments: 7 at an increment of 100 gives 700. The result is
    /// rounded to a whole point, not to a multiple of the increment.
    /// </summary>
    int CalculateNormalBet(float sliderValue) => (model.WagerIncrement * sliderValue).RoundToNearestInt();

    int CalculatePremiumBet(float index, float maxIndex, int maxPremium)
    {
        var slider = new WageringLogic(model.MinWager, model.MaxWager, model.WagerIncrement, maxIndex);
        // The exact middle still belongs to the normal range: with a maximum index of 20, 10 is
        // normal and 11 is premium. Below that, a range with few steps is stretched, and otherwise
        // each index is one increment.
        if (index > maxIndex / 2)
            return slider.IndexToPremiumBet(index, maxPremium);
        return slider.ScaledBetZone() ? slider.ScaledIndexToNormalBet(index) : CalculateNormalBet(index);
    }

    int ChangeStake(Action<int> change, int bet, int price)
    {
        // A slider that moves while the screen fades must not change a placed wager.
        if (hasWagered)
            return model.CurrentWager;
        // The model changes first, because the amounts shown and the value returned are read back
        // from it. The price is only remembered here and is charged in Bet.
        change(bet);
        ShowAmounts();
        premiumWagerPrice = price;
        return model.CurrentWager;
    }

    void ShowAmounts() =>
        view.UpdateWagerAmount(
            wagerTransformer.GetForAdditionalScore(model.CurrentWager),
            wagerTransformer.GetForTotalScore(model.PotentialPlayerScoreAfterWager)
        );

    void Bet()
    {
        // The flag is tested first, so a second tap cannot charge again. A price of 0 skips the
        // payment. If the payment fails, the flag stays unset and the player can submit again or
        // choose another stake.
        if (hasWagered || premiumWagerPrice > 0 && !PayPremium())
            return;
        // Set before the action runs, so that a submit arriving during it is ignored.
        hasWagered = true;
        wagerAction(model.CurrentWager);
    }

    bool PayPremium()
    {
        // Spending is recorded, shown and logged only after the charge succeeds. A failed charge
        // opens the purchase offer and leaves the stake as it is.
        if (!currencySpender.Charge(CurrencySpendReason.PremiumWager, Item.HARD_CURRENCY, premiumWagerPrice))
        {
            ShowImpulsePurchaseModal();
            return false;
        }
        CrashManager.RecordHardCurrencySpent(premiumWagerPrice);
        view.UpdateMiniHardCurrencyBar(false);
        view.ShowHardCurrencySpent(premiumWagerPrice);
        // The first argument is the premium part of the stake: 1500 with a normal maximum of 1000
        // logs 500.
        BrindlexLogger.PremiumWager(
            model.CurrentWager - model.MaxWager,
            premiumWagerPrice,
            stage,
            model.CurrentPlayer.Winnings,
            model.CurrentRoundType,
            model.InDailyDoubleMode,
            model.PlayerRank
        );
        return true;
    }
}
