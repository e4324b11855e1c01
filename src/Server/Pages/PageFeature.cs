using System.Net;

namespace Brindlex.Server;

/// <summary>The pages that the game opens in a browser. They describe this server; whoever runs another publishes their own.</summary>
sealed class PageFeature() : Feature("pages")
{
    public override void Map(Routes routes)
    {
        Page(
            "/privacy",
            "Privacy",
            "Your progress, your account, a log of what happens in the game and anything you write to support are kept on the computer that "
                + "runs this server, which is your own unless you chose another. The server passes nothing on."
        );
        Page(
            "/tos",
            "Terms of use",
            "This server sets no terms of its own. Coins and gems are for play and have no value in money."
        );
        Page(
            "/sponsors/moonbeam",
            "Moonbeam Cocoa",
            "The sponsor is made up and sells nothing. The recipe is real.",
            "Stir two teaspoons of cocoa and one of sugar into a splash of cold milk until they make a smooth paste. "
                + "Add a mug of hot milk, a pinch of salt and a little cinnamon. Drink before the final round."
        );
        Page(
            "/games/advertising_partners/index.html",
            "Advertising partners",
            "There are none. The adverts in the game are its own."
        );
        Page(
            "/sweepstakes/rules",
            "Rules of the draw",
            "Sign up in the game and finish its goals to earn entries. No purchase is needed, and none improves your chances.",
            "The address that you type is only checked for its form. It is neither kept nor sent, and need not be real.",
            "When the draw closes, this server draws the winners at random among all entries: those of the people who play on it, "
                + "and those of the studio audience, who are played by the computer. Nobody wins twice in one draw.",
            "Prizes are goods in the game and have no value in money. They come to your mailbox when you next play."
        );
        Page(
            "/download",
            "Updates",
            "This server offers no downloads. Get the newest version from where you got this one."
        );
        Page(
            "/help",
            "Questions",
            "<b>How do I win?</b> Pick clues from the board and answer before the clock runs out. Right answers add their value, wrong "
                + "ones take it away, and a pass costs nothing. Whoever has points after two rounds wagers them on one last clue.",
            "<b>Out of coins?</b> On the home screen, tap Free, claim the pot, which refills by itself, or swap gems at the plus.",
            "<b>Out of gems?</b> New levels and mini challenges pay them. No match needs any.",
            "<b>Who am I playing?</b> The computer. It plays your opponents, and the studio audience who fill the boards, the clubs "
                + "and the Green Room. The only real people are those who share your server.",
            "<b>Is that real money?</b> No. Prices in dollars are paid with studio credit, play money that grows a little every day.",
            "<b>Keys?</b> Enter presses the large button, 1 to 4 answer, and the arrows pick clues, wagers and stages. "
                + "Tab reaches every other button, Escape goes back, F11 fills the screen.",
            "<b>Is my game saved?</b> Yes, on this device, as you play. A guest who clears the game's data starts again.",
            "<b>Something went wrong?</b> Close the game and start it again. If that does not help, choose Contact us in the settings."
        );

        // Anyone can write such a link, so its texts are only ever shown as text.
        routes.Web.MapGet(
            "/share",
            http =>
                Send(
                    http,
                    WebUtility.HtmlEncode(http.Request.Query["title"].ToString()),
                    WebUtility.HtmlEncode(http.Request.Query["description"].ToString())
                )
        );

        void Page(string path, string title, params string[] paragraphs) =>
            routes.Web.MapGet(path, http => Send(http, title, paragraphs));
    }

    static Task Send(HttpContext http, string title, params string[] paragraphs)
    {
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.WriteAsync(
            $"""
            <!doctype html>
            <title>Brindlex: {title}</title>
            <body style="max-width: 34em; margin: 4em auto; font: 1.2em/1.5 sans-serif; background: #261038; color: #FFF4E2">
            <h1>{title}</h1>
            <p>{string.Join("</p><p>", paragraphs)}</p>
            """
        );
    }
}
