namespace Brindlex.Shop;

/// <summary>A view of the player's VIP tier that the points of a purchase can fly into.</summary>
public abstract class VipDisplay : Box
{
    protected static readonly Skin Strip = ShopTint.Vip.Tile();

    protected VipDisplay() => LevelDisplay = Add(new VipTierCardHolder { Place = At(16, 12, 84, 59) });

    public Node TweenTarget => LevelDisplay;
    public int DisplayLevel => LevelDisplay.DisplayLevel;

    protected VipTierCardHolder LevelDisplay { get; }

    public abstract void UpdateXp(Action onComplete);

    /// <summary>Only a sign: it is the whole strip that is pressed.</summary>
    protected static Node InfoSign()
    {
        var sign = IconButton.Info(FromRight(12, 18, 46, 46));
        sign.Touchable = false;
        return sign;
    }
}
