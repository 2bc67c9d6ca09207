using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>
/// The player's last matches, the latest first. They are fetched once in a home, and the list stays as the player left it.
/// </summary>
public sealed class GestionFicheHisto : Fiche<GestionFicheHisto>
{
    private readonly ListeRecyclee<ItemHisto> liste;

    private ModelInfoDuel[] matchs = [];

    public GestionFicheHisto() : base(Textes.MesParties)
    {
        liste = new(() => new(this), (ligne, i) => ligne.InitItemHisto(matchs[i]), pas: ResumeDeMatch.Hauteur + Theme.Ecart);
        Corps.Add(liste.De(Theme.LargeurContenu, Theme.HauteurContenuMax));
    }

    public static void AfficherFicheHisto() => Ouvrir();

    protected override void Remplir()
    {
        liste.Attendre();
        MenuViewSprite.GetHistoriqueParties(ShowDatasHisto);
    }

    protected override void Depart() => HomeCombatDefile.ManageScroller(true);

    private void ShowDatasHisto()
    {
        if (IsDestroyed) return;

        matchs = [.. Enumerable.Reverse(ModelHistoriqueParties.historique)];
        liste.Montrer(matchs.Length, siVide: Textes.AucunePartie);
    }
}
