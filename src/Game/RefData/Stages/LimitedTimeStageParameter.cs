/*
 * Holds one condition of a limited-time stage: what it governs, what it measures and the value
 * required. Both kinds are kept as underscored strings and parsed into enums on each read. The
 * hash of the stage and the two kinds serves as the reference when a parameter is built in code.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A condition under which a limited-time stage opens, stays open or cools down. Its reference equals its hash.</summary>
public sealed class LimitedTimeStageParameter : ReferenceRecord
{
    [JsonPropertyName("stage")]
    public string StageReference { get; init; } = "";
    public string ParameterTypeString { get; init; } = "";
    public string RequirementTypeString { get; init; } = "";
    public float RequirementValue { get; init; }

    public LimitedTimeStageParameter() { }

    public LimitedTimeStageParameter(
        string stageReference,
        LimitedTimeStageParameterType parameterType,
        LimitedTimeStageRequirementType requirementType,
        float requirementValue
    )
    {
        StageReference = stageReference;
        // PlayRestriction is stored as play_restriction, and ParameterType turns it back through
        // Camelize.
        ParameterTypeString = parameterType.ToString().Underscore();
        RequirementTypeString = requirementType.ToString().Underscore();
        RequirementValue = requirementValue;
        // Has to follow the assignments above, because Hash reads the stage and both strings. The
        // value is not part of it, so parameters that differ only in value share a reference.
        Reference = Hash;
    }

    public LimitedTimeStageParameterType ParameterType =>
        ParameterTypeString.Camelize().ParseEnum<LimitedTimeStageParameterType>();
    public LimitedTimeStageRequirementType RequirementType =>
        RequirementTypeString.Camelize().ParseEnum<LimitedTimeStageRequirementType>();
    public Stage? Stage => StageStore.Get(StageReference);

    /// <summary>Its progress is the player's balance, not a count of matches.</summary>
    public bool DependsOnOthers => RequirementType == LimitedTimeStageRequirementType.SoftCurrencyHeld;

    public string Hash => LimitedTimeStageParameterStore.GenerateHash(StageReference, ParameterType, RequirementType);
}
