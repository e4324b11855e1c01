/*
 * Leads mail that grants goods to the screen on which it is claimed. Confirm registers the
 * callbacks before it charges or opens the till, so they are in place when the mail arrives. The
 * handlers end in ShowItemClaimModal or ShowSubscribedModal, and both pass through WhenStored,
 * which puts the screen off and counts it in claimsOnTheirWay. Once the screen may open, TakeOrder
 * joins the mail to the order that Confirm kept. Club gifts open no screen and only send a chat
 * line.
 */
using MessageTypes = Brindlex.Data.MailboxMessage.MessageTypes;

namespace Brindlex.Shop;

// From the mail that holds the goods to the screens on which they are claimed.
public sealed partial class PurchaseFlow
{
    /// <summary>Time for the till's animation and sound.</summary>
    public const double SecondsBeforePaidGoodsShow = 2.5;

    const string Identifier = nameof(PurchaseFlow);

    Dictionary<MessageTypes, Action<MailboxMessage>> registered = [];
    /// <summary>
    /// Counts screens put off by WhenStored, not messages. IsBusy reads it, so the till does not
    /// report "not for sale" while a claim is about to open.
    /// </summary>
    int claimsOnTheirWay;

    public void ShowItemClaimModal(List<MailboxMessage> messages, Action? bonusClaimAction = null)
    {
        // The first message alone sets the delay for the whole list: 2.5 seconds for Iap, none for
        // the other types.
        var delay = messages[0].MessageType == MessageTypes.Iap ? SecondsBeforePaidGoodsShow : 0;
        WhenStored(
            messages,
            delay,
            () =>
            {
                // Taken only now, when the screen really opens, so mail that was rolled back
                // leaves its order in place.
                var order = TakeOrder(messages);
                Audio.Play("purchaseSuccess");
                // On completion the order's own callback runs first, then the forced close, then
                // the log. Without an order the combined delegate just lacks its first part.
                modals.ShowNew(
                    new ItemClaimModal(),
                    (modal, close) =>
                        modal.Initialize(
                            new(messages)
                            {
                                BeforeClaimItems = order?.BeforeClaimItems,
                                BeforeVipClaim = order?.BeforeVipClaim,
                                OnComplete = Guarded.Of(
                                    order?.OnComplete + (Action)close(force: true).Invoke + LogClaim
                                ),
                                OnFlowComplete = bonusClaimAction,
                                ShowVipTierModal = ShowVipTierModal,
                                Source = order?.Source ?? PurchaseSource.Store,
                                VipDisplay = order?.VipDisplay,
                            }
                        )
                );
            }
        );

        // Logs once for each Iap message, so an offer of three goods is logged three times and a
        // soft currency purchase not at all.
        void LogClaim()
        {
            foreach (var message in messages.Where(message => message.MessageType == MessageTypes.Iap))
                Logger?.StorePurchaseIapAmountClaim(message);
        }
    }

    public void ShowRewardGeneratorGrantModalForIAPBonus(RewardGeneratorEventRewards rewards) =>
        modals.ShowRewardGeneratorGrantModal(rewards);

    public void ShowSubscribedModal(List<MailboxMessage> messages) =>
        WhenStored(
            messages,
            0,
            () =>
            {
                var order = TakeOrder(messages);
                modals.CloseAll();
                // Waiting gives null for mail that no longer waits, and OfType drops the nulls.
                // The query is lazy, so each message is checked just before its turn to be opened.
                foreach (var message in messages.Select(ItemClaimModalData.Waiting).OfType<MailboxMessage>())
                {
                    message.Open();
                    foreach (var reward in message.Rewards)
                        BrindlexLogger.SubscriptionRewardReceive(reward.Reference!, reward.Quantity);
                }
                Audio.Play("purchaseSuccess");
                modals.ShowNew(
                    new SubscriptionStartedModal(),
                    (modal, close) =>
                        modal.Initialize(
                            close(() => modals.ShowDecorationReceivedModal(order?.OnComplete), force: true),
                            messages,
                            null
                        )
                );
            }
        );

    /// <summary>Every member gets the gift by mail, but only its buyer announces it.</summary>
    public static void SendClubChat(MailboxMessage message)
    {
        var gift = message.CastData<ClubLtoReward>();
        if (gift.PurchaserId != Vesker.User.Id)
            return;
        // LtoName is itself a translation key, so it is translated before it goes into the
        // sentence.
        var text = TranslationStore.GetTranslation(
            "clubs.chat_club_lto_bought_message",
            gift.PurchaserName ?? Vesker.User.Name,
            TranslationStore.GetTranslation(gift.LtoName ?? "clubs.chat_default_lto_name")
        );
        ClubManager.SendClubChatMessage(new ChatMsg(Vesker.User, ChatMessageType.Info, text));
    }

    /// <summary>None for goods that were paid for earlier, and come late.</summary>
    PurchaseFlowData? TakeOrder(List<MailboxMessage> mail)
    {
        // Remove finds and deletes the order in one step, so a second claim for the same purchase
        // gets none and its callers fall back to their defaults.
        orders.Remove(mail[0].CastData<PurchaseMailboxData>().IapReference ?? "", out var order);
        return order;
    }

    /// <summary>
    /// Mail is announced inside the transaction that writes it. Its screen waits for the end of the frame, and does not
    /// open for mail that was rolled back.
    /// </summary>
    void WhenStored(List<MailboxMessage> messages, double delay, Action show)
    {
        // Raised at once rather than at the end of the frame, so that IsBusy already holds in the
        // time between.
        claimsOnTheirWay++;
        this.OnFrameEnd(() =>
            Schedule(
                delay,
                () =>
                {
                    // Lowered before the check below, because its early return would otherwise
                    // leave IsBusy true for good.
                    claimsOnTheirWay--;
                    // One message that no longer waits calls off the screen for the whole list.
                    if (messages.Any(message => ItemClaimModalData.Waiting(message) == null))
                        return;
                    modals.Close<TillModal>();
                    show();
                }
            )
        );
    }

    void RegisterMailboxCallbacks()
    {
        // Confirm comes here with each purchase. Keeping the first handler matters, as it holds
        // the messages of an offer that has only partly arrived.
        if (registered.Count > 0)
            return;
        var handler = new IapMessageHandler(
            ShowItemClaimModal,
            ShowSubscribedModal,
            ShowRewardGeneratorGrantModalForIAPBonus
        );
        registered = new()
        {
            [MessageTypes.Iap] = handler.Handle,
            [MessageTypes.ClubLtoReward] = SendClubChat,
            [MessageTypes.NoAdsLto] = handler.HandleNoAdsLto,
            [MessageTypes.IapDrip] = handler.HandleDrip,
            [MessageTypes.IapSubscription] = handler.HandleSubscription,
            [MessageTypes.SoftCurrencyPurchase] = message => ShowItemClaimModal([message]),
        };
        foreach (var (type, callback) in registered)
            MailboxMessageStore.RegisterCallback(type, Identifier, callback);
    }

    void UnregisterMailboxCallbacks()
    {
        foreach (var type in registered.Keys)
            MailboxMessageStore.UnregisterCallback(type, Identifier);
        // Emptied so that a later RegisterMailboxCallbacks does not take the callbacks for
        // registered.
        registered = [];
    }
}
