namespace Brindlex.Ui;

/// <summary>What one challenge costs.</summary>
public sealed class HeartCost()
    : Amount(ItemIcons.For(ChallengeEnergyStore.ITEM_REFERENCE), $"{new ChallengeEnergyCharger().Cost.Amount}");
