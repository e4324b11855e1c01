using Brindlex.Bench;

if (args is [ReferenceDataLoad.ChildArgument, var work, var folder])
    return ReferenceDataLoad.RunChild(work, folder);
if (args is [WindowCosts.ChildArgument, var screen])
    return WindowCosts.RunChild(screen);

(string Name, Func<Figure> Measure)[] all =
[
    ("board-to-flat-loop", MovingBoard.ToFlatLoop),
    ("board-to-drawn-anew", MovingBoard.ToDrawnAnew),
    ("board-allocation", MovingBoard.Allocation),
    ("first-picture", WindowCosts.FirstPicture),
    ("steady-screen", WindowCosts.SteadyScreen),
    ("first-start", StartUp.FirstStart),
    ("returning-start", StartUp.ReturningStart),
    ("play-to-lobby", StartUp.PlayToLobby),
    ("reference-data", ReferenceDataLoad.Start),
    ("large-journey", ReferenceDataLoad.LargeJourney),
    ("carousel-frames", CarouselFrames.Measure),
    ("opponents", Opponents.Journey),
    ("other-modes", Opponents.OtherModes),
    ("planning", Opponents.Planning),
    ("economy", Economy.Measure),
    ("match-frames", MatchFrames.Measure),
    ("memory", Memory.Headless),
    ("window-memory", Memory.InWindow),
    ("idle-lobby", IdleLobby.Measure),
    ("matches", Matches.Soak),
    ("lobby-entries", LobbyEntries.Soak),
    ("game-kills", PlayerData.Kills),
    ("queued-writes", PlayerData.QueuedWrites),
    ("idle-read", PlayerData.IdleRead),
    ("server-kills", ServerLoad.Kills),
    ("server-load", ServerLoad.UsualMix),
];

var chosen = all.Where(figure => args.Length == 0 || args.Contains(figure.Name)).ToList();
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"There are: {string.Join(", ", all.Select(figure => figure.Name))}");
    return 2;
}
foreach (var (name, measure) in chosen)
{
    var figure = measure();
    Console.WriteLine($"{name} | {figure.Value} | {figure.Goal} | {(figure.Met ? "met" : "missed")}");
}
return 0;
