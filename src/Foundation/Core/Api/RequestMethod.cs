/*
 * Lists the HTTP verbs; ApiRequest sends a member's name as the verb itself, so renaming one
 * changes the request.
 */
namespace Brindlex.Core;

public enum RequestMethod
{
    GET,
    POST,
    PUT,
    DELETE,
}
