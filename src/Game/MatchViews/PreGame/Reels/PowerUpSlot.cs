/*
 * Runs one reel through its states: locked, spinning, slowing down and revealed.
 * StartSlotAnimation sets the drum turning, AnimatePowerupReveal tells it to stop on
 * ResultPowerUpType, and OnRevealAnimationComplete shows the texts and reports to the owner.
 * ResultPowerUpType must thus be set before the reveal begins. One button serves both to open a
 * locked slot and to spin an open one again, and SetLocked changes its look to match.
 */
namespace Brindlex.MatchViews;

/// <summary>One reel of the machine, with its lock, the name of what it shows and its button.</summary>
public sealed partial class PowerUpSlot : Node
{
    readonly ReelDrum drum;
    readonly Node lockPanel,
        padlock,
        window;
    readonly Particles sparks;
    readonly ZText name,
        description;
    readonly ZButton infoButton,
        respinButton;
    readonly Price cost;
    readonly Glyph sign;
    readonly Badge freeFlag;
    readonly Tag multiplier;
    Action<PowerUpSlot> revealed = null!;
    /// <summary>
    /// With PowerUpRevealed, revealing tells the states apart: both false while the reel spins
    /// freely, revealing alone true while it slows down. It stays true after the stop, until the
    /// next spin.
    /// </summary>
    bool respinningEnabled,
        revealing;

    public int SlotIndex { get; }
    public PowerUpType ResultPowerUpType { get; set; }
    public bool Locked { get; private set; }

    /// <summary>It is not spinning.</summary>
    public bool PowerUpRevealed { get; private set; } = true;

    /// <summary>It spins, and has not yet been told to stop.</summary>
    public bool AwaitsReveal => !PowerUpRevealed && !revealing;

    /// <summary>What began the last reveal: "auto", "tap", "respin" or "unlock".</summary>
    public string RevealMethod { get; private set; } = "";

    /// <param name="shuffle">Is given the slot's index, and says whether the spin was paid for.</param>
    public void Initialize(
        bool respinEnabled,
        bool locked,
        Func<int, PowerUpType> randomType,
        Func<int, bool> shuffle,
        Action<int> showInfo,
        Action<PowerUpSlot> onRevealed
    )
    {
        respinningEnabled = respinEnabled;
        revealed = onRevealed;
        lockPanel.Active = locked;
        SetLocked(locked);
        drum.Initialize(() => randomType(SlotIndex));
        infoButton.SetAction(showInfo, SlotIndex);
        // The callback does the paying and says whether it succeeded. A slot whose spin was not
        // paid for stays locked.
        respinButton.SetAction(() =>
        {
            // Open, it has another price: Enter, pressed once more, should not pay that.
            if (Locked)
                Input.Cursor.Chosen = null;
            if (shuffle(SlotIndex) && Locked)
                Unlock();
        });
        // An open slot gets its texts when its reel stops. A locked one has no reel running at the
        // start, so its texts are written here.
        if (!locked)
            return;
        name.Text = TranslationStore.GetTranslation("powerups.locked");
        if (!respinEnabled)
            description.Text = TranslationStore.GetTranslation(
                "powerup_slots.opens_at",
                SettingStore.GetInt("min_level_to_respin_powerups")
            );
    }

    /// <summary>
    /// Under 1 the price counts as free, and the base price is shown as waived. A base of 20 with a
    /// final cost of 0 shows 20 and the flag; with a final cost of 10 it shows 10 and no flag.
    /// </summary>
    public void RefreshCost(ICost price)
    {
        freeFlag.Active = price.FinalCost < 1;
        cost.Show(TextFormatter.Cash(freeFlag.Active ? price.BaseCost : price.FinalCost), waived: freeFlag.Active);
    }

    public void SetRespinButtonActive()
    {
        // Called after each full stop of the machine, so a button that is already there must not
        // make its entrance again.
        if (respinningEnabled && !respinButton.Active)
            respinButton.Appear();
    }

    public void SetRespinButtonInteractable(bool interactable)
    {
        respinButton.Usable = interactable;
        cost.Color = sign.Tint = interactable ? respinButton.Style!.Text : Kit.Disabled.Text;
    }

    public void StartSlotAnimation()
    {
        PowerUpRevealed = false;
        revealing = false;
        name.Text = "";
        description.Text = "";
        multiplier.Active = false;
        drum.Spin();
        Audio.Play("categoryShuffle");
    }

    /// <param name="seconds">How long it takes to slow down.</param>
    public void AnimatePowerupReveal(string method, float seconds)
    {
        RevealMethod = method;
        // From here AwaitsReveal is false, which keeps a second reveal from stopping the drum
        // again while it slows down.
        revealing = true;
        drum.Stop(ResultPowerUpType, seconds, OnRevealAnimationComplete);
    }

    void OnRevealAnimationComplete()
    {
        // Must be set before the callback at the end: the owner then asks whether all reels are
        // revealed, and would otherwise not count this one.
        PowerUpRevealed = true;
        name.Text = ResultPowerUpType.Name();
        description.Text = ResultPowerUpType.Description();
        multiplier.Text = TextFormatter.LeadingCount(ResultPowerUpType.CollectibleMultiplier(), space: false);
        // LeadingCount may give an empty text; the tag then stays hidden, as StartSlotAnimation
        // left it.
        if (multiplier.Text != "")
            multiplier.Appear();
        name.Appear();
        window.Pulse(1.05f);
        sparks.Burst(14);
        revealed(this);
    }

    void SetLocked(bool locked)
    {
        Locked = locked;
        infoButton.Active = !locked;
        (respinButton.Style, sign.Path) = locked ? (Kit.Premium, Glyph.Lock) : (Kit.Secondary, Glyph.Spin);
        // The colours of price and sign come from the button's style, so they are set again after
        // a change of style, with the usability left as it was.
        SetRespinButtonInteractable(respinButton.Usable);
    }

    /// <summary>
    /// The slot counts as open at once, while the shutter follows for show: the padlock shakes, the
    /// panel moves off by its own height, and only then is it switched off.
    /// </summary>
    void Unlock()
    {
        SetLocked(false);
        padlock.Shake();
        lockPanel.ShiftTo((0, lockPanel.Height), .3f, Ease.InQuad).After(.25f).Then(() => lockPanel.Active = false);
    }
}
