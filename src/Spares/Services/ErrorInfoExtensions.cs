namespace Brindlex.Services.Pravo;

/// <summary>An error as a mediation service reports it: a dictionary of plain values.</summary>
public static class ErrorInfoExtensions
{
    extension(ErrorInfo)
    {
        public static ErrorInfo From(Dictionary<string, object?> values) =>
            new(
                (ErrorCode)values.AsInt("errorCode", -1),
                values.AsString("errorMessage") ?? "",
                values.AsString("adLoadFailureInfo") ?? ""
            )
            {
                WaterfallInfo = values.AsDictionary("waterfallInfo") ?? [],
            };
    }
}
