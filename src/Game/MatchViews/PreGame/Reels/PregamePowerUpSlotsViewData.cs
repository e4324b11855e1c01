namespace Brindlex.MatchViews;

/// <summary>What the reels show, and what they call. Slots are named by their index.</summary>
public sealed record PregamePowerUpSlotsViewData
{
    public required IGameTheme Theme { get; init; }
    public required ICommonModalOwner ModalOwner { get; init; }
    public required Stage Stage { get; init; }
    public required InGameQuestData? QuestData { get; init; }
    public required PregamePowerUpSlotsLogic SlotsLogic { get; init; }
    public required bool RespinEnabled { get; init; }

    /// <summary>Says whether the spin was paid for.</summary>
    public required Func<int, bool> ShuffleAction { get; init; }
    public required Action PlayAction { get; init; }

    /// <summary>For each reel that stops.</summary>
    public required Action<int> ShowPowerUpFtue { get; init; }
    public required Action<int> ShowSlotInfo { get; init; }
    public required Action ShowGeneralInfo { get; init; }

    /// <summary>Is also given how the reveal began.</summary>
    public required Action<int, string> LogSlotReveal { get; init; }
    public required Action LogRespinAdAppear { get; init; }
}
