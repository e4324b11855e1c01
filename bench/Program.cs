/*
 * Runs the benchmark from the command line. Calls with a child argument do one piece of work for
 * another measurement and return its exit code; otherwise the areas register their figures and the
 * chosen ones are measured and printed. A missed goal still ends with 0, while 2 means that no
 * name matched.
 */
using Brindlex.Bench;

if (args is [ReferenceDataLoad.ChildArgument, var work, var folder])
    return ReferenceDataLoad.RunChild(work, folder);
if (args is [WindowCosts.ChildArgument, var screen])
    return WindowCosts.RunChild(screen);
if (args is [Openings.ChildArgument, var part, .. var known])
    return Openings.RunChild(part, known);
if (args is [BusyDisk.ChildArgument, var busyFolder])
    return BusyDisk.RunChild(busyFolder);

if (args is [KilledPurchases.ChildArgument, var device, var url, var purchase])
    return KilledBuyer.Run(device, url, purchase);

var all = new Dictionary<string, Func<Figure>>();
// Areas are found by reflection, so a new one needs only the interface, a concrete class and a
// public parameterless constructor.
foreach (
    var area in typeof(IBenchArea)
        .Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchArea)))
)
    ((IBenchArea)Activator.CreateInstance(area)!).Register(all);

var chosen = all.Where(figure => args.Length == 0 || args.Contains(figure.Key)).ToList();
if (chosen.Count == 0)
{
    Console.Error.WriteLine($"There are: {string.Join(", ", all.Keys)}");
    return 2;
}
foreach (var (name, measure) in chosen)
{
    var figure = measure();
    Console.WriteLine($"{name} | {figure.Value} | {figure.Goal} | {(figure.Met ? "met" : "missed")}");
}
return 0;
