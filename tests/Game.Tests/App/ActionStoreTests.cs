/*
 * Checks that actions queued before their screen has loaded its handlers are run later, highest
 * priority first.
 */
using Brindlex.App;

namespace Brindlex.Game.Tests;

public sealed class ActionStoreTests
{
    [Fact]
    public void WhatWasQueuedBeforeTheLobbyRunsByPriorityAndAnEqualOneIsDropped()
    {
        // The store is static, so it is emptied before and after to keep entries from leaking
        // between tests.
        ActionStore.RemoveAllActions();
        List<object?> shown = [];
        foreach (var priority in new[] { 5, 20, 10 })
            ActionStore.Queue("lobby", ActionType.GoToPanel, priority, priority);
        // Priority 10 is already taken in this queue, so the entry is dropped although its type
        // differs.
        ActionStore.Queue("lobby", ActionType.ShowOfferModal, 10);
        Assert.False(ActionStore.IsQueued("lobby", ActionType.ShowOfferModal));

        ActionStore.LoadActionMap(
            "lobby",
            new() { [ActionType.GoToPanel] = data => ActionStore.Run("lobby", () => shown.Add(data)) }
        );
        ActionStore.Flush("lobby");
        Assert.Equal([20, 10, 5], shown);
        Assert.Equal(default, ActionStore.GetFirstInQueue("lobby"));
        ActionStore.RemoveAllActions();
    }
}
