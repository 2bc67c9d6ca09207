/*
 * Displays a profile that is already complete: it requests nothing, and GestionFicheJoueur calls
 * Montrer once the information has arrived. The constructor places a band for level, cups,
 * donations and arena, then a clan row, then the deck. Montrer rewrites each of them, so one card
 * can go from one player to another. The clan button only calls the action received from the
 * sheet.
 */
using System.Globalization;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Social;

/// <summary>What a profile tells: level, cups, donations, arena, clan and deck.</summary>
public sealed class CarteDeJoueur : Element
{
    /// <summary>
    /// From the top: 300 for the green band, 16 of gap, 124 for the clan row, 80 for the deck's
    /// titles and 440 for the cards. The profile zone and the inbox take the same height, so
    /// changing tab does not resize the sheet.
    /// </summary>
    public const float Hauteur = 960;

    private const float large = Theme.LargeurContenu;

    private readonly Pastille IcoLvl = new(Pastille.Niveau, 150);
    private readonly Compteur coupes = new(Icones.Coupe, 270), dons = new("icones/don", 270);
    private readonly Column parentDons;
    private readonly Image spArene = Icones.Creer("", 280);
    private readonly Etiquette TxtNumArene = Etiquette.Bois("", 300);
    private readonly FagnonSurPlaque fagnon = new(88);
    private readonly Label TxtNomClub = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(480).AGauche().Brut();
    private readonly Label TxtRangClub = Typo.Doux().SurUneLigne(480).AGauche();
    private readonly Label TxtMesFruits = Typo.Brun(taille: Theme.TexteNom).SurUneLigne(380).AGauche();
    private readonly Label TxtCoutMoyen = Typo.Brun(taille: Theme.TexteLegende).SurUneLigne(480).ADroite();
    private readonly Bouton boutonclub;
    private readonly CartesDUnDeck deck;

    public CarteDeJoueur(Abs_Fiche fiche, Action voirLeClan) : base("joueur")
    {
        Size = new(large, Hauteur);
        deck = new(fiche, Theme.CarteDeFiche);
        boutonclub = new(Textes.VoirLeClan, Teinte.Bleu, voirLeClan, 250, 88);
        // The caption and the counter share a column so that Montrer can hide both at once.
        parentDons = new(4) { Typo.Brun(Textes.Dons, Theme.TexteLegende).SurUneLigne(260), dons };
        TxtNumArene.Scale = new(0.8f);
        this.Avec(
            Cadres.Ligne(large, 300, "cadres/ligne-verte").A(Align.Top).Avec(
                Cadres.Halo(340).CentreSur(Align.Right, -185, 10),
                IcoLvl.CentreSur(Align.Left, 115, 4),
                new Column(20) { coupes, parentDons }.CentreSur(Align.Left, 355, 4),
                spArene.CentreSur(Align.Right, -185, 16),
                TxtNumArene.CentreSur(Align.Right, -185, -98)),
            Cadres.Ligne(large, 124).A(Align.Top, 0, -316).Avec(
                fagnon.A(Align.Left, 24, 3),
                TxtNomClub.A(Align.Left, 128),
                TxtRangClub.A(Align.Left, 128, -20),
                boutonclub.CentreSur(Align.Right, -143, 2)),
            TxtMesFruits.A(Align.TopLeft, 8, -456),
            TxtCoutMoyen.A(Align.TopRight, -8, -464),
            Cadres.CreuxCreme(692, 440).A(Align.BottomLeft).Avec(new Grid(columns: 4, 12).Avec(deck.Fruits)),
            Cadres.CreuxCreme(190, 440).A(Align.BottomRight).Avec(new Column(12).Avec(deck.Champis)));
    }

    public void Montrer(ResultatRechercheClub_InfoJoueur joueur)
    {
        // An AI may carry the same number as the player, so the number alone is not enough. This
        // picks the level badge and the title above the deck.
        var moi = joueur.no_joueur == ModelJoueur.IDJoueur && !joueur.JoueurIA;
        // Decides together whether donations, rank and the clan button show, and where the clan's
        // name sits.
        var aUnClan = joueur.club_no > 0;
        IcoLvl.Source = moi ? Pastille.Niveau : Pastille.NiveauAdverse;
        IcoLvl.Texte = Typo.Nombre(joueur.niveau);
        coupes.Valeur = joueur.coupes;
        dons.Valeur = joueur.dons;
        parentDons.Active = aUnClan;
        // An arena without a picture gives an empty source, and the image is then hidden instead
        // of being drawn with nothing in it.
        spArene.Source = HomeCombatSprite.GetAreneSprite(joueur.arene) ?? "";
        spArene.Active = spArene.Source != "";
        TxtNumArene.Texte = Textes.AreneX.Avec("x", joueur.arene);

        fagnon.Montrer(joueur.club_logo_fond, joueur.club_logo_icone, monClan: joueur.club_no == ModelInfoClub.club_no);
        TxtNomClub.Text = string.IsNullOrEmpty(joueur.club_nom) ? Textes.SansClan : joueur.club_nom;
        // Raised to 21 to make room for the rank at -20; without a clan there is no second line
        // and it stays near the middle.
        TxtNomClub.Y = aUnClan ? 21 : 4;
        TxtRangClub.Text = aUnClan ? joueur.rang.Titre() : "";
        boutonclub.Active = aUnClan;

        TxtMesFruits.Text = moi ? Textes.MesFruits : Textes.SesFruits;
        // The pattern also fails on a missing deck or list. The count has to be tested because
        // Average throws on an empty sequence.
        TxtCoutMoyen.Text = joueur.deck?.fruits is { Count: > 0 } fruits ? CoutMoyen(fruits) : "";
        deck.Montrer(joueur.deck);
    }

    /// <summary>
    /// Averages the nectar cost of the fruits only, leaving the champis out, to one decimal with
    /// the separator of the player's culture. Costs of 3 and 4 give 3.5 in English and 3,5 in
    /// French.
    /// </summary>
    private static string CoutMoyen(List<CarteFruit> fruits)
    {
        var moyenne = fruits.Average(fruit => ModelsFruits.GetCoutFruitByNum(fruit.num)).ToString("0.0", CultureInfo.CurrentCulture);
        return $"{Textes.ProfilNectarMoyen.Avec("nbnect", moyenne)} {Icones.DansLeTexte(Icones.Nectar)}";
    }
}
