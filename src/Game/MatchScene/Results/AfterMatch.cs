namespace Brindlex.MatchScene;

/// <summary>What a step of <see cref="AfterMatchSteps"/> has to work with.</summary>
public sealed record AfterMatch
{
    public required FinalResultsData Data { get; init; }
    public required GameModals Modals { get; init; }
    public required FinalResultsView View { get; init; }
    public required FinalResultsActions Actions { get; init; }
    public required ReviewPromptManager.ShowPromptTrigger ReviewPromptTrigger { get; init; }
}
