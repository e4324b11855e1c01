namespace Brindlex.Ui;

/// <summary>Marks a benefit of membership, and is there only for members.</summary>
public sealed class SubscriptionFlag() : Badge(TranslationStore.GetTranslation("subscription.flag"), Amber)
{
    public void UpdateSubscriptionStatus() => Active = PlayerSubscriptionHelper.Active;

    protected override void Started() => UpdateSubscriptionStatus();
}
