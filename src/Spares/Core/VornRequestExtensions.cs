/*
 * Parses the handler's text anew on each read; missing or empty text counts as an empty object,
 * not null.
 */
namespace Brindlex.Core;

public static class VornRequestExtensions
{
    extension(VornRequest request)
    {
        public object? JsonBody =>
            JSONHelper.ParseLegacy(string.IsNullOrEmpty(request.Handler?.Text) ? "{}" : request.Handler.Text);
    }
}
