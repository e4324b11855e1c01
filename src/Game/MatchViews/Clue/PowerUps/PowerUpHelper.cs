namespace Brindlex.MatchViews;

public static class PowerUpHelper
{
    /// <summary>What the use of one power-up means for the rest of its row.</summary>
    public static void UpdatePowerUpsOnUse(
        PowerUpView activatedPowerUp,
        IEnumerable<PowerUpView> allPowerUps,
        bool multiplePowerUpsAllowed
    )
    {
        foreach (var button in allPowerUps)
        {
            if (button != activatedPowerUp)
                button.UpdateImpulseDisplayCost(initialization: false);
            if (multiplePowerUpsAllowed ? button.Type == activatedPowerUp.Type : button != activatedPowerUp)
                button.Disable();
        }
    }
}
