/*
 * Serves a few fixed pages of text, each at its own path. Map calls the local function Page once
 * for each, which registers a GET handler that fills one shared HTML template. Nothing is read
 * from the request or the database, so a page is the same for everybody.
 */
namespace Brindlex.Server;

/// <summary>The pages that the game opens in a browser. They describe this server; whoever runs another publishes their own.</summary>
static class PageRoutes
{
    public static void Map(WebApplication app)
    {
        Page("/privacy", "Privacy", "Your progress, your account and anything you write to support are kept on the computer that "
            + "runs this server, which is your own unless you chose another. The server passes nothing on.");
        Page("/tos", "Terms of use", "This server sets no terms of its own. Coins and gems are for play and have no value in money.");
        Page("/games/advertising_partners/index.html", "Advertising partners", "There are none. The adverts in the game are its own.");
        Page("/download", "Updates", "This server offers no downloads. Get the newest version from where you got this one.");

        // Title and text enter the markup unescaped, so a < or & in them must be written as an
        // entity. The content type is set first because headers are fixed once the body starts.
        void Page(string path, string title, string text) => app.MapGet(path, http =>
        {
            http.Response.ContentType = "text/html; charset=utf-8";
            return http.Response.WriteAsync($"""
                <!doctype html>
                <title>Brindlex: {title}</title>
                <body style="max-width: 34em; margin: 4em auto; font: 1.2em/1.5 sans-serif; background: #261038; color: #FFF4E2">
                <h1>{title}</h1>
                <p>{text}</p>
                """);
        });
    }
}
