using Pellomar.Game.Match.Looks;
using Pellomar.Game.Params;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Hud;

/// <summary>
/// Rises under the queen after a match, with two fighters of the deck that was played. They leap for joy, or comfort her.
/// </summary>
public sealed class IleDeLaReine : Element
{
    private const float ecart = 124, pied = -54, taille = 0.64f, profondeur = 360;

    /// <summary>How far the fighter on the right may reach behind its feet, in units of its drawing, before it is shown smaller.</summary>
    private const float recul = 105;

    private static readonly ParticleStyle coeurs = new("tirs/coeur")
    {
        Rate = 0.6f, Life = (1.8f, 2.6f), Speed = (0.7f, 1.4f), Direction = (70, 110), Drag = 0.8f, Area = new(1, 0.6f),
        Scale = (0.3f, 0.5f), Sizes = [0, 1, 1, 0], StaysBehind = false,
    };

    private static readonly ParticleStyle confetti = LigneDeMessage.Confettis with
    {
        Burst = 60,
        Rate = 14,
        Area = new(1.5f),
        Scale = (0.55f, 1.15f),
    };

    private readonly Image rayons = new("effets/rayons", "rayons") { Size = new(430), Y = 60, Tint = Palette.Paille };
    private readonly Particles confettis = new(confetti) { PlaysAtOnce = false, Y = 60 };
    private readonly Element ile = new("ile");
    private readonly Element combattants = new("combattants");
    private bool victoire;

    public IleDeLaReine() : base("ile de la reine")
    {
        ile.Add(new Image("ile/ilot", "sol") { Size = new(337, 191), Y = -86 });
        ile.Add(combattants);
        foreach (var chose in (Visual[])[rayons, confettis, ile]) Add(chose);
    }

    public void Cacher()
    {
        Active = false;
        foreach (var combattant in combattants.Children.ToArray()) combattant.DestroyNow();
    }

    /// <param name="rslt">1 won, 0 draw, -1 lost.</param>
    /// <param name="deck">Where it is unknown she stands there alone.</param>
    public void Preparer(int rslt, DeckJoueur? deck)
    {
        victoire = rslt > 0;
        var choisis = (deck?.fruits ?? [])
            .DistinctBy(static carte => RessourcesLoader.Dessin(carte.num)).OrderBy(static _ => VisualRandom.Unit);
        // Wings and capes have more room on the left; on the right the opponent's side begins.
        foreach (var (rang, carte) in choisis.Take(2).OrderByDescending(static carte => Recul(carte.num)).Index())
        {
            var cote = rang == 0 ? -1 : 1;
            var mesure = rang == 0 ? taille : taille * Math.Min(1, recul / Recul(carte.num));
            combattants.Add(new Comedien(carte.num, mesure, versLaGauche: rang > 0, Humeur(rslt)) { Position = new(cote * ecart, pied) });
            if (rslt < 0) combattants.Add(new Particles(coeurs) { Position = new(cote * ecart, 70) });
        }
    }

    public void Surgir()
    {
        // The stars lie in its way, and fade first.
        const float retard = 0.1f, duree = 0.45f;
        Active = true;
        rayons.Alpha = 0;
        ile.Y = -profondeur;
        ile.Look.Alpha = 0;
        ile.FadeAllTo(1, 0.2f).After(retard);
        ile.MoveYTo(0, duree, Ease.OutBack).After(retard);
        if (victoire) new Sequence(this).Pause(retard + duree / 2).Call(Feter).Start();
    }

    private void Feter()
    {
        confettis.Play();
        // They don't turn: without a graphics card a large turned picture is slow to draw.
        rayons.Jaillir(duree: 0.5f);
        rayons.FadeTo(0.7f, 0.4f).Then(() => rayons.FadeTo(0.4f, 1.6f, Ease.InOutSine).Loop(backAndForth: true));
    }

    private static Func<Apparence, Clip> Humeur(int rslt) => rslt switch
    {
        > 0 => Gestuelle.Joie,
        < 0 => Gestuelle.Tendresse,
        _ => Comedien.Attendre,
    };

    private static float Recul(int num)
    {
        var dessin = Pictures.Get(HelperImagesFruits.GetSpriteCarteFruit(num));
        return dessin.Pivot.X - dessin.Area.Left;
    }
}
