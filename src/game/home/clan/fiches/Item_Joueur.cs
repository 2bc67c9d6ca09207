/*
 * Adds donations, cups and an online dot to the common member row, whose base keeps the width for
 * the donations free.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Clan;

/// <summary>A member on a clan's sheet: donations, cups, and a green dot while online.</summary>
public sealed class Item_Joueur : LigneDeMembre
{
    private const float largeurDons = 160;

    private readonly Label NbDons_txt = Typo.Brun().SurUneLigne(largeurDons);
    private readonly Image parentOnline = Icones.Creer(Pastille.Verte, 34).CentreSur(Align.TopLeft, 16, -16);

    public Item_Joueur() : base(reserve: largeurDons)
    {
        // The donations end 8 units left of the cups: with Coupes.X at -20 and a width of 150, x
        // is -178.
        var x = Coupes.X - Coupes.Width - 8;
        parentOnline.Name = "en-ligne";
        this.Avec(Typo.Doux(Textes.Dons).SurUneLigne(largeurDons).A(Align.Right, x, 22), NbDons_txt.A(Align.Right, x, -15), parentOnline);
    }

    protected override void AfficherDonneesSupplementaires(ResultatRechercheClub_InfoJoueur membre)
    {
        NbDons_txt.Text = Typo.Nombre(membre.dons);
        Coupes.Valeur = membre.coupes;
        // An AI player never shows the dot, nor does a member whom ModelInfoClub does not find.
        parentOnline.Active = !membre.JoueurIA && ModelInfoClub.GetJoueurByID(membre.no_joueur) is { en_ligne: true };
    }
}
