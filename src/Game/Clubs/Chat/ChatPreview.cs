/*
 * Shows an author and a message side by side, or a quiet-chat text when there is no message. Show
 * measures the name after setting it and starts the line where the name ends, so the two texts
 * must be set in that order.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The newest line of the chat, on one line below the chat's window.</summary>
public sealed class ChatPreview : ZButton
{
    const float Margin = 22,
        WidestName = 150;

    static readonly Skin tail = new()
    {
        Fill = (Color)0x6A398F,
        Outline = "M0 18L20 0L40 18Z",
        Grid = (40, 18),
    };

    readonly ZText author,
        line;

    public ChatPreview()
    {
        Children =
        [
            new Box { Skin = tail, Place = At(290, -14, 40, 18) },
            new Box { Skin = ClubLook.Card },
            author = ZText.Typed("", 20, default),
            line = ZText.Typed("", 20, default),
        ];
        author.Color = Kit.Gold;
        line.BestFit = false;
        line.LeastSize = 20;
        Show(null);
    }

    public void Show(ChatMsg? message)
    {
        author.Text = message == null ? "" : message.UserName + ":";
        line.Text = message?.Message ?? GetTranslation("clubs.home.quiet_chat");
        line.Color = message == null ? Kit.Lilac : Kit.Cream;
        // The name gets its own width plus 7, up to 150: one measuring 80 takes 87, and the line
        // starts at 109.
        var nameWidth = message == null ? 0 : Math.Min(WidestName, author.Measure().X + 7);
        author.Place = LeftMiddle(Margin, nameWidth, 30);
        line.Place = Fill(left: Margin + nameWidth, right: Margin);
    }
}
