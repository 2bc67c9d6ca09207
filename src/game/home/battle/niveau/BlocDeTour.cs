/*
 * Draws the panel of one kind of tower, with a tile for each of its figures, two to a row.
 * Preparer writes the figures of the player's level and makes the parts opaque or transparent;
 * Reveler then fades them in and lets each Valeur count up from the level below. Preparer has to
 * run first, since Reveler only raises alphas and does not reset them. Each Valeur picks its
 * figure from a ModelTour through a delegate, so all of them share the same counting code.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Battle;

/// <summary>One kind of tower in the level display: its picture, its name, and its numbers, which count up from the level below.</summary>
public sealed class BlocDeTour : Element
{
    public const int Base = 1, Medium = 2, Reine = 3;

    private const float largeur = 1000, gauche = 236, largeurTuile = 360;

    private readonly int numero;
    private readonly Image fond;
    private readonly Element contenu = new Element("tour").FillParent();
    private readonly Label nom;
    private readonly List<Valeur> valeurs =
    [
        new("icones/vie", Textes.GainVie, static tour => tour.pv),
        new("icones/degats", Textes.GainDegats, static tour => tour.degat),
    ];

    public BlocDeTour(int numero, string nomDeLaTour) : base(nomDeLaTour)
    {
        this.numero = numero;
        // Added before the size is worked out, because the number of values decides the height.
        if (numero == Reine) valeurs.Add(new("icones/soin", Textes.GainSoin, static tour => tour.soinseconde) { TaitLeZero = true });

        // The integer division rounds the rows up: two values need (2 + 1) / 2 = 1 row, the three
        // of Reine need (3 + 1) / 2 = 2.
        Size = new(largeur, 130 + (valeurs.Count + 1) / 2 * Theme.PasDeLigne);
        fond = Cadres.Panneau(largeur, Height);
        nom = Typo.Or(nomDeLaTour, Theme.TexteSection).SurUneLigne(720).AGauche().A(Align.TopLeft, gauche + 8, -26);
        var image = Icones.Creer($"tours/{numero}", 0).De(190, Height - 50).CentreSur(Align.Left, gauche / 2 + 6);
        contenu.Avec(image, nom);
        foreach (var (rang, valeur) in valeurs.Index())
        {
            // Tile centres alternate between two columns: ranks 0 and 2 fall at 236 + 180 = 416,
            // rank 1 at 416 + 372 = 788. The integer rang / 2 below moves rank 2 down a row.
            var x = gauche + largeurTuile / 2 + rang % 2 * (largeurTuile + 12);
            contenu.Add(valeur.CentreSur(Align.TopLeft, x, -158 - rang / 2 * Theme.PasDeLigne));
        }

        this.Avec(fond, contenu);
    }

    /// <summary>The numbers of the player's level, all there at once, or all unseen until <see cref="Reveler"/>.</summary>
    public void Preparer(bool visible)
    {
        var tour = ParamsJeu.GetModelTourByNum(numero, ModelJoueur.niveau);
        // The name and the values lie inside contenu, yet get an alpha of their own, so that
        // Reveler can show contenu first and them later.
        foreach (var partie in (Element[])[fond, contenu, nom, .. valeurs])
        {
            partie.KillTweens();
            partie.Look.Alpha = visible ? 1 : 0;
        }

        foreach (var valeur in valeurs) valeur.Montrer(tour);
    }

    public IEnumerator<Wait> Reveler()
    {
        var avant = ParamsJeu.GetModelTourByNum(numero, ModelJoueur.niveau - 1);
        var apres = ParamsJeu.GetModelTourByNum(numero, ModelJoueur.niveau);
        fond.FadeAllTo(1, 0.25f);
        // Except for Reine, this fade runs from 0.25 to 0.6 seconds, so it is still under way when
        // the counting starts at 0.35.
        contenu.FadeAllTo(1, 0.35f).After(numero == Reine ? 0 : 0.25f);
        nom.FadeAllTo(1, 0.25f).After(0.25f);
        yield return Wait.For(0.35f);

        foreach (var valeur in valeurs)
        {
            valeur.FadeAllTo(1, 0.25f);
            // Passes on every wait of Compter, so one value finishes its count before the next one
            // fades in.
            foreach (var pas in valeur.Compter(avant, apres)) yield return pas;
        }
    }

    private sealed class Valeur : Element
    {
        private const float partParPas = 0.08f;

        private readonly Func<ModelTour, int> lire;
        private readonly Tuile tuile;
        private readonly Label gain = Typo.Gain(taille: Theme.TexteNom).SurUneLigne(120).ADroite().A(Align.Right, -22, -15);

        public Valeur(string icone, string titre, Func<ModelTour, int> lire) : base(titre)
        {
            this.lire = lire;
            tuile = new(icone, titre, largeur: largeurTuile);
            this.Avec(tuile.Avec(gain));
        }

        /// <summary>
        /// When true, the gain stays blank as long as the counted part is zero; otherwise a value
        /// that has not grown reads as plus zero.
        /// </summary>
        public bool TaitLeZero { get; init; }

        public void Montrer(ModelTour tour)
        {
            // The bounce runs on the inner tile, which BlocDeTour.Preparer does not reach when it
            // kills the tweens of the Valeur itself.
            tuile.KillTweens();
            tuile.Scale = Vector2.One;
            tuile.Valeur.Text = Typo.Nombre(lire(tour));
            gain.Text = "";
        }

        public IEnumerable<Wait> Compter(ModelTour avant, ModelTour apres)
        {
            var depart = lire(avant);
            var difference = lire(apres) - depart;
            var compte = 0f;
            // The body runs at least once, so equal figures still get written, hold for a frame
            // and bounce.
            do
            {
                // Adds 8 % of the whole difference per frame and caps it, so the count ends
                // exactly on the new figure. From 100 to 150 it shows 104, 108 and so on up to
                // 148, then 150 on the thirteenth frame.
                compte = Math.Min(compte + difference * partParPas, difference);
                tuile.Valeur.Text = Typo.Nombre((int)(depart + compte));
                gain.Text = TaitLeZero && (int)compte <= 0 ? "" : $"+{Typo.Nombre((int)compte)}";
                yield return Wait.Frame;
            }
            while (compte < difference);

            Rebondir();
        }

        private void Rebondir()
        {
            tuile.ScaleTo(new Vector2(0.9f, 1.025f), 0.095f, Ease.OutBack);
            // Starts 0.02 seconds before the first squash ends, to blend the two; the last step
            // follows at 0.075 + 0.105 = 0.18 and restores the natural size.
            tuile.ScaleTo(new Vector2(1.05f, 0.9f), 0.105f, Ease.OutBack).After(0.075f);
            tuile.ScaleTo(1, 0.115f, Ease.OutBack).After(0.18f);
        }
    }
}
