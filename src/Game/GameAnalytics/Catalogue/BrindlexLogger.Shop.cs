/*
 * Reports what happens around offers, the full store, the mini store shown during play, the
 * subscription popups and the spinner. Public methods mostly pick an event type and leave the
 * common fields to a helper: SendForChoices for offers, SendMiniStore for the mini store,
 * SendSubscription for popups and SpinnerInventory for token counts. The two purchase button
 * methods also write Held.IapSourceSink, which WithSpender reads when the dollar purchase is
 * reported, so they have to run before that purchase starts. Spending and rewards go through
 * Debit, Credit or Transaction rather than SendUi.
 */
namespace Brindlex.GameAnalytics;

// Offers, the store, the subscription and the spinner.
public static partial class BrindlexLogger
{
    /// <summary>
    /// Used both as the source_sink of the mini store's records and as the held source of a
    /// purchase begun there, so that the two can be matched.
    /// </summary>
    const string MiniStore = "mini_store";

    /// <summary>
    /// Sends one record for each choice, all under the same offer name and told apart by
    /// iap_reference. The inner Offer has to be resolved already, and an offer without choices
    /// sends nothing. The expiry travels in receive_type.
    /// </summary>
    public static void OfferStarted(PlayerOffer offer) =>
        Safely(() =>
        {
            foreach (var choice in offer.Offer!.OfferChoices)
                Send(
                    "lto",
                    "lto_receive",
                    ("name", offer.OfferReference),
                    ("iap_reference", choice.PurchaseReference),
                    ("receive_type", LoggedTime(offer.ExpiresAt))
                );
        });

    /// <summary>
    /// The lambda ignores the choice, so all records of one modal share the offer's reference as
    /// their name.
    /// </summary>
    public static void OfferModalShown(Offer offer) => SendForChoices("lto_modal_appear", offer, _ => offer.Reference);

    public static void OfferModalDismiss(Offer offer) =>
        SendForChoices("lto_modal_dismiss", offer, _ => offer.Reference);

    /// <summary>
    /// Here the name is the choice's own reference, unlike in the modal events, because the
    /// selector is given each choice in turn.
    /// </summary>
    public static void OfferShownInStore(Offer offer) =>
        SendForChoices("lto_store_appear", offer, choice => choice.Reference);

    /// <summary>
    /// Sends one UI record per choice and asks the selector for the name each time. The loop and
    /// the selector both run inside Safely.
    /// </summary>
    static void SendForChoices(string type, Offer offer, Func<OfferChoice, string> name) =>
        Safely(() =>
        {
            foreach (var choice in offer.OfferChoices)
                SendUi(type, ("name", name(choice)), ("iap_reference", choice.PurchaseReference));
        });

    /// <summary>
    /// Reports only the choice that was clicked. A choice that is not linked to an offer is still
    /// reported, with a null name.
    /// </summary>
    public static void OfferModalButtonClickChoice(OfferChoice choice) =>
        Safely(() =>
            SendUi("lto_modal_click", ("name", choice.Offer?.Reference), ("iap_reference", choice.PurchaseReference))
        );

    public static void SetLtoLobbyButtonClick() => SendUi("set_lto_button_click");

    public static void SetLtoOfferClick(string purchase, string choice) =>
        SendUi("set_lto_click", ("iap_reference", purchase), ("name", choice));

    /// <summary>
    /// Two different references are sent: RewardReference is the item that is credited, while
    /// Reference names the reward itself in the name field.
    /// </summary>
    public static void SetLtoRewardReceive(Reward reward, int tier) =>
        Safely(() =>
            Credit(
                    "set_lto_reward_receive",
                    reward.RewardReference,
                    reward.Quantity,
                    "set_lto",
                    ("name", reward.Reference),
                    ("tier", tier)
                )
                .Dispatch()
        );

    public static void StoreProductClick(string purchase, string? choice) =>
        SendUi("product_click", ("item", purchase), ("name", choice), ("source_sink", "store"));

    /// <summary>
    /// Unlike a click on the product, this one remembers where the purchase began. The source is
    /// held because the later purchase records are built from IapData, which is not given it here;
    /// Iap clears it once the purchase has been reported.
    /// </summary>
    public static void StoreProductPurchaseButtonClick(string purchase, string? choice, string source)
    {
        Held.IapSourceSink = source;
        SendUi("product_purchase_button_click", ("item", purchase), ("name", choice), ("source_sink", source));
    }

    public static void StoreProductPurchaseCancelButtonClick(string purchase) =>
        SendUi("product_purchase_cancel_button_click", ("item", purchase), ("source_sink", "store"));

    /// <summary>
    /// Takes the whole stage and sends its reference, or null without a stage. It sends its own
    /// field list instead of using SendMiniStore, so this record has no source_sink.
    /// </summary>
    public static void ImpulsePurchaseModalShown(Logic? model, Stage? stage, StorePurchaseContext context) =>
        Safely(() =>
            SendUi(
                "mini_store_appear",
                ("location", Snake(context)),
                ("game_id", Held.GameId),
                ("stage_reference", stage?.Reference),
                ("round_reference", GetRoundReferenceForStorePurchase(context, model))
            )
        );

    /// <summary>
    /// The record starts with the fields of this click, and SendMiniStore adds stage, source, round
    /// and location before dispatching it. The Event call is an argument, so it is evaluated before
    /// Safely is entered.
    /// </summary>
    public static void ImpulseStoreProductClick(
        Logic? model,
        string purchase,
        string? choice,
        StorePurchaseContext context,
        string? stage
    ) =>
        SendMiniStore(
            Event("ui", "mini_store_product_click", ("game_id", Held.GameId), ("item", purchase), ("name", choice)),
            model,
            context,
            stage
        );

    /// <summary>
    /// Holds mini_store as the source before anything is sent, so that a dollar purchase which
    /// follows is credited to the mini store and not to the default, store.
    /// </summary>
    public static void ImpulseStoreProductPurchaseButtonClick(
        Logic? model,
        string purchase,
        string? choice,
        StorePurchaseContext context,
        string? stage
    )
    {
        Held.IapSourceSink = MiniStore;
        SendMiniStore(
            Event(
                "ui",
                "mini_store_product_purchase_button_click",
                ("game_id", Held.GameId),
                ("item", purchase),
                ("name", choice)
            ),
            model,
            context,
            stage
        );
    }

    /// <summary>
    /// Has no name field, since the caller passes only the purchase and not the choice.
    /// </summary>
    public static void ImpulseStoreProductPurchaseCancelButtonClick(
        Logic? model,
        string purchase,
        StorePurchaseContext context,
        string? stage
    ) =>
        SendMiniStore(
            Event(
                "ui",
                "mini_store_product_purchase_cancel_button_click",
                ("game_id", Held.GameId),
                ("item", purchase)
            ),
            model,
            context,
            stage
        );

    /// <summary>
    /// Completes and dispatches a mini store record. The round reference depends on the context as
    /// well as on the model, so both must describe the moment of the click. Context is sent in the
    /// form that Snake gives it.
    /// </summary>
    static void SendMiniStore(BrindlexLog log, Logic? model, StorePurchaseContext context, string? stage) =>
        Safely(() =>
            log.With(
                    ("stage_reference", stage),
                    ("source_sink", MiniStore),
                    ("round_reference", GetRoundReferenceForStorePurchase(context, model)),
                    ("location", Snake(context))
                )
                .Dispatch()
        );

    /// <summary>
    /// Reports a purchase paid with an in-game item. The event type is built from the item
    /// received, so a reward item called power would give convert_to_power. A purchase without a
    /// reward reference sends nothing.
    /// </summary>
    public static void PurchaseSpend(Purchase purchase) =>
        Safely(() =>
        {
            if (purchase.RewardReference is { } reward)
                Debit(
                        $"convert_to_{reward.RewardReference}",
                        purchase.InputItemReference,
                        purchase.Cost,
                        purchase.Reference
                    )
                    .Dispatch();
        });

    public static void NotEnoughGoldBarsPopUpShown(string purchase) =>
        SendUi("no_hard_currency_at_store_popup_appear", ("item", purchase));

    public static void ChallengeEnergyRefillButtonClick() =>
        SendUi("challenge_energy_refill_button_click", ("source", "store"), ("item", "refill"));

    public static void SubscriptionPopupAppear(bool inLobby) => SendSubscription("subscription_popup_appear", inLobby);

    public static void SubscriptionSubscribeClick(bool inLobby) => SendSubscription("subscribe_click", inLobby);

    public static void SubscriptionFreeTrialClick(bool inLobby) => SendSubscription("free_trial_start_click", inLobby);

    public static void SubscriptionFreeTrialNoThanksClick(bool inLobby) =>
        SendSubscription("free_trial_no_thanks_click", inLobby);

    public static void SubscriptionBannerClick() => SendUi("subscription_banner_click");

    /// <summary>
    /// Turns the flag into the location text, so that the four popup events use the same two
    /// values, lobby and match.
    /// </summary>
    static void SendSubscription(string type, bool inLobby) => SendUi(type, ("location", inLobby ? "lobby" : "match"));

    /// <summary>
    /// Token counts are read at the moment of the call, so they show what the player holds on
    /// entering.
    /// </summary>
    public static void SpinnerScreenEnter() =>
        Safely(() => new BrindlexLog("ui", "spinner_screen_enter", SpinnerInventory()).Dispatch());

    public static void SpinnerPurchaseScreenAppear(string item) =>
        Safely(() =>
            new BrindlexLog("ui", "spinner_currency_purchase_screen_appear", SpinnerInventory())
                .EventData("type", item)
                .Dispatch()
        );

    /// <summary>
    /// The inventory is read when this runs, so whether it includes the spend depends on the caller
    /// having already taken the tokens. The spinner is passed as the other side of the transaction.
    /// </summary>
    public static void SpinnerCurrencySpend(int tokens, string tokenItem, string spinner) =>
        Safely(() =>
            Transaction("spinner_currency_spend", tokenItem, tokens, spinner, isCredit: false, SpinnerInventory())
        );

    /// <summary>
    /// Premium is tested first, so a spin that is both premium and free counts as spinner_premium.
    /// Free only separates the two regular sources.
    /// </summary>
    public static void SpinnerRewardReceive(Reward prize, bool premium, bool free) =>
        Safely(() =>
            Credit(
                    "spinner_reward_receive",
                    prize.RewardReference,
                    prize.Quantity,
                    premium ? "spinner_premium"
                        : free ? "spinner_regular_free"
                        : "spinner_regular_paid"
                )
                .Dispatch()
        );

    /// <summary>
    /// Builds a new dictionary on each call, so one record's extra fields cannot end up in
    /// another's.
    /// </summary>
    static Dictionary<string, object?> SpinnerInventory() =>
        new()
        {
            ["spinner_currency_regular"] = QuantityOf(Item.REGULAR_SPINNER_TOKEN),
            ["spinner_currency_premium"] = QuantityOf(Item.PREMIUM_SPINNER_TOKEN),
        };

    /// <summary>
    /// A player who has no entry for the item counts as holding 0, so the inventory fields are
    /// numbers and not null.
    /// </summary>
    static long QuantityOf(string item) => PlayerItemStore.Get(item)?.Quantity ?? 0;
}
