namespace Brindlex.Services;

public interface IOnlineStatus
{
    bool CheckOnlineAndTryToConnectOtherwise();
}

/// <summary>The game counts as online while it knows the server's time.</summary>
public sealed class VeskerOnlineStatus : IOnlineStatus
{
    public static VeskerOnlineStatus Instance { get; } = new();

    public bool CheckOnlineAndTryToConnectOtherwise() => Vesker.HasServerTime;
}
