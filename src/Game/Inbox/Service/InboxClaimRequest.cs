using System.Text.Json.Serialization;

namespace Brindlex.Inbox;

/// <summary>Tells the service that the player has taken what some messages offer, and that those are done.</summary>
public sealed record InboxClaimRequest(
    [property: JsonPropertyName("inventory")] InventoryClaimRequestStatus? Inventory,
    [property: JsonPropertyName("inbox")] InboxClaimRequest.Messages Inbox
)
{
    public sealed record Messages([property: JsonPropertyName("message_ids")] string[] MessageIds);
}

/// <summary>The caller's own values, which are passed on as they are.</summary>
public sealed record InventoryClaimRequestStatus(
    [property: JsonPropertyName("token")] string? Token,
    [property: JsonPropertyName("updates")] Dictionary<string, Dictionary<string, object?>>? Updates
);

public sealed record InboxClaimResponse(
    [property: JsonPropertyName("inventory_update_successful")] bool InventoryUpdateSuccessful = false,
    [property: JsonPropertyName("inbox_update_successful")] bool InboxUpdateSuccessful = false,
    [property: JsonPropertyName("message")] string? Message = null
);
