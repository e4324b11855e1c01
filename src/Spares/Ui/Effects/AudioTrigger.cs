namespace Brindlex.Ui;

/// <summary>For a clip's event or a control that sounds without code of its own.</summary>
public sealed class AudioTrigger : Component
{
    public void TriggerSound(string eventName) => Audio.Play(eventName);
}
