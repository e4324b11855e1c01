namespace Brindlex.Server;

/// <summary>Thrown by a rule that says no: what the request has changed is undone, and this event is the whole reply.</summary>
sealed class Refusal(string eventName, object? content = null) : Exception(eventName)
{
    public string Reply => Wire.Write(new[] { Request.Event(Message, content) });
}
