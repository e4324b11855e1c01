namespace Brindlex.Ui;

/// <summary>What stands in the middle of a list's place while it has no rows to show: the ring or the host, over one line.</summary>
public sealed class ListStatus : Node
{
    readonly WaitRing ring;
    readonly HostFigure host;
    readonly Picture picture;
    readonly ZButton retry;

    public ListStatus()
    {
        Active = false;
        Add(
            new Column(spacing: 12)
            {
                Gravity = Gravity.Middle,
                Children =
                [
                    ring = new WaitRing { Place = Centre(64, 64) },
                    host = new HostFigure { Place = Centre(150, 162) },
                    picture = new Picture { Place = Centre(160, 160) },
                    Line = new ZText("", 20, Kit.Lilac) { Place = Across(0, 56, 40), Vertical = TextVertical.Top },
                    retry = new ZButton(Kit.Secondary) { Place = Centre(220, 56) },
                ],
            }
        );
    }

    public ZText Line { get; }

    public void ShowLoading(string? line = null) => Show(ring, line ?? TranslationStore.GetTranslation("loading"));

    /// <param name="path">A picture in place of the host.</param>
    public void ShowEmpty(string line, string? path = null)
    {
        host.Mood = HostMood.Thinking;
        picture.Path = path;
        Show(path == null ? host : picture, line);
    }

    /// <summary>Also for a list that is offline.</summary>
    /// <param name="tryAgain">With one there is a button for it.</param>
    public void ShowFailed(string line, Action? tryAgain = null)
    {
        host.Mood = HostMood.Sorry;
        Show(host, line);
        if (tryAgain == null)
            return;
        retry.Active = true;
        retry.Text = TranslationStore.GetTranslation("splash.try_again");
        retry.SetAction(tryAgain);
    }

    public void Hide() => Active = false;

    void Show(Node figure, string line)
    {
        foreach (var part in (Node[])[ring, host, picture, retry])
            part.Active = part == figure;
        Line.Text = line;
        Active = true;
    }
}
