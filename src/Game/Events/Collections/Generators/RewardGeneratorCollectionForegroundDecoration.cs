namespace Brindlex.Events;

/// <summary>Shows one object for each reward that waits: the layers "reward_0", "reward_1" and so on of its template.</summary>
public sealed class RewardGeneratorCollectionForegroundDecoration : Node
{
    readonly ArtView art = new();

    public RewardGeneratorCollectionForegroundDecoration() => Children = [art];

    public ArtTemplate? Template
    {
        set => art.Template = value;
    }

    public void SetAvailableRewards(int num)
    {
        for (var i = 0; art.Layer($"reward_{i}") is { } reward; i++)
            reward.Active = i < num;
    }
}
