namespace Brindlex.Ui;

/// <summary>Pages side by side, one in view, turned by a swipe, the arrow keys or a timer.</summary>
public sealed class GenericCarousel : Node, IArrowTarget
{
    readonly Node strip = new();
    readonly Row paginator = new(10) { Place = AcrossBottom(-28, 20), Gravity = Gravity.Middle };
    PageIndicator[] pageIndicators = [];
    Action<int>? onCarouselItemPreFocus;
    Tween? slide;
    Routine? autoScrollTimer;
    bool listeningToInput = true;

    public GenericCarousel()
    {
        Children = [new Node { Clips = true, Children = [strip] }, paginator];
        AddComponent(new Swipe(Swiped) { Began = StopAutoScroll, Ended = ArmAutoScroll });
    }

    public float TransitionTime { get; init; } = .5f;
    public bool LoopEnabled { get; init; }
    public bool Interactive { get; set; } = true;

    /// <summary>Where the dots lie, where there is less room below the pages than usual.</summary>
    public Place DotsPlace
    {
        init => paginator.Place = value;
    }

    /// <summary>With none it stays on its page.</summary>
    public float? AutoScrollPeriod { get; init; }

    /// <summary>Shows "2/5", in place of the dots below the pages.</summary>
    public Label? PageNumberText { get; init; }

    public int NumberOfItems => strip.Children.Count;

    /// <summary>Setting it moves nothing.</summary>
    public int CurrentCarouselIndex
    {
        get => Math.Min(field, NumberOfItems - 1);
        set;
    }

    /// <summary>Takes the pages, each placed as in the carousel itself, in place of those it had. Select one afterwards.</summary>
    public void Initialize(IReadOnlyList<Node> carouselItems, Action<int>? onCarouselItemPreFocus = null)
    {
        Kill();
        this.onCarouselItemPreFocus = onCarouselItemPreFocus;
        // As wide as all its pages: what lies far outside a clipped node's own rectangle is not drawn.
        float pages = Math.Max(1, carouselItems.Count);
        strip.Place = new(0, (pages, 1), 0, 0);
        var slots = Make(
            carouselItems.Count,
            i => new Node { Place = new((i / pages, 0), ((i + 1) / pages, 1), 0, 0) }
        );
        for (var i = 0; i < slots.Length; i++)
            carouselItems[i].SetParent(slots[i]);
        strip.DestroyChildren();
        strip.Children = slots;
        paginator.Children = pageIndicators = Make(PageNumberText == null ? slots.Length : 0, _ => new PageIndicator());
        paginator.Active = NumberOfItems > 1;
        PageNumberText?.Active = NumberOfItems > 1;
        ArmAutoScroll();
        UpdatePaginator();
    }

    /// <summary>A page that does not exist is ignored, unless the carousel loops.</summary>
    public void SelectCarouselItem(int index, Action? onShow = null, bool animate = true)
    {
        if (LoopEnabled && NumberOfItems > 0)
            index = (index % NumberOfItems + NumberOfItems) % NumberOfItems;
        if (index < 0 || index >= NumberOfItems)
            return;
        KillOldTweens();
        listeningToInput = false;
        Vec2 target = (-index * Width, 0);
        onCarouselItemPreFocus?.Invoke(index);
        if (animate && index != CurrentCarouselIndex)
            slide = strip.ShiftTo(target, TransitionTime, Ease.OutExpo).Then(Arrive);
        else
            Arrive();

        void Arrive()
        {
            strip.Offset = target;
            CurrentCarouselIndex = index;
            listeningToInput = true;
            UpdatePaginator();
            onShow?.Invoke();
        }
    }

    public void MoveToNextPanel(int direction) => SelectCarouselItem(CurrentCarouselIndex + direction);

    public void Kill()
    {
        StopAutoScroll();
        KillOldTweens();
        paginator.DestroyChildren();
        pageIndicators = [];
    }

    public void KillOldTweens() => slide?.Cancel();

    public void ToggleInputListener(bool listening) => listeningToInput = listening;

    protected override void Activated() => ArmAutoScroll();

    bool IArrowTarget.TakesArrows => Interactive && NumberOfItems > 1;

    bool IArrowTarget.Arrow(Vec2 way)
    {
        if (way.X == 0)
            return false;
        Swiped(way * -1);
        ArmAutoScroll();
        return true;
    }

    void Swiped(Vec2 way)
    {
        if (listeningToInput && Interactive)
            MoveToNextPanel(way.X > 0 ? -1 : 1);
    }

    void UpdatePaginator()
    {
        for (var i = 0; i < pageIndicators.Length; i++)
            pageIndicators[i].Toggle(i == CurrentCarouselIndex);
        PageNumberText?.Text = TextFormatter.Fraction(CurrentCarouselIndex + 1, NumberOfItems);
    }

    void ArmAutoScroll()
    {
        StopAutoScroll();
        if (AutoScrollPeriod is { } period && NumberOfItems > 1 && ActiveInScene)
            autoScrollTimer = Repeat(period, TurnByItself, first: period);
    }

    // Not away from a page that the keys are in.
    void TurnByItself()
    {
        if (Input.Cursor.At?.IsWithin(this) != true)
            MoveToNextPanel(1);
    }

    void StopAutoScroll() => autoScrollTimer?.Stop();
}
