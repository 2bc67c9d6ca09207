namespace Pellomar.Game.Util;

/// <summary>All rooms together: one call for each kind of forgetting, for the game and its tests alike.</summary>
public static class Maison
{
    private static Salle[] salles = [];

    public static IReadOnlyList<Salle> Salles => salles;

    /// <summary>From the ground up. A further call only registers the scenes again, which a test may have replaced.</summary>
    public static void Installer(params Salle[] toutes)
    {
        if (salles.Length == 0)
        {
            salles = toutes;
            foreach (var salle in salles) salle.Brancher();
        }

        foreach (var salle in salles) salle.Enregistrer();
    }

    /// <summary>Reads the drawings of all rooms in the background.</summary>
    public static Task LireDAvance() => Pictures.ReadAhead([.. salles.SelectMany(salle => salle.Images).Distinct()]);

    /// <inheritdoc cref="Salle.Reset"/>
    public static void Reset()
    {
        foreach (var (etape, faire) in salles.SelectMany(salle => salle.Reset).OrderBy(ligne => ligne.Etape)) Tenter($"{etape}", faire);
    }

    /// <inheritdoc cref="Salle.Deconnexion"/>
    public static void Deconnecter()
    {
        foreach (var faire in salles.SelectMany(salle => salle.Deconnexion)) Tenter("disconnection", faire);
    }

    /// <inheritdoc cref="Salle.ChangementDeScene"/>
    public static void ChangerDeScene()
    {
        foreach (var faire in salles.Reverse().SelectMany(salle => salle.ChangementDeScene)) Tenter("scene switch", faire);
    }

    /// <summary>As at the start of the process, from the roof down. It needs no stage.</summary>
    public static void Oublier()
    {
        foreach (var faire in salles.Reverse().SelectMany(salle => salle.Oubli)) faire();
    }

    private static void Tenter(string moment, Action faire)
    {
        try
        {
            faire();
        }
        // What is broken must not keep the rest from starting again.
        catch (Exception erreur)
        {
            Log.Error($"[Maison] {moment}: {erreur}");
        }
    }
}
