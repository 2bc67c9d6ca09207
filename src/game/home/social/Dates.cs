using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

public static class Dates
{
    /// <summary>"2h 41min ago", for a moment of the server's clock.</summary>
    public static string IlYA(int heure) => Textes.IlYA.Avec("temps", Depuis(heure));

    public static string Depuis(int heure) => CompteARebours.Duree(ModelPrincipal.GetTempsPasseFrom(heure));
}
