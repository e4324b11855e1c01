/*
 * Plays one purchase in a headless game and tells the parent process over standard output how far
 * it has come. Run launches the game on a device folder, signs in if the folder is new, and prints
 * one line that compares mailbox and purse. It then waits for a line on standard input before it
 * buys. From there each stage is printed just before its tap, so the last line that the parent can
 * read names the step in which the process was killed. The sums at first sign-in are kept in the
 * user data store, because each later start must judge the purse without any memory of the earlier
 * ones.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Launch;
using Brindlex.Lobby;
using Brindlex.RefData;
using Brindlex.Shop;
using MessageTypes = Brindlex.Data.MailboxMessage.MessageTypes;

namespace Brindlex.Bench;

/// <summary>The game of <see cref="KilledPurchases"/>: it starts, says what it holds, and buys one pack, saying how far it is.</summary>
static class KilledBuyer
{
    /// <summary>
    /// KilledPurchases compares its child's output with these two texts, so Run and Pay must print
    /// them unchanged and on a line of their own.
    /// </summary>
    public const string Done = "claimed",
        ReplyLost = "reply lost";

    const string GemsAtFirst = "bench_gems",
        CoinsAtFirst = "bench_coins";

    public static int Run(string device, string url, string reference)
    {
        // Asked before the launch, because the game may create the folder itself, and then a first
        // start would pass for a later one and skip SignIn.
        var isNew = !Directory.Exists(device);
        DataFolder.Path = device;
        using var serverWait = new ServerWait();
        using var host = new HeadlessHost();
        Launcher.Start(url);
        if (isNew)
            SignIn(host);
        Until(host, () => Vesker.StoresLoaded && host.CanTap("Play"));
        host.Tap("Play");
        Until(host, () => World.Find<LobbyController>() != null && !LevelManager.Instance.IsTransitioning);
        host.Step(1);
        // The parent compares this whole line with its own count of paid orders, so a change of
        // wording here must be made there too.
        Console.WriteLine($"{Mail(MessageTypes.Iap).Count} delivered, purse {(IsPurseRight() ? "right" : "wrong")}");

        // Holds the purchase back until the parent has counted the orders; otherwise this run's
        // own order could slip into that count.
        Console.ReadLine();
        var modals = World.Find<LobbyModals>()!;
        modals.CloseAll();
        Console.WriteLine("tapped");
        modals.BeginPurchaseFlow(new(new PurchaseRequestData(PurchaseStore.Get(reference)!)));
        Tap(host, "Buy", "confirmed");
        // Only an in-app purchase passes through the payment step; other packs go from Buy
        // straight to Claim.
        if (PurchaseStore.Get(reference)!.InAppPurchase)
            Pay(host);
        Tap(host, "Claim", "claiming");
        Until(host, () => !modals.IsOpen<ItemClaimModal>());
        Console.WriteLine(Done);
        // Stays alive so that a late kill still finds a process, with the claim as its last line.
        Thread.Sleep(TimeSpan.FromMinutes(1));
        return 0;
    }

    /// <summary>Without an answer it pays once more and then gives up, which fetches the goods.</summary>
    static void Pay(HeadlessHost host)
    {
        var noAnswer = TranslationStore.GetTranslation("till.no_answer");
        Tap(host, "Pay", "paying");
        // Ends on either outcome: goods to claim, or the message that no answer came. Only the
        // second leads to another try.
        Until(host, () => host.CanTap("Claim") || host.Shows(noAnswer));
        if (host.CanTap("Claim"))
            return;
        Console.WriteLine(ReplyLost);
        Tap(host, "Pay", "paying again");
        Tap(host, "Cancel", "giving up");
    }

    static void SignIn(HeadlessHost host)
    {
        Until(host, () => host.CanTap("Play as guest"));
        host.Tap("Play as guest");
        // The first tap leads to a second question, known by its Cancel button, where the same
        // words have to be tapped again.
        Until(host, () => host.CanTap("Cancel"));
        host.Step(.5);
        host.Tap("Play as guest");
        Until(host, () => Vesker.StoresLoaded && host.CanTap("Play"));
        foreach (var achievement in PlayedGame.TutorialAchievements.Append(AchievementType.MoneyPotFirstClaim))
            PlayerAchievementStore.Add(achievement, completed: true);
        Vesker.User.GrantHardCurrency(2000);
        // Noted after the grant, so the 2000 are part of the baseline; noted before it, every
        // later check would be off by 2000.
        UserDataStore.Set(GemsAtFirst, Vesker.User.HardCurrency);
        UserDataStore.Set(CoinsAtFirst, Vesker.User.SoftCurrency);
    }

    /// <summary>It holds what it had, what has been claimed and what the VIP tiers paid, less the price of every pack of coins.</summary>
    static bool IsPurseRight()
    {
        var coinPacks = Mail(MessageTypes.SoftCurrencyPurchase);
        var tierRewards = VipTierBonusStore
            .GetUpToTier(LevelFactory.GetVipTier().GetLevel())
            .SelectMany(tier => tier.Rewards)
            .Sum(reward => reward.Quantity);
        // Goods count only once their letter is read, but a pack of coins costs its gems from the
        // moment its letter exists. With 2000 at first, 100 claimed, 50 from tiers and one coin
        // pack at 300, the purse must hold 1850.
        var gems =
            UserDataStore.GetInt(GemsAtFirst)
            + Claimed(Mail(MessageTypes.Iap))
            + tierRewards
            - coinPacks.Count * PurchaseStore.Get("p_007")!.Cost;
        return Vesker.User.HardCurrency == gems
            && Vesker.User.SoftCurrency == UserDataStore.GetInt(CoinsAtFirst) + Claimed(coinPacks);

        static int Claimed(List<MailboxMessage> mail) =>
            mail.Where(message => message.Read).Sum(message => message.Rewards[0].Quantity);
    }

    /// <summary>
    /// Joins the letters of both store queries, so a purchase counts as delivered whether or not it
    /// was claimed.
    /// </summary>
    static List<MailboxMessage> Mail(MessageTypes type) =>
        [.. MailboxMessageStore.AllMessagesOfType(type), .. MailboxMessageStore.AllReadMessagesOfType(type)];

    static void Tap(HeadlessHost host, string button, string stage)
    {
        Until(host, () => host.CanTap(button));
        Console.WriteLine(stage);
        host.Tap(button);
    }

    static void Until(HeadlessHost host, Func<bool> condition) => host.StepUntil(condition, limit: 600);
}
