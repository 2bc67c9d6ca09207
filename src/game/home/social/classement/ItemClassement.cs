/*
 * Fills a recycled row from either a player or a clan, through two MajItem overloads that share
 * the rank, cups, banner and frame. The click is wired once, in the constructor, and Ouvrir reads
 * the two data fields only when it runs, so it opens whatever the row last showed.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>One rank, of a player or of a clan. A click closes the rankings for that one's sheet.</summary>
public sealed class ItemClassement : LigneDeListe
{
    private ElementClassement? dataJoueur;
    private ElementClassementClub? dataClub;

    public ItemClassement(Abs_Fiche fiche) => this.Cliquable(() => fiche.FermerPuis(Ouvrir));

    /// <param name="k">From 0.</param>
    public void MajItem(int k, ElementClassement joueur)
    {
        dataJoueur = joueur;
        // One field is set and the other cleared each time. Ouvrir tests the player first, so a
        // reused row that kept an old player would open that one instead of its clan.
        dataClub = null;
        Rang = k + 1;
        Coupes.Valeur = joueur.coupes_joueur;
        Fagnon.UpdateFagnon(joueur.club_logo_fond, joueur.club_logo_icone);
        // The number alone does not make it the player's own row: an AI entry with the same number
        // is left out.
        Montrer(joueur.nom_joueur, joueur.nom_club, Fond(k, moi: !joueur.ia && joueur.no_joueur == ModelJoueur.IDJoueur));
    }

    /// <param name="k">From 0.</param>
    public void MajItem(int k, ElementClassementClub club)
    {
        dataJoueur = null;
        dataClub = club;
        Rang = k + 1;
        Coupes.Valeur = club.coupes_club;
        Fagnon.UpdateFagnon(club.club_logo_fond, club.club_logo_icone);
        var membres = $"{Textes.RechercheMembres} {Typo.Nombre(club.nombre_membres)}/{GestionFicheClub.MembresMax}";
        Montrer(club.nom_club, membres, Fond(k, moi: !club.ia && club.no_club == ModelJoueur.no_clan));
    }

    /// <summary>
    /// First place wins over being one's own: the player at k = 0 gets the gold frame, and at k = 4
    /// the personal one.
    /// </summary>
    private static string Fond(int k, bool moi) => k == 0 ? Cadres.LigneOr : moi ? Cadres.LigneMoi : Cadres.LigneCreme;

    private void Ouvrir()
    {
        if (dataJoueur is { } joueur)
            GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = joueur.no_joueur, JoueurIA = joueur.ia }, resultat: null);
        else if (dataClub is { } club)
            GestionFicheClub.Consulter(new() { no_club = club.no_club, ClubIA = club.ia }, HomeClanSprite.ReinitFagnon);
    }
}
