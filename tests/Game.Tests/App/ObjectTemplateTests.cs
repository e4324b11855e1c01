/*
 * Checks that an object template fills a picture, a text and a colour from one set of resources.
 * Each changeable makes its own assignment from the resources, and applying it changes the target.
 */
using Brindlex.App.ObjectTemplates;
using Brindlex.Engine;
using Brindlex.Ui;

namespace Brindlex.Game.Tests;

public sealed class ObjectTemplateTests : ScreenTest
{
    [Fact]
    public void AVariantTakesThePictureThatFitsAndItsOwnWordsAndColours()
    {
        var picture = new Picture();
        var words = new ZText("", 20);
        var colours = new ColorDictionary();
        Changeable[] changeables =
        [
            new ChangeableImageSprite(picture) { MaxSize = 512, NameContains = "GEM" },
            new ChangeableText(words) { DefaultString = "Champion" },
            new ChangeableDecorationBoardTextColor(colours, "board_{0}", "stage") { DefaultColor = Kit.Mint },
        ];
        World.Add(
            new Node { Children = [picture, words], Components = [new ObjectTemplate(changeables), .. changeables] }
        );
        var resources = new TemplateImport().ResourceData;
        // "coin" comes first but does not contain "GEM". The match ignores case, so "gem" is taken
        // and only its usage count rises.
        resources.Images.AddRange(new("coin", ""), new("gem", ""));
        resources.StringReplacements["stage"] = "egypt";

        foreach (var changeable in changeables)
            changeable.CreateAssignment(resources).Apply();

        // No text or colour was supplied, so the defaults apply; "stage" is replaced by "egypt",
        // which turns "board_{0}" into "board_egypt".
        Assert.Equal(("gem", "Champion", Kit.Mint), (picture.Path, words.Text, colours.Get("board_egypt")));
        Assert.Equal([0, 1], resources.Images.Select(image => image.Usages));
    }
}
