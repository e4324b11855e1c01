/*
 * Explains that a feature is still locked, with its picture beside the level that opens it.
 * Initialize stores the data and the close action, and OnOpen then fills the box and binds the
 * button, so it has to run second.
 */
namespace Brindlex.App;

public enum UnlockableFeature
{
    Events,
    DailySpinner,
    Goals,
    CollectionEvents,
    League,
    RewardedAdsTheatre,
    Clubs,
}

/// <param name="Level">The one that unlocks the feature.</param>
public readonly record struct FeatureLockModalData(
    Translateable Title,
    Translateable DescriptionFirst,
    Translateable DescriptionSecond,
    int Level,
    UnlockableFeature LockType
);

/// <summary>Tells at which level a feature opens.</summary>
public sealed class FeatureLockModal : Modal
{
    readonly NoticeBox box;
    readonly Picture picture;
    readonly LevelBadge level;
    readonly ZButton closeButton;
    /// <summary>
    /// Until Initialize runs this is the struct's default, with level 0 and the first feature.
    /// </summary>
    FeatureLockModalData data;
    IModalCloseAction closeAction = null!;

    public FeatureLockModal() =>
        Content.Children = [
            box = new NoticeBox(HostMood.Neutral)
            {
                Pictures =
                [
                    picture = new() { Place = Centre(112, 112, x: -60) },
                    level = new() { Place = Centre(84, 84, x: 61) },
                ],
                Children = [closeButton = NoticeBox.MainButton("ok")],
            },
        ];

    public void Initialize(IModalCloseAction closeAction, FeatureLockModalData modalData)
    {
        this.closeAction = closeAction;
        data = modalData;
    }

    public override void OnOpen()
    {
        picture.Path = PictureOf(data.LockType);
        level.Level = data.Level;
        box.Title.Text = data.Title.Translate();
        // Trim drops the line break that an empty half would leave, so "Play on" with an empty
        // second text is measured as one line and not two. Setting the text also fits the box's
        // height to it.
        box.Text = $"{data.DescriptionFirst.Translate()}\n{data.DescriptionSecond.Translate()}".Trim();
        Bind(closeButton, closeAction);
    }

    /// <summary>
    /// Events has no case of its own and gets the trophy, as would a feature added to the enum
    /// without a case here.
    /// </summary>
    static string PictureOf(UnlockableFeature feature) =>
        feature switch
        {
            UnlockableFeature.DailySpinner => "wheel",
            UnlockableFeature.Goals => "target",
            UnlockableFeature.CollectionEvents => "tickets",
            UnlockableFeature.League => "medal",
            UnlockableFeature.RewardedAdsTheatre => "television",
            UnlockableFeature.Clubs => "tent",
            _ => "trophy",
        };
}
