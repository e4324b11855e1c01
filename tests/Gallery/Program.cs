/*
 * Opens a gallery view in a window, or with --shot runs it in a headless host and saves its
 * picture. The data folder is moved to a fresh temporary directory before a view's factory is
 * called, and that directory is deleted once the run ends, by return or by exception.
 */
using System.Globalization;
using Brindlex.Gallery;

var views = GalleryPages.All();

// Nothing that a view stores may reach the player's own data.
var scratch = Directory.CreateTempSubdirectory("brindlex-gallery-");
DataFolder.Path = scratch.FullName;
try
{
    return args switch
    {
        ["--shot", var name, var file, .. var rest] when views.ContainsKey(name) => Shoot(views[name], file, rest),
        [var name, .. var rest] when views.ContainsKey(name) => WindowHost.Run(
            name,
            () => LiveView.Show(views[name]),
            size: SizeIn(rest)
        ),
        _ => Explain(),
    };
}
finally
{
    Brindlex.App.Vesker.Shutdown();
    scratch.Delete(recursive: true);
}

static int Shoot(Func<Node> make, string file, string[] options)
{
    var failed = false;
    Log.Written += (level, text, error) =>
    {
        // One Error entry is enough to make the exit code 1, though the picture is still written.
        failed |= level == LogLevel.Error;
        Console.Error.WriteLine($"{level}: {error?.ToString() ?? text}");
    };
    var (width, height) = SizeIn(options) ?? (640, 1136);
    using var host = new HeadlessHost(width, height);
    LiveView.Show(make);
    host.Step(
        options.FirstOrDefault(option => !option.Contains('x')) is { } time
            ? double.Parse(time, CultureInfo.InvariantCulture)
            : 2
    );
    host.Screenshot(file);
    return failed ? 1 : 0;
}

// Takes the first option with an 'x': "800x600" gives (800, 600). With none, or with more than one
// 'x' in it, the result is null and the caller's default applies.
static (int, int)? SizeIn(string[] options) =>
    options.FirstOrDefault(option => option.Contains('x'))?.Split('x') is [var width, var height]
        ? (int.Parse(width), int.Parse(height))
        : null;

int Explain()
{
    Console.WriteLine("NAME [WxH]                           opens a view in a window");
    Console.WriteLine("--shot NAME out.png [WxH] [seconds]  writes its picture, by default 640x1136 after 2 seconds");
    Console.WriteLine($"Views: {string.Join(' ', views.Keys.Order())}");
    return args.Length == 0 ? 0 : 2;
}
