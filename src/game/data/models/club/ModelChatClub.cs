/*
 * Holds one line of the chat and updates it in place from the server's maps, so that screens can
 * keep the same object and its events. ModelInfoClub finds the item by Id, creates it when it is
 * new, and passes the map to UpdateInfos, which asks for a refresh once the fields are set.
 */
namespace Pellomar.Game.Models;

/// <summary>An item of the clan's chat. Names and texts are as their authors wrote them: show them without markup.</summary>
public sealed class ModelChatClub : ClanItem
{
    public int no_chat_event { get; private set; }
    public int id_chat_event { get; private set; }
    public int heure_message { get; private set; }
    public TypeDeMessage type_message { get; private set; }
    public int no_auteur { get; private set; }
    public string? nom_auteur { get; private set; }
    public string? texte_auteur { get; private set; }

    /// <summary>The player that the item is about.</summary>
    public int no_lecteur { get; private set; }
    public string? nom_lecteur { get; private set; }
    public string? club_lecteur_nom { get; private set; }
    public string? club_lecteur_logo { get; private set; }
    public InfoDemandeChat? info_demande { get; private set; }
    public ModelInfoDuel? info_duel { get; private set; }

    public override int Id => id_chat_event;

    /// <summary>The card request and the duel are replaced, not merged: an update without them removes them.</summary>
    public override void UpdateInfos(JsonMap datas)
    {
        // The current value is handed over as the default, so a key that the map lacks leaves its
        // field alone.
        no_chat_event = datas.GetInt("no_chat_event", no_chat_event);
        id_chat_event = datas.GetInt("ID_chat_event", id_chat_event);
        heure_message = datas.GetInt("heure_message", heure_message);
        no_auteur = datas.GetInt("no_auteur", no_auteur);
        nom_auteur = datas.GetString("nom_auteur", nom_auteur);
        texte_auteur = datas.GetString("texte_auteur", texte_auteur);
        no_lecteur = datas.GetInt("no_lecteur", no_lecteur);
        nom_lecteur = datas.GetString("nom_lecteur", nom_lecteur);
        club_lecteur_nom = datas.GetString("club_lecteur_nom", club_lecteur_nom);
        club_lecteur_logo = datas.GetString("club_lecteur_logo", club_lecteur_logo);
        // The reader throws on a word it does not know, so it is asked only when the map has a
        // type. A throw leaves the fields above updated, and the request and the duel as they
        // were.
        if (datas.GetValue("type_message") is not null)
            type_message = ModelInfoClub.GetTypeMessageFromServeur(datas.GetString("type_message"));
        info_demande = InfoDemandeChat.FromDictionary(datas.GetDictionary("info_demande"));
        info_duel = ModelInfoDuel.FromDictionary(datas.GetDictionary("info_duel"));

        // The type may be one kept from an earlier map. A request goes through ModelInfoClub,
        // whose delayed refresh reaches the requests in the list, even one that is added there
        // just after this method returns; other items tell their listeners at once.
        if (type_message == TypeDeMessage.demande_fruit) ModelInfoClub.ItemDemandeFruitUpdated();
        else OnChange.Invoke();
    }

    public override string ToString() =>
        $"no_chat_event: {no_chat_event}, id_chat_event: {id_chat_event}, heure_message: {heure_message}, type_message: {type_message}, "
        + $"no_auteur: {no_auteur}, nom_auteur: {nom_auteur}, texte_auteur: {texte_auteur}, nom_lecteur: {nom_lecteur}, "
        + $"club_lecteur_nom: {club_lecteur_nom}, club_lecteur_logo: {club_lecteur_logo}, "
        + $"info_demande: {info_demande}, info_duel: {info_duel}";
}
