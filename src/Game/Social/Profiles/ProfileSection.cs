namespace Brindlex.Social;

/// <summary>A panel of the profile with its name on a ribbon over its upper edge.</summary>
public class ProfileSection : Box
{
    static readonly ChipStyle ribbon = new(Kit.RosePlate with { Radius = 22 }, Face.Display, Kit.White)
    {
        Text = .6f,
        Margin = .5f,
    };

    public ProfileSection(string titleKey)
    {
        Skin = Kit.Panel;
        Ribbon = Add(
            new Chip(ribbon, 44, TranslationStore.GetTranslation(titleKey))
            {
                Place = At(0, -20, 300, 44),
                Align = TextAlign.Left,
            }
        );
    }

    public Node Ribbon { get; }

    /// <summary>A picture and a name, with a control at its right end.</summary>
    public static Box Line(string picture, string nameKey, Node control, Place? place = null) =>
        new()
        {
            Skin = Kit.Well,
            Place = place ?? Across(0, 76),
            Children =
            [
                new Picture(picture) { Place = LeftMiddle(14, 56, 56) },
                new ZText(TranslationStore.GetTranslation(nameKey))
                {
                    Place = Fill(84, 0, 170, 0),
                    Align = TextAlign.Left,
                },
                control,
            ],
        };
}
