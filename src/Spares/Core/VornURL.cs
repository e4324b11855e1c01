/*
 * Couples an address with its request method; as a record, it compares by content.
 */
namespace Brindlex.Core;

public sealed record VornURL(string? URL = null, VornURL.Method RequestMethod = VornURL.Method.Get)
{
    public enum Method
    {
        Get,
        Post,
    }
}
