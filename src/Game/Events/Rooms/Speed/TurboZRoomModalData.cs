/*
 * Bundles what the speed room is opened with.
 */
namespace Brindlex.Events;

public readonly record struct TurboZRoomModalData(
    User User,
    Stage Stage,
    Event? ActiveCollectionEvent,
    Action? BeforeHideAction = null
);
