/*
 * Composes the set offer's card from a banner template, which also supplies the tint, a dressed
 * avatar and a foot with countdown and button. The time left is read from SetLtoHelper, by the
 * clock as well as by Expired.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The card of the set offer, with the player dressed in what it holds.</summary>
public sealed class ShopSetLtoDisplay : SpecialShopDisplay
{
    public ShopSetLtoDisplay(SetLto model, ArtTemplate banner, Action? onClick)
        : base(model.Reference, UsualHeight)
    {
        var tint = ShopTint.From(banner);
        var avatar = new AvatarWithBoardAndStamp { Place = At(268, 64, 294, 108), Scale = 1.1f };
        var button = new ZButton(Kit.Premium, GetTranslation("set_lto.see_the_set"));
        button.SetAction(onClick);
        Skin = tint.Frame(tint.Beams(420, 100, 236), tint.Light(420, 100, 144));
        Children = [banner.Instantiate(), Sash(model.Name()), avatar, Foot(() => SetLtoHelper.TimeRemaining, button)];
        SetLtoAvatarDisplayHelper.InitializeAvatar(avatar, model);
    }

    /// <summary>
    /// Uses the same limit as the clock in the foot, so card and countdown end together.
    /// </summary>
    public override bool Expired => SetLtoHelper.TimeRemaining < TimedFeatureHelper.SafeEndingTime;
}
