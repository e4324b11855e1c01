/*
 * Shows the picture, total percentage and name of one booster type. The constructor leaves the
 * picture and texts empty until Initialize is called; nothing here listens for changes, so call it
 * again after the club's boosters change.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>What all of the club's boosters of one type add up to.</summary>
public sealed class BoosterInfoView : Box
{
    readonly Picture picture;
    readonly ZText boosterAmount,
        kind;

    public BoosterInfoView()
    {
        Skin = Kit.Well;
        Place = Centre(168, 176);
        Children =
        [
            picture = new Picture { Place = TopCentre(8, 100, 100) },
            boosterAmount = new ZText("", 34, Kit.Amber, Face.Display) { Place = Across(107, 40) },
            kind = new ZText("", 18, Kit.Lilac) { Place = Across(142, 26) },
        ];
    }

    /// <summary>
    /// Any type other than the two named ones, even an unknown one, gets the finds picture.
    /// </summary>
    public static string PictureOf(string boosterType) =>
        boosterType switch
        {
            ClubItem.TYPE_XP_BOOST => "clubs/boost-xp",
            ClubItem.TYPE_SOFT_CURRENCY_BOOST => "clubs/boost-coins",
            _ => "clubs/boost-finds",
        };

    public void Initialize(string boosterType)
    {
        picture.Path = PictureOf(boosterType);
        // Without an active club, or without its details, the total counts as 0 instead of
        // failing.
        boosterAmount.Text = TextFormatter.CeilingPercent(
            ClubManager.ActiveClubDetails?.PurchasedBoosterValue(boosterType) ?? 0
        );
        kind.Text = GetTranslation("clubs.info." + boosterType);
    }
}
