namespace Brindlex.App;

/// <summary>Two sets of progress that compete: this device's, and another account's or the server's.</summary>
public readonly record struct GenericConflictData(GenericConflictData.Side Current, GenericConflictData.Side Other)
{
    /// <param name="FacebookId">Its picture takes the avatar's place when it arrives.</param>
    public readonly record struct Side(
        string Name,
        int Level,
        long HardCurrency,
        long SoftCurrency,
        string Avatar,
        string? FacebookId = null
    );

    public static GenericConflictData WithAccount(User user, CredentialLinkManager.LinkCredentialConflictData other) =>
        new(
            SideOf(user),
            new(
                other.Name ?? user.Name,
                other.Level,
                other.HardCurrency,
                other.SoftCurrency,
                user.Avatar,
                other.FacebookId
            )
        );

    /// <summary>Against the copy from the server that waits to be applied.</summary>
    public static GenericConflictData WithDownloadedData(User user) =>
        new(
            SideOf(user),
            SideOf(user) with
            {
                Level = int.TryParse(RemoteDataStore.DownloadedUserLevel, out var level) ? level : 1,
                HardCurrency = RemoteDataStore.DownloadedItemQuantity(Item.HARD_CURRENCY),
                SoftCurrency = RemoteDataStore.DownloadedItemQuantity(Item.SOFT_CURRENCY),
            }
        );

    static Side SideOf(User user) => new(user.Name, user.Level, user.HardCurrency, user.SoftCurrency, user.Avatar);
}
