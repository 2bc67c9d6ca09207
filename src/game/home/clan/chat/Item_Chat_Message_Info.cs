/*
 * Announces a change of rank, in the colour of a gain or in a soft one, naming the author as the
 * one who decided it.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Clan;

/// <summary>A member was promoted or demoted.</summary>
public sealed class Item_Chat_Message_Info(ModelChatClub entree) : Annonce(entree)
{
    /// <summary>
    /// The reader is the member whose rank changed.
    /// </summary>
    protected override (int Numero, string? Nom) Sujet => (monChat.no_lecteur, monChat.nom_lecteur);

    protected override void GenerateItem() => Surgir().After(0.5f);

    protected override void Ecrire()
    {
        var promu = monChat.type_message == TypeDeMessage.a_ete_promu;
        FondItem.Tint = promu ? Palette.Gain : Palette.LectureDouce;
        Annoncer($"{(promu ? Textes.ChatPromuPar : Textes.ChatRetrogradePar)} {Auteur}");
    }

    /// <summary>
    /// No age is shown, so there is nothing to renew.
    /// </summary>
    protected override void Dater() { }
}
