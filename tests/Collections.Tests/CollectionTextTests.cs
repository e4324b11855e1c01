/*
 * Looks up the ".point_name" text of each journey collection, after making sure that there are
 * any, since Assert.All passes on an empty list.
 */
namespace Brindlex.Collections.Tests;

public sealed class CollectionTextTests
{
    [Fact]
    public void EveryCollectionNamesWhatAClueFinds()
    {
        using var game = new TestGame();
        Assert.NotEmpty(JourneyCollectionStore.All());
        Assert.All(
            JourneyCollectionStore.All(),
            collection => Assert.True(TranslationStore.HasTranslation(collection.LangKey + ".point_name"))
        );
    }
}
