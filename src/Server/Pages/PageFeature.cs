/*
 * Answers browser GETs with small HTML pages. Map binds each path either to paragraphs written in
 * the code or to a body read from an embedded resource, and every route ends in Send, which sets
 * it in the common frame. Send puts title and body into the markup as they come, so whatever a
 * request supplies must be encoded before it gets there, as the share route does.
 */
using System.Net;

namespace Brindlex.Server;

/// <summary>The pages that the game opens in a browser. They describe this server; whoever runs another publishes their own.</summary>
sealed class PageFeature() : Feature("pages")
{
    public override void Map(Routes routes)
    {
        LongPage("/help", "How to play", "help.html");
        LongPage("/privacy", "Privacy", "privacy.html");
        LongPage("/tos", "Terms of use", "terms.html");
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
            "There are none. The ads in the game are its own, for sponsors that are made up. Nobody is told that you saw one."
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

        // Anyone can write such a link, so its texts are only ever shown as text.
        routes.Web.MapGet(
            "/share",
            http =>
                Send(
                    http,
                    WebUtility.HtmlEncode(http.Request.Query["title"].ToString()),
                    Paragraphs(WebUtility.HtmlEncode(http.Request.Query["description"].ToString()))
                )
        );

        // The paragraphs go out as HTML, so a literal "&" or "<" in them has to be written as an
        // entity.
        void Page(string path, string title, params string[] paragraphs) =>
            routes.Web.MapGet(path, http => Send(http, title, Paragraphs(paragraphs)));

        // The resource is read on each request, not when the route is bound, so a misspelt file
        // name shows only once somebody opens the page.
        void LongPage(string path, string title, string file) =>
            routes.Web.MapGet(path, http => Send(http, title, Embedded(file)));
    }

    /// <summary>
    /// "a" and "b" become "&lt;p&gt;a&lt;/p&gt;&lt;p&gt;b&lt;/p&gt;"; a single empty text still
    /// gives one empty paragraph.
    /// </summary>
    static string Paragraphs(params string[] texts) => $"<p>{string.Join("</p><p>", texts)}</p>";

    static string Embedded(string file)
    {
        // The name must equal the resource's manifest name exactly. A missing resource comes back
        // as null, and the StreamReader then throws.
        using var reader = new StreamReader(typeof(PageFeature).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    static Task Send(HttpContext http, string title, string body)
    {
        // Headers are fixed once the body starts, so the type has to be set before the write.
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.WriteAsync(
            $"""
            <!doctype html>
            <html lang="en-GB">
            <title>Brindlex: {title}</title>
            {Embedded("header.html")}
            <h1>{title}</h1>
            {body}
            """
        );
    }
}
