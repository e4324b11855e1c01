/*
 * Holds a club read from JSON and answers questions about its boosters and goals.
 * PurchasedBoosterItems matches the purchases against ClubItemStore, BoostersOfType narrows the
 * result to one type, and the lookups for value and highest booster start from there. Nothing is
 * cached, so each call works it out anew.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>One club, as the server describes it.</summary>
public sealed class ClubDetails
{
    [JsonPropertyName("id")]
    public int Id { get; init; }

    [JsonPropertyName("name")]
    public string? Name { get; init; }

    [JsonPropertyName("icon")]
    public string? Icon { get; init; }

    [JsonPropertyName("xp")]
    public long Xp { get; init; }

    [JsonPropertyName("level")]
    public int Level { get; init; }

    [JsonPropertyName("capacity")]
    public int Capacity { get; init; }

    [JsonPropertyName("member_count")]
    public int MemberCount { get; init; }

    [JsonPropertyName("bank")]
    public ClubBank Bank
    {
        get;
        // An explicit null in the JSON would overwrite the initial value, so it becomes an empty
        // bank. The lists below do the same, and callers need no null checks.
        init => field = value ?? new();
    } = new();

    [JsonPropertyName("members")]
    public List<ClubMember> Members
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonPropertyName("purchases")]
    public List<ClubPurchase> Purchases
    {
        get;
        init => field = value ?? [];
    } = [];

    [JsonPropertyName("goal_progresses")]
    public List<ClubGoalProgress> GoalProgresses
    {
        get;
        init => field = value ?? [];
    } = [];

    /// <summary>
    /// A purchase entry with a count of 0 does not make its booster a bought one.
    /// </summary>
    public List<ClubItem> PurchasedBoosterItems() =>
        ClubItemStore.All(item =>
            item.IsBoost
            && Purchases.Exists(bought => bought.ClubItemReference == item.Reference && bought.Purchases > 0)
        );

    /// <summary>Each bought booster of the type counts once, however often it was bought.</summary>
    public float PurchasedBoosterValue(string boosterType) =>
        BoostersOfType(boosterType).Map(item => item.Value).SumInSinglePrecision();

    public ClubItem? HighestPurchasedBoosterReferenceOfType(string boosterType)
    {
        var boosters = BoostersOfType(boosterType);
        var highest = boosters.MaxOrDefault(item => item.UnlockLevel);
        // With unlock levels 3, 8 and 8 this gives the first item of level 8. Without boosters of
        // the type it gives null.
        return boosters.Find(item => item.UnlockLevel == highest);
    }

    public void UpdateGoalProgress(Dictionary<ClubProgressType, long> progresses)
    {
        // The amounts are increments, not totals. A type for which the club has no goal is passed
        // over.
        foreach (var (type, amount) in progresses)
        foreach (var goal in GoalProgresses.Filter(goal => goal.ClubGoalReference == type.AsReference()))
            goal.AddProgress(amount);
    }

    List<ClubItem> BoostersOfType(string boosterType) =>
        PurchasedBoosterItems().Filter(item => item.ItemType == boosterType);
}
