/*
 * Keeps which effects hold on a fighter and shows them as a habit, a tint and an icon. Montrer
 * switches one effect; AvancerStatuts moves the gauge and the icon at each late update;
 * OublierStatuts clears all for a new life. A toad hides the body and the other habits until it
 * ends.
 */
using Pellomar.Game.Match.Fight;
using SkiaSharp;

namespace Pellomar.Game.Match.Looks;

// What shows on a fighter that is under an effect: something around it, a colour, and one icon over its head.
public partial class FruitVu
{
    /// <summary>
    /// Statut values index the arrays, so they must run from 0 without gaps.
    /// </summary>
    private static readonly int combien = Enum.GetValues<Statut>().Length;

    private readonly GestionIconesEtats MesIcones = new();
    private readonly GestionCrapaud jauge = new() { Y = -0.2f };
    private readonly bool[] actifs = new bool[combien];
    private readonly SceneObject?[] habits = new SceneObject?[combien];

    private bool EstCrapaud => actifs[(int)Statut.Crapaud];

    public void Montrer(Statut statut, bool actif)
    {
        var i = (int)statut;
        // Before the early return, so that an effect renewed while active restarts its icon's
        // time.
        if (actif) MesIcones.UpdateTimerIcone(statut);
        if (actifs[i] == actif) return;

        actifs[i] = actif;
        if (actif && habits[i] is null && Habits.Creer(statut, Corps.Hauteur) is { } habit) figure.Add(habits[i] = habit);
        // A habit that begins under a toad stays hidden; DevenirCrapaud shows it afterwards if its
        // effect still holds.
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
        MesIcones.Oublier();
    }

    private void DevenirCrapaud(bool crapaud)
    {
        PopUnPoufSurMoi(1.2f);
        Corps.Active = !crapaud;
        for (var i = 0; i < combien; i++)
            if (i != (int)Statut.Crapaud && habits[i] is { } habit) habit.Active = actifs[i] && !crapaud;
    }

    private SKColor Teinte()
    {
        // The order of Habits.Teintes decides which colour wins.
        foreach (var (statut, couleur) in Habits.Teintes)
            if (actifs[(int)statut]) return couleur;

        return SKColors.White;
    }

    private void AvancerStatuts()
    {
        if (Ia.SoyunHypnotizado && !actifs[(int)Statut.Hypnose]) Montrer(Statut.Hypnose, true);
        jauge.Suivre(Ia);
        MesIcones.Y = barre.Alpha > 0 ? 0.5f : 0.42f;
        MesIcones.Avancer(Ia);
    }
}
