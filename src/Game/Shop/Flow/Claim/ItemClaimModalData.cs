namespace Brindlex.Shop;

public sealed record ItemClaimModalData(List<MailboxMessage> MailboxMessages)
{
    /// <inheritdoc cref="PurchaseFlowData.BeforeClaimItems"/>
    public Action<Action>? BeforeClaimItems { get; init; }
    public Action<Action>? BeforeVipClaim { get; init; }
    public VipDisplay? VipDisplay { get; init; }
    public PurchaseSource Source { get; init; }

    /// <summary>Takes the old tier, the new one, and what follows.</summary>
    public Action<int, int, Action?>? ShowVipTierModal { get; init; }

    /// <summary>The goods have flown; this closes the modal.</summary>
    public Action? OnComplete { get; init; }

    /// <summary>Runs last, after the VIP ladder if that opens.</summary>
    public Action? OnFlowComplete { get; init; }

    /// <summary>The mailbox's own record of a message, which a reload replaces. None once it is opened or undone.</summary>
    public static MailboxMessage? Waiting(MailboxMessage message) =>
        MailboxMessageStore.All.FirstOrDefault(unread => unread == message);
}
