/*
 * Lays out the stage, the speech bubble and one button with blank texts, then has Initialize fill
 * them in. The views and controllers that show a dead end add this node and call Initialize at
 * once, each with its own texts and its own way out.
 */
namespace Brindlex.App;

/// <summary>The host at his desk, saying why the show cannot go on, and the one thing to do about it.</summary>
public sealed class DeadEndView : Node
{
    readonly ZText title,
        body;
    readonly ZButton button;

    public DeadEndView() =>
        Children = [
            new TitleStage(HostMood.Sorry),
            new SpeechBubble("", BubbleTail.Up)
            {
                Place = FromBottom(40, 160, 560, 176),
                Children =
                [
                    title = new ZText("", 38, Kit.Ink, Face.Display) { Place = Across(18, 48, 24) },
                    body = new ZText("", 23, Kit.SoftInk) { Place = Fill(28, 70, 28, 14) },
                ],
            },
            button = new ZButton(Kit.Primary)
            {
                Place = FromBottom(60, 40, 520, 92),
                Components = [new Shortcut(Key.Enter)],
            },
        ];

    /// <summary>
    /// Until this is called the button has neither label nor action. The texts are translated once,
    /// here.
    /// </summary>
    public void Initialize(Translateable titleText, Translateable bodyText, Translateable buttonText, Action action)
    {
        title.Text = titleText.Translate();
        body.Text = bodyText.Translate();
        button.Text = buttonText.Translate();
        button.SetAction(action);
    }
}
