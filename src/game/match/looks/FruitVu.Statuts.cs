using Pellomar.Game.Match.Fight;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

// What shows on a fighter that is under an effect: something around it, a colour, and one icon over its head.
public partial class FruitVu
{
    private static readonly int combien = Enum.GetValues<Statut>().Length;

    /// <summary>The first that holds is shown, that many seconds at most after it began.</summary>
    private static readonly (Statut Statut, string Image, float Duree)[] icones =
    [
        (Statut.Gel, "effets/etat-gele", 3),
        (Statut.Invincible, "effets/etat-invincible", 2),
        (Statut.Rage, "effets/etat-enrage", 100),
        (Statut.SuperHeros, "effets/etat-super", 100),
        (Statut.Etourdi, "effets/etat-etourdi", 100),
        (Statut.Ralenti, "effets/etat-ralenti", 100),
        (Statut.Poison, "effets/etat-malade", 3),
        (Statut.PoisonRose, "effets/etat-malade", 3),
    ];

    private readonly Sprite icone = new(icones[0].Image, "icone") { Scale = new(0.42f), Alpha = 0 };
    private readonly BarreDeVie jauge = new(0.9f, 0.14f) { Image = "ui/vie-or", Y = -0.17f, Alpha = 0 };
    private readonly float[] depuis = new float[combien];
    private readonly bool[] actifs = new bool[combien];
    private readonly SceneObject?[] habits = new SceneObject?[combien];

    private bool EstCrapaud => actifs[(int)Statut.Crapaud];

    public void Montrer(Statut statut, bool actif)
    {
        var i = (int)statut;
        if (actif) depuis[i] = 0;
        if (actifs[i] == actif) return;

        actifs[i] = actif;
        if (actif && habits[i] is null && Habits.Creer(statut, Corps.Hauteur) is { } habit) figure.Add(habits[i] = habit);
        if (habits[i] is { } porte) porte.Active = actif && (statut == Statut.Crapaud || !EstCrapaud);
        if (statut == Statut.Crapaud) DevenirCrapaud(actif);
        Corps.Look.Tint = Teinte();
    }

    private void OublierStatuts()
    {
        Array.Clear(actifs);
        foreach (var habit in habits)
            if (habit is not null) habit.Active = false;
        Corps.Look.Tint = SKColors.White;
        Corps.Active = true;
        jauge.Alpha = 0;
        icone.Alpha = 0;
    }

    private void DevenirCrapaud(bool crapaud)
    {
        PopUnPoufSurMoi(1.2f);
        Corps.Active = !crapaud;
        jauge.Alpha = crapaud ? 1 : 0;
        for (var i = 0; i < combien; i++)
            if (i != (int)Statut.Crapaud && habits[i] is { } habit) habit.Active = actifs[i] && !crapaud;
    }

    private SKColor Teinte()
    {
        foreach (var (statut, couleur) in Habits.Teintes)
            if (actifs[(int)statut]) return couleur;

        return SKColors.White;
    }

    private void GestionIconesEtats()
    {
        if (Ia.SoyunHypnotizado && !actifs[(int)Statut.Hypnose]) Montrer(Statut.Hypnose, true);
        if (EstCrapaud)
        {
            jauge.Montrer(Ia.getPourcentCrapaud, aussitot: true);
            icone.Alpha = 0;
            return;
        }

        for (var i = 0; i < combien; i++) depuis[i] += Time.Delta;
        icone.Alpha = 0;
        if (!Ia.Initialized) return;

        foreach (var (statut, image, duree) in icones)
        {
            if (!actifs[(int)statut] || depuis[(int)statut] > duree) continue;

            (icone.Source, icone.Alpha, icone.Y) = (image, 1, barre.Alpha > 0 ? 0.36f : 0.1f);
            icone.Scale = new(0.42f * (1 + 0.5f * MathF.Exp(-10 * depuis[(int)statut])));
            return;
        }
    }
}
