/*
 * Gathers the results of client-side checks: each failure is appended to one comma-separated text
 * and clears the valid flag.
 */
namespace Brindlex.Analytics;

public sealed class LogValidation
{
    /// <summary>
    /// Starts as false, and a passing check leaves it alone, so true has to be set from outside.
    /// </summary>
    public bool ValidOnClient { get; set; }
    public string? ClientErrorMessage { get; private set; }

    public LogValidation AddClientErrorMessage(string message)
    {
        ClientErrorMessage = ClientErrorMessage == null ? message : $"{ClientErrorMessage}, {message}";
        ValidOnClient = false;
        return this;
    }

    public override string ToString() =>
        $"[LogValidation: valid_on_client={ValidOnClient}, client_error_message={ClientErrorMessage}]";

    internal void Write(RecordWriter writer) =>
        writer.Always("valid_on_client", ValidOnClient).Always("client_error_message", ClientErrorMessage);
}
