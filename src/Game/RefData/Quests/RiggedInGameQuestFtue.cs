using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>The quest of one of the player's first matches; the reference is the match's number, from 1.</summary>
public sealed class RiggedInGameQuestFtue : ReferenceRecord
{
    [JsonPropertyName("in_game_quest")]
    public string? InGameQuestReference { get; init; }

    public InGameQuest? InGameQuest => InGameQuestStore.Get(InGameQuestReference);
}
