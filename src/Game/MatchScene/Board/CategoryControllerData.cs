/*
 * Carries the match's model, mode, theme and callbacks into CategoryController.Initialize, which
 * copies what it keeps and passes the rest to the view.
 */
namespace Brindlex.MatchScene;

/// <summary>What the board needs of its match.</summary>
public sealed record CategoryControllerData
{
    public required Logic Model { get; init; }
    public required IMode Mode { get; init; }
    public required IGameWagerTransformer WagerTransformer { get; init; }
    public required ILogger Logger { get; init; }
    public required IClickAnywhereModalOwner ClickAnywhereModalOwner { get; init; }
    public required Func<int, int, Logic.QuestionSelectionState> SelectAction { get; init; }
    public required Action QuitAction { get; init; }
    public required Action ShowPrivacyPolicyAndTOSModal { get; init; }
    /// <summary>
    /// Takes the nodes to show, the callback that receives the chosen subject's reference, and the
    /// one that unlocks the board.
    /// </summary>
    public required Action<List<Node>, Action<string>, Action> ShowPremiumShuffleModal { get; init; }
    /// <summary>
    /// Is passed on to the set-up of the quit and privacy buttons.
    /// </summary>
    public required bool InTutorial { get; init; }
    public required Action<ImpulsePurchaseModalData> ShowImpulsePurchaseModal { get; init; }
    public required IGameTheme Theme { get; init; }
}
