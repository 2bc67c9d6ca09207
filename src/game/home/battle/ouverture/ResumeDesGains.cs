/*
 * Shows what a pot gave as a title, a scaled grid of cards and, below, one line for each currency.
 * Preparer first empties the previous content and builds the new one hidden; Annoncer then brings
 * in the title, and ApparitionCartes the cards followed by the lines. Achever cuts the animations
 * short and sets the final state. They share the lists cartes and lignes, so Preparer must come
 * before the others.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Battle;

/// <summary>Everything that a pot gave, side by side under its title.</summary>
public sealed class ResumeDesGains : Element
{
    /// <summary>
    /// Lines start 70 units short of their resting height, at -730, and rise to -660 while they
    /// fade in.
    /// </summary>
    private const float hauteurDesLignes = -660, elan = 70, cadence = 0.1f;

    private readonly Label titre = Typo.Or(Textes.TaRecolte, 72).SurUneLigne(960);
    private readonly Element grille = new Element("grille") { new SortGroup() }.A(Align.Center, 0, -215);
    private readonly List<CarteGainFruit> cartes = [];
    private readonly List<Label> lignes = [];

    public ResumeDesGains() : base("resume") => this.Avec(titre, grille);

    /// <summary>From its title's entrance until all is there.</summary>
    public float Duree => cadence * cartes.Count + 1;

    /// <summary>Built, and still unseen.</summary>
    public void Preparer(GrilleDesGains gains)
    {
        Vider();
        grille.Scale = new(gains.Echelle);
        foreach (var (numero, gain) in gains.Cartes.Index())
        {
            cartes.Add(CarteGainFruit.Creer(gain));
            cartes[^1].Position = gains.Place(numero);
            grille.Add(cartes[^1]);
        }

        foreach (var (numero, gain) in gains.Lignes.Index())
        {
            var icone = Icones.DansLeTexte(gain.Sorte == SorteDeRecompense.Fleurs ? Icones.Fleur : Icones.Gemme);
            var ligne = Typo.Blanc($"<size=120%>{icone}</size> x{Typo.Nombre(gain.Nombre)}", Theme.TexteTitre);
            // Centres the row around zero, 340 apart: one line sits at 0, two at -170 and 170.
            ligne.Position = new((numero - (gains.Lignes.Count - 1) / 2f) * 340, hauteurDesLignes - elan);
            ligne.Look.Alpha = 0;
            lignes.Add(ligne);
            Add(ligne);
        }
    }

    public void Annoncer()
    {
        titre.Scale = new(2);
        titre.ScaleTo(1, 0.2f, Ease.OutBack);
        titre.FadeAllTo(1, 0.2f);
    }

    public void ApparitionCartes()
    {
        foreach (var (numero, carte) in cartes.Index()) carte.ShowDelayed(cadence * numero);
        foreach (var (numero, ligne) in lignes.Index())
        {
            // Lines queue behind the cards: with 3 cards the first starts at 0.5 s and the second
            // at 0.6 s, done at 0.85 s, within the 1.3 s of Duree.
            var retard = cadence * (cartes.Count + numero) + 0.2f;
            ligne.MoveYTo(hauteurDesLignes, 0.25f, Ease.OutBack).After(retard);
            ligne.FadeAllTo(1, 0.15f).After(retard);
        }
    }

    public void Achever()
    {
        // Tweens die first, or one still running would overwrite the final values set below.
        titre.KillTweens();
        titre.Scale = Vector2.One;
        titre.Look.Alpha = 1;
        foreach (var carte in cartes) carte.ShowComplete();
        foreach (var ligne in lignes)
        {
            ligne.KillTweens();
            ligne.Y = hauteurDesLignes;
            ligne.Look.Alpha = 1;
        }
    }

    public void Vider()
    {
        // The title is kept and hidden for the next use, while cards and lines are destroyed and
        // built anew.
        titre.KillTweens();
        titre.Look.Alpha = 0;
        foreach (var ligne in lignes) ligne.Destroy();
        foreach (var carte in cartes) carte.Destroy();
        lignes.Clear();
        cartes.Clear();
    }
}
