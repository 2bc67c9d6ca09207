/*
 * Turns the server's map of a card request, with the donations made to it, into records that
 * ModelChatClub builds anew at each update.
 */
namespace Pellomar.Game.Models;

/// <summary>A member asks the others for copies of a card.</summary>
public sealed record InfoDemandeChat(int no_carte, bool isChampi, int quantite_demande, int quantite_recu, List<InfoDonChat> info_club_dons)
{
    /// <summary>
    /// Without a map there is no request, hence null. A missing list of donations becomes an empty
    /// one, so MonInfoDonChat and ToString can go through it without a null check.
    /// </summary>
    public static InfoDemandeChat? FromDictionary(JsonMap? dico) => dico is null ? null : new(
        dico.GetInt("no_carte"),
        dico.GetString("type_carte") == "champi",
        dico.GetInt("quantite_demande"),
        dico.GetInt("quantite_recu"),
        dico.GetRecords("info_club_dons", InfoDonChat.FromDictionary) ?? []);

    /// <summary>What the player has given.</summary>
    public InfoDonChat? MonInfoDonChat() => info_club_dons.Find(d => d.no_offreur == ModelJoueur.IDJoueur);

    /// <summary>
    /// Written by hand because a record's own text would show the type name of the list instead of
    /// the donations.
    /// </summary>
    public override string ToString() =>
        $"[InfoDemandeChat]::no_carte: {no_carte}, isChampi: {isChampi}, quantite_demande: {quantite_demande}, "
        + $"quantite_recu: {quantite_recu}, info_club_dons: {string.Join(',', info_club_dons)}";
}

public sealed record InfoDonChat(int no_offreur, string? nom_offreur, bool notifie, int quantite, int heure_don)
{
    public static InfoDonChat FromDictionary(JsonMap dico) => new(
        dico.GetInt("no_offreur"), dico.GetString("nom_offreur"), dico.GetBool("notifie"), dico.GetInt("quantite"), dico.GetInt("heure_don"));
}
