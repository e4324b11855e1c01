namespace Brindlex.Ui;

/// <summary>There is one Vesker: he fades from the screen while a box in front of it has him, and comes back as that closes.</summary>
sealed class OneHost : Component
{
    const float LeaveSeconds = .14f,
        ReturnSeconds = .2f;

    static readonly List<OneHost> shown = [];

    Node? box;

    bool IsElsewhere =>
        shown.Exists(other => other.HasBox && !Node.IsWithin(other.box!) && other.Node.IsInFrontOf(Node));

    bool HasBox => box is not (null or Modal { Leaving: true });

    protected override void Activated()
    {
        box = (Node?)Node.FindAbove<IModal>() ?? Node.FindAbove<HostBox>();
        shown.Add(this);
        Node.Alpha = IsElsewhere ? 0 : 1;
    }

    protected override void Update() =>
        Node.Alpha = Math.Clamp(
            Node.Alpha + (IsElsewhere ? -World.Delta / LeaveSeconds : World.Delta / ReturnSeconds),
            0,
            1
        );

    protected override void Deactivated() => shown.Remove(this);
}
