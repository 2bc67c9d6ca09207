using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Ui;

namespace Pellomar.Gallery.Scenes;

/// <summary>What the home is made of.</summary>
public static class HomeKit
{
    public static SceneObject KitButtons() => Board(() =>
    [
        new Grid(3, Theme.Ecart).Avec([.. Enum.GetValues<Teinte>().Select(tint => new Bouton($"{tint}", tint, largeur: 320))]),
        RowOf(
            new Bouton(Textes.Accepter, Teinte.Vert, largeur: 320) { Disponible = false },
            new Bouton(Textes.MatchDEntrainement, Teinte.Bleu, largeur: 400) { Icone = "ui/icone-epees" },
            Bouton.Carre("icones/classement", Teinte.Violet, null, 132),
            new Bouton("2", Teinte.Violet, null, 100, 80)),
        RowOf(
            new BoutonDePrix(largeur: 240).Montrer(280, Icones.Gemme),
            new BoutonDePrix(largeur: 240).Montrer(8000, Icones.Fleur, abordable: false),
            new BoutonDePrix(largeur: 240).Montrer(3, Icones.Baguette),
            new BoutonDePrix(largeur: 240).Montrer(0, Icones.Gemme)),
        RowOf(
            new Bouton(Textes.Jouer, Teinte.Or, null, 580, 208) { Detail = Textes.OuvreTonPotGratuit },
            new BoutonDePrix(null, 410, Theme.HauteurGrandBouton) { Objet = Textes.NiveauSuperieur }.Montrer(400, Icones.Fleur)),
        RowOf(new Compteur(Icones.Fleur, 290, () => { }) { Valeur = 4250 }, new Compteur(Icones.Coupe) { Valeur = 812 },
            new Compteur(Icones.Baguette) { Valeur = 12 }),
        RowOf(new Jauge(300).Montrer(18, 50), new Jauge(300, Jauge.Verte).Montrer(62, 50), new Jauge(300, Jauge.Or, Icones.Etoile)
            .Montrer(7, 10)),
        RowOf(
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
                ModelPrincipal.GetTimeStamp() + 18_720, left => Textes.NouvellesCartesDans.Avec("time", CompteARebours.Duree(left))),
        RowOf(Etiquette.Bois(Textes.PageIle), Etiquette.Creme("2h 41min"), Etiquette.Sombre($"{Icones.DansLeTexte(Icones.Coupe)} 950+")),
        Etiquette.Ruban(Textes.NouvelleArene),
        RowOf([.. Enumerable.Range(0, 7).Select(number => new Fagnon(140).UpdateFagnon(number, number))]),
    ]);

    public static SceneObject KitCards() => Board(() =>
    [
        new Grid(4) { Spacing = new(44, 90), Padding = new(0, 60, 0, 0) }.Avec(
            CardFace(TypeCarte.COMMON, copies: 62),
            CardFace(TypeCarte.RARE, copies: 1),
            CardFace(TypeCarte.LEGENDARY, copies: 0, isNew: true),
            new FaceDeCarte { AvecJauge = true }.Montrer(2, isChampi: true),
            new FaceDeCarte().Montrer(ModelFruitJoueur.ADecouvrir(13, isChampi: false)),
            new FaceDeCarte(),
            new FaceDeCarte { AvecJauge = true }.Montrer(3, isChampi: false, ParamsJeu.niv_max_fruit),
            new FaceDeCarte { AvecCout = false, AvecNiveau = false }.Montrer(8, isChampi: false)),
        RowOf([.. Enumerable.Range(1, 4).Append(11).Select(id => new FaceDeCarte(Theme.CarteDeFiche).Montrer(id, isChampi: true))]),
        RowOf([.. Enumerable.Range(20, 5).Select(id => new FaceDeCarte(Theme.CarteDeFiche) { AvecCout = false }.Montrer(id, false, 4))]),
        RowOf(
            Cadres.Carton(480, 330).Avec(Cadres.Rayons(320, Palette.Or), Icones.Creer("boutique/gemmes-5", 220).Battre()),
            Cadres.Panneau(480, 330).Avec(Icones.Creer("arenes/05", 270).Flotter())),
        Etats.Verrou(Textes.ClansVerrouilles.Avec("niv", 3)),
    ]);

    public static SceneObject KitList() => SampleHome.Sheet(() => SampleSheet.Ouvrir());

    private static FaceDeCarte CardFace(TypeCarte rarity, int copies, bool isNew = false)
    {
        var face = new FaceDeCarte { AvecJauge = true, Nouvelle = isNew };
        face.Montrer(ParamsJeu.params_fruits.Find(fruit => fruit.GetTypeCarte() == rarity)!.no_fruit, isChampi: false);
        face.Jauge.MontrerCopies(face.Carte!, copies);
        return face;
    }

    private static Row RowOf(params SceneObject[] things) => new Row(Theme.Ecart).Avec(things);

    private static Canvas Board(Func<SceneObject[]> rows)
    {
        SampleHome.LogIn();
        var board = new Canvas("board") { Match = 0 };
        var scroller = new Defilement(new Column(28) { Padding = Theme.Marge }.Avec(rows())) { Scale = new(Canvas.Reference.X / 1080) };
        return board.Avec(new Image("fonds/boutique").FillParent(), scroller.De(1080, 1080 / Screen.Aspect));
    }

    private sealed class SampleSheet : Fiche<SampleSheet>
    {
        private static readonly string[] names =
            ["Capitaine Kiwi", "Noisette", "<b>Barnabé</b>", "A name that is far too long for its row", "Margaux"];

        private readonly ListeRecyclee<LigneDeListe> list = new(() => new(), Write);

        public SampleSheet() : base(Textes.PageClan) => Corps.Avec(
            new Onglets([Textes.Profil, Textes.Nouvelles, Textes.Chargement], SelectTab),
            list.De(Theme.LargeurContenu, 690),
            new Row(Theme.Ecart)
            {
                new Tuile("icones/vie", "Hit points", $"638 {Typo.Colorer("+64", Palette.Gain)}"),
                new Tuile("icones/cible", "Targets", "Ground and air"),
            },
            new Row(Theme.Ecart) { new Champ("Write here", largeur: 600), new Bouton(Textes.Accepter, Teinte.Vert, CloseFiche, 280) });

        protected override void Remplir() => SelectTab(0);

        private static void Write(LigneDeListe row, int number)
        {
            row.Rang = number + 1;
            row.Fagnon.UpdateFagnon((number + 1) % 7, number + 1);
            row.Coupes.Valeur = 1460 - 7 * number;
            row.Montrer(names[number % names.Length], number % 7 == 1 ? "" : "The Jam Jars", number switch
            {
                0 => Cadres.LigneOr,
                4 => Cadres.LigneMoi,
                _ => Cadres.LigneCreme,
            });
        }

        private void SelectTab(int tab)
        {
            if (tab == 2) list.Attendre();
            else list.Montrer(tab == 0 ? 200 : 0, siVide: "Not a word so far.");
        }
    }
}
