/*
 * Carries the missing key and the language in its message.
 */
namespace Brindlex.Services;

public sealed class TranslationException(string key, string language)
    : Exception($"Translation key '{key}' not found for language '{language}'.");
