/*
 * Describes a failed write by message alone; without a cause parameter, details belong in the
 * text.
 */
namespace Brindlex.Data;

public sealed class DatabaseWriteException(string message) : Exception(message);
