/*
 * Carries one category's reference and its questions' references; record equality compares the
 * question array by identity.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed record ChallengeDatumCategory(
    [property: JsonPropertyName("category_reference")] string CategoryReference,
    [property: JsonPropertyName("question_references")] string[] QuestionReferences
);
