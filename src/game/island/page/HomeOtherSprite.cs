/*
 * Lays out the island with its buildings, each opening its own sheet, and keeps it current while
 * it is shown. UpdatePage brings in the header and asks for a first load; OnPageQuit hides the
 * header and stops the work of OnUpdate through montree. In between, OnUpdate refreshes the badges
 * and asks the server again when prochaineRecolte has come. The buildings can be pressed before
 * the data has arrived, so Batir checks at each click whether the island is loaded.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Island;

/// <summary>The page of the mushroom island.</summary>
public sealed class HomeOtherSprite : AbsPageHomeSprite
{
    /// <summary>
    /// The last one is the strip kept free for header and title: 140 + 230 = 370.
    /// </summary>
    private const float largeurDuDecor = 1080, hauteurDuDecor = 1360, sousLeTitre = HeaderIleAuxChampis.Hauteur + 230;

    /// <summary>Only the server counts the harvest: while the page is shown, it is asked this often.</summary>
    private const float entreDeuxRecoltes = 5;

    private readonly HeaderIleAuxChampis header = new();
    private readonly Element decor = Disposition.Zone(largeurDuDecor, hauteurDuDecor);
    private readonly Batiment UnPots = Batir("pots", Textes.Serre, Fiche_Champis_Pots.AfficherFicheChampisPots);
    private readonly Batiment UnSceptre = Batir("sceptre", Textes.CampDEntrainement, Fiche_Champis_Sceptre.AfficherFicheChampisSceptres);
    private readonly Batiment MesBoosters = Batir("mes-boosters", Textes.MesBoosters, FicheMesBoosters.AfficherFicheMesBoosters, 210);
    private bool montree;
    private float prochaineRecolte;

    public HomeOtherSprite() : base(Ile)
    {
        // Kept local, as it never gets a count on its badge.
        var AchatBoosters = Batir("achat-boosters", Textes.AchatDeBoosters, FicheAchatBooster.AfficherFicheBooster, 210);
        // Later children are drawn over earlier ones, so the ground comes first and the rest
        // follows from back to front, by growing foot. Poser turns that foot into a centre: a
        // building 280 wide is 224 high, so a foot at 596 puts its centre 484 below the top.
        var ile = Disposition.Zone(largeurDuDecor, hauteurDuDecor).Avec(
            new Image("ile/sol") { TakesInput = false }.De(1040, 1130).A(Align.Top, 0, -200),
            Poser(Batir("chateau", Textes.Chateau, Fiche_Champis_Chateau.AfficherFicheChampisChateau, 420), 0, 368),
            Poser(Batir("caserne", Textes.Caserne, Fiche_Champis_Renforts.AfficherFicheChampisRenforts), -350, 596),
            Poser(UnSceptre, 348, 596),
            Promeneur(champi: 4, -172, 730, depart: 0),
            Poser(UnPots, 0, 736),
            Promeneur(champi: 9, 172, 820, depart: 0.4f),
            Poser(Ferme(0), -344, 896),
            Poser(Ferme(2), 344, 896),
            Poser(Ferme(1), 0, 1016));
        decor.Avec(ile.Flotter(), Ilot(MesBoosters, -362), Ilot(AchatBoosters, 362));

        var titre = -HeaderIleAuxChampis.Hauteur - 100;
        Zone.Avec(
            decor,
            Etiquette.Enseigne(Textes.IleTitre, largeurMax: 660).CentreSur(Align.Top, 0, titre),
            Typo.Blanc(Textes.IleAccroche, 32).SurUneLigne(Theme.LargeurPage).CentreSur(Align.Top, 0, titre - 98),
            Bouton.Carre("ui/icone-infos", Teinte.Bleu, Expliquer, 88).CentreSur(Align.TopRight, -80, titre));
        Contenu.Add(header.Owner);
        // Gives the scenery its first scale and place.
        OnResolutionChanged();
    }

    /// <summary>The farm that the production sheet shows, from 0.</summary>
    public static int ChoixMineFermeActu { get; set; }

    public override void UpdatePage(bool changed)
    {
        // Without a change of page there is nothing to do; going on would slide the header in and
        // load again.
        if (!changed) return;

        montree = true;
        header.Show(animated: true);
        Recolter();
    }

    public override void OnPageQuit()
    {
        montree = false;
        header.Hide(animated: true);
    }

    /// <summary>The island lies in the middle of the room under its title, and shrinks where that is low.</summary>
    public override void OnResolutionChanged()
    {
        // A zone 1390 high leaves 1020 under the title, so the scale is 1020 / 1360 = 0.75. From
        // 1730 up it stays at 1.
        decor.Scale = new(Math.Min(1, (Zone.Height - sousLeTitre) / hauteurDuDecor));
        // Half the title strip down, which centres the island in the room that is left.
        decor.Y = -sousLeTitre / 2;
    }

    protected override void OnUpdate()
    {
        if (!montree) return;

        Annoncer();
        // A load that falls due during a request or a pot's opening is put off, not dropped: the
        // time stays passed, so the first free update asks.
        if (Time.Now >= prochaineRecolte && !ControllerExternalData.EstOccupe && !AnimationOuverturePot.EnCours) Recolter();
    }

    private static void Expliquer() => GestionFicheDialogueLongue.AfficherFicheDialogue(Textes.IleTitre, Textes.IleTexte, Textes.Continuer);

    private static Batiment Batir(string dessin, string nom, Action ouvrir, float largeur = 280) => new(dessin, nom, () =>
    {
        // Checked at the click, not when the page is built, so the buildings start to work as soon
        // as the data is there.
        if (ModelIleAuxChampis.Chargee) ouvrir();
        else AffichageInfos.AfficheMessage(Textes.IleEnRoute);
    }, largeur);

    private static Batiment Ferme(int zone) => Batir($"ferme-{Typo.Nombre(zone + 1)}", Textes.FermeNum.Avec("num", zone + 1), () =>
    {
        // Set before the sheet opens, since the sheet shows the farm chosen here. Zones count from
        // 0 but names and drawings from 1, so zone 0 is "ferme-1".
        ChoixMineFermeActu = zone;
        Fiche_Champis_MineFerme.AfficherFicheChampisMinesFermes();
    });

    /// <summary>Places something with its foot this far below the top of the scenery.</summary>
    private static T Poser<T>(T chose, float x, float pied) where T : Element => chose.CentreSur(Align.Top, x, chose.Height / 2 - pied);

    private static Element Ilot(Batiment batiment, float x)
    {
        var ilot = Disposition.Zone(240, 290).Avec(
            new Image("ile/ilot") { TakesInput = false }.De(250, 142).A(Align.Bottom), Poser(batiment, 0, 196));
        // The two islets start at different points of the same movement, so they do not bob in
        // step.
        ilot.A(Align.Bottom, x, 16).Add(new Bercement { Trajet = new(0, 8), Depart = x < 0 ? 0.3f : 0.65f });
        return ilot;
    }

    private static Image Promeneur(int champi, float x, float pied, float depart)
    {
        var promeneur = Poser(Icones.Creer(FaceDeCarte.Image(champi, isChampi: true), 88), x, pied);
        // Two movements with different periods add up: a slow drift over 7 and a quick tilt over
        // 0.7.
        promeneur.Add(new Bercement { Periode = 7, Depart = depart, Trajet = new(6, 26) });
        promeneur.Add(new Bercement { Periode = 0.7f, Depart = depart, Angle = 6 });
        return promeneur;
    }

    private void Recolter()
    {
        // Set before the request goes out, so the wait counts from the asking and a slow answer
        // brings no second request at the next update.
        prochaineRecolte = Time.Now + entreDeuxRecoltes;
        ModelIleAuxChampis.Charger();
    }

    private void Annoncer()
    {
        // One time for all slots, so that they are judged at the same moment.
        var maintenant = ModelPrincipal.GetTimeStamp();
        int pots = 0, eleves = 0, boosters = 0;
        foreach (var pot in IACFermeAuxChampis.Pots) pots += pot.Etat(maintenant) == EtatPotChampi.OUVRABLE ? 1 : 0;
        foreach (var slot in IACCampEntrainement.Slots) eleves += slot.Etat(maintenant) == EtatSlotEntrainement.PRET ? 1 : 0;
        // Counts flasks, not kinds: amounts of 2, 0 and 1 give 3.
        foreach (var nombre in ModelIleAuxChampis.ListeBoosters) boosters += nombre;
        // Called on each update; a building leaves its badge alone when the number is the same as
        // before.
        UnPots.Annoncer(pots);
        UnSceptre.Annoncer(eleves);
        MesBoosters.Annoncer(boosters);
    }
}
