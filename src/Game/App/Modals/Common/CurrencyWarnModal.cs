/*
 * Tells the player that a currency is short and, where a store action is given, offers the way
 * there. The constructor builds both a store button and an OK button, and OnOpen shows one of them
 * according to what Initialize stored. Initialize therefore has to run before OnOpen.
 */
namespace Brindlex.App;

public sealed record CurrencyWarnModalData
{
    /// <summary>The currency that is short.</summary>
    public string CurrencyItemReference { get; init; } = "";

    /// <summary>Names what cannot be afforded.</summary>
    public Translateable Description { get; init; }

    /// <summary>Objects of the scene that lie above the modal.</summary>
    public List<ShowableObject>? ObjectsToShow { get; init; }
}

/// <summary>Not enough coins, gems or the like.</summary>
public sealed class CurrencyWarnModal : Modal
{
    readonly NoticeBox box;
    readonly Picture currencyIcon;
    /// <summary>
    /// The store and OK buttons fill the same place and both answer to Enter, so they must not be
    /// active together.
    /// </summary>
    readonly ZButton storeButton,
        okButton,
        closeButton;
    CurrencyWarnModalData data = new();
    IModalCloseAction? storeAction;
    IModalCloseAction closeAction = null!;

    public CurrencyWarnModal() =>
        Content.Children = [
            box = new NoticeBox(HostMood.Sorry)
            {
                Pictures = [currencyIcon = new() { Place = Centre(108, 108) }],
                Children =
                [
                    storeButton = new GoldZButton(TranslationStore.GetTranslation("currency_warn_modal.store"))
                    {
                        Place = NoticeBox.ButtonAt(),
                        Components = [new Shortcut(Key.Enter)],
                    },
                    okButton = NoticeBox.MainButton("ok"),
                    closeButton = IconButton.Close(),
                ],
            },
        ];

    public override string OpeningSound => FailureSound;
    public override bool HideWhenOtherModalShowsOnTop => true;

    /// <param name="storeAction">None where there is no store to go to.</param>
    public void Initialize(CurrencyWarnModalData data, IModalCloseAction? storeAction, IModalCloseAction closeAction)
    {
        this.data = data;
        this.storeAction = storeAction;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        currencyIcon.Path = ItemIcons.For(data.CurrencyItemReference);
        // Soft and hard currency have titles of their own; another reference, the default empty
        // one included, gets the general title.
        box.Title.Text = data.CurrencyItemReference switch
        {
            Item.SOFT_CURRENCY => TranslationStore.GetTranslation("currency_warn_modal.title.soft_currency"),
            Item.HARD_CURRENCY => TranslationStore.GetTranslation("currency_warn_modal.title.hard_currency"),
            _ => TranslationStore.GetTranslation("currency_warn_modal.title"),
        };
        box.Text = data.Description.Translate();
        // These two conditions are opposites, so just one button holds the row: with a store
        // action the store button, with null the OK button.
        storeButton.Active = storeAction != null;
        okButton.Active = storeAction == null;
        if (storeAction != null)
            Bind(storeButton, storeAction);
        // OK and the corner button share one action, so a player who is offered the store can
        // still leave by the corner.
        Bind(okButton, closeAction);
        Bind(closeButton, closeAction);
    }
}
