using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Gallery.Scenes;

/// <summary>What the home is made of.</summary>
public static class HomeKit
{
    public static SceneObject Boutons() => Planche(() =>
    [
        new Grid(3, Theme.Ecart).Avec([.. Enum.GetValues<Teinte>().Select(teinte => new Bouton($"{teinte}", teinte, largeur: 320))]),
        Rangee(
            new Bouton(Textes.Accepter, Teinte.Vert, largeur: 320) { Disponible = false },
            new Bouton(Textes.MatchDEntrainement, Teinte.Bleu, largeur: 400) { Icone = "ui/icone-epees" },
            Bouton.Carre("icones/classement", Teinte.Violet, null, 132),
            new Bouton("2", Teinte.Violet, null, 100, 80)),
        Rangee(
            new BoutonDePrix(largeur: 240).Montrer(280, Icones.Gemme),
            new BoutonDePrix(largeur: 240).Montrer(8000, Icones.Fleur, abordable: false),
            new BoutonDePrix(largeur: 240).Montrer(3, Icones.Baguette),
            new BoutonDePrix(largeur: 240).Montrer(0, Icones.Gemme)),
        Rangee(
            new Bouton(Textes.Jouer, Teinte.Or, null, 580, 208) { Detail = Textes.OuvreTonPotGratuit },
            new BoutonDePrix(null, 410, Theme.HauteurGrandBouton) { Objet = Textes.NiveauSuperieur }.Montrer(400, Icones.Fleur)),
        Rangee(new Compteur(Icones.Fleur, 290, () => { }) { Valeur = 4250 }, new Compteur(Icones.Coupe) { Valeur = 812 },
            new Compteur(Icones.Baguette) { Valeur = 12 }),
        Rangee(new Jauge(300).Montrer(18, 50), new Jauge(300, Jauge.Verte).Montrer(62, 50), new Jauge(300, Jauge.Or, Icones.Etoile)
            .Montrer(7, 10)),
        Rangee(
            new Pastille { Nombre = 2 },
            new Pastille(Pastille.Verte) { Nombre = 13 },
            Bouton.Info(() => { }),
            Etiquette.Rouge(Textes.Nouveau),
            new Pastille(Pastille.Niveau, 84) { Nombre = 6 },
            new Pastille(Pastille.NiveauAdverse, 84) { Nombre = 7 },
            Bouton.Fermer(() => { }),
            Etats.Attente(100)),
        Etiquette.Enseigne(Textes.NouvellesCartesDuJour),
        Typo.Lilas(taille: Theme.TexteCorps)
            .Decompter(
                ModelPrincipal.GetTimeStamp() + 18_720, reste => Textes.NouvellesCartesDans.Avec("time", CompteARebours.Duree(reste))),
        Rangee(Etiquette.Bois(Textes.PageIle), Etiquette.Creme("2h 41min"), Etiquette.Sombre($"{Icones.DansLeTexte(Icones.Coupe)} 950+")),
        Etiquette.Ruban(Textes.NouvelleArene),
        Rangee([.. Enumerable.Range(0, 7).Select(numero => new Fagnon(140).UpdateFagnon(numero, numero))]),
    ]);

    public static SceneObject Cartes() => Planche(() =>
    [
        new Grid(4) { Spacing = new(44, 90), Padding = new(0, 60, 0, 0) }.Avec(
            Carte(TypeCarte.COMMON, copies: 62),
            Carte(TypeCarte.RARE, copies: 1),
            Carte(TypeCarte.LEGENDARY, copies: 0, nouvelle: true),
            new FaceDeCarte { AvecJauge = true }.Montrer(2, isChampi: true),
            new FaceDeCarte().Montrer(ModelFruitJoueur.ADecouvrir(13, isChampi: false)),
            new FaceDeCarte(),
            new FaceDeCarte { AvecJauge = true }.Montrer(3, isChampi: false, ParamsJeu.niv_max_fruit),
            new FaceDeCarte { AvecCout = false, AvecNiveau = false }.Montrer(8, isChampi: false)),
        Rangee([.. Enumerable.Range(1, 4).Append(11).Select(id => new FaceDeCarte(Theme.CarteDeFiche).Montrer(id, isChampi: true))]),
        Rangee([.. Enumerable.Range(20, 5).Select(id => new FaceDeCarte(Theme.CarteDeFiche) { AvecCout = false }.Montrer(id, false, 4))]),
        Rangee(
            Cadres.Carton(480, 330).Avec(Cadres.Rayons(320, Palette.Or), Icones.Creer("boutique/gemmes-5", 220).Battre()),
            Cadres.Panneau(480, 330).Avec(Icones.Creer("arenes/05", 270).Flotter())),
        Etats.Verrou(Textes.ClansVerrouilles.Avec("niv", 3)),
    ]);

    public static SceneObject Liste() => Vitrine.Fiche(() => FicheDEssai.Ouvrir());

    private static FaceDeCarte Carte(TypeCarte rarete, int copies, bool nouvelle = false)
    {
        var face = new FaceDeCarte { AvecJauge = true, Nouvelle = nouvelle };
        face.Montrer(ParamsJeu.params_fruits.Find(fruit => fruit.GetTypeCarte() == rarete)!.no_fruit, isChampi: false);
        face.Jauge.MontrerCopies(face.Carte!, copies);
        return face;
    }

    private static Row Rangee(params SceneObject[] choses) => new Row(Theme.Ecart).Avec(choses);

    private static Canvas Planche(Func<SceneObject[]> rangees)
    {
        Vitrine.Entrer();
        var planche = new Canvas("planche") { Match = 0 };
        var fenetre = new Defilement(new Column(28) { Padding = Theme.Marge }.Avec(rangees())) { Scale = new(Canvas.Reference.X / 1080) };
        return planche.Avec(new Image("fonds/boutique").FillParent(), fenetre.De(1080, 1080 / Screen.Aspect));
    }

    private sealed class FicheDEssai : Fiche<FicheDEssai>
    {
        private static readonly string[] noms =
            ["Capitaine Kiwi", "Noisette", "<b>Barnabé</b>", "A name that is far too long for its row", "Margaux"];

        private readonly ListeRecyclee<LigneDeListe> liste = new(() => new(), Ecrire);

        public FicheDEssai() : base(Textes.PageClan) => Corps.Avec(
            new Onglets([Textes.Profil, Textes.Nouvelles, Textes.Chargement], Choisir),
            liste.De(Theme.LargeurContenu, 690),
            new Row(Theme.Ecart)
            {
                new Tuile("icones/vie", "Hit points", $"638 {Typo.Colorer("+64", Palette.Gain)}"),
                new Tuile("icones/cible", "Targets", "Ground and air"),
            },
            new Row(Theme.Ecart) { new Champ("Write here", largeur: 600), new Bouton(Textes.Accepter, Teinte.Vert, CloseFiche, 280) });

        protected override void Remplir() => Choisir(0);

        private static void Ecrire(LigneDeListe ligne, int numero)
        {
            ligne.Rang = numero + 1;
            ligne.Fagnon.UpdateFagnon((numero + 1) % 7, numero + 1);
            ligne.Coupes.Valeur = 1460 - 7 * numero;
            ligne.Montrer(noms[numero % noms.Length], numero % 7 == 1 ? "" : "The Jam Jars", numero switch
            {
                0 => Cadres.LigneOr,
                4 => Cadres.LigneMoi,
                _ => Cadres.LigneCreme,
            });
        }

        private void Choisir(int onglet)
        {
            if (onglet == 2) liste.Attendre();
            else liste.Montrer(onglet == 0 ? 200 : 0, siVide: "Not a word so far.");
        }
    }
}
