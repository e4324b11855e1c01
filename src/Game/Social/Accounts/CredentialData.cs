namespace Brindlex.Social;

/// <summary>One way into the player's account.</summary>
public sealed record CredentialData(string CredentialId, DateTime TimeAdded, string PlayerName = "");
