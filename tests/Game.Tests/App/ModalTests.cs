/*
 * Tests the modal stack of ModalView: opening, covering, closing, dismissing and lifting objects
 * above a modal. Small test modals write what they are told into a shared list, and a helper lets
 * transitions finish before comparing that list. Modals go through Make, which wraps them and ties
 * their button to a close action. The last test applies random moves and compares the view with a
 * simple list of what should be on top.
 */
using Brindlex.App;
using Brindlex.Engine;
using static Brindlex.Engine.Place;

namespace Brindlex.Game.Tests;

public sealed class ModalTests : IDisposable
{
    readonly HeadlessHost host = new();
    readonly List<string> seen = [];
    readonly Pressable behind;
    readonly ModalView view;

    public ModalTests()
    {
        view = World.Add(new ModalView());
        behind = World.Add(new Pressable { Place = At(0, 0, 100, 100) });
    }

    public void Dispose() => host.Dispose();

    sealed class Question : Modal
    {
        readonly List<string> seen;
        readonly Pressable button;

        public Question(string name, List<string> seen, bool hides, bool stays)
        {
            Name = name;
            this.seen = seen;
            HideWhenOtherModalShowsOnTop = hides;
            Dismissability = stays ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;
            button = Content.Add(new Pressable { Name = $"close {name}", Place = Centre(200, 80) });
        }

        public override bool HideWhenOtherModalShowsOnTop { get; }
        public override ModalDismissability Dismissability { get; }
        /// <summary>
        /// Has to be set before the modal is opened, because OnOpen binds it to the button.
        /// </summary>
        public IModalCloseAction Close { get; set; } = null!;

        public override void OnOpen()
        {
            seen.Add($"{Name} open");
            Bind(button, Close);
        }

        public override void OnDismiss() => seen.Add($"{Name} dismiss");

        public override void OnClose() => seen.Add($"{Name} close");
    }

    /// <summary>
    /// The order is forced: the close action needs the wrapper and the wrapper needs the modal, so
    /// Close can be filled in only at the end. Tests open the wrapper, not the inner modal.
    /// </summary>
    IModal Make(string name, bool hides = false, bool stays = false, params ShowableObject[] lifted)
    {
        var modal = new Question(name, seen, hides, stays);
        var wrapped = new ObjectShowingModal(modal, view.Wrap(modal), lifted);
        modal.Close = view.CreateCloseAction(wrapped, () => seen.Add($"{name} follow-up"));
        return wrapped;
    }

    /// <summary>
    /// Compares the whole list in order and then clears it, so each call covers just what happened
    /// since the one before.
    /// </summary>
    void Saw(params string[] expected)
    {
        host.Step(.4);
        Assert.Equal(expected, seen);
        seen.Clear();
    }

    [Fact]
    public void ADoublePressClosesOnceAndTheModalHearsOfItWhenOutOfSight()
    {
        view.Open(Make("a"));
        Saw("a open");
        Assert.False(host.CanTap(behind));
        host.Tap("close a");
        host.TapAt(0);
        // Two presses give one of each entry. "close" comes last because the modal hears of it
        // only after it has gone from view.
        Saw("a dismiss", "a follow-up", "a close");
        Assert.True(host.CanTap(behind));
    }

    [Fact]
    public void OneThatHidesWhenCoveredComesBackAndAnotherStaysAsItIs()
    {
        var hiding = Make("a", hides: true);
        var staying = Make("b");
        var top = Make("c");
        view.Open(hiding);
        view.Open(staying);
        view.Open(top);
        // Once covered, "a" is told that it closed although it is still on the stack. "b" is
        // covered by "c" too, but does not hide and hears nothing.
        Saw("a open", "b open", "c open", "a close");
        view.ForceClose(top);
        Saw("c close");
        view.ForceClose(staying);
        // "a" returns as soon as "b" starts to leave, so its "open" comes before the "close" of
        // "b". Closing by force brings neither a dismiss nor a follow-up.
        Saw("a open", "b close");
        Assert.False(view.ForceClose(staying));
    }

    [Fact]
    public void OneThatIsNotDismissableStaysButItsFollowUpRuns()
    {
        Assert.False(view.TryToDismissTopModal());
        view.Open(Make("a", stays: true));
        Saw("a open");
        Assert.False(view.TryToDismissTopModal());
        host.Tap("close a");
        // The button runs the follow-up alone: no dismiss, no close, and the modal stays on the
        // stack.
        Saw("a follow-up");
        Assert.Equal(1, view.NumberOfModalsOnStack);
    }

    [Fact]
    public void OpenedAgainWhileHidingItStaysAndIsNotToldItClosed()
    {
        var modal = Make("a");
        view.Open(modal);
        view.ForceClose(modal);
        // Short enough that the modal is still hiding when it is opened again, so the pending
        // "close" must be dropped.
        host.Step(.1);
        view.Open(modal);
        Saw("a open", "a open");
        Assert.True(host.CanTap("close a"));
    }

    [Fact]
    public void LiftedObjectsAreGivenBackEvenIfTheModalWasOpenedTwice()
    {
        var hidden = World.Add(new Pressable { Place = At(200, 0, 100, 100), Active = false });
        var modal = Make("a", lifted: [behind, new(hidden, Interactable: false)]);
        view.Open(modal);
        // The second opening must not take the lifted state for the normal one, or the hidden
        // object would stay active after closing.
        view.Open(modal);
        host.Step(.4);
        Assert.Equal((true, true, false), (host.CanTap(behind), hidden.Active, host.CanTap(hidden)));
        view.ForceCloseAll();
        // Checked without a step in between: the objects are given back at once, not after the
        // modal has faded.
        Assert.Equal((null, null, false), (behind.Lifted, hidden.Lifted, hidden.Active));
    }

    [Fact]
    public void WhateverIsDoneTheTopModalCanBeUsedAndAnEmptyStackBlocksNothing()
    {
        IModal[] modals =
        [
            Make("0", hides: true),
            Make("1", lifted: behind),
            Make("2", hides: true, stays: true),
            Make("3"),
        ];
        // Expected order, top last. Opening a modal again moves it to the end. Which ones are
        // still open is asked of the view after each move, so this list tests the order and not
        // the closing itself.
        var stack = new List<int>();
        var random = new Random(7);
        for (var i = 0; i < 1000; i++)
        {
            var which = random.Next(modals.Length);
            switch (random.Next(6))
            {
                case < 3:
                    view.Open(modals[which]);
                    stack.Remove(which);
                    stack.Add(which);
                    break;
                case 3:
                    view.ForceClose(modals[which]);
                    break;
                case 4:
                    view.TryToDismissTopModal();
                    break;
                default:
                    view.ForceCloseAll();
                    break;
            }
            stack.RemoveAll(index => !view.IsOpen(modals[index]));
            // Moves may fall in the middle of a transition; every fifth round waits longer so that
            // the result can be checked at rest.
            host.Step(random.NextDouble() * .2);
            if (i % 5 != 0)
                continue;
            host.Step(.4);
            Assert.True(stack.Count == 0 ? host.CanTap(behind) : host.CanTap($"close {stack[^1]}"), $"after step {i}");
        }
    }
}
