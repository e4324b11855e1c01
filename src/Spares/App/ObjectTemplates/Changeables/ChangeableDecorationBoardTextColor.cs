/*
 * Sets a colour by its name in a dictionary, so no nodes change and no copy of the template is
 * needed.
 */
namespace Brindlex.App.ObjectTemplates;

public sealed class ChangeableDecorationBoardTextColor(
    ColorDictionary dictionary,
    string colorName,
    params string[] parameterKeys
) : ChangeableColor
{
    string formattedColorName = "";

    public override bool TemplateRequired => false;
    public override string Name => formattedColorName;

    /// <summary>
    /// Has to run before Apply, because it fills in the name that both Name and Apply use.
    /// </summary>
    public override Assignment CreateAssignment(TemplateResourceData resources)
    {
        formattedColorName = resources.FormatString(colorName, parameterKeys);
        return base.CreateAssignment(resources);
    }

    protected override void Apply(Color color) => dictionary.AddElement(formattedColorName, color);
}
