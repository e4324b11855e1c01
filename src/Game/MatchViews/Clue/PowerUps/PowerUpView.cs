/*
 * Shows one power-up with its picture, price and state, or nothing when the slot is empty.
 * SetPowerUp resets all that the previous clue left behind and leaves the slot unusable until
 * EnableInteractivity. On use, Activate marks it as at work and AnimateSelf hides the price; the
 * picture then fades after its working time or flies off through FlyPowerUpTo. Both end in
 * Deactivate, while Disable also greys the picture.
 */
namespace Brindlex.MatchViews;

/// <summary>One slot of the power-up bar, filled anew for every clue.</summary>
public sealed class PowerUpView : PowerUpKey
{
    const float FADE_OUT_TIME = .75f,
        FlightDelay = .2f,
        FlightSeconds = .5f;

    static readonly PowerUpType[] SoundlessPowerups = PowerUpKind.TypesWhere(kind => kind.Soundless);
    static readonly Skin socket = Kit.Well with { Radius = Corners.Oval };

    // Solid, as it lies half over the picture.
    static readonly ChipStyle factor = Ui.Tag.Dark with
    {
        Skin = new() { Fill = Kit.Night, Radius = Corners.Pill },
        Text = .54f,
    };

    readonly Tag multiplier = new("")
    {
        Style = factor,
        Place = FromBottomRight(-16, -2, 34, 28),
        Active = false,
    };
    readonly Box hollow = new() { Skin = socket, Place = TopCentre(13, 56, 56) };
    GamePowerUp.UsageContext usageContext;
    Lift? flight;
    /// <summary>
    /// True from SetPowerUp until the power-up is used, disabled or locked. EnableInteractivity
    /// goes by it, so enabling the whole bar does not revive a spent slot.
    /// </summary>
    bool offered;

    public PowerUpView()
    {
        Front.Add(hollow).ToBack();
        Token.Add(multiplier);
        Free.Place = At(-4, -17, 70, 34);
        Free.Pivot = (0, .5f);
    }

    public GamePowerUp? GamePowerUp { get; private set; }
    public PowerUpType Type => GamePowerUp?.PowerUp.Type ?? PowerUpType.None;
    /// <summary>
    /// Depends on the usage context given to SetPowerUp; an empty slot costs 0.
    /// </summary>
    public int UseCost => GamePowerUp?.Cost(usageContext) ?? 0;

    public void SetPowerUp(GamePowerUp? powerUp, GamePowerUp.UsageContext context)
    {
        // A leftover fade would otherwise make the new picture transparent and then call
        // Deactivate on the new power-up.
        Token.CancelTweens();
        flight?.End();
        GamePowerUp = powerUp;
        usageContext = context;
        offered = powerUp != null;
        Active = powerUp != null;
        Token.Offset = 0;
        Token.Scale = 1;
        Token.Alpha = 1;
        hollow.Active = true;
        Icon = Type.Icon();
        Text = powerUp == null ? "" : Type.Name();
        multiplier.Text = TextFormatter.LeadingCount(Type.CollectibleMultiplier(), false);
        // A factor of 1 says nothing, so the tag shows from 2 upwards.
        multiplier.Active = Type.CollectibleMultiplier() > 1;
        AtWork = false;
        DisabledStyle = null;
        Usable = false;
        SetGrey(false);
        // Comes last, as it reads the power-up and context set above.
        UpdateImpulseDisplayCost(initialization: true);
    }

    /// <param name="initialization">Also decides whether there is a price to show.</param>
    public void UpdateImpulseDisplayCost(bool initialization)
    {
        if (GamePowerUp is not { } powerUp)
            return;
        var free = powerUp.IsFreeImpulsePurchase(usageContext);
        // A waived price shows what it would have cost: with an old cost of 30, the slot shows 30
        // as waived.
        var amount = free ? powerUp.OldCostForFreeImpulsePurchase(usageContext) : UseCost;
        Price.Show(TextFormatter.Cash(amount), waived: free);
        Price.TooDear = !powerUp.CanAfford(usageContext, Vesker.User);
        // Decided only at the start, so that a later refresh does not bring back a price that
        // HidePrice took away. The free flag below follows it for the same reason.
        if (initialization)
            Price.Active = amount > 0 || free;
        Free.Text = TranslationStore.GetTranslation("free");
        Free.Active = free && Price.Active;
    }

    public void EnableInteractivity() => Usable = offered;

    public void DisableInteractivity() => Usable = false;

    /// <summary>It is at work on this clue.</summary>
    public void Activate()
    {
        offered = false;
        Usable = false;
        AtWork = true;
        // Undoes the grey that the row update may have put on this same slot just before.
        SetGrey(false);
        if (!SoundlessPowerups.Contains(Type))
            Audio.Play("powerup" + Type);
    }

    /// <summary>Its work is done; its picture may still fly.</summary>
    public void Deactivate()
    {
        offered = false;
        Usable = false;
        AtWork = false;
    }

    public void Disable()
    {
        Deactivate();
        SetGrey(true);
    }

    /// <summary>
    /// Overwrites the picture and the name, which return only with the next SetPowerUp.
    /// </summary>
    public void Lock()
    {
        Icon = Glyph.Lock;
        Text = TranslationStore.GetTranslation("powerups.locked");
        hollow.Active = false;
        HidePrice();
        Disable();
    }

    public void AnimateSelf()
    {
        HidePrice();
        // The fade starts half a second before the time is up: with 10 seconds it begins at 9.5
        // and ends at 10.25. A kind without a time keeps its picture here.
        if (PowerUpKind.Of(Type).SecondsAtWork is { } seconds)
            FadeAway(seconds() - .5f);
    }

    public void FlyPowerUpTo(Node target, Action? after)
    {
        flight?.End();
        // Raises the picture to another sorting layer for the flight; the lift is ended by the
        // next flight, the next SetPowerUp or when this view is deactivated.
        flight = Token.Lift(SortingLayer.Default, 1, touchable: false);
        Token.Pulse(1.35f, FlightDelay * 2);
        Token
            .ShiftTo(Token.LocalPositionOf(target) - Token.LocalPosition, FlightSeconds, Ease.OutExpo)
            .After(FlightDelay)
            .Then(after);
        // The picture sets off after .2 seconds and arrives at .7, when the callback runs and the
        // fade begins; it is gone at 1.45.
        FadeAway(FlightDelay + FlightSeconds);
    }

    protected override void Deactivated() => flight?.End();

    void FadeAway(float delay) => Token.FadeTo(0, FADE_OUT_TIME, Ease.OutExpo).After(delay).Then(Deactivate);

    void HidePrice() => Price.Active = Free.Active = false;

    void SetGrey(bool grey)
    {
        foreach (var box in Token.FindAll<Box>())
            box.Grey = grey ? .85f : 0;
    }
}
