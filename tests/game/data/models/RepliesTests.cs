/*
 * Checks how server replies become return codes and model state, and what is left behind when a
 * reply is unknown, empty or broken. Most cases pass Receive a service and a JSON fragment written
 * without its outer braces, then compare the returned code or the static models it filled. Because
 * those models are static, a test that needs a player calls LogIn first, and the one that swaps
 * ClanQueries.FindPlayer puts it back before asserting.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game.Data.Models;

public class RepliesTests : FreshModels
{
    /// <summary>
    /// Request numbers belong to their service: 4 is refused by SERVICES_MENU but accepted by
    /// SERVICE_AMIS. Card request 2 is known but incomplete, hence ERREUR instead of
    /// ACTION_NON_VALIDE. The request is pasted in as raw JSON, so the club row carries its own
    /// quotes to send a word where a number is usual. With the root "autre",
    /// SERVICE_NOTIFS_INTERNES still succeeds while the club service refuses.
    /// </summary>
    [Theory]
    [InlineData(ActionsServeur.SERVICES_MENU, "CLIENT__services_menu", "12", RetourServeur.SUCCESS)]
    [InlineData(ActionsServeur.SERVICES_MENU, "CLIENT__services_menu", "4", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICES_MENU, "CLIENT__services_menu", "99", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICES_CARTES, "CLIENT__services_cartes", "1", RetourServeur.SUCCESS)]
    [InlineData(ActionsServeur.SERVICES_CARTES, "CLIENT__services_cartes", "2", RetourServeur.ERREUR)] // No card was named.
    [InlineData(ActionsServeur.BOUTIQUE, "CLIENT__boutique", "7", RetourServeur.SUCCESS)]
    [InlineData(ActionsServeur.BOUTIQUE, "CLIENT__boutique", "9", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICE_AMIS, "CLIENT__service_amis_liste", "4", RetourServeur.SUCCESS)]
    [InlineData(ActionsServeur.SERVICE_AMIS, "CLIENT__service_amis_liste", "6", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICE_MESSAGES, "CLIENT__services_messages", "3", RetourServeur.SUCCESS)]
    [InlineData(ActionsServeur.SERVICE_MESSAGES, "CLIENT__services_messages", "5", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICE_NOTIFS_PUSH, "CLIENT__mise_a_jour_notif_push_info", "2", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICES_CLUB_CLIENT, "CLIENT__service_club", "\"recherche_de_club\"", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICES_CLUB_CLIENT, "autre", "1", RetourServeur.ACTION_NON_VALIDE)]
    [InlineData(ActionsServeur.SERVICE_NOTIFS_INTERNES, "autre", "1", RetourServeur.SUCCESS)]
    [InlineData((ActionsServeur)17, "autre", "1", RetourServeur.ACTION_NON_VALIDE)]
    public void A_reply_is_refused_when_its_service_does_not_know_it(
        ActionsServeur service, string root, string request, RetourServeur expected) =>
        Assert.Equal(expected, Receive(service, $$$""" "{{{root}}}": {"service_demande": {{{request}}}} """));

    /// <summary>
    /// Enum.Parse and Enum.TryParse accept digits, even for numbers that no member has, so a plain
    /// parse would let both "2" and "77" through.
    /// </summary>
    [Theory]
    [InlineData("2")]
    [InlineData("77")]
    public void Digits_are_no_word_of_the_server(string word)
    {
        // The result is not returned; it is left in FromServicesMenu.ResultatOuvrePot, which the
        // next assertion reads.
        From_Pots_Ouverture.FromDictionary(new() { ["status_transaction"] = word });

        Assert.Equal(FromServicesMenu.ResultatOuverturePot.pot_non_ouvrable, FromServicesMenu.ResultatOuvrePot);
        Assert.Equal(RetourServeur.ERREUR, FromUpgradeCarte.PaseDatas(new() { ["status"] = word }));
        Assert.Equal(TypeDePartie.none, ModelInfoDuel.GetTypeDePartieFromServer(word));
        // The club readers have no fallback value and throw, unlike the three readers above.
        Assert.Throws<MyException>(() => ModelInfoClub.GetTypeMessageFromServeur(word));
        Assert.Throws<MyException>(() => ModelInfoClub.GetEtatPotDeClubFromServer(word));
    }

    [Fact]
    public void A_login_without_an_account_erases_none()
    {
        // Stores 42 and "secret" in PreferencesJoueur. The empty login that follows must be
        // refused before it overwrites them.
        Receive(ActionsServeur.LOGIN, """ "login": {"idj": 42, "passe": "secret"} """);

        Assert.Equal(RetourServeur.ACTION_NON_VALIDE, Receive(ActionsServeur.LOGIN, """ "login": {} """));
        Assert.Equal((42, "secret"), (PreferencesJoueur.no_joueur, PreferencesJoueur.mdp));
    }

    [Fact]
    public void A_login_that_fails_half_way_asks_for_all_rules_again()
    {
        LogIn();

        // The id can be read and the gem count cannot, so the reply breaks with part of it already
        // readable.
        Assert.Throws<FormatException>(() => Receive(ActionsServeur.LOGIN, """ "login": {"idj": 1, "nb_gems": "many"} """));
        // Version 0 is also what the rules show when nothing is loaded, so a half-read login does
        // not pass for an up-to-date one.
        Assert.Equal(0, Pellomar.Game.Params.ParamsJeu.version_combat);
    }

    [Fact]
    public void A_profile_asks_only_for_what_the_game_does_not_know()
    {
        LogIn();
        using var stage = new Stage();
        List<int> requests = [];
        var original = ClanQueries.FindPlayer;
        ClanQueries.FindPlayer = (playerId, receive) =>
        {
            requests.Add(playerId);
            receive(Map("""
                {"CLIENT__service_club": {"info_joueur_light": {"data_joueur_light": {"nom": "Malo", "niveau": 9, "logo_club": [3]}, "deck_de_combat": {"fruits": [{"num": 8, "niv": 2}]}}}}
                """));
        };

        ResultatRechercheClub_InfoJoueur me = new() { no_joueur = ModelJoueur.IDJoueur }, other = new() { no_joueur = 44 };
        var bot = ResultatRechercheClub_InfoJoueur.FromHistoriquePartieIA(new() { no_joueur = 45 });
        foreach (var profile in new[] { me, other, other, bot }) profile.GetInfosJoueur(null);
        ClanQueries.FindPlayer = original;

        Assert.Equal([44], requests);
        // The logo list holds one number, [3]: it fills the background, and the missing icon
        // becomes 0.
        Assert.Equal(
            new { nom = (string?)"Malo", niveau = 9, club_logo_fond = 3, club_logo_icone = 0 },
            new { other.nom, other.niveau, other.club_logo_fond, other.club_logo_icone });
        // The faked reply lists a single fruit and was only asked for player 44, so these 8 come
        // from what the game already knew.
        Assert.Equal(8, me.deck!.fruits.Count);

        // A bot's details arrive by themselves after a delay: not yet at 0.4, but there at 4.4 in
        // total.
        stage.Advance(0.4f);
        Assert.False(bot.HasInfos);
        stage.Advance(4);
        Assert.True(bot.HasInfos);
    }
}
