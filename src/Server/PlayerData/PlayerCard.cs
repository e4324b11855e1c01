namespace Brindlex.Server;

/// <summary>What players see of each other everywhere.</summary>
/// <param name="SocialId">None for an account without an identity in the Green Room.</param>
sealed record PlayerCard(string Name, string? SocialId, int Level, Dictionary<string, string?> Decorations);
