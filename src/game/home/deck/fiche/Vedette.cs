/*
 * Brings the upgraded card's figures on stage, sized to fit the height given and a fixed width.
 * The constructor only chooses the picture and has the images read ahead; Entrer measures, creates
 * and places the figures. Frapper makes those figures strike, so it has no effect before Entrer.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>Whoever has grown, on the stage where pots open. Its place is the ground under the feet.</summary>
internal sealed class Vedette : Element
{
    private const float tailleMax = 2, largeurMax = 860, serres = 0.8f, recul = 14;

    /// <summary>A larger group sends a few.</summary>
    private const int nombreMax = 5;

    private readonly Image sol = new("ouverture/sol") { Size = new(1800, 800), Pivot = Align.Top, Y = 50, Alpha = 0 };
    private readonly List<Figurant> figurants = [];
    private readonly ModelFruitJoueur carte;
    private readonly string dessin;
    private readonly float hauteur;

    /// <param name="hauteur">What is free above the ground.</param>
    public Vedette(ModelFruitJoueur carte, float hauteur) : base("vedette")
    {
        this.carte = carte;
        this.hauteur = hauteur;
        dessin = FaceDeCarte.Image(carte.id, carte.isChampi());
        IsOutOfReach = true;
        Add(sol);
        Pictures.ReadAhead(carte.isChampi() ? [$"{dessin}#*"] : Figurant.Images(carte.id));
    }

    public void Entrer()
    {
        var place = Pictures.Get(dessin).Area;
        // One figure if there is no model, otherwise one more than quantite_spawn, up to
        // nombreMax.
        var nombre = Math.Min(nombreMax, 1 + (carte.modelFruit?.quantite_spawn ?? 0));
        var pas = place.Width * serres;
        // The tightest of three limits. Three figures 200 wide overlap at steps of 160 and span
        // 520, so the width allows 860 / 520, about 1.65.
        var taille = Math.Min(Math.Min(tailleMax, hauteur / place.Height), largeurMax / (place.Width + (nombre - 1) * pas));

        // Those at the sides stand behind.
        foreach (var rang in Enumerable.Range(0, nombre).Select(i => i - (nombre - 1) / 2f).OrderByDescending(Math.Abs))
        {
            var figurant = carte.isChampi() ? Figurant.Champi(carte.id, taille) : new(carte.id, taille, versLaGauche: false);
            figurant.Patient = true;
            // For three figures rang runs -1, 1, 0: the sides are added first and stand 14 higher,
            // and the middle one comes last, in front, on the ground.
            figurant.Position = new(rang * pas * taille, Math.Abs(rang) * recul);
            figurants.Add(figurant);
            Add(figurant);
            figurant.Jaillir();
        }

        sol.FadeTo(1, 0.3f);
    }

    public void Frapper() => figurants.ForEach(static figurant => figurant.Frapper());
}
