/*
 * Holds a hidden panel with an input field and a text for the answer; F12 toggles it. A submitted
 * line goes to ConsoleCommands.Execute, and what comes back decides whether the panel stays open.
 */
namespace Brindlex.App;

/// <summary>Where console commands are typed. An empty line lists them.</summary>
public sealed class ConsoleLine : Node
{
    readonly Box panel;
    readonly TextField input;
    readonly ZText answer;

    public ConsoleLine() =>
        Children = [
            panel = new Box(Color.Black.Fade(.85f))
            {
                Place = Across(0, 480),
                Active = false,
                Touchable = true,
                Children =
                [
                    input = new TextField("Command") { Place = Across(12, 64, margin: 12) },
                    answer = new ZText("", 18)
                    {
                        Place = Fill(20, 88, 20, 8),
                        Align = TextAlign.Left,
                        Vertical = TextVertical.Top,
                        Tags = false,
                    },
                ],
            },
        ];

    protected override void Created()
    {
        Lift(SortingLayer.Fade, int.MaxValue);
        input.Submitted += line =>
        {
            answer.Text = ConsoleCommands.Execute(line);
            input.Text = "";
            // An empty answer means that the command was run, and the panel closes. Help, usage or
            // an error keeps it open and focuses the emptied field again for the next line.
            Show(answer.Text != "");
        };
    }

    protected override void Update()
    {
        if (Input.Released(Key.F12))
            Show(!panel.Active);
    }

    void Show(bool shown)
    {
        panel.Active = shown;
        input.Focused = shown;
    }
}
