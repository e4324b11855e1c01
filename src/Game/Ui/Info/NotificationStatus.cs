namespace Brindlex.Ui;

/// <param name="Number">0 when it carries no count.</param>
public readonly record struct NotificationStatus(bool HasNotification, int Number = 0);
