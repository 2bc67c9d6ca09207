using System.Globalization;

namespace Pellomar.Game.Models;

/// <summary>The server's clock, and what all exchanges with the server have in common.</summary>
public static partial class ModelPrincipal
{
    /// <summary>The device's clock. A test sets its own.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    /// <summary>Server clock minus device clock, in seconds. It outlives a reset of the game.</summary>
    public static int _deltaTime { get; set; }

    /// <summary>Names this start of the game in every request; a reset begins with another.</summary>
    public static string game_id { get; private set; } = "";

    /// <summary>The platform account that this game account is linked to.</summary>
    public static string? compte_link_game_center { get; set; }

    public static bool must_show_popup_rating { get; set; }

    /// <summary>The state that the server gave when it last refused a request as closed; -1 before.</summary>
    public static int EtatJeu { get; set; } = -1;

    public static bool HasCompteLinkGameCenter => compte_link_game_center is { Length: > 2 };

    public static void Forget()
    {
        Clock = TimeProvider.System;
        _deltaTime = 0;
        xml_id = 0;
        game_id = "";
        EtatJeu = -1;
        must_show_popup_rating = false;
        compte_link_game_center = null;
    }

    public static void Init() => game_id = GameRandom.Between(1, 1999999999).ToString(CultureInfo.InvariantCulture);

    /// <summary>Unix time on the server's clock, in seconds.</summary>
    public static int GetTimeStamp() => _deltaTime + GetTimeStampDevice();

    public static int GetTimeStampDevice() => (int)Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Unix time on the device's clock, in seconds with their fraction.</summary>
    public static double GetTimeStampSec() => (Clock.GetUtcNow() - DateTimeOffset.UnixEpoch).TotalSeconds;

    /// <summary>Negative once <paramref name="t"/> is past.</summary>
    public static int GetTempsRestantTo(int t) => t - GetTimeStamp();

    public static int GetTempsPasseFrom(int t) => GetTimeStamp() - t;

    public static ServiceStatus GetStatus(JsonMap? datas)
    {
        var error = datas.GetDictionary("status");
        return new(error is null && datas.GetString("status") == "OK", error.GetInt("id"), error.GetString("message"));
    }
}

/// <summary>The "status" of a service reply.</summary>
public readonly record struct ServiceStatus(bool sucess, int err_code, string? err_message);
