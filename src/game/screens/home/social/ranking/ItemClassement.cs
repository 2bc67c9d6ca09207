/*
 * Fills a reusable row with a player or a clan, and opens the matching sheet on a click. Each
 * MajItem sets its own data field and empties the other, so OpenSheet can tell from them what the
 * row shows now.
 */
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>One rank, of a player or of a clan. A click closes the rankings for that one's sheet.</summary>
public sealed class ItemClassement : ListRow
{
    private ElementClassement? dataJoueur;
    private ElementClassementClub? dataClub;

    /// <summary>
    /// Attached once per row; the fields are read after the sheet has closed, not when the row is
    /// built.
    /// </summary>
    public ItemClassement(Abs_Fiche sheet) => this.WhenClicked(() => sheet.CloseThen(OpenSheet));

    /// <param name="k">From 0.</param>
    public void MajItem(int k, ElementClassement joueur)
    {
        dataJoueur = joueur;
        dataClub = null;
        Rank = k + 1;
        Cups.Value = joueur.coupes_joueur;
        Fagnon.UpdateFagnon(joueur.club_logo_fond, joueur.club_logo_icone);
        Show(joueur.nom_joueur, joueur.nom_club, Fond(k, moi: !joueur.ia && joueur.no_joueur == ModelJoueur.IDJoueur));
    }

    /// <param name="k">From 0.</param>
    public void MajItem(int k, ElementClassementClub club)
    {
        dataJoueur = null;
        dataClub = club;
        Rank = k + 1;
        Cups.Value = club.coupes_club;
        Fagnon.UpdateFagnon(club.club_logo_fond, club.club_logo_icone);
        var members = $"{Texts.SearchMembers} {TextPresets.Number(club.nombre_membres)}/{GestionFicheClub.MaxMembers}";
        Show(club.nom_club, members, Fond(k, moi: club.no_club == ModelJoueur.no_clan));
    }

    /// <summary>
    /// First place wins over ownership: the player's own row is gold at k = 0 and MyRow at k = 4.
    /// </summary>
    private static string Fond(int k, bool moi) => k == 0 ? Frames.GoldRow : moi ? Frames.MyRow : Frames.CreamRow;

    /// <summary>
    /// Only the number and the AI flag are handed on, and a row that was never filled opens
    /// nothing.
    /// </summary>
    private void OpenSheet()
    {
        if (dataJoueur is { } player)
            GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = player.no_joueur, JoueurIA = player.ia });
        else if (dataClub is { } club)
            GestionFicheClub.OpenWithDetails(new() { no_club = club.no_club, ClubIA = club.ia });
    }
}
