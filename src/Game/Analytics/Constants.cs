/*
 * Holds the limits, delays, header names and content types of the analytics client;
 * CormetAnalytics gives one content type to each track when it starts them.
 */
namespace Brindlex.Analytics;

/// <summary>Times are in seconds.</summary>
static class Constants
{
    public const int MAX_BATCH_SIZE = 20;
    public const int SYNC_DELAY = 15;
    public const int REQUEST_TIMEOUT = 15;
    public const int SESSION_ID_TIMEOUT = 300;
    public const float INITIAL_DISPATCH_BACKOFF = .1f;
    public const float MAX_DISPATCH_BACKOFF = 10;
    public const float SAVE_TO_DISK_DELAY = 5;

    public const string API_KEY_HEADER = "x-api-key";
    public const string CONTENT_TYPE_HEADER = "Content-Type";
    public const string CONTENT_LENGTH_HEADER = "Content-Length";
    public const string JSON_HEADER = "application/json";
    public const string PROTOBUF_HEADER = "application/octet-stream";
    /// <summary>
    /// Cormet stamps this as the log source of each typed event it builds.
    /// </summary>
    public const string CLIENT_LOG_SOURCE = "client";
}
