namespace Brindlex.Weeks.Tests;

/// <summary>
/// Finds the way through the game by what is on the screen, and is granted nothing. This file gets about;
/// <c>Matches</c> plays.
/// </summary>
sealed partial class Player(PlayedGame game, Diary diary, int seed)
{
    const double QuietSeconds = 1.5,
        LongestWayHome = 180;
    const int MostTapsOnAGift = 8;

    readonly Random random = new(seed);
    readonly Curiosity curiosity = new(new Random(seed));
    readonly List<Pressable> giftsTried = [];
    Observer observer = null!;

    static bool ModalInSight => World.Find<ModalView>()?.AnyModalInSight == true;
    static bool Busy => !Input.Enabled || LevelManager.Instance.IsTransitioning;

    bool AtHome =>
        game.Scene == SceneName.Lobby
        && !ModalInSight
        && game.Host.CanTap(World.Find<HomePanel>()!.GridJourneyButton.JourneyButton);

    /// <summary>For each start of the program.</summary>
    public void SitDown() => World.Keep(observer = new Observer(game, diary));

    /// <summary>Answers what comes up, and backs out of the rest, until the home panel has been quiet for a while.</summary>
    public void GoHome()
    {
        var began = World.Time;
        var quietSince = began;
        giftsTried.Clear();
        while (World.Time - quietSince < QuietSeconds)
        {
            Require(World.Time - began < LongestWayHome, "There is no way back to the home panel.");
            Wait(.4);
            if (AtHome)
                continue;
            if (PlayWhatHasBegun())
                began = World.Time;
            else if (!Busy && !TakeGift())
                Back();
            quietSince = World.Time;
        }
        observer.EndArrival();
        game.TopBarShowsTheBalances();
    }

    /// <summary>Goes through everything that can be tapped on the home panel, locked or not, and looks around behind it.</summary>
    public void MakeTheRounds(int taps)
    {
        var doors = Doors().Select(Curiosity.Describe).Distinct().ToArray();
        random.Shuffle(doors);
        foreach (var name in doors)
        {
            if (Doors().Find(door => Curiosity.Describe(door) == name) is not { } door)
                continue;
            Tap(door);
            LookAround(taps);
            GoHome();
        }
    }

    public void ClaimGoals()
    {
        Tap(World.Find<HomePanel>()!.GoalsButton.Find<Pressable>()!);
        // A finished goal offers its reward only once its bar has filled.
        Wait(3);
        GoHome();
    }

    /// <summary>Opens one thing on the home panel, and stops in the middle of whatever it is.</summary>
    public void BeginSomething()
    {
        var doors = Doors();
        Tap(doors[random.Next(doors.Count)]);
        LookAround(random.Next(1, 4));
        // An answer that is on its way would change the balances at the next start.
        Wait(.1);
    }

    static List<Pressable> Doors() =>
        Contestant.Controls().FindAll(control => control is not NavBarCell { IsSelected: true });

    void LookAround(int taps)
    {
        giftsTried.Clear();
        while (taps > 0)
        {
            Wait(.6);
            game.Until(() => !Busy || observer.StuckOn != null);
            if (PlayWhatHasBegun() || AtHome)
                return;
            if (game.Host.Shows(nameof(ChatView)) && !ModalInSight)
            {
                Chat();
                taps--;
                continue;
            }
            FillInFields();
            if (TakeGift())
                continue;
            if (random.Next(3) == 0)
                Scroll();
            if (curiosity.Choose(Contestant.Controls(), StaysHere) is { } control)
                Tap(control);
            if (!curiosity.FoundSomethingNew)
                taps--;
        }
    }

    static bool StaysHere(Pressable control) =>
        control
            is not (
                NavBarCell
                or RoomPlayButton
                or StagePlayButton { CurrentButtonType: not StagePlayButton.ButtonType.Locked }
            )
        && control.FindAbove<TopBarPro>() == null;

    bool TakeGift()
    {
        var gifts = Sight
            .Shown()
            .OfType<Pressable>()
            .Where(control => control.Usable && Curiosity.Gives(control))
            // Without the server a button stays, however often it is tapped.
            .Where(control => giftsTried.Count(tried => tried == control) < MostTapsOnAGift);
        if (gifts.FirstOrDefault(BringIntoView) is not { } gift)
            return false;
        giftsTried.Add(gift);
        Tap(gift);
        return true;
    }

    bool BringIntoView(Node control)
    {
        if (!game.Host.CanTap(control) && control.FindAbove<ScrollArea>() is { } area && IsOnTop(area))
            area.ScrollTo(control);
        return game.Host.CanTap(control);
    }

    static bool IsOnTop(ScrollArea area) =>
        area.CanScroll && area.FindAll<Pressable>().Exists(control => Sight.Obstacle(control) == null);

    void Scroll()
    {
        var areas = Sight.Shown().OfType<ScrollArea>().Where(area => area.Range > 0 && IsOnTop(area)).ToList();
        if (areas.Count == 0)
            return;
        game.Host.Wheel(areas[random.Next(areas.Count)], random.Next(-20, 12));
        Wait(.5);
    }

    // Lines come by the live channel, in real time. Nothing is chosen by them, so that a seed always leads the same way.
    void Chat()
    {
        diary.Count("chat");
        Wait(1);
        game.Host.Type("Good evening!");
        game.Host.Press(Key.Enter);
        Wait(1);
        Back();
    }

    void FillInFields()
    {
        foreach (var field in Sight.Shown().OfType<TextField>().Where(field => field.Text == ""))
        {
            if (!game.Host.CanTap(field))
                continue;
            Tap(field);
            game.Host.Type(field.FindAbove<SweepstakesModal>() != null ? "nova@example.com" : "Night");
        }
        if (game.Host.FindAll("Agree") is [ZToggle { IsToggled: false } box] && game.Host.CanTap(box))
            Tap(box);
    }

    void Back()
    {
        var controls = Contestant.Controls();
        if (World.Find<ModalView>() is { NumberOfModalsOnStack: > 0 })
            AnswerModal(controls);
        else if (ModalInSight || controls.Count == 0)
            return;
        else if ((controls.Find(Curiosity.Closes) ?? controls.Find(IsHomeTab)) is { } way)
            Tap(way);
        else
            PressEscape();

        static bool IsHomeTab(Pressable control) => control is NavBarCell { PanelName: LobbyPanelName.Home };
    }

    // Mostly with no, by its cross or by Escape, and now and then with yes.
    void AnswerModal(List<Pressable> controls)
    {
        var answer = random.Next(5) switch
        {
            0 => new Contestant(random.Next()).NextTap() as Pressable,
            1 or 2 => controls.Find(Curiosity.Closes),
            _ => null,
        };
        if (controls is [StagePlayButton pointedAt])
            answer = pointedAt;
        if (answer == null)
            PressEscape();
        else
            Tap(answer);
    }

    void PressEscape()
    {
        diary.Write("presses Escape");
        game.Host.Press(Key.Escape);
    }

    void Tap(Pressable control)
    {
        diary.Write($"taps {Curiosity.Describe(control)}");
        game.Tap(control);
        if (random.Next(10) == 0 && control.Exists())
            DoubleClick(control);
        if (game.Host.Shows(nameof(HouseAdPanel)) && random.Next(5) > 0)
            Wait(HouseAdPanel.RewardedSeconds + 1);
    }

    void DoubleClick(Node control)
    {
        var point = control.CanvasCentre;
        diary.Write("clicks again");
        game.Step(random.NextDouble() * .15);
        game.Host.TapAt(point);
    }

    void Wait(double seconds)
    {
        game.Step(seconds);
        Require(observer.StuckOn == null, $"Input stays blocked by {observer.StuckOn}.");
    }

    static void Require(bool condition, string otherwise)
    {
        if (!condition)
            Assert.Fail($"{otherwise} {Glance.Take()}");
    }
}
