/*
 * Shows two bonus pots, one that returns with time and one that also wants stars, each on a shelf
 * with its state and its button. Remplir rereads the models through MajFree, MajTowerPot and
 * MajVIP; CallMajPopUpPots runs it from outside and both countdowns receive it, so the sheet can
 * follow the models while it stays open. Collecting is left to HomeCombatSprite.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Battle;

/// <summary>The two pots that need no wand: one comes with time, the other is filled with the stars of matches.</summary>
public sealed class GestionFichePots : Fiche<GestionFichePots>
{
    /// <summary>
    /// The pot's frame takes the left 292 of a shelf, so titles, states and lone buttons are
    /// centred 140 to the right of the middle.
    /// </summary>
    private const float colonne = 560, aDroite = 140;

    private readonly PotEnVitrine ImagePotFree = new(250), ImagePotTower = new(250);
    private readonly Label TxtDispoDansFreepot = Etat(), TxtDispoDansTowerPot = Etat();
    private readonly Jauge RemplissageTours = new(colonne - 60, Jauge.Or, Icones.Etoile, tailleIcone: 76);
    private readonly Pastille parentNotif;
    private readonly Bouton boutonFreePot, boutonTowerPot, boutonTowerPotVIP;

    public GestionFichePots() : base(Textes.PotsBonus)
    {
        boutonFreePot = new(Textes.Recolter, Teinte.Or, HomeCombatSprite.OuvrePotGratuit, 412, 108) { Name = "pot-gratuit" };
        boutonTowerPot = new(Textes.Recolter, Teinte.Or, HomeCombatSprite.OuvrePotEtoile, 412, 108) { Name = "pot-etoile" };
        boutonTowerPotVIP = new(Textes.RecolterDouble, Teinte.Or, ClickRecolteDouble, 412, 108) { Name = "pot-etoile-vip" };
        parentNotif = Pastille.Sur(RemplissageTours);
        parentNotif.Texte = "!";
        Corps.Avec(
            Etagere(TypePot.FREE_POT, ImagePotFree, TxtDispoDansFreepot, hauteur: 340)
                .Avec(boutonFreePot.CentreSur(Align.Bottom, aDroite, 92)),
            Etagere(TypePot.STARY_POT, ImagePotTower, TxtDispoDansTowerPot, hauteur: 470).Avec(
                RemplissageTours.CentreSur(Align.Top, aDroite + 10, -236),
                boutonTowerPotVIP.CentreSur(Align.Bottom, -214, 88),
                boutonTowerPot.CentreSur(Align.Bottom, 0, 88)));
    }

    public static void AfficherFichePots() => Ouvrir();

    public static void CallMajPopUpPots() => instance?.Remplir();

    /// <summary>The offer; for a former VIP whose gems still wait, the VIP sheet.</summary>
    internal static void ProposerLeVip()
    {
        if (ModelJoueur.NBGemsLivraisonVIP > 0) FicheVIP.AfficherFicheVIP();
        else FichePromo_vip.AfficherFichepromoVIP();
    }

    protected override void Remplir()
    {
        MajFree();
        MajTowerPot();
        MajVIP();
    }

    private static Label Etat() => Typo.Doux(taille: Theme.TexteCorps).SurUneLigne(colonne);

    private static Image Etagere(TypePot type, PotEnVitrine pot, Label etat, float hauteur) => Cadres.Ligne(hauteur: hauteur).Avec(
        Cadres.Panneau(270, 284).A(Align.TopLeft, 22, -22).Avec(pot.Montrer(type)),
        Typo.Brun(ModelTexte.GetTexte(ModelTexte.NOMS_POTS[(int)type]), Theme.TexteSection).SurUneLigne(colonne)
            .CentreSur(Align.Top, aDroite, -72),
        etat.CentreSur(Align.Top, aDroite, -136));

    /// <summary>
    /// A grey button is not blocked here: only its colour and its vibration change.
    /// </summary>
    private static void Proposer(Bouton bouton, bool pret)
    {
        bouton.Teinte = pret ? Teinte.Or : Teinte.Gris;
        bouton.Clic.vibre = pret;
    }

    private void MajFree()
    {
        var pret = PotsBonus.GratuitPret;
        ImagePotFree.Look.Grey = pret ? 0 : 1;
        Proposer(boutonFreePot, pret);
        // The label either stands still or counts down to pot_gratuit; Remplir goes along with the
        // countdown to bring the ready look when the time comes.
        if (pret) TxtDispoDansFreepot.Figer(Textes.PotOffert);
        else TxtDispoDansFreepot.Decompter(
            ModelPots.pot_gratuit, static s => Textes.PotPretDansReste.Avec("reste", PotsBonus.Duree(s)), Remplir);
    }

    private void MajTowerPot()
    {
        var revenu = PotsBonus.EtoileRevenu;
        ImagePotTower.Look.Grey = RemplissageTours.Look.Grey = revenu ? 0 : 1;
        RemplissageTours.Montrer(ModelPots.pot_etoile_nb_etoile, ParamsJeu.pot_etoile_nb_etoiles).Legende.Active = revenu;
        // The mark is a call to play: the pot is back but stars are still missing.
        parentNotif.Active = revenu && !PotsBonus.EtoilesReunies;
        Proposer(boutonTowerPot, PotsBonus.EtoilePret && !ModelJoueur.IsVIP);
        // The countdown aims one second past pot_etoile_heure_next and the text takes that second
        // off: with 11 left on it, 10 is shown. Its end thus falls after the hour and not right on
        // it.
        if (revenu) TxtDispoDansTowerPot.Figer(PotsBonus.EtoilesReunies ? Textes.PretARecolter : Textes.GagneDesEtoiles);
        else
            TxtDispoDansTowerPot.Decompter(
                ModelPots.pot_etoile_heure_next + 1, static s => Textes.ProchainPotDans.Avec("reste", PotsBonus.Duree(s - 1)), Remplir);
    }

    private void MajVIP()
    {
        var vip = ModelJoueur.IsVIP;
        boutonTowerPotVIP.Active = ModelPaiements.ShowsVip;
        // Beside the VIP button at -214 the two mirror each other: centres 428 apart, 412 wide, a
        // gap of 16. Alone, it goes back under the texts.
        boutonTowerPot.X = ModelPaiements.ShowsVip ? 214 : aDroite;
        // Readiness comes first: grey for everybody while the pot is not ready, then green for a
        // VIP and gold for the rest.
        boutonTowerPotVIP.Teinte = !PotsBonus.EtoilePret ? Teinte.Gris : vip ? Teinte.Vert : Teinte.Or;
        boutonTowerPotVIP.Icone = vip ? "icones/vip-or" : "icones/vip-argent";
        boutonTowerPot.Disponible = !vip;
    }

    /// <summary>
    /// A VIP takes the same path as boutonTowerPot; others leave the sheet for the VIP offer, which
    /// comes once it has closed.
    /// </summary>
    private void ClickRecolteDouble()
    {
        if (ModelJoueur.IsVIP)
        {
            HomeCombatSprite.OuvrePotEtoile();
            return;
        }

        FichePromo_vip.SetCallPots();
        FermerPuis(ProposerLeVip);
    }
}
