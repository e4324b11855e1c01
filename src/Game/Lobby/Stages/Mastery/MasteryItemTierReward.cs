namespace Brindlex.Lobby;

/// <summary>The decoration that a mastery tier pays, in a warm light. Give it a square place.</summary>
public sealed class MasteryItemTierReward : Node
{
    static readonly Skin light = Kit.Glow(Kit.Amber, .45f);

    readonly DecorationIcon icon = new();

    public MasteryItemTierReward() => Children = [new Box { Skin = light, Place = new(-.3f, 1.3f, 0, 0) }, icon];

    public void Refresh(Item? aestheticReward) => icon.Item = aestheticReward;
}
