/*
 * Gives the purchase tests their common steps as extension methods on PlayedGame, each of which
 * waits until the game has caught up. InStore comes first, and Claim needs a purchase whose goods
 * are ready.
 */
namespace Brindlex.Shop.Tests;

/// <summary>What a player does in the store.</summary>
static class Shopping
{
    public static bool StoreIsMarked => PlayedGame.TabIsMarked(LobbyPanelName.Store);

    public static PlayedGame InStore()
    {
        var game = PlayedGame.Undisturbed();
        game.Tap("Store");
        game.WaitFor<ShopPanel>();
        return game;
    }

    /// <summary>Scrolls to the button of a pack and taps it.</summary>
    public static void Pick(this PlayedGame game, string purchase)
    {
        // Takes the last active button of that name, and throws if there is none.
        var button = World
            .Root.FindAll<ZButton>()
            .Last(button => button.Name == $"Buy {purchase}" && button.ActiveInScene);
        button.FindAbove<ScrollArea>()?.ScrollTo(button);
        game.Tap(button);
    }

    public static void Claim(this PlayedGame game)
    {
        game.Tap("Claim");
        game.Until(() => World.Find<ItemClaimModal>() == null && World.Find<SubscriptionStartedModal>() == null);
        game.Step(.6);
    }

    public static void PayAndClaim(this PlayedGame game)
    {
        game.Tap("Pay");
        game.Claim();
    }

    /// <summary>
    /// Asks the till for a quote on p_001 and reads the credit from it; nothing is bought. The
    /// upload must finish first, so that the quote does not overlap a running sync.
    /// </summary>
    public static int Credit(this PlayedGame game)
    {
        TillQuote? quote = null;
        RemoteDataStore.UploadData(false, null, 10);
        game.Until(() => !RemoteDataStore.Syncing);
        new ServerRequest("TillQuote", new { order = "look", iap_reference = "p_001" }).Ask<TillQuote>(
            "TillQuoted",
            answer => quote = answer.Reply
        );
        game.Until(() => quote != null);
        return quote!.Credit;
    }
}
