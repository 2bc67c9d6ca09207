using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>Keeps its label on the time left until a moment of the server's clock, for as long as it is shown.</summary>
public sealed class CompteARebours : Component<Label>
{
    private int? echeance;
    private int montre;
    private Func<int, string> dire = Duree;
    private Action? aLaFin;

    /// <summary>"2h 41min"; "0s" at the end.</summary>
    public static string Duree(int secondes) => secondes > 0 ? Texte.ToCoCTime(secondes) : $"0{Textes.UniteSeconde}";

    /// <summary>Takes the place of the countdown before.</summary>
    /// <param name="mots">Turns the seconds into a text; without it, the bare time is shown.</param>
    /// <param name="fin">Called once, in the first frame that finds the time over.</param>
    public void Lancer(int jusqua, Func<int, string>? mots = null, Action? fin = null)
    {
        echeance = jusqua;
        dire = mots ?? Duree;
        aLaFin = fin;
        Montrer(Reste(jusqua));
    }

    public void Arreter() => echeance = null;

    protected override void OnUpdate()
    {
        if (echeance is not { } jusqua) return;

        var reste = Reste(jusqua);
        if (reste != montre) Montrer(reste);
        if (reste > 0) return;

        Arreter();
        aLaFin?.Invoke();
    }

    private static int Reste(int jusqua) => Math.Max(0, jusqua - ModelPrincipal.GetTimeStamp());

    private void Montrer(int reste)
    {
        montre = reste;
        Owner.Text = dire(reste);
    }
}

public static class ComptesARebours
{
    /// <inheritdoc cref="CompteARebours.Lancer"/>
    public static Label Decompter(this Label label, int jusqua, Func<int, string>? mots = null, Action? fin = null)
    {
        (label.Get<CompteARebours>() ?? label.With(new CompteARebours())).Lancer(jusqua, mots, fin);
        return label;
    }

    /// <summary>Ends its countdown, if it has one, and shows a text that stays.</summary>
    public static void Figer(this Label label, string texte)
    {
        label.Get<CompteARebours>()?.Arreter();
        label.Text = texte;
    }
}
