namespace Brindlex.Ui;

/// <summary>The looks of the gift boxes: the dearer one is, the larger its pile.</summary>
public static class GiftBoxTemplates
{
    public const string DEFAULT_GIFTBOX_REFERENCE = "default_giftbox";

    /// <summary>From 0, which is also that of the box after a match.</summary>
    public static int SizeOf(string reference) =>
        reference.StartsWith(RewardGeneratorPurchaseHelper.TemplatePrefix, StringComparison.Ordinal)
        && int.TryParse(reference.AsSpan(RewardGeneratorPurchaseHelper.TemplatePrefix.Length), out var index)
            ? Math.Clamp(index, 0, 2)
            : 0;

    public static string PictureOf(string reference) => $"collections/gift-box-{SizeOf(reference) + 1}";

    public static Node Instantiate(string reference) => new Picture(PictureOf(reference));
}
