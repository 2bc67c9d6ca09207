/*
 * Holds the latest batch of given cards in static state and announces it through OnNotif. Both
 * entry points, a server map and a single gift, end in Receive, which replaces the earlier batch.
 * Readers total it with GetNombreDons and empty it with ValiderLectureNotif.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

public sealed record InfoDon(string? nom_joueur, int nombre_de_cartes);

/// <summary>Cards that the player has just been given, until the home screen has told it.</summary>
public static class NotifDemandeCarte
{
    public static int no_carte { get; private set; }
    public static bool isChampi { get; private set; }
    public static List<InfoDon> dons { get; private set; } = [];
    public static CustomEvent OnNotif { get; } = new();

    public static void FromDictionary(JsonMap? dico)
    {
        // A message for another player must not overwrite this player's batch.
        if (dico is null || dico.GetInt("no_joueur") != ModelJoueur.IDJoueur) return;
        Receive(
            dico.GetInt("no_carte"),
            dico.GetString("type_carte") == "champi",
            dico.GetRecords("dons_immediats", d => new InfoDon(d.GetString("nom_display_joueur"), d.GetInt("nombre_de_carte_donnees")))
                ?? []);
    }

    public static void FromReceptionDon(string nom_offreur, int nb_cartes, int id_carte, bool champi) =>
        Receive(id_carte, champi, [new(nom_offreur, nb_cartes)]);

    public static int GetNombreDons() => dons.Sum(d => d.nombre_de_cartes);

    public static void ValiderLectureNotif() => dons = [];

    public static void Forget()
    {
        no_carte = 0;
        isChampi = false;
        dons = [];
        // Listeners go too, so whoever wants later gifts must subscribe again.
        OnNotif.RemoveAllListeners();
    }

    private static void Receive(int card, bool mushroom, List<InfoDon> received)
    {
        no_carte = card;
        isChampi = mushroom;
        dons = received;
        // Comes after the fields are set, so that listeners can read them; an empty batch is
        // stored without an event.
        if (dons.Count > 0) OnNotif.Invoke();
    }
}
