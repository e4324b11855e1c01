using System.Text;

namespace Brindlex.Analytics;

/// <summary>Joins the events of one installation. It is drawn for analytics alone and opens no account.</summary>
public static class CormetDeviceId
{
    static string SavePath => DataFolder.File("cormet_device_id.txt");

    public static string Obtain() => (Load() ?? Generate()).ToString();

    static Guid? Load()
    {
        if (!File.Exists(SavePath))
            return null;
        if (Guid.TryParse(File.ReadAllText(SavePath), out var id))
            return id;
        Logger.Warning(
            $"{nameof(FormatException)} - CormetDeviceId couldn't be loaded from disk. Generating a new one."
        );
        return null;
    }

    static Guid Generate()
    {
        var id = Guid.NewGuid();
        DataFolder.Write(SavePath, Encoding.ASCII.GetBytes($"{id}\n"));
        return id;
    }
}
