using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The tier whose bonuses apply, and for how long. A strip 90 high.</summary>
public sealed class VipTimer : VipDisplay
{
    readonly CaptionClock expirationTimer;

    public VipTimer()
    {
        Skin = Strip;
        Children =
        [
            new ZText(GetTranslation("vip_expiration.your_tier"), 20)
            {
                Place = At(118, 0, 120, 82),
                Align = TextAlign.Left,
            },
            expirationTimer = new CaptionClock { Place = FromRight(68, 21, 0, 40), Align = TextAlign.Right },
            InfoSign(),
        ];
    }

    public static void CountDown(CaptionClock clock, VipExpiry expiry, Action onExpiry)
    {
        clock.Initialize(
            () => expiry.ExpirationDate - SystemTime.Now ?? TimeSpan.Zero,
            expiry.HasPeriodEnded,
            onExpiry,
            handleOffline: true
        );
        clock.Caption = GetTranslation("vip_expiration.expires_in");
        clock.StartTicking();
    }

    public void Initialize(VipExpiry expiry, Action onExpiry)
    {
        LevelDisplay.Initialize(LevelFactory.GetVipTier(), showBonusLevel: true);
        CountDown(expirationTimer, expiry, onExpiry);
    }

    public override void UpdateXp(Action onComplete)
    {
        LevelDisplay.Initialize(LevelFactory.GetVipTier(), showBonusLevel: true);
        onComplete();
    }
}
