/*
 * Translates values between the JSON track's enumerations and those of the typed messages. The two
 * mappers for game and environment run while CormetAnalytics initialises and throw on a value they
 * don't know, which stops Init. The two for event data log an error and give Unspecified instead.
 */
using Brindlex.Protocol.Cormet.Data;
using ProtoApp = Brindlex.Protocol.Cormet.App.Types;

namespace Brindlex.Analytics;

/// <summary>Between the enumerations of the two tracks.</summary>
public static class EnumMapper
{
    public static App.GameName MapProtoGameNameToCormetGameName(ProtoApp.GameName protoGameName) =>
        protoGameName == ProtoApp.GameName.Brindlex
            ? App.GameName.Brindlex
            : throw new ArgumentOutOfRangeException(nameof(protoGameName));

    public static App.EnvironmentName MapProtoEnvToCormetEnv(ProtoApp.EnvironmentName env) =>
        env switch
        {
            ProtoApp.EnvironmentName.Production => App.EnvironmentName.Production,
            ProtoApp.EnvironmentName.Staging => App.EnvironmentName.Staging,
            _ => throw new ArgumentOutOfRangeException(nameof(env)),
        };

    public static StatusEnum.Types.Status MapJsonIapStatusToProto(IAPResponse.Status status)
    {
        // The typed status is the JSON one plus one, so 0 becomes 1. The cast relies on both
        // enumerations keeping the same order; a status inserted in one alone would shift those
        // after it.
        if (Enum.IsDefined(status))
            return (StatusEnum.Types.Status)((int)status + 1);
        Engine.Log.Error(new ArgumentOutOfRangeException(nameof(status), "Unexpected IAP Status"));
        return StatusEnum.Types.Status.Unspecified;
    }

    public static AdTypeEnum.Types.AdType MapJsonAdTypeToProto(string adType)
    {
        // Letter case is ignored, so "Rewarded" and "REWARDED" both match.
        switch (adType.ToLowerInvariant())
        {
            case "interstitial":
                return AdTypeEnum.Types.AdType.Interstitial;
            case "rewarded":
                return AdTypeEnum.Types.AdType.Rewarded;
            default:
                Engine.Log.Error(new ArgumentOutOfRangeException(nameof(AdType), "Unexpected Ad Type"));
                return AdTypeEnum.Types.AdType.Unspecified;
        }
    }
}
