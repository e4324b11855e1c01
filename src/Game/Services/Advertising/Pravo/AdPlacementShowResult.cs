/*
 * Tells how a show ended, handed to the caller's callback by CallbackManager.
 */
namespace Brindlex.Services.Pravo;

public enum AdResult
{
    Failed,
    Skipped,
    Finished,
    Timeout,
}

public sealed record AdPlacementShowResult(AdResult Result, AdPlacement Placement, string ErrorMessage = "");
