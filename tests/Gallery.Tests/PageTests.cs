using System.Collections.Concurrent;

namespace Brindlex.Gallery.Tests;

/// <summary>Every page of the gallery, and so nearly every screen of the game, under the keyboard alone.</summary>
public sealed class PageTests : ScreenTest
{
    // Enough for the longest entrance, and for a modal to pay out and go.
    const double SecondsToOpen = 4,
        SecondsToClose = 15;

    static readonly Dictionary<string, Func<Node>> pages = GalleryPages.All();

    /// <summary>These refuse Escape until their prize is claimed or their hint is followed. Enter does that.</summary>
    static readonly HashSet<Type> closedByEnter =
    [
        typeof(CollectibleTierUnlockedModal),
        typeof(DataClearedModal),
        typeof(GiftBoxModal),
        typeof(ItemClaimModal),
        typeof(LevelUpModal),
        typeof(RewardedAdModal),
        typeof(RewardGeneratorGrantModal),
        typeof(ShortDailyCalendarModal),
        typeof(SpinnerModal),
        typeof(StageUnlockRewardModal),
        typeof(SubscriptionStartedModal),
        typeof(VeskerModal),
        typeof(WinStreakEventModal),
    ];

    readonly ConcurrentQueue<string> warnings = [];

    public static TheoryData<string> Names => [.. pages.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void OpensWithoutComplaintAndIsUsedAndLeftByKeys(string name)
    {
        Engine.Log.Written += HearWarning;
        try
        {
            Open(name);
            TabToEveryControl();
            if (World.Root.FindAll<ModalView>().Find(view => view.NumberOfModalsOnStack > 0) is { } stack)
                Leave(stack);
        }
        finally
        {
            Engine.Log.Written -= HearWarning;
        }
        Assert.Empty(warnings);
    }

    void Open(string name)
    {
        var page = pages[name]();
        if (page.Parent == null)
            World.Add(page);
        Host.Step(SecondsToOpen);
        Host.Draw(atRest: false);
    }

    void TabToEveryControl()
    {
        Host.Press(Key.Tab);
        var due = Sight
            .Shown()
            .Where(node => node.Get<IPressTarget>() is { IsKeyStop: true } && !node.Bleed && Host.CanTap(node))
            .ToHashSet();
        // Twice round, since scrolling changes what sticks to the edges of a list.
        for (var left = 2 * KeyStops.All().Count; left >= 0 && due.Count > 0; left--)
        {
            Host.Press(Key.Tab);
            due.Remove(Input.Cursor.At!);
        }
        Assert.DoesNotContain(due, Host.CanTap);
        Input.Cursor.Chosen = null;
    }

    void Leave(ModalView stack)
    {
        var top = stack.Children.Last(modal => modal.Active);
        if (top is ProcessingModal)
            return;
        Assert.NotEmpty(Sounds);
        Host.Step();
        if (!closedByEnter.Contains(top.GetType()) && KeyStops.All().Exists(stop => stop.IsWithin(top)))
            Assert.True(Input.Cursor.At != null, "The key cursor has nowhere to start.");
        var open = stack.NumberOfModalsOnStack;
        Host.Press(Key.Escape);
        // Most pages have no scene around them, whose controller would hear the key.
        if (World.Find<MasterController>() == null && stack.NumberOfModalsOnStack == open)
            stack.TryToDismissTopModal();
        var key = closedByEnter.Contains(top.GetType()) ? Key.Enter : Key.None;
        for (var second = 0; second < SecondsToClose && top.ActiveInScene; second++)
        {
            Host.Press(key);
            Host.Step(1);
        }
        Assert.False(top.ActiveInScene, $"{top.Name} stays open.");
    }

    void HearWarning(LogLevel level, string text, Exception? error)
    {
        // The gallery has no server to take its analytics.
        if (level == LogLevel.Warning && !text.Contains("Error sending batch"))
            warnings.Enqueue(text);
    }
}
