/*
 * Fills the gallery's view table with the top bar in several states and with two sheets that
 * gather small widgets on one screen. The top bar views reuse TopBarSandbox and run one action on
 * it straight away. Each sheet is a node put in the World first, after which widgets are added at
 * fixed places and initialized one by one. Add returns the node it was given, which is what allows
 * the chained Initialize and Set calls.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.RefData;
using Brindlex.Shop;

namespace Brindlex.Gallery;

sealed class WidgetPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["top-bar"] = () => new TopBarSandbox();
        views["top-bar-coins"] = () =>
            TopBar(bar =>
                TopBarPro.SendUpAndAddToSoftCurrencyBar(23580, bar.Source, new() { ShowQuantityChange = true })
            );
        // The XP is granted first and the level change committed afterwards, the same two steps
        // that the sandbox offers as separate buttons.
        views["top-bar-level"] = () =>
            TopBar(bar =>
            {
                Vesker.User.GrantXp(100);
                TopBarPro.CommitLevelChanges();
            });
        views["top-bar-info"] = () => TopBar(bar => bar.Find<LevelInfoButton>()!.Click());
        views["top-bar-hearts"] = () =>
            TopBar(_ =>
            {
                TopBarPro.ActivateAndLockChallengeMode();
                TopBarPro.ShowSpinnerTokenBar();
            });
        views["widgets"] = Sheet;
        views["widgets-events"] = EventSheet;
    }

    /// <summary>
    /// The sandbox is in the World before act runs, so the action can search its children and use
    /// its Source.
    /// </summary>
    static Node TopBar(Action<TopBarSandbox> act)
    {
        var sandbox = World.Add(new TopBarSandbox());
        act(sandbox);
        return sandbox;
    }

    static Node EventSheet()
    {
        var sheet = World.Add(new Node { Children = [new Backdrop()] });

        sheet.Add(new PurchaseIcon { Place = At(500, 50, 110, 110) }).Set("p_007");
        // Opens two seconds after the sheet is built, so the closed box can be seen first.
        var gift = sheet.Add(new GenericGiftBoxView { Place = At(330, 240, 110, 110) });
        gift.Schedule(2, () => gift.AnimateOpenGiftBox());
        sheet.Add(new ShinyCrownIcon { Place = At(490, 240, 110, 110) }).SetParticleSize(30);
        sheet.Add(new LimitedDealPurchase { Place = At(360, 400, 42, 42) }).Initialize("soft_currency", 12_500);
        sheet.Add(new LimitedDealPurchase { Place = At(520, 400, 42, 42) }).InitializeVip(40, Kit.Gold);
        sheet
            .Add(new FormattedCountdownText { Place = At(330, 500, 260, 30) })
            .Initialize(SystemTime.Now.AddHours(3), "Back in");
        sheet.Add(new HeartCost { Place = At(350, 560, 42, 42) });
        sheet.Add(new CurrencyLabel { Place = At(500, 560, 42, 42) }).Initialize("hard_currency");
        sheet.Add(
            new Box
            {
                Skin = Kit.Paper,
                Place = At(40, 640, 560, 240),
                Children =
                [
                    new NextHeartTime { Place = TopCentre(40, 38, 38) },
                    new SubscriptionModalTermsSection { Place = Fill(24, 100, 24, 24) },
                ],
            }
        );
        // The second Add is called on the picture, so the bubble becomes a child of the gift and
        // not of the sheet, and Initialize applies to the bubble. Its time function returns a
        // constant 12 minutes, so the countdown does not run down, unlike the clock in Sheet.
        sheet
            .Add(new Picture("gift") { Place = BottomCentre(10, 56, 56) })
            .Add(new BubbleInfoWithCountdown())
            .Initialize(null, "Gift box", "Opens in", "", showCountdown: true, () => TimeSpan.FromMinutes(12));
        return sheet;
    }

    static Node Sheet()
    {
        var sheet = World.Add(new Node { Children = [new Backdrop()] });
        string[] stages = ["egypt", "sea", "tulips", "space"];
        // Two per row: the remainder picks the column and the division the row, so index 3 lands
        // at x = 16 + 310 = 326 and y = 24 + 130 = 154. The stage name is built into the item
        // references, so it must match the names of existing items. The first and last avatars
        // differ from the rest to show other combinations.
        foreach (var (i, stage) in stages.Index())
            sheet
                .Add(new AvatarWithBoardAndStamp { Place = At(16 + i % 2 * 310, 24 + i / 2 * 130, 294, 108) })
                .Initialize(
                    AvatarWithBoardAndStampData.GetForCustomItems(
                        Vesker.User,
                        i == 0 ? "" : $"board_stage_mastery_{stage}",
                        $"title_stage_mastery_{stage}",
                        i == 3 ? "stamp_short_daily_calendar" : "",
                        i == 0 ? "" : $"frame_stage_mastery_{stage}"
                    )
                );

        string[] items =
        [
            "soft_currency",
            "hard_currency",
            "challenge_energy",
            "premium_spinner_token",
            "frame_stage_mastery_egypt",
            "board_stage_mastery_egypt",
            "title_stage_mastery_egypt",
            "stamp_short_daily_calendar",
        ];
        // The eight items plus one player data reward and one collectible make ten, which fills
        // two rows of five in the loop below. More entries would start a third row at y = 304 + 2
        // * 126 = 556, on top of the mastery panel.
        Reward[] rewards =
        [
            .. items.Select(item => new Reward("", Reward.Model.Item, item, 12)),
            new("", Reward.Model.PlayerData, "xp", 1500),
            new("", Reward.Model.Collectible, "space", 3),
        ];
        foreach (var (i, reward) in rewards.Index())
        {
            // Index 7 goes to column 2 of the second row: x = 28 + 2 * 122 = 272, y = 304 + 126 =
            // 430. The reward is set first, then the first item is marked as claimed and the
            // second as locked, so both states can be seen beside plain ones.
            var item = sheet.Add(new GenericRewardItemPro { Place = At(28 + i % 5 * 122, 304 + i / 5 * 126, 96, 96) });
            item.Initialize(null, reward);
            item.SetClaimed(i == 0);
            item.SetLocked(i == 1);
        }

        var mastery = sheet.Add(new MasteryRewardPanel { Place = TopCentre(566, 520, 150) });
        mastery.Initialize(StageStore.Get("egypt")!);
        mastery.ShowTier(2);

        var clock = sheet.Add(new ClockWithInfoText { Place = At(90, 764, 38, 38) });
        // The end is fixed once, while the function passed to Initialize subtracts the current
        // time on each call, so the remaining time shrinks from two hours. Ticking starts last,
        // after the function and the label are set.
        var end = SystemTime.Now.AddHours(2);
        clock.Initialize(() => end - SystemTime.Now);
        clock.SetInfoText("ends_in");
        clock.StartTicking();
        var progress = sheet.Add(new SimpleProgressBar { Place = At(220, 768, 220, 30) });
        progress.Initialize(300);
        progress.AnimateProgress(120);
        sheet.Add(new DiscountHolder { Place = At(480, 764, 36, 36) }).Initialize(.8f);
        sheet
            .Add(new NotificationBubble { Place = At(560, 764, 36, 36) })
            .SetNotification(new NotificationStatus(true, 12));
        sheet
            .Add(new CurrencyAmountView { Place = At(80, 840, 42, 42) })
            .Initialize(new CurrencyAmount(24580, "soft_currency"));
        sheet
            .Add(new CurrencyButton { Place = At(200, 822, 280, 80) })
            .Initialize(() => { }, new("completed"), "hard_currency", 40);
        sheet.Add(new SelfUpdatingAvatar { Place = At(520, 822, 80, 80) });
        var info = sheet.Add(
            new InfoBubbleButton(At(560, 1080, 44, 44))
            {
                InfoBubbleHeader = "Shuffle",
                InfoBubbleBody = "Five new categories.",
            }
        );
        // Clicked right after being initialized, so the sheet shows the bubble open without any
        // input.
        info.Initialize(null, null);
        info.Click();
        return sheet;
    }
}
