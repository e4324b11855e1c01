namespace Brindlex.Services;

/// <summary>Looks at the player's state as the game is left, and schedules what it has to remind them of.</summary>
public interface ILocalNotificationCreator
{
    void Create(INotificationScheduler scheduler);
}

public interface INotificationScheduler
{
    /// <param name="date">On the game's clock. One that is past or very near comes a little after leaving.</param>
    void Schedule(
        ILocalNotificationCreator creator,
        string message,
        string translationKey,
        string groupId,
        DateTime date
    );
}
