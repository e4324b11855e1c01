/*
 * Tracks the power-ups in play on a clue and applies what each of them does. Add looks up a rule
 * by type, runs it against the pool, then lists the type. Some rules act on the open question at
 * once, some raise the collectible multiplier, one sets a handler for later, and some do nothing
 * here. Reset returns the list, the multiplier and the handler to their starting state.
 */
namespace Brindlex.Match;

/// <summary>The power-ups that are in play on the open clue.</summary>
public sealed class PowerUpPool(Logic model)
{
    /// <summary>What each does at once.</summary>
    static readonly Dictionary<PowerUpType, Action<PowerUpPool>> rules = new()
    {
        [PowerUpType.Bomb] = pool => pool.model.OpenQuestion.HideAnswer(Answer.HideReasons.Bomb),
        [PowerUpType.DoubleChance] = pool => pool.HandleDoubleChance = pool.SpendDoubleChance,
        [PowerUpType.ExtraTime] = pool =>
            pool.model.OpenQuestion.ExtendQuestionTime(SettingStore.GetFloat("powerup_extra_time_amount")),
        [PowerUpType.NoPenalty] = ActsWhenScored,
        [PowerUpType.QuestionPriceDoubler] = ActsWhenScored,
        [PowerUpType.CollectibleDoubler] = MultiplyCollectibles(PowerUpType.CollectibleDoubler),
        [PowerUpType.CollectibleTripler] = MultiplyCollectibles(PowerUpType.CollectibleTripler),
        [PowerUpType.CollectibleQuadrupler] = MultiplyCollectibles(PowerUpType.CollectibleQuadrupler),
    };

    readonly Logic model = model;
    readonly List<PowerUpType> powerUps = [];

    public int Size => powerUps.Count;
    public int CollectibleMultiplier { get; private set; } = 1;

    /// <summary>Takes a first wrong answer off the screen and spends the double chance.</summary>
    public Action<Answer>? HandleDoubleChance { get; private set; }

    public static bool HasRule(PowerUpType type) => rules.ContainsKey(type);

    public bool HasPowerUp(PowerUpType type) => powerUps.Contains(type);

    /// <summary>
    /// Never empty: with nothing in play the list holds None alone. It is a fresh list, so changing
    /// it leaves the pool as it was.
    /// </summary>
    public List<PowerUpType> GetActiveType() => powerUps.IsEmpty() ? [PowerUpType.None] : [.. powerUps];

    public void Add(PowerUpType type)
    {
        // The rule runs before the type is listed, so a type without a rule throws here and leaves
        // the pool unchanged. HasRule tells beforehand.
        rules[type](this);
        powerUps.Add(type);
    }

    /// <summary>
    /// Takes out one entry at most and does nothing if the type is absent. A multiplier that the
    /// power-up raised stays raised until Reset.
    /// </summary>
    public void Remove(PowerUpType type) => powerUps.Remove(type);

    /// <summary>
    /// A value of 1 means that no multiplier is active, so the first one replaces it and later ones
    /// are added. A 2 followed by a 3 goes from 1 to 2 to 5, not 6.
    /// </summary>
    public void AddCollectibleMultiplier(int multiplier) =>
        CollectibleMultiplier = CollectibleMultiplier == 1 ? multiplier : CollectibleMultiplier + multiplier;

    public void Reset()
    {
        powerUps.Clear();
        CollectibleMultiplier = 1;
        HandleDoubleChance = null;
    }

    /// <summary>
    /// An empty rule still counts as a rule: HasRule is true for these types and Add lists them, so
    /// HasPowerUp can find them later.
    /// </summary>
    static void ActsWhenScored(PowerUpPool pool) { }

    static Action<PowerUpPool> MultiplyCollectibles(PowerUpType type) =>
        pool => pool.AddCollectibleMultiplier(type.CollectibleMultiplier());

    void SpendDoubleChance(Answer answer)
    {
        model.OpenQuestion.HideAnswer(Answer.HideReasons.DoubleChance, answer);
        Remove(PowerUpType.DoubleChance);
    }
}
