namespace Brindlex.Match;

/// <summary>Copies of one collectible, and what earned them.</summary>
public readonly struct CollectibleReward(
    string subject,
    int level,
    int quantity,
    RewardSource source,
    List<PowerUpType>? powerUps = null
)
{
    public string Subject => subject;
    public int Level => level;
    public int Quantity => quantity;
    public RewardSource Source => source;

    /// <summary>Null when the subject is no collectible.</summary>
    public PlayerCollectible? PlayerCollectible { get; } = PlayerCollectibleStore.Get(subject, level);

    public List<PowerUpType> PowerUpUsed { get; } = powerUps ?? [PowerUpType.None];
}
