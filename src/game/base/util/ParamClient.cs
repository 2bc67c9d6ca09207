namespace Pellomar.Game.Util;

public static class ParamClient
{
    public static string VERSION_CLIENT_COMPLETE { get; set; } = typeof(ParamClient).Assembly.GetName().Version!.ToString(3);

    /// <summary>
    /// The first two numbers of the version. A parameter cache with other ones is not used: everything is downloaded again.
    /// </summary>
    public static string VERSION_CLIENT { get; set; } = ShortenVersion(VERSION_CLIENT_COMPLETE);

    /// <summary>Reaches the disk with the next save of the settings.</summary>
    public static bool Pref_Son
    {
        get => DeviceStore.Settings.GetInt("Pref_Son", 1) == 1;
        set => DeviceStore.Settings.Set("Pref_Son", value ? 1 : 0);
    }

    /// <inheritdoc cref="Pref_Son"/>
    public static bool Pref_Music
    {
        get => DeviceStore.Settings.GetInt("Pref_Music", 1) == 1;
        set => DeviceStore.Settings.Set("Pref_Music", value ? 1 : 0);
    }

    /// <summary>1.4.2 gives 1.4.</summary>
    public static string ShortenVersion(string version) => version.Count(c => c == '.') > 1 ? version[..version.LastIndexOf('.')] : version;
}
