/*
 * Covers decorations from being granted to being worn. Items are put straight into
 * PlayerItemStore, then the dressing room or rewards panel is used by tapping, and the helpers are
 * asked what is active and what is still unseen. A last test compares the looks of all decorations
 * in the item store.
 */
namespace Brindlex.People.Tests;

public sealed class DecorationTests
{
    const string Title = "title_short_daily_calendar";

    [Fact]
    public void ADecorationIsPutOnAndTakenOffInTheDressingRoomAndIsThenNoLongerNew()
    {
        using var game = PlayedGame.Undisturbed();
        PlayerDecorationHelper.CountUnseenDecorations(ItemType.Stamp);
        PlayerItemStore.Grant("stamp_paw", 1);
        PlayerItemStore.Grant("frame_subscription", 1);
        game.Tap("Profile");
        game.Tap("Dress up");
        game.Tap("frame_subscription");
        Assert.Equal("frame_subscription", PlayerDecorationHelper.GetActiveFrame());
        // Tapping the frame being worn takes it off again.
        game.Tap("frame_subscription");
        // The stamp still counts as unseen while the room is open; only after closing it does the
        // count fall to zero.
        Assert.Equal(
            ("", 1),
            (PlayerDecorationHelper.GetActiveFrame(), PlayerDecorationHelper.CountUnseenDecorations(ItemType.Stamp))
        );

        game.Tap("close");
        game.Until(() => PlayerDecorationHelper.CountUnseenDecorations(ItemType.Stamp) == 0);
    }

    [Fact]
    public void TheRewardsPanelAnnouncesANewTitleWearsItAndExplainsOneNotYetEarned()
    {
        using var game = PlayedGame.Undisturbed();
        PlayerItemStore.Grant(Title, 1);
        game.Tap("Rewards");
        game.WaitFor<DecorationReceivedModal>();
        game.DismissPopUps();
        // Showing the announcement is enough to make the title seen, before it is ever worn.
        Assert.False(TitleHelper.UnseenTitles);

        game.Tap(Title);
        Assert.Equal(Title, TitleHelper.GetActive());
        game.Tap(Title);
        Assert.Equal("", TitleHelper.GetActive());

        var panel = World.Find<RewardsPanel>()!;
        // A title that cannot be selected opens an explanation when tapped instead of being worn.
        game.Tap(panel.FindAll<AchievementTitleButton>().First(button => !button.IsSelectable));
        game.WaitFor<RewardInfoModal>();
    }

    [Fact]
    public void EveryShippedDecorationHasALookOfItsOwn()
    {
        using var game = new TestGame();
        // Looks are compared only within one item type, so a frame may resemble a stamp.
        // Flattening the groups makes a failure name the items that look alike.
        var alike = ItemStore
            .All(item => item.IsDecoration && !item.IsTitle)
            .GroupBy(item => (item.Type, DecorationLook.Of(item)))
            .Where(group => group.Count() > 1);
        Assert.Empty(alike.SelectMany(group => group).Select(item => item.Reference));
    }
}
