namespace Brindlex.Ui;

/// <summary>His paws on an edge that he looks over.</summary>
public sealed class HostPaws : Node
{
    public HostPaws() => Add(new Picture("host/paws") { Components = [new OneHost()] });
}
