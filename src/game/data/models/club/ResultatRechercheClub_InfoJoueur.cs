/*
 * Builds a player's public profile from several sources and completes it on demand. A clan's
 * member list or a match against a bot gives the first fields; GetInfosJoueur then chooses between
 * a delayed local answer, a server query and the player's own models. Server replies pass through
 * Receive to FromDictionaryInfos. HasInfos marks the finished profile, after which GetInfosJoueur
 * answers at once from this object.
 */
using Pellomar.Game.Params;
using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>Anybody's public profile; what the lists do not tell comes when it is asked for.</summary>
public sealed class ResultatRechercheClub_InfoJoueur
{
    /// <summary>A member of a clan that the server plays itself.</summary>
    public bool JoueurIA { get; set; }

    /// <summary>A bot met in a match: the server knows nothing more of it.</summary>
    public bool IsIA { get; set; }
    public int no_joueur { get; set; }
    public string? nom { get; set; }
    public RangDeClub rang { get; set; }
    public int coupes { get; set; }
    public int dons { get; set; }
    public int arene { get; set; }
    public int niveau { get; set; }
    public int club_no { get; set; }
    public string? club_nom { get; set; }
    public int club_logo_fond { get; set; }
    public int club_logo_icone { get; set; }
    public DeckJoueur? deck { get; set; }

    /// <summary>The whole profile is there.</summary>
    public bool HasInfos { get; private set; }

    public static ResultatRechercheClub_InfoJoueur FromDictionary(JsonMap dico) => new()
    {
        no_joueur = dico.GetInt("no_joueur_club"),
        nom = dico.GetString("display_pseudo"),
        rang = ModelInfoClub.GetRangFromServer(dico.GetString("rang")),
        coupes = dico.GetInt("display_coupes"),
        dons = dico.GetInt("dons"),
    };

    /// <summary>
    /// HasInfos stays false although the fields are filled, so that the first GetInfosJoueur goes
    /// through its delay.
    /// </summary>
    public static ResultatRechercheClub_InfoJoueur FromHistoriquePartieIA(ParamsPartieJoueur joueur_ia) => new()
    {
        IsIA = true,
        no_joueur = joueur_ia.no_joueur,
        nom = joueur_ia.nom_joueur,
        coupes = joueur_ia.coupes,
        arene = joueur_ia.arene,
        niveau = joueur_ia.niveau,
        deck = joueur_ia.deck,
    };

    /// <summary>The player's own profile, without asking anybody.</summary>
    public void MajMoi()
    {
        no_joueur = ModelJoueur.IDJoueur;
        nom = ModelJoueur._nom;
        coupes = ModelJoueur.coupe;
        arene = ModelJoueur.arene;
        niveau = ModelJoueur.niveau;
        deck = DeckJoueur.FromMoi();
        club_no = ModelJoueur.no_clan;

        // Rank and gifts are known only through the loaded member list; without a member entry
        // they fall back to Member and 0.
        var member = club_no > 0 ? ModelInfoClub.GetMoi() : null;
        (rang, dons) = member is null ? (RangDeClub.Member, 0) : (member.rang, member.fruit_envoye);
        (club_nom, club_logo_fond, club_logo_icone) = club_no > 0
            ? (ModelInfoClub.club_nom, ModelInfoClub.club_logo_fond, ModelInfoClub.club_logo_icone)
            : ("", 0, 0);
        HasInfos = true;
    }

    public void GetInfosJoueur(Action? after)
    {
        // Outside a clan the local models suffice. Inside one, rank and gifts need the player's
        // member entry: with no_clan 57 and GetMoi null this is false, and the server is asked
        // instead.
        var me = no_joueur == ModelJoueur.IDJoueur && (ModelJoueur.no_clan <= 0 || ModelInfoClub.GetMoi() is not null);
        // The order decides: a finished profile is answered without a query, and both bot flags
        // are tested before the player's own id.
        if (HasInfos) after?.Invoke();
        else if (IsIA) SetTimeout.Add(() => Complete(after), GameRandom.Between(0.5f, 4f)); // As long as a real answer would take.
        else if (JoueurIA) ClanQueries.FindBot?.Invoke(no_joueur, reply => Receive(reply, after));
        else if (!me) ClanQueries.FindPlayer?.Invoke(no_joueur, reply => Receive(reply, after));
        else
        {
            MajMoi();
            after?.Invoke();
        }
    }

    public void FromDictionaryInfos(JsonMap data_joueur, JsonMap data_deck, JsonMap? data_joueur_club)
    {
        if (data_joueur_club is not null)
        {
            // Without a word the rank from the member list stays; the gift count has no such
            // fallback.
            if (data_joueur_club.GetString("rang") is { } word) rang = ModelInfoClub.GetRangFromServer(word);
            dons = data_joueur_club.GetInt("dons");
        }

        nom = data_joueur.GetString("nom");
        // Cups already known from a list serve as fallback; the fields around them do not keep
        // their old value.
        coupes = data_joueur.GetInt("coupe", coupes);
        arene = data_joueur.GetInt("arene");
        niveau = data_joueur.GetInt("niveau");
        club_no = data_joueur.GetInt("no_club");
        club_nom = data_joueur.GetString("nom_club");
        (club_logo_fond, club_logo_icone) = data_joueur.GetLogo("logo_club");
        deck = DeckJoueur.FromDictionary(data_deck);
        HasInfos = true;
    }

    private void Complete(Action? after)
    {
        HasInfos = true;
        after?.Invoke();
    }

    private void Receive(JsonMap reply, Action? after)
    {
        var info = reply.GetDictionary("CLIENT__service_club", "info_joueur_light") ?? throw Missing("d'info_joueur");
        // Arguments are evaluated before the call, so a missing piece throws while the profile is
        // still untouched: HasInfos stays false, the callback does not run, and a later request
        // asks again. Only the club block may be absent.
        FromDictionaryInfos(
            info.GetDictionary("data_joueur_light") ?? throw Missing("de data_joueur"),
            info.GetDictionary("deck_de_combat") ?? throw Missing("de data_deck"),
            info.GetDictionary("data_club_joueur_light"));
        after?.Invoke();

        // The reply passes through SecretMask.Write before it enters the message; keep that step
        // when changing the text.
        MyException Missing(string piece) => new(
            $"[ResultatRechercheClub_InfoJoueur] no_joueur:{no_joueur} RetourGetInfoJoueur - pas {piece} {SecretMask.Write(reply)}");
    }
}
