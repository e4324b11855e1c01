using System.Collections;

namespace Brindlex.Shop;

/// <summary>Flies claimed goods into the top bar, one after another. What has no counter there stays where it is.</summary>
public sealed class ItemClaimFlow(IReadOnlyList<IClaimedItem> claimableItems, ObjectShower objectShower)
{
    static readonly string[] FlightOrder =
    [
        Item.HARD_CURRENCY,
        Item.SOFT_CURRENCY,
        Item.REGULAR_SPINNER_TOKEN,
        Item.PREMIUM_SPINNER_TOKEN,
        ChallengeEnergyStore.ITEM_REFERENCE,
    ];

    /// <summary>A routine. The counters stay lifted until the shower is reset.</summary>
    public IEnumerator Fly()
    {
        foreach (var row in claimableItems)
        {
            // The hearts' pill is switched on by the bar's mode, which lifting it alone would undo at the reset.
            var counter =
                row.ItemReference == ChallengeEnergyStore.ITEM_REFERENCE
                    ? TopBarPro.Instance
                    : TopBarPro.GetShowableObject(row.ItemReference);
            if (counter != null)
                objectShower.Add(new(counter, Interactable: false));
        }
        objectShower.Show();

        foreach (var row in FlightOrder.SelectMany(item => claimableItems.Where(row => row.ItemReference == item)))
        {
            var isHearts = row.ItemReference == ChallengeEnergyStore.ITEM_REFERENCE;
            yield return Wait.ForCallback(landed => row.SendUpToTopBar(revertTopBarStateAfter: !isHearts, landed));
            if (isHearts)
                TopBarPro.ActivateAndLockNormalMode()();
        }
    }
}
