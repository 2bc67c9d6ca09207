namespace Pellomar.Game;

public static partial class AI_brain
{
    /// <summary>How often the bot answers a taunt, from what it is touched by.</summary>
    public static void UpdateTauxReponse()
    {
        if (ParamsPartie.PartiesAdversaire.FirstOrDefault()?.moqueriesIA?.pourcentage_profil is not { } profil) return;

        profil.TauxReponse = 0.3f * (profil.perte_tour + profil.gain_tour + profil.gain_unite + profil.perte_unite);
    }
}
