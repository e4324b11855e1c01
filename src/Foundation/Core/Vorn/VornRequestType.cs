/*
 * Decides whether VornRequest puts its parameters into query or body.
 */
namespace Brindlex.Core;

public enum VornRequestType
{
    GET,
    POST,
}
