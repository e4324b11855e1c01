/*
 * Carries a failed query's error to the waiting caller, with the original exception as its cause.
 */
namespace Brindlex.Data;

public sealed class DatabaseReadException(string message, Exception? cause = null) : Exception(message, cause);
