/*
 * Asks the server for one player's decorations and passes on either the result or a failure. Fetch
 * keeps the request so that Cleanup can cancel it.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Social;

/// <summary>Loads what one player has equipped. It answers once, unless it is cleaned up before.</summary>
public sealed class PlayerDecorationsLoader(string facebookId)
{
    sealed record PlayerDecorationsPayload(
        [property: JsonPropertyName("facebook_id")] string? FacebookId,
        [property: JsonPropertyName("decorations")] PlayerDecoration? Decorations
    );

    ServerRequest? request;

    public void Fetch(Action<PlayerDecoration> onSuccess, Action onFailure) =>
        request = new ServerRequest(
            "PlayerDecorations",
            new { facebook_id = facebookId }
        ).Ask<PlayerDecorationsPayload>(
            "PlayerDecorationsLoadSuccess",
            answer =>
            {
                // A reply without an id, or with another player's, is a failure. The right id
                // without decorations is a success with empty ones.
                if (answer.Replied && answer.Reply.FacebookId == facebookId)
                    onSuccess(answer.Reply.Decorations ?? new PlayerDecoration());
                else
                    onFailure();
            }
        );

    /// <summary>
    /// Does nothing if Fetch has not been called.
    /// </summary>
    public void Cleanup() => request?.Cancel();
}
