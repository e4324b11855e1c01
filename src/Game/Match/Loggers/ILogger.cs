/*
 * Lets callers log a match without knowing its mode. BaseLoggerSubscriber implements the events
 * that modes share, and its subclasses supply the context, fee, start and end. The three members
 * that report granted points have empty bodies in the base class, so in some modes a call logs
 * nothing. Default arguments are taken from the type through which a call is made, so keep those
 * here equal to those in the base class.
 */
namespace Brindlex.Match;

/// <summary>Writes the analytics of one match. Beyond what the model announces, the screens tell it what the player did.</summary>
public interface ILogger : IModelSubscriber
{
    void ChargeForGame(GameCost cost);
    /// <summary>
    /// Call it for a refused shuffle too, with afforded false, or the refusal goes unlogged.
    /// </summary>
    void ShuffleCategories(Logic model, int cost, bool afforded);
    void ShuffleFinalBrindlex(Logic model, int cost, bool afforded);
    void EventPointMultiplierUsed(Logic model, int cost, float multiplier, string? roundOverride = null);
    void DailyDoubleFinderUsed(Logic model, int cost, string? roundOverride = null);
    void RespinOrUnlockPowerup(PowerUp oldPowerUp, int cost, int slotIndex, string rewardReference, string method);
    void PowerupPurchased(PowerUp powerUp, int cost, int slotIndex, bool isDailyDouble, string roundReference);
    void QuestionRetryPurchased(string roundReference, bool isDailyDouble, int cost, string currencyType, int rank);
    void GetPowerUp(Logic model, PowerUp powerUp, string method, int slotIndex, string rewardReference);
    void PowerupRespinWithoutEnoughHardCurrency(PowerUp powerUp, int cost, int slotIndex, string rewardReference);
    void StartRound(Logic model);
    void StartClueChoose(Logic model);
    void StartGame(Logic model);
    void LevelUp(Logic model, int oldLevel, int newLevel);
    void GoToStoreInsteadOfReplayButtonClicked();
    /// <summary>
    /// May build a new value at each call, as EventLogger does, or return the one kept for the
    /// match, as JourneyLogger does.
    /// </summary>
    MatchContextData LoggingContextData();
    void EventPointsGrantedForClue(Logic model, int pointsEarned, AnswerQuestionResult result, string eventReference);
    void EventPointsGrantedAtEndOfGame(Logic model, EventPoints eventPoints);
    void ClubActivityPointsGrantedAtEndOfGame(int basePoints, int bonusPoints);

    void PremiumShufflerHardCurrencySpend(
        Logic model,
        int cost,
        string subjectReference,
        CategoryShuffleLogic.FreeReason freeReason,
        string? roundOverride = null
    );

    void RespinPowerupAdVisible();
    void ShuffleCategoriesAdVisible(Logic.RoundType round);
    void PreGamePowerUpUsed(string powerUpReference, string? subjectReference = null);
}
