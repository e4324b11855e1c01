/*
 * Checks the game's small display widgets: clock, avatars, amounts, localized texts, discounts and
 * progress bars. Each test runs inside a TestGame, adds a widget to the world, changes its data or
 * visibility, and steps the world where time matters. Some changes must show at once and others
 * only after a step, so an assertion directly after a change is deliberate.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AClockGoesOnAfterItWasOutOfSightAndStopsOnce()
    {
        var left = TimeSpan.FromSeconds(90);
        var stops = 0;
        var clock = World.Add(new SimpleClock());
        // The clock gets functions, not values, so changing the local variable left is how the
        // test lets time pass.
        clock.Initialize(() => left, () => left <= TimeSpan.Zero, () => stops++);
        clock.StartTicking();
        Assert.Equal("00:01:30", clock.Text);

        clock.Active = false;
        left = TimeSpan.FromSeconds(5);
        clock.Active = true;
        // Becoming active again refreshes the text at once; no step has run since the change.
        Assert.Equal("00:00:05", clock.Text);
        left = TimeSpan.Zero;
        World.Step(5);
        // The end condition stays true for the rest of the five seconds, yet the stop callback
        // runs a single time.
        Assert.Equal(1, stops);
    }

    [Fact]
    public void OnlyTheLocalPlayersAvatarFollowsANewTitle()
    {
        const string title = "title_stage_mastery_home";
        var own = World.Add(new GenericAvatar(showTitle: true));
        var other = World.Add(new GenericAvatar(showTitle: true));
        own.Initialize(game.User, game.User.PlayerIdentifier, "", "", "0");
        // Both avatars show the same user's data; only the identifier differs, and that alone
        // decides who follows the title.
        other.Initialize(game.User, new PlayerIdentifier(4711, null), "", "", "0");
        PlayerItemStore.Grant(title, 1);
        TitleHelper.SetActive(title);
        Assert.Equal((true, false), (own.Title.Active, other.Title.Active));
    }

    [Fact]
    public void ANewFrameAndTitleTakeTheOldOnesPlaceAfterASecondAndEndInFullView()
    {
        var avatar = World.Add(new AvatarWithTitle { Place = Place.Centre(100, 100) });
        avatar.Initialize(AvatarData.GetForCustomItems(game.User, "title_stage_mastery_home", ""));
        var words = avatar.Title.Find<Label>()!;
        // The label is looked up once and kept. The change has to write into this same label,
        // still showing the old words after one second and the new ones after two.
        var before = words.Text;
        avatar.AnimateChange(
            AvatarData.GetForCustomItems(game.User, "title_stage_mastery_egypt", "frame_stage_mastery_egypt")
        );
        World.Step(1);
        Assert.Equal(before, words.Text);
        World.Step(1);
        Assert.NotEqual(before, words.Text);
        // The swap may fade and scale its parts, so each child must be back at full alpha and
        // normal size.
        Assert.All(avatar.Children, part => Assert.Equal((1, Vec2.One), (part.Alpha, part.Scale)));
    }

    [Fact]
    public void AShortenedAmountShowsItsDigitsForAWhile()
    {
        var amount = World.Add(new ExpandableText(new ZText()) { Place = Place.Centre(120, 40) });
        amount.SetText("999", null);
        amount.Click();
        // Without a long form there is nothing to expand, and the click makes no bubble.
        Assert.Null(amount.Find<InfoBubble>());

        amount.SetText("1.23M", "1,234,567");
        amount.Click();
        World.Step(1);
        var bubble = amount.Find<InfoBubble>()!;
        Assert.Equal((true, "1,234,567"), (bubble.Active, bubble.Header));
        // The bubble closes by itself within these six seconds; the second half of the test closes
        // it early by pressing it.
        World.Step(6);
        Assert.False(bubble.Active);

        amount.Click();
        World.Step(1);
        bubble.Find<Pressable>()!.Click();
        Assert.False(bubble.Visible);
    }

    [Fact]
    public void ALocalizedTextFollowsItsValuesAndItsKey()
    {
        var level = 3;
        var localized = new LocalizedText("level_interpolate", TextCasing.Uppercase)
        {
            Lazy = false,
            Values = [() => level],
        };
        var label = World.Add(new ZText { Components = [localized] });
        Assert.Equal("LEVEL 3", label.Text);
        // With Lazy off, the value function is read again during the step. The new key further
        // down takes effect immediately.
        level = 4;
        World.Step();
        Assert.Equal("LEVEL 4", label.Text);
        localized.TranslationKey = "splash.play";
        Assert.Equal("PLAY", label.Text);
    }

    /// <summary>
    /// The argument is the share still paid, so .75 means 25% off. In floats 1 - .8 falls just
    /// short of .2, so the result has to be rounded: cutting it off could give 19%. Paying the full
    /// price hides the badge.
    /// </summary>
    [Theory]
    [InlineData(.75f, "25%")]
    [InlineData(.8f, "20%")]
    [InlineData(.666f, "33%")]
    [InlineData(1, null)]
    public void ADiscountShowsWhatIsTakenOff(float paid, string? shown)
    {
        var badge = World.Add(new DiscountHolder());
        badge.Initialize(paid);
        Assert.Equal(shown, badge.Active ? badge.Text : null);
    }

    [Theory]
    [InlineData(false, false, "1K / 1K")]
    [InlineData(false, true, "1.5K / 1K")]
    [InlineData(true, false, "100% of 1K")]
    public void ProgressBeyondTheEndFillsTheBar(bool percentage, bool unclamped, string label)
    {
        var bar = World.Add(new SimpleProgressBar { Percentage = percentage, DoNotClampTextToMaxValue = unclamped });
        bar.Initialize(1000);
        bar.AnimateProgress(1500);
        World.Step(2);
        // 1500 of 1000 always fills the bar to 1. Only the label can tell the surplus, as 1.5K,
        // and only when clamping is off.
        Assert.Equal((1, label), (bar.Value, bar.ProgressCount.Text));
    }

    [Fact]
    public void ABarShinesWheneverItIsSeenCompleteAndOnlyThen()
    {
        var bar = World.Add(new SimpleProgressBar { Active = false });
        // The bar is completed while hidden, so the shine has to start from being shown rather
        // than from SetComplete.
        bar.SetComplete(true);
        Assert.True(ShinesWhenShown());
        Assert.True(ShinesWhenShown());
        bar.SetComplete(false);
        Assert.False(ShinesWhenShown());

        bool ShinesWhenShown()
        {
            // Switching off first makes every call a fresh appearance, even when the bar was
            // already visible.
            bar.Active = false;
            bar.Active = true;
            World.Step(1.5);
            return bar.Shine > 0;
        }
    }
}
