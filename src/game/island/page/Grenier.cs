/*
 * Shows the stock, the production per minute and any running boost. A small inner component calls
 * Rafraichir when enabled and on each update, and the header calls it as well. That costs little,
 * because the values last drawn are kept in montre and nothing is redrawn while they are the same.
 */
using System.Text.RegularExpressions;
using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Island;

/// <summary>The stock of chillies over what the workers add to it. It keeps itself up to date.</summary>
internal sealed partial class Grenier : Element
{
    private readonly Image ImgPiment = Icones.Creer(Piments.Icone(default), 108).CentreSur(Align.Left, 44, 2);
    private readonly Label NbPiment = Typo.Blanc(taille: 44);
    private readonly Label ProductionTotale = Typo.Blanc(taille: Theme.TexteLegende).En(Palette.VertPomme);
    /// <summary>
    /// Null until the first drawing, so that one always goes through.
    /// </summary>
    private (double Stock, double Production, int Boost, int Reste)? montre;

    public Grenier(float largeur) : base("grenier")
    {
        const float gauche = 100, droite = 28;
        Size = new(largeur, 100);
        this.Avec(
            new Image("cadres/compteur") { Fill = Fill.Sliced }.FillParent(left: 30),
            ImgPiment,
            NbPiment.SurUneLigne(largeur - gauche - droite).A(Align.Left, gauche, 19),
            ProductionTotale.SurUneLigne(largeur - gauche - droite).A(Align.Left, gauche, -24));
        Add(new Veille());
    }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Chiffres { get; }

    public void Rafraichir()
    {
        var boost = ModelIleAuxChampis.BoostActu;
        // Stays 0 without a boost, so the clock alone causes no redraw. With one, it changes as
        // time passes and so keeps the remaining time current.
        var reste = boost > 1 ? ModelIleAuxChampis.EcheanceBoost - ModelPrincipal.GetTimeStamp() : 0;
        var actuel = (ModelIleAuxChampis.NBPiments, ModelIleAuxChampis.ProductionTotale, boost, reste);
        if (actuel == montre) return;

        // Must run before montre is replaced. The icon jumps only when the stock grows, and not at
        // the first drawing, as a comparison with null is false.
        if (actuel.NBPiments > montre?.Stock) ImgPiment.Sursauter(1.1f);
        montre = actuel;

        var (stock, echelle) = IleAuxChampisExtensions.AffichageStock(actuel.NBPiments, echelleForcee: -1, addZeros: true);
        // Gives each run of digits a fixed advance, so the number does not jitter as it counts;
        // separators and letters keep their own width.
        NbPiment.Text = Chiffres.Replace(stock, "<mspace=28px>$0</mspace>");
        ImgPiment.Source = Piments.Icone((DevisePiment)echelle);
        ProductionTotale.Text = Piments.ParMinute(actuel.ProductionTotale)
            + (boost > 1 ? " " + Typo.Colorer($"x{Typo.Nombre(boost)} {Texte.ToCoCTime(reste, 1)}", Palette.TropCher) : "");
    }

    private sealed class Veille : Component<Grenier>
    {
        protected override void OnEnable() => Owner.Rafraichir();

        protected override void OnUpdate() => Owner.Rafraichir();
    }
}
