/*
 * Announces a change of membership: Sujet picks the person concerned, Ecrire the colour by type of
 * message, and Dater the wording together with the age.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>Somebody joined, left or was removed.</summary>
public sealed class Item_Chat_ChangementEtatJoueur(ModelChatClub entree) : Annonce(entree)
{
    /// <summary>
    /// For an exclusion the author is the one who excluded, so the subject is the reader; otherwise
    /// the author is the subject.
    /// </summary>
    protected override (int Numero, string? Nom) Sujet => monChat.type_message == TypeDeMessage.a_exclu
        ? (monChat.no_lecteur, monChat.nom_lecteur)
        : (monChat.no_auteur, monChat.nom_auteur);

    protected override void Ecrire() => FondItem.Tint = monChat.type_message switch
    {
        TypeDeMessage.a_exclu => Palette.Carmin,
        TypeDeMessage.est_parti => Palette.BandeauChampi,
        _ => Palette.LectureBleue,
    };

    protected override void Dater()
    {
        var etat = monChat.type_message switch
        {
            TypeDeMessage.a_exclu => $"{Textes.ChatExcluPar} {Auteur}",
            TypeDeMessage.est_parti => Textes.ChatAQuitte,
            _ => Textes.ChatARejoint,
        };
        // An empty or null age leaves the wording alone, without the dot.
        Annoncer(Age is { Length: > 0 } age ? $"{etat} {Typo.Colorer($"· {age}", Palette.Lavande)}" : etat);
    }
}
