/*
 * Draws one row of the search results. The list recycles its rows, so UpdateAffichage must replace
 * everything that the previous clan left, including the result that a click will open.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Clan;

/// <summary>A clan that was found; a click opens its sheet.</summary>
public sealed class ItemClubRejoindre : LigneDeListe
{
    /// <summary>
    /// Room for the icon and the count: 134 to the icon's right edge, plus its width of 56.
    /// </summary>
    private const float largeurMembres = 190;

    private readonly Label NbJoueurs = Typo.Brun().SurUneLigne(120).AGauche();
    private ResultatRechercheClub? resultat;

    public ItemClubRejoindre() : base(Theme.LargeurPage, avecRang: false, reserve: largeurMembres)
    {
        // Left edge of the cups. The count spans x - 128 to x - 8, and the icon ends 6 before it.
        var x = Coupes.X - Coupes.Width;
        this.Cliquable(click).Avec(Icones.Creer("icones/amis", 56).A(Align.Right, x - 134, 3), NbJoueurs.A(Align.Right, x - 8, 3));
    }

    public void UpdateAffichage(ResultatRechercheClub clan)
    {
        resultat = clan;
        Montrer(clan.nom, ModelTexte.GetTexte(ModelTexte.ClubTexte_Etat[(int)clan.type]));
        Fagnon.UpdateFagnon(clan.logo_fond, clan.logo_icone);
        Coupes.Valeur = clan.coupe_somme;
        NbJoueurs.Text = $"{Typo.Nombre(clan.nombre_de_membre)}/{Typo.Nombre(ParamsJeu.taille_max_club)}";
    }

    private void click()
    {
        // A row that has not been filled yet has nothing to open.
        if (resultat is null) return;

        GestionFicheClub.Consulter(resultat, HomeClanSprite.ReinitFagnon, static () => HomeClanSprite.AffCreerClubParent(true));
    }
}
