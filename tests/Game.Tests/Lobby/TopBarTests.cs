/*
 * Drives the top bar through its static calls and watches texts, visibility and callbacks while
 * Host steps time. Amounts are either staged with an Add call and counted up by a Commit, or sent
 * up as icons that fly from a source node. Most checks read the shared list of callback notes,
 * whose order matters, and use Settle to wait until the bar is idle. The last test mixes random
 * requests and demands one completion for each and exact totals.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.RefData;
using Brindlex.Ui;
using static Brindlex.Engine.Place;

namespace Brindlex.Game.Tests;

public sealed class TopBarTests : ScreenTest
{
    sealed class Modals : ModalHost;

    /// <summary>
    /// Collects callback notes in the order they fire, so comparing the whole list also catches a
    /// callback that is missing, repeated or out of turn.
    /// </summary>
    readonly List<string> seen = [];
    readonly Node source;

    public TopBarTests()
    {
        source = World.Add(new Node { Place = Centre(64, 64) });
        World.Add(new TopBarPro());
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void WhatIsStagedIsCountedInOneCommit(bool revert, bool visibleAfterwards)
    {
        TopBarPro.AddSoftCurrency(24_000);
        TopBarPro.AddSoftCurrency(580);
        // Staging moves nothing on screen: both amounts wait as 24,580 until one commit counts
        // them together.
        Assert.Equal((0, 24_580), (TopBarPro.SoftCurrencyShown, TopBarPro.SoftCurrencyStaged));

        TopBarPro.CommitSoftCurrencyChanges(
            Noting("coins") with
            {
                RevertTopBarStateAfter = revert,
                ShowQuantityChange = true,
            }
        );
        // While counting, the bar writes all digits; at rest it shortens the same amount to
        // 24.58K, as asserted below.
        Host.StepUntil(() => TopBarPro.SoftCurrencyBar.Text == "24,580");
        Settle();
        Assert.Equal(["coins begins", "coins ends"], seen);
        Assert.Equal(("24.58K", visibleAfterwards), (TopBarPro.SoftCurrencyBar.Text, TopBarPro.IsVisible));
    }

    [Fact]
    public void ACommitOfNothingCompletesAtOnceAndLeavesTheBarHidden()
    {
        TopBarPro.CommitHardCurrencyChanges(Noting("gems"));
        // No step of the host comes before this, so both callbacks must run inside the commit call
        // itself.
        Assert.Equal(["gems begins", "gems ends"], seen);
        Assert.False(TopBarPro.IsVisible);
    }

    [Fact]
    public void NobodyWaitsForCoinsWhileAScreenHoldsTheHearts()
    {
        // Returns the action that releases the lock. Until it is called the coins cannot be shown,
        // so their commit completes at once; afterwards the bar shows all 50 and the coin pill
        // replaces the hearts.
        var key = TopBarPro.ActivateAndLockChallengeMode();
        TopBarPro.AddAndCommitSoftCurrency(50, Noting("coins"));
        Assert.Equal(["coins begins", "coins ends"], seen);

        key();
        Settle();
        Assert.Equal(
            (50, true, false),
            (TopBarPro.SoftCurrencyShown, TopBarPro.SoftCurrencyBar.Active, TopBarPro.ChallengeEnergyBar.Active)
        );
    }

    [Fact]
    public void TheCountBeginsWithTheFirstIconThatLandsAndEndsWithTheLast()
    {
        TopBarPro.SendUpAndAddToSoftCurrencyBar(40, source);
        // The child list is read again at each step, so its count tells how many icons are still
        // in the air.
        var icons = TopBarPro.Instance.FindAll<Node>().Find(node => node.Name == "IconFlights")!.Children;
        Host.StepUntil(() => icons.Count > 0);
        var flying = icons.Count;
        Host.StepUntil(() => icons.Count < flying);
        // At the moment the first icon lands the count is only starting, so the text still reads
        // 0; it must reach 40 just after the last one lands.
        Assert.Equal("0", TopBarPro.SoftCurrencyBar.Text);
        Host.StepUntil(() => icons.Count == 0);
        Host.Step(.05);
        Assert.Equal("40", TopBarPro.SoftCurrencyBar.Text);
    }

    [Fact]
    public void AFlightWhoseSourceHasGoneDoesNotHoldUpALaterCount()
    {
        TopBarPro.SendUpAndAddToHardCurrencyBar(5, source, new() { SkipAnimation = true });
        // The source vanishes while its request may still be open. The later count must finish all
        // the same, and the 5 gems must not be lost: 5 + 2 = 7.
        source.Destroy();
        TopBarPro.AddAndCommitHardCurrency(2, Noting("gems"));
        Settle();
        Assert.Equal((7, "gems ends"), (TopBarPro.HardCurrencyShown, seen[^1]));
    }

    [Fact]
    public void TheLevelPassesEveryNumberAndALateCommitJoinsIn()
    {
        // One point past the threshold of level 4, so the icon has to step through 2, 3 and 4; a
        // skipped number would leave its wait below unmet.
        User.GrantXp(LevelDataStore.XpForLevel(4) + 1);
        TopBarPro.CommitLevelChanges(Noting("first"));
        TopBarPro.CommitLevelChanges(Noting("second"));
        foreach (var level in (int[])[2, 3, 4])
            Host.StepUntil(() => TopBarPro.LevelBar.Icon.Level == level);
        Settle();
        // The second commit joins a count already running, so it gets no begin of its own, only
        // its end.
        Assert.Equal(["first begins", "first ends", "second ends"], seen);
    }

    [Fact]
    public void ALevelUpdateWithNothingToFillCompletes()
    {
        User.GrantXp(1);
        TopBarPro.UpdateContents();
        // The bar has already taken in 1 XP, so going back to 0 leaves the commit nothing to fill;
        // it must complete nevertheless.
        LevelFactory.GetPlayerLevel().SetCumulativeXp(0);
        TopBarPro.CommitLevelChanges(Noting("level"));
        Settle();
        Assert.Contains("level ends", seen);
    }

    [Fact]
    public void PurchaseButtonsAreThereOnlyWhenWiredAndAtRest()
    {
        TopBarPro.ShowBar();
        Settle();
        // The bar is up and idle, but no actions have been wired yet, so it offers no purchase
        // button.
        Assert.False(Host.Shows("buy_soft_currency"));

        WireButtons();
        Host.Tap("buy_soft_currency");
        Assert.Equal(["store"], seen);
        TopBarPro.AddAndCommitHardCurrency(1);
        // Checked without a step in between: the button goes as soon as a commit is under way and
        // returns once the bar has settled.
        Assert.False(Host.Shows("buy_soft_currency"));
        Settle();
        Assert.True(Host.CanTap("buy_soft_currency"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnExplanationGoesAtATapOrByItselfAndLeavesNothingInTheWay(bool tap)
    {
        // Needed before the bar is shown, as an unwired bar has no purchase button for the last
        // assertion to find.
        WireButtons();
        TopBarPro.ShowBar();
        Settle();
        Host.TapAt(TopBarPro.HardCurrencyBar.CanvasCentre);
        Host.Step(1);
        Assert.True(Host.Shows("Gems"));

        if (tap)
            Host.TapAt(Vec2.Zero);
        // Without a tap, the full timeout is stepped on top of the 1 already passed, so the
        // explanation is surely due to close.
        Host.Step(tap ? 1 : GenericCurrencyBar.InfoTimeoutDuration);
        Assert.False(Host.Shows("Gems"));
        Assert.True(Host.CanTap("buy_hard_currency"));
    }

    [Theory]
    [InlineData(Reward.Model.Item, "soft_currency")]
    [InlineData(Reward.Model.Item, "challenge_energy")]
    [InlineData(Reward.Model.Item, "premium_spinner_token")]
    [InlineData(Reward.Model.Item, "frame_stage_mastery_home")]
    [InlineData(Reward.Model.PlayerData, "xp")]
    [InlineData(Reward.Model.RewardGenerator, "has no view")]
    public void TheClaimOfAnyRewardCompletesOnce(Reward.Model model, string reference)
    {
        var item = World.Add(new GenericRewardItemPro());
        var reward = new Reward("", model, reference, 3);
        // This model has no view and logs an error, which the test has to announce; the claim must
        // complete even so.
        if (model == Reward.Model.RewardGenerator)
            ExpectedError = "Missing support";
        item.Initialize(null, reward);
        reward.Grant(user: User);
        item.AnimateClaim(() => seen.Add("claimed"));
        // A fixed span rather than a wait for the first completion, so that a second one would
        // have time to arrive and spoil the list.
        Host.Step(8);
        Assert.Equal(["claimed"], seen);
        Assert.False(TopBarPro.IsVisible || TopBarPro.IsAnimating);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RequestsInAnyOrderAllCompleteOnceAndNoCoinIsLost(bool someFail)
    {
        ExpectedError = "A caller's mistake";
        WireButtons();
        // The fixed seed repeats the same requests on every run. The two cases still differ, since
        // FailAtTimes draws a number only when someFail is true.
        var random = new Random(7);
        // Expected totals run on through all rounds, so one lost coin fails every later comparison
        // too. They may go below zero, as a spend can come first.
        long coins = 0,
            gems = 0;
        for (var round = 0; round < 500; round++)
        {
            var completions = new int[random.Next(1, 9)];
            for (var i = 0; i < completions.Length; i++)
            {
                Request(i, completions);
                // One time in three no time passes, so the next request arrives in the same frame
                // as this one.
                if (random.Next(3) > 0)
                    Host.Step(random.NextDouble() * .4);
            }
            Host.StepUntil(() => !completions.Contains(0) && !TopBarPro.IsAnimating);
            // The wait above ends when no counter is 0; this then rejects any request that
            // completed twice.
            Assert.All(completions, count => Assert.Equal(1, count));
            Assert.Equal((coins, gems), (TopBarPro.SoftCurrencyShown, TopBarPro.HardCurrencyShown));
        }

        void FailAtTimes()
        {
            if (someFail && random.Next(4) == 0)
                throw new InvalidOperationException("A caller's mistake");
        }

        void Request(int index, int[] completions)
        {
            Action done = () =>
            {
                // Counts before it may throw, so a failing callback is still recorded as called.
                completions[index]++;
                FailAtTimes();
            };
            var settings = new TopBarAnimProperties
            {
                OnBegin = FailAtTimes,
                OnComplete = done,
                SkipAnimation = random.Next(4) == 0,
                RevertTopBarStateAfter = random.Next(2) == 0,
                ShowQuantityChange = random.Next(2) == 0,
            };
            switch (random.Next(10))
            {
                case 0:
                    TopBarPro.ShowBar(settings);
                    break;
                case 1:
                    TopBarPro.HideBar(settings);
                    break;
                case 2:
                    coins += 9;
                    TopBarPro.SendUpAndAddToSoftCurrencyBar(9, source, settings);
                    break;
                case 3:
                    gems += 4;
                    TopBarPro.SendUpAndAddToHardCurrencyBar(4, source, settings);
                    break;
                case 4:
                    coins -= 3;
                    TopBarPro.AddAndCommitSoftCurrency(-3, settings);
                    break;
                case 5:
                    gems -= 1;
                    TopBarPro.AddAndCommitHardCurrency(-1, settings);
                    break;
                case 6:
                    TopBarPro.SendUpAndAddToSocialChallengeEnergyBar(1, source, settings);
                    break;
                case 7:
                    // The XP is granted first, so that the level bar has a new total to move to.
                    User.GrantXp(7);
                    TopBarPro.SendUpAndAddToLevelBar(7, source, settings);
                    break;
                case 8:
                    TopBarPro.SendUpAndAddToRegularSpinnerTokenBar(
                        2,
                        source,
                        new() { OnComplete = done, RevertTopBarStateAfter = true }
                    );
                    break;
                default:
                    var pill = random.Next(2) == 0 ? TopBarPro.SoftCurrencyBar : TopBarPro.HardCurrencyBar;
                    // Contracting is chained to the end of expanding, so done runs only if both
                    // movements report back.
                    pill.Expand(() => pill.Contract(done));
                    break;
            }
        }
    }

    void WireButtons() =>
        TopBarPro.Instance.InitializeButtons(() => seen.Add("store"), () => { }, () => { }, World.Add(new Modals()));

    /// <summary>
    /// The wait can end at once, so call it after the request it is meant to wait for.
    /// </summary>
    void Settle() => Host.StepUntil(() => !TopBarPro.IsAnimating);

    TopBarAnimProperties Noting(string name) =>
        new() { OnBegin = () => seen.Add($"{name} begins"), OnComplete = () => seen.Add($"{name} ends") };
}
