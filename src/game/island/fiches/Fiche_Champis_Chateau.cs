/*
 * Shows the castle's level and its reserve time, now and one level up, and sells the upgrade.
 * Ecrire reads all of it from IACChateau and IleChateau at each refresh, so Ameliorer does not
 * touch the labels itself: Conclure refreshes them once the answer is in. Only an accepted upgrade
 * brings sound and movement.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

public sealed class Fiche_Champis_Chateau : FicheDeLIle<Fiche_Champis_Chateau>
{
    private readonly Image chateau = Icones.Creer("ile/chateau", 400).A(Align.Center, 0, 24);
    private readonly Etiquette niveau = Etiquette.Bois("").CentreSur(Align.Bottom, 0, 56);
    private readonly Tuile cave = new(Icones.Horloge, Textes.CaveActuelle);
    private readonly Tuile caveSuivante = new("icones/fleche-verte", Textes.AuProchainNiveau);
    private readonly Bouton ameliorer;

    /// <summary>
    /// ameliorer is made here because a field initialiser cannot refer to the instance method
    /// Ameliorer.
    /// </summary>
    public Fiche_Champis_Chateau() : base(Textes.Chateau) => Corps.Avec(
        Cadres.Ligne(hauteur: 500, image: "cadres/ligne-champi").Avec(Cadres.Halo(520), chateau, niveau),
        Typo.Brun(Textes.ChateauTexte).Paragraphe(),
        new Row(Theme.Ecart) { cave, caveSuivante },
        ameliorer = new("", Teinte.Or, Ameliorer, 560, Theme.HauteurGrandBouton) { Name = "ameliorer" });

    public static void AfficherFicheChampisChateau() => Ouvrir();

    protected override void Ecrire()
    {
        niveau.Texte = Textes.NiveauNiv.Avec("niv", IACChateau.NivActu);
        cave.Valeur.Text = Texte.ToCoCTime(IleChateau.SecondesDeReserve(IACChateau.NivActu));
        caveSuivante.Valeur.Text = Texte.ToCoCTime(IleChateau.SecondesDeReserve(IACChateau.NivActu + 1));
        // At the top level the button is disabled and the tile for NivActu + 1 hidden, though its
        // text has been written.
        caveSuivante.Active = ameliorer.Disponible = IACChateau.Upgradable;
        ameliorer.Teinte = Piments.Teinte(IACChateau.CoutUpgrade, IACChateau.CoutUpgradeBaguette);
        if (IACChateau.Upgradable) ameliorer.Proposer(Textes.Ameliorer, IACChateau.CoutUpgrade, IACChateau.CoutUpgradeBaguette);
        else ameliorer.Texte = Textes.Max;
    }

    private void Ameliorer() => ActionsChateauDelaReine.UpgradeChateau(retour =>
    {
        Conclure(RefusDeLIle.De(retour));
        // Conclure's own test ends only Conclure, so IsDestroyed is tested again before chateau is
        // touched.
        if (IsDestroyed || retour != RetourUpgradeChateau.OK) return;

        SoundManager.CallSound(_IDSon.UpgradeCarte);
        chateau.Sursauter();
    });
}
