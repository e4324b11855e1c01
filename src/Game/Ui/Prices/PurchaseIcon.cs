namespace Brindlex.Ui;

/// <summary>The picture of a pack, which sparkles now and then.</summary>
public sealed class PurchaseIcon : Picture
{
    readonly Particles sparkles = new(Sparks.Glitter with { Rate = .8f });
    bool hasOwnPicture;

    public PurchaseIcon() => Add(sparkles);

    /// <param name="dynamicSprite">In place of the picture of what the pack holds.</param>
    public void Set(string purchaseReference, string? dynamicSprite = null)
    {
        hasOwnPicture = dynamicSprite != null;
        Path =
            dynamicSprite
            ?? ItemIcons.For(PurchaseStore.Get(purchaseReference)?.RewardReference?.RewardReference)
            ?? "gift";
        Grey = 0;
        sparkles.Active = true;
        sparkles.Emitting = true;
    }

    /// <summary>Only for a pack that was given a picture of its own.</summary>
    public void ToggleDesaturate(bool desaturated)
    {
        if (hasOwnPicture)
        {
            Grey = desaturated ? 1 : 0;
            sparkles.Active = !desaturated;
        }
    }
}
