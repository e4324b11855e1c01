namespace Brindlex.Lobby;

/// <summary>A card that moves between the five places of the <see cref="Carousel"/>. Off the screen it is switched off.</summary>
public abstract class CarouselCard : Box
{
    static readonly CarouselCardStatePositions positions = new(Above: 100, Middle: 0, Below: -758);
    static readonly CarouselCardStateScales scales = new(.72f, .86f, 1, .94f, .88f);

    int index;

    protected CarouselCard()
    {
        Pivot = (.5f, 1);
        Active = false;
    }

    public CardState CurrentState { get; private set; }

    /// <summary>What belongs to the move under way; the next move cancels it.</summary>
    protected TweenCollection Cancellable { get; } = new();

    bool Offscreen => CurrentState is CardState.OffscreenAbove or CardState.OffscreenBelow;

    /// <summary>How far above the middle card's its top edge is in each place, and its size there.</summary>
    (Vec2 Offset, float Scale) Slot =>
        CurrentState switch
        {
            CardState.OffscreenAbove => ((0, positions.OffscreenAbove), scales.OffscreenAbove),
            CardState.Above => ((0, positions.Above), scales.Above),
            CardState.Middle => ((0, positions.Middle), scales.Middle),
            CardState.Below => ((0, positions.Below), scales.Below),
            _ => ((0, positions.OffscreenBelow), scales.OffscreenBelow),
        };

    public void SetState(CardState state, bool animate)
    {
        CurrentState = state;
        if (animate)
            MoveToSlot();
        else
            Settle();
    }

    public void TransitionUp(int currentMiddleIndex) =>
        Shift(CardStateHelper.MoveStateDown(CurrentState, index, currentMiddleIndex));

    public void TransitionDown(int currentMiddleIndex) =>
        Shift(CardStateHelper.MoveStateUp(CurrentState, index, currentMiddleIndex));

    protected void Initialize(int index, CardState state)
    {
        this.index = index;
        SetState(state, animate: false);
    }

    /// <summary>It sets out for <see cref="CurrentState"/>.</summary>
    protected abstract void Moving();

    /// <summary>It stands in <see cref="CurrentState"/>, whether it moved there or was put there.</summary>
    protected abstract void Settled();

    void Shift(CardState state)
    {
        if (state != CurrentState)
            SetState(state, animate: true);
    }

    void MoveToSlot()
    {
        if (Offscreen && !Active)
        {
            Settle();
            return;
        }
        var seconds = Carousel.TransitionTime;
        Cancellable.Cancel();
        Active = true;
        // Only the top of the stair fades; at the bottom a card slides over the window's edge.
        if (CurrentState == CardState.OffscreenAbove)
            Cancellable.Add(this.FadeTo(0, seconds / 2, Ease.OutCubic));
        else if (Alpha < 1)
            Cancellable.Add(this.FadeTo(1, seconds / 3));
        Cancellable.Add(this.ShiftTo(Slot.Offset, seconds, Ease.OutCubic));
        Cancellable.Add(this.ScaleTo(Slot.Scale, seconds, Ease.OutCubic).Then(Settle));
        Moving();
    }

    void Settle()
    {
        Cancellable.Cancel();
        Offset = Slot.Offset;
        Scale = Slot.Scale;
        Active = !Offscreen;
        Alpha = CurrentState == CardState.OffscreenAbove ? 0 : 1;
        Settled();
    }
}
