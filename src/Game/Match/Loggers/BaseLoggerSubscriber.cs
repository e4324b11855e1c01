/*
 * Turns the events of a match into calls on the static BrindlexLogger, adding the context that the
 * concrete logger returns from LoggingContextData. Some events receive the whole context, others
 * only its stage or event reference, read through LoggedStage and LoggedEvent. A subclass must
 * supply the context and log the fee, start and end itself; it may also override the hooks for
 * points and ClueType, whose defaults log nothing or return the plain clue. LogRewards is the
 * shared last step for a subclass to call from its EndGame. The class keeps no state of its own.
 */
namespace Brindlex.Match;

/// <summary>What all modes log alike. A mode's logger supplies the context, and logs its own fee, start and end.</summary>
public abstract class BaseLoggerSubscriber : ILogger
{
    /// <summary>
    /// The word "null" as text, not a null reference; it is sent as the clue type when a clue is
    /// not special in its mode.
    /// </summary>
    protected const string PlainClue = "null";

    /// <summary>
    /// Asks for the context at each read, so LoggingContextData must be able to answer at any
    /// moment of the match. A null reference is passed on as it is.
    /// </summary>
    protected string? LoggedStage => LoggingContextData().LoggingStageReference;
    string? LoggedEvent => LoggingContextData().LoggingEventReference;

    public abstract MatchContextData LoggingContextData();
    public abstract void ChargeForGame(GameCost cost);
    public abstract void StartGame(Logic model);
    public abstract void EndGame(Logic model);

    /// <summary>
    /// Has an empty body so that a mode which grants no event points need not override it.
    /// </summary>
    public virtual void EventPointsGrantedForClue(
        Logic model,
        int pointsEarned,
        AnswerQuestionResult result,
        string eventReference
    ) { }

    public virtual void EventPointsGrantedAtEndOfGame(Logic model, EventPoints eventPoints) { }

    public virtual void ClubActivityPointsGrantedAtEndOfGame(int basePoints, int bonusPoints) { }

    public void StartRound(Logic model) => BrindlexLogger.StartRound(model, LoggedStage);

    /// <summary>
    /// Goes through the same call as the first round, so only the model passed in can tell the two
    /// apart.
    /// </summary>
    public void TransitionToNextRound(Logic model) => StartRound(model);

    public void StartClueChoose(Logic model) => BrindlexLogger.StartClueChoose(model, LoggedStage);

    /// <summary>
    /// Types the clue by the argument, not by model.SelectedCategory, so the result does not depend
    /// on whether the model has stored the choice yet.
    /// </summary>
    public void ChooseClue(Logic model, Category selectedCategory) =>
        BrindlexLogger.EndClueChoose(model, LoggedStage, ClueType(selectedCategory), LoggedEvent);

    /// <summary>
    /// ClueType accepts a null category, so a power-up used while none is selected still gets a
    /// clue type, the plain one.
    /// </summary>
    public void UsePowerUp(Logic model, PowerUpType usedPowerUp) =>
        BrindlexLogger.UsePowerUp(model, usedPowerUp, LoggedStage, ClueType(model.SelectedCategory), LoggedEvent);

    public void EndClueWager(Logic model) =>
        BrindlexLogger.EndClueWager(model, LoggedStage, ClueType(model.SelectedCategory), LoggedEvent);

    /// <summary>
    /// Logs nothing; answers reach the log through AnswerComplete, AnswerTimeout and AnswerPass.
    /// </summary>
    public void AnswerCompleteBeforeResetForNextClue(Logic model, AnswerQuestionResult result) { }

    /// <summary>
    /// The result carries its own category, so the clue type stays right whatever the model has
    /// selected by now. The timeout and the pass below rely on the same.
    /// </summary>
    public void AnswerComplete(Logic model, AnswerQuestionResult result) =>
        BrindlexLogger.AnswerComplete(model, result, LoggedStage, ClueType(result.Category), LoggedEvent);

    public void AnswerTimeout(Logic model, AnswerQuestionResult result) =>
        BrindlexLogger.AnswerTimeout(model, result, LoggedStage, ClueType(result.Category), LoggedEvent);

    public void AnswerPass(Logic model, AnswerQuestionResult result) =>
        BrindlexLogger.Pass(model, result, LoggedStage, ClueType(result.Category), LoggedEvent);

    public void ShuffleCategories(Logic model, int cost, bool afforded)
    {
        // Only an afforded shuffle is logged as a spend. A refused one logs the price that the
        // player could not pay, with the stage alone instead of the whole context.
        if (afforded)
            BrindlexLogger.ShufflerHardCurrencySpend(model, cost, LoggingContextData());
        else
            BrindlexLogger.ShufflerInsufficientHardCurrency(model, LoggedStage, cost);
    }

    /// <summary>
    /// Logged through the same two events as an ordinary shuffle, so a change to ShuffleCategories
    /// also changes this one.
    /// </summary>
    public void ShuffleFinalBrindlex(Logic model, int cost, bool afforded) => ShuffleCategories(model, cost, afforded);

    public void PremiumShufflerHardCurrencySpend(
        Logic model,
        int cost,
        string subjectReference,
        CategoryShuffleLogic.FreeReason freeReason,
        string? roundOverride = null
    ) =>
        BrindlexLogger.PremiumShufflerHardCurrencySpend(
            model,
            cost,
            subjectReference,
            freeReason,
            LoggingContextData(),
            roundOverride
        );

    public void EventPointMultiplierUsed(Logic model, int cost, float multiplier, string? roundOverride = null) =>
        BrindlexLogger.EventPointMultiplierUsed(model, cost, LoggingContextData(), multiplier, roundOverride);

    public void DailyDoubleFinderUsed(Logic model, int cost, string? roundOverride = null) =>
        BrindlexLogger.DailyDoubleFinderHardCurrencySpend(model, cost, LoggingContextData(), roundOverride);

    /// <summary>
    /// Takes no model, so it can be called before the match has one.
    /// </summary>
    public void PreGamePowerUpUsed(string powerUpReference, string? subjectReference = null) =>
        BrindlexLogger.PreGamePowerUpUsed(LoggingContextData(), powerUpReference, subjectReference);

    public void GetPowerUp(Logic model, PowerUp powerUp, string method, int slotIndex, string rewardReference) =>
        BrindlexLogger.GetPowerUp(model, powerUp, method, LoggedStage, slotIndex, rewardReference);

    public void RespinOrUnlockPowerup(
        PowerUp oldPowerUp,
        int cost,
        int slotIndex,
        string rewardReference,
        string method
    ) =>
        BrindlexLogger.PowerupRespinOrUnlock(
            oldPowerUp,
            cost,
            slotIndex,
            rewardReference,
            LoggingContextData(),
            method
        );

    /// <summary>
    /// Sends the stage and the power-up's reference, where a respin that goes through sends the
    /// power-up itself and the whole context.
    /// </summary>
    public void PowerupRespinWithoutEnoughHardCurrency(
        PowerUp powerUp,
        int cost,
        int slotIndex,
        string rewardReference
    ) =>
        BrindlexLogger.PowerupRespinWithoutEnoughHardCurrency(
            LoggedStage,
            powerUp.Reference,
            cost,
            slotIndex,
            rewardReference
        );

    public void PowerupPurchased(PowerUp powerUp, int cost, int slotIndex, bool isDailyDouble, string roundReference) =>
        BrindlexLogger.PowerupPurchase(powerUp, cost, slotIndex, isDailyDouble, roundReference, LoggingContextData());

    public void QuestionRetryPurchased(
        string roundReference,
        bool isDailyDouble,
        int cost,
        string currencyType,
        int rank
    ) =>
        BrindlexLogger.QuestionRetryPurchase(
            roundReference,
            isDailyDouble,
            cost,
            currencyType,
            rank,
            LoggingContextData()
        );

    public void LevelUp(Logic model, int oldLevel, int newLevel) =>
        BrindlexLogger.LevelUp(LoggedStage, oldLevel, newLevel);

    public void GoToStoreInsteadOfReplayButtonClicked() =>
        BrindlexLogger.GoToStoreInsteadOfReplayButtonClicked(LoggedStage);

    public void RespinPowerupAdVisible() => BrindlexLogger.InGameWatchAdButtonAppear("powerup_respin", LoggedStage, "");

    /// <summary>
    /// The click is sent under "powerups", but the appearance of the button under "powerup_respin";
    /// a search for one name does not find the other.
    /// </summary>
    public void RespinPowerupAdButtonClick() => BrindlexLogger.RewardedAdButtonClick("powerups", LoggedStage);

    public void ShuffleCategoriesAdVisible(Logic.RoundType round) =>
        BrindlexLogger.InGameWatchAdButtonAppear("category_shuffle", LoggedStage, round.ToString().Underscore());

    /// <summary>
    /// Click and completion take the same name from ShuffleAd and can be matched by it. The
    /// appearance is sent as "category_shuffle", with the round as a separate argument.
    /// </summary>
    public void ShuffleCategoriesAdButtonClick(Logic.RoundType round) =>
        BrindlexLogger.RewardedAdButtonClick(ShuffleAd(round), LoggedStage);

    public void ShuffleCategoriesAdComplete(Logic.RoundType round) =>
        BrindlexLogger.RewardedAdComplete(ShuffleAd(round));

    /// <summary>
    /// The hook by which a mode marks its special clues. Overrides must accept null, because the
    /// selected category is passed in unchecked.
    /// </summary>
    protected virtual string ClueType(Category? category) => PlainClue;

    /// <summary>
    /// Call it from EndGame. The bet tier index goes to the reward and collectible events, and
    /// masteryItems matters only to a mode that has them.
    /// </summary>
    protected void LogRewards(
        Logic model,
        Rewards? rewards,
        int betTierIndex,
        ILoggingRankGetter rankGetter,
        Dictionary<MasteryItem, StageMasteryHelper.RewardedMasteryItemInfo>? masteryItems = null
    )
    {
        // A match without rewards logs none of the three events below, rather than logging empty
        // ones.
        if (rewards == null)
            return;
        BrindlexLogger.EndGameRewards(model, rewards, betTierIndex, LoggingContextData(), rankGetter, masteryItems);
        BrindlexLogger.EndGameBonusReceive(rewards, LoggingContextData());
        BrindlexLogger.CollectiblesGranted(model, rewards, betTierIndex, LoggedStage);
    }

    /// <summary>
    /// Joins the round's name in snake case to a suffix: a round type named DoubleBrindlex would
    /// give "double_brindlex_shuffle". Renaming an enum member therefore changes the logged name.
    /// </summary>
    static string ShuffleAd(Logic.RoundType round) => round.ToString().Underscore() + "_shuffle";
}
