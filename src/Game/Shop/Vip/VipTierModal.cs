using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The ladder of tiers. After a rise, the ring climbs from the old tier to the new.</summary>
public sealed partial class VipTierModal : Modal
{
    const float SecondsPerTierTweenTime = .4f,
        WaitBeforeAnimation = .5f;

    readonly ZText vipTitleText,
        vipProgressDescriptionText;
    readonly VipTierCardHolder card;
    readonly VipProgressBar progressBar;
    readonly CaptionClock expirationTimer;
    readonly Node ladder,
        highlight;
    readonly ZButton infoButton,
        closeButton;

    /// <summary>From the lowest tier.</summary>
    readonly List<VipTier> rows = [];
    Action expirationAction = null!,
        infoModalAction = null!;
    IModalCloseAction closeAction = null!;
    Action? onModalClose;
    int previousTier,
        currentTier;

    public void Initialize(
        int previous,
        int current,
        Action onExpiration,
        Action showInfo,
        IModalCloseAction close,
        Action? onClose
    )
    {
        previousTier = previous;
        currentTier = current;
        expirationAction = onExpiration;
        infoModalAction = showInfo;
        closeAction = close;
        onModalClose = onClose;
    }

    public override void OnOpen()
    {
        var expiry = new VipExpiry();
        var expires = expiry.ExpirationDate != null;
        Bind(closeButton, closeAction);
        Bind(infoButton, infoModalAction);
        progressBar.InitializeWithoutInfoButton();
        card.CreateNewCard(currentTier);
        vipTitleText.Text = GetTranslation("vip_modal.title", currentTier);
        vipProgressDescriptionText.Text =
            currentTier > previousTier && VipPoints.GemsOfLatestTier > 0
                ? GetTranslation("vip_modal.new_tier", VipPoints.GemsOfLatestTier)
                : GetTranslation(expires ? "vip_modal.expiring_description" : "vip_modal.description");
        vipProgressDescriptionText.Place = At(28, 80, expires ? 330 : 560, 56);
        ShowLadder();
        expirationTimer.Active = expires;
        if (expires)
            VipTimer.CountDown(expirationTimer, expiry, expirationAction);
    }

    public override void OnClose()
    {
        expirationTimer.StopTicking();
        onModalClose?.Invoke();
    }

    void ShowLadder()
    {
        var tiers = VipTierBonusStore.AllNonZero();
        foreach (var (i, bonus) in tiers.Index())
        {
            var number = i + 1;
            var row = ladder.Add(new VipTier(number, bonus));
            rows.Add(row);
            if (bonus.InviteOnly && currentTier < number)
                row.RenderInviteOnlyVisuals(useSilver: number % 2 == 1);
            if (number == currentTier)
                row.MarkAsYours();
        }

        highlight.ToFront();
        highlight.Active = currentTier > 0;
        var step = PlaceRows();
        if (previousTier == currentTier || currentTier == 0)
            return;
        highlight.Offset = (0, (previousTier - currentTier) * step);
        if (previousTier == 0)
            highlight.FadeIn(SecondsPerTierTweenTime);
        highlight
            .ShiftTo(0, SecondsPerTierTweenTime * Math.Abs(currentTier - previousTier), Ease.InOutQuad)
            .After(WaitBeforeAnimation)
            .Then(() => card.Pulse());
    }

    /// <returns>The distance between two rows.</returns>
    float PlaceRows()
    {
        if (rows.Count == 0)
            return 0;
        var step = Math.Min(96, MathF.Floor(ladder.Height / rows.Count));
        for (var i = 0; i < rows.Count; i++)
            rows[i].Place = Across((rows.Count - 1 - i) * step, step - 8);
        highlight.Place = Across((rows.Count - currentTier) * step, step - 8);
        return step;
    }
}
