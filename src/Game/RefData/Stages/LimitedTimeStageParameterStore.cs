/*
 * Groups parameters by stage and builds their hashes.
 */
namespace Brindlex.RefData;

public abstract class LimitedTimeStageParameterStore : ReferenceStore<LimitedTimeStageParameter>
{
    static readonly Grouping byStage = new(parameter => parameter.StageReference);

    public static List<LimitedTimeStageParameter> GetLimitedTimeStageParametersForStage(string stageReference) =>
        [.. byStage[stageReference]];

    /// <summary>
    /// The parts are joined without a separator, so stage "a" gives for example
    /// aPlayRestrictionGamesWon.
    /// </summary>
    public static string GenerateHash(
        string stageReference,
        LimitedTimeStageParameterType parameterType,
        LimitedTimeStageRequirementType requirementType
    ) => $"{stageReference}{parameterType}{requirementType}";
}
