namespace Pellomar.Game.Home;

/// <summary>
/// A sheet in the common frame: its constructor puts what is its own into <see cref="Corps"/>, <see cref="Abs_Fiche.Remplir"/> writes
/// the values. Each kind exists once in a home, from its first use on.
/// </summary>
[System.Diagnostics.CodeAnalysis.SuppressMessage("Design", "CA1000", Justification = "Called by the name of the sheet, never with T.")]
public abstract class Fiche<T> : Abs_Fiche where T : Fiche<T>, new()
{
    protected Fiche(string titre = "") : base(new CadreDeFiche())
    {
        Titre = titre;
        Cadre.Add(boutonclose = Bouton.Fermer(Quitter).CentreSur(Align.TopRight, -30, -30));
    }

    /// <summary>Null until it is first shown.</summary>
    public static T? instance => RefPopUpsHome.Trouver<T>();

    public static bool isOpened => instance is { opened: true };

    public string Titre { get => Cadre.Titre; protected set => Cadre.Titre = value; }

    /// <summary>The cream of the sheet: a column of <see cref="Theme.LargeurContenu"/>. The frame is as high as it is.</summary>
    protected Column Corps => Cadre.Corps;

    protected CadreDeFiche Cadre => (CadreDeFiche)parentFiche;

    protected Image boutonclose { get; }

    public static void CloseFiche() => instance?.Fermer();

    /// <summary>Shows the sheet; without a home, nothing.</summary>
    /// <param name="preparer">Hands it what it is to show, before it is filled; even when it is open already.</param>
    public static void Ouvrir(Action<T>? preparer = null, bool parLaGauche = false)
    {
        if (RefPopUpsHome.CreerPopUp<T>() is not { } fiche) return;

        preparer?.Invoke(fiche);
        fiche.AfficherFiche(parLaGauche);
    }
}
