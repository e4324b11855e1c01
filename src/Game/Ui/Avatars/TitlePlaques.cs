namespace Brindlex.Ui;

/// <summary>What titles are written on.</summary>
public static class TitlePlaques
{
    extension(TitleHelper)
    {
        /// <summary>The plaque made for it, else one in its colours, else the one of its kind.</summary>
        public static PlaqueTemplate GetTitleTemplate(string reference)
        {
            if (PlaqueTemplate.Named(reference) is { } own)
                return own;
            if (ItemStore.Get(reference) is { } title && DecorationLook.Colours(title) is { } colours)
                return PlaqueTemplate.In(colours);
            var ofKind =
                TitleHelper.IsTimedTitle(reference) ? "plaque_limited"
                : TitleHelper.IsVIPTitle(reference) ? "plaque_vip"
                : "plaque_tier1";
            return PlaqueTemplate.Named(TitleHelper.GetTemplateReference(reference)) ?? PlaqueTemplate.Named(ofKind)!;
        }
    }
}
