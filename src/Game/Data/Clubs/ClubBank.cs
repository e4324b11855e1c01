/*
 * Keeps a club's cash against its capacity, and answers whether an amount can be paid or still
 * fits.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>Both amounts are club cash.</summary>
public sealed class ClubBank
{
    [JsonPropertyName("cash")]
    public long Cash { get; set; }

    [JsonPropertyName("capacity")]
    public long Capacity { get; set; }

    [JsonIgnore]
    public long RemainingCapacity => Capacity - Cash;

    [JsonIgnore]
    public bool IsFull => Cash >= Capacity;

    public bool CanAfford(long amount) => Cash >= amount;

    public bool HasCapacity(long amount) => RemainingCapacity >= amount;

    /// <summary>
    /// What goes over the capacity is dropped: 90 of 100 plus 20 gives 100.
    /// </summary>
    public void Donate(long amount) => Cash = Math.Min(Cash + amount, Capacity);

    public void SetAsFull() => Cash = Capacity;

    public void IncreaseCapacity(int amount) => Capacity += amount;

    /// <summary>
    /// The sign of the amount does not matter, and cash stops at 0: 30 less 50 leaves 0.
    /// </summary>
    public void DeductCash(long amount) => Cash = Math.Max(0, Cash - Math.Abs(amount));
}
