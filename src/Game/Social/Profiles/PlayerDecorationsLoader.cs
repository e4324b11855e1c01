using System.Text.Json.Serialization;

namespace Brindlex.Social;

/// <summary>Loads what one player has equipped. It answers once, unless it is cleaned up before.</summary>
public sealed class PlayerDecorationsLoader(string facebookId)
{
    const string Reply = "PlayerDecorationsLoadSuccess";

    sealed record PlayerDecorationsPayload(
        [property: JsonPropertyName("facebook_id")] string? FacebookId,
        [property: JsonPropertyName("decorations")] PlayerDecoration? Decorations
    );

    Action<PlayerDecoration>? onSuccess;
    Action? onFailure;

    public void Fetch(Action<PlayerDecoration> onSuccess, Action onFailure)
    {
        this.onSuccess = onSuccess;
        this.onFailure = onFailure;
        NetworkManager.AddListener(Reply, HandleDecorations);
        // The server's refusal names nobody, so it is known by this request ending without the decorations.
        if (Settings.HasToken)
            NetworkManager.SendObject(
                "PlayerDecorations",
                new { facebook_id = facebookId },
                _ => Fail(),
                _ => Fail(),
                Fail
            );
        else
            World.Post(Fail);
    }

    public void Cleanup()
    {
        NetworkManager.RemoveListener(Reply, HandleDecorations);
        onSuccess = null;
        onFailure = null;
    }

    void HandleDecorations(NetworkDataEvent data)
    {
        if (data.ToObject<PlayerDecorationsPayload>() is not { } payload || payload.FacebookId != facebookId)
            return;
        var callback = onSuccess;
        Cleanup();
        callback?.Invoke(payload.Decorations ?? new PlayerDecoration());
    }

    void Fail()
    {
        var callback = onFailure;
        Cleanup();
        callback?.Invoke();
    }
}
