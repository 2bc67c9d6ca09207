/*
 * Turns the server's map for one player of a match into a record, in a single call that also reads
 * the deck from a nested map.
 */
namespace Pellomar.Game.Params;

/// <summary>What the server tells about a player of a match.</summary>
public sealed record ResumeJoueurCombat(
    int NoJoueur,
    string? NomJoueur,
    DeckJoueur? Deck,
    int NoClub,
    string? NomClub,
    List<int> LogoClub,
    int Etoiles,
    int Coupes,
    int NiveauJoueur,
    int AreneJoueur,
    bool IsIA)
{
    /// <summary>
    /// The arguments are positional and must follow the record's parameters: neighbouring ints
    /// swapped by mistake would still compile. A null club_logo gives an empty list.
    /// </summary>
    public static ResumeJoueurCombat FromResumeJoueurCombat(JsonMap? datas) => new(
        datas.GetInt("no_joueur"),
        datas.GetString("nom_joueur"),
        DeckJoueur.FromDictionary(datas.GetDictionary("deck_de_combat")),
        datas.GetInt("club_no"),
        datas.GetString("club_nom"),
        datas.GetListInt("club_logo") ?? [],
        datas.GetInt("resultat_etoiles"),
        datas.GetInt("coupes_joueur"),
        datas.GetInt("niveau_joueur"),
        datas.GetInt("arene_joueur"),
        datas.GetInt("type") == 2);
}
