/*
 * Offers one donation size as a toggle, with a heap of coins above the coin amount and its worth
 * in club cash. The constructor builds the parts, and Initialize then supplies the amounts, the
 * group and the action. ApplyLook draws everything that depends on being selected. The entry only
 * reports its selection and sends no donation itself.
 */
namespace Brindlex.Clubs;

/// <summary>One size of donation: so many coins become so much club cash.</summary>
public sealed class ClubDonationEntry : ZToggle
{
    const float ScaleOnSelected = 1.06f;

    static readonly Skin plain = Kit.Frame with { Fill = new(0x8855AD, 0x6B388E), Radius = 28, Lip = new(8, 0x2A0E3E) };
    /// <summary>
    /// Must stay below plain: static initializers run in textual order, and this one copies that
    /// skin.
    /// </summary>
    static readonly Skin chosen = Kit.Lit(plain with { Fill = Kit.CreamFill, Lip = new(8, 0xC99A72) });

    readonly ZText softCurrencyAmount;
    readonly Glyph arrow;
    readonly Amount clubCurrencyAmount;
    readonly Mark selectedMark;

    /// <param name="coins">How many lie in its heap.</param>
    public ClubDonationEntry(int coins)
    {
        Place = Centre(156, 252);
        Animates = false;
        Children =
        [
            new Heap("coin", coins)
            {
                // The third argument falls as the heap grows: 80 for one coin, 68 for two or
                // three, 52 from four upwards.
                Place = Heap.Standing(
                    78,
                    104,
                    coins == 1 ? 80
                        : coins < 4 ? 68
                        : 52
                ),
            },
            Animator = new ItemAnimator("coin")
            {
                Place = TopCentre(24, 76, 76),
                TweenTime = .5f,
                StaticIcon = { Active = false },
            },
            softCurrencyAmount = new ZText("", 38, font: Face.Display) { Place = Across(108, 44, 6) },
            arrow = new Glyph(Glyph.Down) { Place = TopCentre(149, 24, 24) },
            new Box
            {
                Skin = Kit.Well with { Fill = Kit.Plum8 },
                Place = At(12, 178, 132, 54),
                Children = [clubCurrencyAmount = new Amount(ClubLook.Cash, "") { Place = Centre(38, 38) }],
            },
            selectedMark = new Mark { Place = FromRight(-10, -14, 42, 42) },
        ];
        // Comes after Children is set, because ApplyLook uses the text, arrow and mark created
        // there.
        ApplyLook();
    }

    public ItemAnimator Animator { get; }

    /// <summary>
    /// Call it once per entry, since each call adds another click handler and the sound would play
    /// again for each.
    /// </summary>
    public void Initialize(int softCurrency, Action onSelectAction, ToggleGroup toggleGroup)
    {
        Group = toggleGroup;
        softCurrencyAmount.Text = TextFormatter.Cash(softCurrency);
        clubCurrencyAmount.Text = TextFormatter.Cash(ClubShopStore.EquivalentClubCashForSoftCurrency(softCurrency));
        Clicked += () => Audio.Play("toggle");
        SetAction(isSelected =>
        {
            // The action also hears of deselection, which is ignored, so switching entries calls
            // only the newly chosen one's onSelectAction.
            if (isSelected)
                onSelectAction();
        });
    }

    public void EnableToggle()
    {
        Usable = true;
        Alpha = 1;
    }

    public void DisableToggle()
    {
        Usable = false;
        // Clears the selection too, so that an entry which cannot be used does not remain the
        // chosen one.
        IsToggled = false;
        Alpha = .5f;
    }

    protected override void ApplyLook()
    {
        Skin = IsToggled ? chosen : plain;
        Scale = IsToggled ? ScaleOnSelected : 1;
        softCurrencyAmount.Color = IsToggled ? Kit.Ink : Kit.Cream;
        // Takes the colour just given to the text, so the line above must run first.
        arrow.Tint = softCurrencyAmount.Color;
        selectedMark.Active = IsToggled;
    }
}
