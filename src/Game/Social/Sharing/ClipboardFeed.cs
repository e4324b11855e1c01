using System.Web;

namespace Brindlex.Social;

/// <summary>The social network's feed, as a desktop has it: the post goes to the clipboard, and the player is told so.</summary>
static class ClipboardFeed
{
    const float NoticeSeconds = 2.2f;

    public static void Share(Uri link, Action<GraphResult> onDone)
    {
        var query = HttpUtility.ParseQueryString(link.Query);
        var post = $"{query["title"]}\n{query["description"]}";
        // Nobody else could open a page of this machine's own server.
        Share(link.IsLoopback ? post : $"{post}\n{link.AbsoluteUri}", onDone);
    }

    public static void Share(string text, Action<GraphResult> onDone)
    {
        Input.Clipboard = text;
        ShowNotice();
        World.Post(() => onDone(new GraphResult()));
    }

    static void ShowNotice()
    {
        var notice = World.Keep(
            new Badge(TranslationStore.GetTranslation("social.copied"), Badge.Mint)
            {
                Icon = Glyph.Check,
                Place = TopCentre(108, 52, 52),
            }
        );
        notice.Lift(SortingLayer.Fade, touchable: false);
        notice.Appear();
        notice.FadeTo(0, .3f).After(NoticeSeconds).Then(notice.Destroy);
    }
}
