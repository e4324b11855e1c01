using Brindlex.App;
using Brindlex.Engine;
using Brindlex.RefData;
using Brindlex.Services;

namespace Brindlex.Play.Tests;

public sealed class AdvertisementTests
{
    [Fact]
    public void ASceneThatEndsDuringAnAdvertisementLeavesSoundAndTheNextOne()
    {
        using var game = PlayedGame.InLobby(level: 20);
        AdManager.LoadRewardedAd();
        game.Until(AdManager.RewardedAdReady);
        AdManager.ShowRewardedAd(
            game.User,
            RewardedAd.AdPlacement.Regular,
            () => Assert.Fail("It was not watched."),
            null,
            null
        );
        game.WaitFor(nameof(HouseAdPanel));
        Assert.True(Audio.Silenced);

        Vesker.LoadScene("Lobby");
        game.Until(() => !Audio.Silenced && AdManager.RewardedAdReady());
    }
}
