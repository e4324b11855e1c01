using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <param name="RewardAmount">0 for the notice of a sign-up.</param>
public sealed record SweepstakesMailboxMessageData(
    [property: JsonPropertyName("reward_amount")] long RewardAmount,
    [property: JsonPropertyName("message_body_translation_key")] string? MessageBodyTranslationKey
);
