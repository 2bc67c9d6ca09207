/*
 * Remembers up to ten ids of players met, in memory and in the settings, for a normal search to
 * send as joueurs_affrontes. The stored list is read on first use, and again after Oublier; its
 * age counts only then, and at an hour or more it reads as empty.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Net;

public static partial class QuillvexClientIO
{
    private const string cleHeure = "ListeDesAdversaires_LastMaj", cleListe = "ListeDesAdversaires_Liste";
    private const int uneHeure = 3600, adversairesRetenus = 10;

    private static List<int>? _ListeAdversaires;

    /// <summary>The people met lately, oldest first: the master prefers others.</summary>
    public static List<int> ListeAdversaires => _ListeAdversaires ??= LireAdversaires();

    public static void AjouterAdversaireAffronte(int no_joueur)
    {
        if (no_joueur <= 0 || ListeAdversaires.Contains(no_joueur)) return;

        // With ten ids kept, an eleventh pushes out the first. The time stored below is renewed
        // for the whole list.
        _ListeAdversaires = [.. ListeAdversaires.Append(no_joueur).TakeLast(adversairesRetenus)];
        Memoire.Reglages.Set(cleHeure, ModelPrincipal.GetTimeStamp());
        Memoire.Reglages.Set(cleListe, Json.Write(_ListeAdversaires));
        Memoire.Reglages.Save();
    }

    internal static void Oublier()
    {
        Reset();
        _ListeAdversaires = null;
        RechercheActuForceIA = false;
    }

    private static List<int> LireAdversaires() =>
        ModelPrincipal.GetTempsPasseFrom(Memoire.Reglages.GetInt(cleHeure)) < uneHeure
        && Json.TryParse(Memoire.Reglages.GetString(cleListe)) is JsonList liste
            ? [.. liste.OfType<long>().Select(no => (int)no)]
            : [];
}
