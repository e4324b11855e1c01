namespace Brindlex.Match;

/// <summary>The power-ups that are in play on the open clue.</summary>
public sealed class PowerUpPool(Logic model)
{
    readonly List<PowerUpType> powerUps = [];

    public int Size => powerUps.Count;
    public int CollectibleMultiplier { get; private set; } = 1;

    /// <summary>Takes a first wrong answer off the screen and spends the double chance.</summary>
    public Action<Answer>? HandleDoubleChance { get; private set; }

    public bool HasPowerUp(PowerUpType type) => powerUps.Contains(type);

    public List<PowerUpType> GetActiveType() => powerUps.IsEmpty() ? [PowerUpType.None] : [.. powerUps];

    public void Add(PowerUpType type)
    {
        switch (type)
        {
            case PowerUpType.Bomb:
                model.OpenQuestion.HideAnswer(Answer.HideReasons.Bomb);
                break;
            case PowerUpType.DoubleChance:
                HandleDoubleChance = SpendDoubleChance;
                break;
            case PowerUpType.ExtraTime:
                model.OpenQuestion.ExtendQuestionTime(SettingStore.GetFloat("powerup_extra_time_amount"));
                break;
            case PowerUpType.CollectibleDoubler or PowerUpType.CollectibleTripler or PowerUpType.CollectibleQuadrupler:
                AddCollectibleMultiplier(type.CollectibleMultiplier());
                break;
            case PowerUpType.NoPenalty or PowerUpType.QuestionPriceDoubler:
                // They act when the clue is scored.
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(type), type, "No rule says what this power-up does.");
        }
        powerUps.Add(type);
    }

    public void Remove(PowerUpType type) => powerUps.Remove(type);

    public void AddCollectibleMultiplier(int multiplier) =>
        CollectibleMultiplier = CollectibleMultiplier == 1 ? multiplier : CollectibleMultiplier + multiplier;

    public void Reset()
    {
        powerUps.Clear();
        CollectibleMultiplier = 1;
        HandleDoubleChance = null;
    }

    void SpendDoubleChance(Answer answer)
    {
        model.OpenQuestion.HideAnswer(Answer.HideReasons.DoubleChance, answer);
        Remove(PowerUpType.DoubleChance);
    }
}
