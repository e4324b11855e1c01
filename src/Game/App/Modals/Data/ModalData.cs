namespace Brindlex.App;

public enum VeskerEmotion
{
    None,
    OhWell,
    GoodNews,
}

/// <summary>What a common modal says for one opening: <c>new ModalData { Description = new("no_connection") }</c>.</summary>
public sealed record ModalData
{
    public Translateable Title { get; init; } = new("uh_oh");
    public Translateable ActionButtonText { get; init; } = new("ok");
    public Translateable Description { get; init; }

    /// <summary>Off for a description that holds what a player has typed.</summary>
    public bool DescriptionTags { get; init; } = true;

    /// <summary>Objects of the scene that lie above a modal that honours it.</summary>
    public List<ShowableObject>? ObjectsToShow { get; init; }

    /// <summary>The path of a picture.</summary>
    public string? Image { get; init; }
    public VeskerEmotion Emotion { get; init; }

    /// <summary>Of a question whose "yes" costs the player something for good: "no" has the main button and the key cursor.</summary>
    public bool CannotBeUndone { get; init; }

    /// <summary>Called once a frame while a modal that honours it is open.</summary>
    public Action? CallOnUpdate { get; init; }
    public FTUEArrowData ArrowData { get; init; }
}
