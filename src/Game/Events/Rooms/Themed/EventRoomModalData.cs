/*
 * Bundles what EventRoomModal.Initialize unpacks; BeforeHideAction may be left out.
 */
namespace Brindlex.Events;

public readonly record struct EventRoomModalData(User User, Stage Stage, Action? BeforeHideAction = null);
