/*
 * Checks small helpers that have little to do with each other, one behaviour to a test. Helpers
 * that only turn arguments into a result are called directly. Those that read a setting, the data
 * folder, the node world or the user first start a TestGame, which the using declaration ends with
 * the test. The two nested classes at the end exist only as input for the reflection test.
 */
using System.Reflection;
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Social;
using Brindlex.Ui;
using Brindlex.Util;

namespace Brindlex.Game.Tests;

public sealed class SmallHelperTests
{
    [Fact]
    public void ValuesKeptAsTextsComeBackOnlyAsWhatTheyReadAs()
    {
        // The constructor takes keys and values as two parallel lists, so "word" holds the text
        // "x". An int stored through Set can be read back as int or float, while the message tells
        // an unreadable value from a missing key.
        var values = new PolymorphicStringDictionary(["word"], ["x"]);
        values.Set("number", 5);

        Assert.Equal((5, 5f), (values.GetInt("number"), values.GetFloat("number")));
        Assert.Contains("not parseable", Assert.Throws<InvalidValueException>(() => values.GetInt("word")).Message);
        Assert.Contains("not found", Assert.Throws<InvalidValueException>(() => values.GetInt("other")).Message);
    }

    /// <summary>
    /// The first hour runs from minute 0 to 60. A start at 60 shares only the boundary and gives
    /// false, while a start at 59 shares one minute and gives true.
    /// </summary>
    [Theory]
    [InlineData(60, false)]
    [InlineData(59, true)]
    public void PeriodsThatOnlyTouchDoNotOverlap(int minutesLater, bool overlapping)
    {
        static SimpleTimedFeature HourFrom(int minute) =>
            new(DateTime.UnixEpoch.AddMinutes(minute), DateTime.UnixEpoch.AddMinutes(minute + 60), cancelled: false);

        Assert.Equal(overlapping, HourFrom(0).IsOverlapping(HourFrom(minutesLater)));
    }

    [Fact]
    public void TheOlderGeneratorKeepsItsSequence()
    {
        // The first number is 1 * 1103515245 + 12345 = 1103527590. The second depends on the state
        // left by the first, so the pair pins both the constants and the carrying over of state.
        var random = new LCGRandom(1);
        Assert.Equal((1103527590, 377401575), (random.Next(), random.Next()));
    }

    /// <summary>
    /// The comparison is sensitive to order, so a walk that lists Derived's own field before the
    /// inherited one fails.
    /// </summary>
    [Fact]
    public void FieldsOfABaseClassComeFirst() =>
        Assert.Equal(
            ["First", "Second"],
            typeof(Derived).GetAllFields(BindingFlags.Instance | BindingFlags.Public).Select(field => field.Name)
        );

    [Fact]
    public void TheLogHandlerDropsItsNoiseOnlyAsAWarning()
    {
        List<LogLevel> passed = [];
        var handler = new BrxLogHandler((level, _, _) => passed.Add(level));
        // Both calls carry the same text, so only the level decides: the warning is swallowed and
        // the error reaches the callback.
        handler.LogFormat(LogLevel.Warning, "There can be only one active Event System.");
        handler.LogFormat(LogLevel.Error, "There can be only one active Event System.");
        Assert.Equal([LogLevel.Error], passed);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void ACountrysRulesOnPersonalDataFollowItsSetting(int value, bool inForce)
    {
        using var game = new TestGame();
        // The key ends in the saved country code, so the setting written belongs to the country
        // the helper looks up. A value of 0 counts as in force and -1 as not.
        new IntSetting("country_complies_with_gdpr." + UserCountryDetector.SavedUserCountryCode).Set(value);
        Assert.Equal(inForce, GDPRComplianceHelper.DoesUserComplyWithGDPR());
    }

    [Fact]
    public void ALeagueKeepsWhatTheGameDoesNotRead()
    {
        // An upper bound of 5000000000 is beyond the int maximum of 2147483647, so it has to be
        // read as a long. In the second text the JSON name is "point" although the property is
        // Points.
        var standing = LeagueManager.LeagueResponse.Parse(
            """{"league": {"leagueType": "weekly", "season": {"initTime": 7}}, "tier": {"upperBound": 5000000000}}"""
        )!;
        var entities = LeagueManager.LeagueEntitiesResponse.Parse("""{"belowEntities": [{"point": 3}]}""")!;

        Assert.Equal(
            ("weekly", 7, 5_000_000_000, 3),
            (
                standing.League.LeagueType,
                standing.League.Season!.InitTime,
                standing.Tier.UpperBound,
                entities.BelowEntities![0].Points
            )
        );
    }

    [Fact]
    public void AMissingFolderHasNoFilesAndAFullOneCanBeDeleted()
    {
        using var game = new TestGame();
        var folder = DataFolder.File("older");
        Assert.Empty(VornDirectory.GetFiles(folder));

        // The outer folder is never made by itself, so creating "inner" must create its parent
        // too, and the deletion must then take a folder that is not empty.
        VornDirectory.CreateDirectory(Path.Combine(folder, "inner"));
        VornDirectory.DeleteDirectory(folder);
        Assert.False(VornDirectory.Exists(folder));
    }

    [Fact]
    public void ATweenedModalSaysWhenItHasComeAndGone()
    {
        using var game = new TestGame();
        var content = World.Add(new Node());
        var tweens = new TweenAnimator
        {
            Enter = [new(content, AnimationTypes.AlphaUp)],
            Exit = [new(content, AnimationTypes.AlphaDown)],
        };
        var animator = new TweenModalContentAnimator(content.AddComponent(tweens));
        var gone = false;

        // Hide starts only from Show's callback, and gone is set only by Hide's, so the wait below
        // ends only if both report back. The check in between proves that the chain does not
        // finish inside the call.
        animator.Show(() => animator.Hide(() => gone = true));
        Assert.False(gone);
        game.RunUntil(() => gone);
    }

    [Fact]
    public void AFreeGameTakesNothing()
    {
        using var game = new TestGame();
        var coins = game.User.SoftCurrency;
        var taken = new FreeGameCharger().Charge(new CurrencySpender(game.User));
        Assert.Equal((0, coins), (taken.Amount, game.User.SoftCurrency));
    }

    class Base
    {
        public int First = 1;
    }

    sealed class Derived : Base
    {
        public int Second = 2;
    }
}
