using Brindlex.Protocol.Inbox;

namespace Brindlex.Inbox;

/// <summary>A system message with what the queue needs to know of it. Without triggers it is filed under the empty one.</summary>
public sealed class SystemMessageWrapper(
    UserSystemMessageResponse systemMessage,
    IReadOnlyList<string> triggers,
    int cooldownPeriodSeconds,
    int displayDelaySeconds,
    int priority
)
{
    public UserSystemMessageResponse SystemMessage => systemMessage;
    public IReadOnlyList<string> Triggers { get; } = triggers.Count > 0 ? triggers : [""];

    /// <summary>How long the next pop-up of the same run waits after this one.</summary>
    public int CooldownPeriodSeconds => cooldownPeriodSeconds;

    /// <summary>Until the program has run so long, its turn is skipped.</summary>
    public int DisplayDelaySeconds => displayDelaySeconds;

    /// <summary>Smaller ones come first.</summary>
    public int Priority => priority;

    public bool Carries(string fullName) =>
        SystemMessage.Body?.TypeUrl.EndsWith(fullName, StringComparison.Ordinal) == true;
}
