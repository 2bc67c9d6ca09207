using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>What stands where there is nothing, nothing yet, or nothing for this player.</summary>
public static class Etats
{
    /// <summary>The sleeping queen over one line.</summary>
    public static Column Vide(string texte, bool surCreme = true) => new(Theme.Ecart, "vide")
    {
        Icones.Creer("emotes/bleue-dormir", 190),
        (surCreme ? Typo.Doux(texte, Theme.TexteCorps) : Typo.Blanc(texte)).Paragraphe(720),
    };

    /// <summary>The flower that turns while an answer is awaited.</summary>
    public static Image Attente(float taille = 140)
    {
        var fleur = Icones.Creer("icones/attente", taille);
        fleur.Add(new TurnEverytime(-360));
        fleur.Add(FadeOnEnable.ApresUnMoment());
        return fleur;
    }

    /// <summary>A padlocked pot over one line, for a page.</summary>
    public static Image Verrou(string texte) => Cadres.Panneau(Theme.LargeurContenu, 520).Avec(
        Cadres.Halo(400, Palette.HaloMauve).A(Align.Center, 0, 70),
        Icones.Creer("pots/01", 260).A(Align.Center, 0, 90),
        Icones.Creer(Icones.Cadenas, 84).A(Align.Center, 0, 22),
        Typo.Blanc(texte, Theme.TexteNom).Dans(800, 170).A(Align.Bottom, 0, 30));
}
