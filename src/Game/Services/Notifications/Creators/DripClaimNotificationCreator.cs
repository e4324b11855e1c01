/*
 * Yields up to two reminders, one for each currency's next drip claim, provided that the store
 * setting allows them. A currency without a next claim date is passed over.
 */
namespace Brindlex.Services;

sealed class DripClaimNotificationCreator() : NotificationCreator("zd_gb_drip")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (!SettingStore.GetBool("zd_gb_drip.enable_notifications"))
            yield break;
        if (PurchaseDripHelper.HardCurrency.GetDripNextClaimDateTime() is { } gemsDue)
            yield return FromStore("gb_drip.claim_ready", gemsDue);
        if (PurchaseDripHelper.SoftCurrency.GetDripNextClaimDateTime() is { } coinsDue)
            yield return FromStore("zd_drip.claim_ready", coinsDue);
    }
}
