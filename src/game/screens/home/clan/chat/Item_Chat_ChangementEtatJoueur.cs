/*
 * Announces the event in one line, in a colour of its own. The line contains the age, so WriteDate
 * writes all of it and Write only sets the tint.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>Somebody joined, left or was removed.</summary>
public sealed class Item_Chat_ChangementEtatJoueur(ModelChatClub entry) : Announcement(entry)
{
    /// <summary>
    /// The author of a removal is the one who did it, so the player concerned is the reader; for
    /// joining and leaving it is the author.
    /// </summary>
    protected override (int Number, string? Name) Subject => monChat.type_message == TypeDeMessage.a_exclu
        ? (monChat.no_lecteur, monChat.nom_lecteur)
        : (monChat.no_auteur, monChat.nom_auteur);

    protected override void Write() => FondItem.Tint = monChat.type_message switch
    {
        TypeDeMessage.a_exclu => Palette.Carmine,
        TypeDeMessage.est_parti => Palette.MushroomBanner,
        _ => Palette.BlueText,
    };

    protected override void WriteDate()
    {
        var state = monChat.type_message switch
        {
            TypeDeMessage.a_exclu => $"{Texts.ChatExpelledBy} {Author}",
            TypeDeMessage.est_parti => Texts.ChatHasLeft,
            _ => Texts.ChatHasJoined,
        };
        Announce(Age is { Length: > 0 } age ? $"{state} {TextPresets.Colorize($"· {age}", Palette.Lavender)}" : state);
    }
}
