using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

public static class Dates
{
    /// <summary>"2h 41min ago", for a moment of the server's clock.</summary>
    public static string Ago(int time) => Texts.Ago.With("temps", Since(time));

    public static string Since(int time) => Countdown.Duration(ModelPrincipal.GetTempsPasseFrom(time));
}
