/*
 * Tracks one stage requirement as a progress that must reach a required value, and saves itself
 * through its store whenever a method changes either. The types are stored as underscored text and
 * parsed into enums on reading. Together with the stage they form the hash that finds the matching
 * definition and indexes the record in the store. For elapsed seconds, reading Completed can
 * itself move the progress to the present and write it.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The player's progress towards one requirement of a limited-time stage.</summary>
[SQLiteTableName("player_limited_time_stage_parameters")]
public sealed class PlayerLimitedTimeStageParameter : RemoteData
{
    /// <summary>
    /// Negative progress marks a parameter whose requirement still has to be set;
    /// NeedsRequirementSet tests for it.
    /// </summary>
    const float NotSet = -1;

    [SQLiteColumnName("stage_reference"), JsonPropertyName("stage_reference")]
    public string StageReference { get; set; } = "";

    [SQLiteColumnName("parameter_type"), JsonPropertyName("parameter_type")]
    public string ParameterTypeString { get; set; } = "";

    [SQLiteColumnName("requirement_type"), JsonPropertyName("requirement_type")]
    public string RequirementTypeString { get; set; } = "";

    /// <summary>For elapsed seconds, this and the progress are moments in seconds since the recent epoch.</summary>
    [SQLiteColumnName("requirement_value"), JsonPropertyName("requirement_value")]
    public float RequirementValue { get; set; }

    [SQLiteColumnName("current_progress"), JsonPropertyName("current_progress")]
    public float CurrentProgress { get; set; }

    [JsonIgnore]
    public LimitedTimeStageParameterType ParameterType =>
        ParameterTypeString.Camelize().ParseEnum<LimitedTimeStageParameterType>();

    [JsonIgnore]
    public LimitedTimeStageRequirementType RequirementType =>
        RequirementTypeString.Camelize().ParseEnum<LimitedTimeStageRequirementType>();

    /// <summary>
    /// Computed from the current fields, whereas the store keeps the key it had when added, so do
    /// not change the stage or types afterwards.
    /// </summary>
    [JsonIgnore]
    public string Hash => LimitedTimeStageParameterStore.GenerateHash(StageReference, ParameterType, RequirementType);

    [JsonIgnore]
    public bool NeedsRequirementSet => CurrentProgress < 0;

    /// <summary>
    /// False when there is no definition for the hash.
    /// </summary>
    [JsonIgnore]
    public bool DependsOnOthers => LimitedTimeStageParameterStore.Get(Hash)?.DependsOnOthers == true;

    /// <summary>A restriction or cool-down in seconds moves on when this is read, but only by the server's time.</summary>
    [JsonIgnore]
    public bool Completed
    {
        get
        {
            // Covers only a timer that has been started and has not run out, so a finished one is
            // no longer written on reading.
            var running =
                ParameterType != LimitedTimeStageParameterType.UnlockRequirement
                && RequirementType == LimitedTimeStageRequirementType.ElapsedSeconds
                && CurrentProgress >= 0
                && CurrentProgress < RequirementValue;
            // With a requirement of 1000 and progress of 900, a read at moment 1005 stores 1005
            // and the parameter is completed. Without server time the stored 900 is compared and
            // it is not.
            if (running && Vesker.HasServerTime)
                SetProgress(SystemTime.Now.SecondsSinceEpoch(useSoonerEpoch: true));
            return RequirementValue <= CurrentProgress;
        }
    }

    /// <summary>
    /// Writes nothing and leaves the progress at 0, unlike the other constructors, which end in
    /// Reset.
    /// </summary>
    public PlayerLimitedTimeStageParameter() { }

    /// <summary>Saves itself at once; adding it to the store is left to the caller.</summary>
    public PlayerLimitedTimeStageParameter(
        string stageReference,
        string parameterTypeString,
        string requirementTypeString
    )
    {
        StageReference = stageReference;
        ParameterTypeString = parameterTypeString;
        RequirementTypeString = requirementTypeString;
        // Comes last because it writes the record, which needs its stage and types by then.
        Reset();
    }

    public PlayerLimitedTimeStageParameter(LimitedTimeStageParameter definition)
        : this(definition.StageReference, definition.ParameterTypeString, definition.RequirementTypeString) { }

    /// <summary>
    /// Turns the enum names into the underscored form that ParameterType and RequirementType parse
    /// back.
    /// </summary>
    public PlayerLimitedTimeStageParameter(
        string stageReference,
        LimitedTimeStageParameterType parameterType,
        LimitedTimeStageRequirementType requirementType
    )
        : this(stageReference, parameterType.ToString().Underscore(), requirementType.ToString().Underscore()) { }

    public void SetProgress(float progress)
    {
        CurrentProgress = progress;
        PlayerLimitedTimeStageParameterStore.Write(this);
    }

    public void SetRequirementValue(float requirementValue)
    {
        RequirementValue = requirementValue;
        PlayerLimitedTimeStageParameterStore.Write(this);
    }

    /// <summary>
    /// Only the progress is unset; the requirement value stays until SetRequirementValue replaces
    /// it.
    /// </summary>
    public void Reset() => SetProgress(NotSet);

    /// <summary>Negative when the moment has passed.</summary>
    public TimeSpan GetTimeRemaining(DateTime from) =>
        TimeSpan.FromMilliseconds(
            Math.Round((RequirementValue - from.SecondsSinceEpoch(useSoonerEpoch: true)) * 1000.0)
        );
}
