/*
 * Translates between the server's words and the game's enums. Reading is strict: an unknown word
 * throws through Unknown instead of falling back to a default, so callers for whom the word is
 * optional check first that the message has it.
 */
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>The server's words for kinds, ranks and states. An unknown one resets the game.</summary>
public static partial class ModelInfoClub
{
    public static TypeDeClub GetTypeFromServeur(string? typeClub) => typeClub switch
    {
        "oui" => TypeDeClub.Ouvert,
        "non" => TypeDeClub.Ferme,
        "prive" => TypeDeClub.Prive,
        _ => throw Unknown(nameof(TypeDeClub), typeClub),
    };

    /// <summary>
    /// Reverses GetTypeFromServeur; a value other than Prive and Ferme is sent as open.
    /// </summary>
    public static string ToTypeClubServer(TypeDeClub type) => type switch
    {
        TypeDeClub.Prive => "prive",
        TypeDeClub.Ferme => "non",
        _ => "oui",
    };

    public static RangDeClub GetRangFromServer(string? rang_server) => rang_server switch
    {
        "president" => RangDeClub.President,
        "vice-president" => RangDeClub.VicePresident,
        "elder" => RangDeClub.Elder,
        "member" => RangDeClub.Member,
        _ => throw Unknown(nameof(RangDeClub), rang_server),
    };

    /// <summary>
    /// A word that reads as undefined is refused too, so the chest has that state only at the start
    /// and after Clear.
    /// </summary>
    public static EtatPotDeClub GetEtatPotDeClubFromServer(string? etat_pot_server) =>
        TypeFromServer.GetEnum<EtatPotDeClub>(etat_pot_server) is { } state and not EtatPotDeClub.undefined
            ? state
            : throw Unknown(nameof(EtatPotDeClub), etat_pot_server);

    public static TypeDeMessage GetTypeMessageFromServeur(string? type_message) =>
        TypeFromServer.GetEnum<TypeDeMessage>(type_message) ?? throw Unknown(nameof(TypeDeMessage), type_message);

    /// <summary>
    /// Builds the exception without throwing it, so that callers can write the throw as an arm of
    /// their expression.
    /// </summary>
    private static MyException Unknown(string kind, string? word) => new($"[ModelInfoClub] {kind} non reconnu {word}");
}
