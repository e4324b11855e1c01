namespace Brindlex.Core;

/// <param name="ResponseText">The body, or on failure what went wrong.</param>
public sealed record WebResponse(bool Success, string? ResponseText);
