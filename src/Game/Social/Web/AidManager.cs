namespace Brindlex.Social;

/// <summary>Opens a case with customer support.</summary>
public static class AidManager
{
    /// <param name="Secured">False for a player who is signed in as a guest only.</param>
    /// <param name="Spender">The total that the player has spent.</param>
    public sealed record HelpForm(
        string Category,
        int ClanId,
        string Email,
        string GameName,
        string Guid,
        string Level,
        string Name,
        string Platform,
        bool Secured,
        int Spender,
        string Subject,
        string Text,
        string UserAgent,
        int UserId,
        string Userstats,
        string Version,
        string VipTier
    )
    {
        public string[] Tags { get; } = ["game:vozazuza"];
    }

    public static void SubmitAidPackage(HelpForm form, Action<bool, string> onComplete) =>
        WebController.PostPlatform("/platform/aid/api/opencase", form, onComplete, authMandatory: false);
}
