namespace Brindlex.App.ObjectTemplates;

/// <summary>The name of a variant's file. Only an editor renames anything.</summary>
public sealed class ChangeableFileName(string originalFileName) : ChangeableParametrizedString
{
    public string OriginalFileName => originalFileName;
    public override bool TemplateRequired => false;
    public override string Name => DefaultString;

    public override void Apply(object? value) { }
}
