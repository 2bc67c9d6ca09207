/*
 * Feeds server replies to the models and checks the return code and what is kept in static state.
 * Most tests pass JSON through Recevoir, which picks the handler by service; others call one
 * parser directly. The cases centre on replies that are unknown, incomplete or broken, where the
 * models must refuse without losing what they already hold. The profile test works the other way
 * round and checks when a question is sent at all.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game.Models;

public class ReponsesTests : Modeles
{
    /// <summary>
    /// The request is pasted into the JSON as it stands, which is why the club's word carries its
    /// own quotes. Three dollar signs make only triple braces a placeholder, leaving the JSON
    /// braces as text. An unknown root is refused by the club service but accepted by the internal
    /// notices.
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
        ActionsServeur service, string racine, string demande, RetourServeur retour) =>
        Assert.Equal(retour, Recevoir(service, $$$""" "{{{racine}}}": {"service_demande": {{{demande}}}} """));

    /// <summary>
    /// Enum.Parse and TryParse accept digits as well as names, even for values that are not
    /// defined, so a plain parse would let both words through. Three of the readers fall back to a
    /// default or an error value, while the two for clubs throw.
    /// </summary>
    [Theory]
    [InlineData("2")]
    [InlineData("77")]
    public void Digits_are_no_word_of_the_server(string mot)
    {
        From_Pots_Ouverture.FromDictionary(new() { ["status_transaction"] = mot });

        Assert.Equal(FromServicesMenu.ResultatOuverturePot.pot_non_ouvrable, FromServicesMenu.ResultatOuvrePot);
        Assert.Equal(RetourServeur.ERREUR, FromUpgradeCarte.PaseDatas(new() { ["status"] = mot }));
        Assert.Equal(TypeDePartie.none, ModelInfoDuel.GetTypeDePartieFromServer(mot));
        Assert.Throws<MyException>(() => ModelInfoClub.GetTypeMessageFromServeur(mot));
        Assert.Throws<MyException>(() => ModelInfoClub.GetEtatPotDeClubFromServer(mot));
    }

    [Fact]
    public void A_login_without_an_account_erases_none()
    {
        Recevoir(ActionsServeur.LOGIN, """ "login": {"idj": 42, "passe": "secret"} """);

        // An empty login is refused before anything is stored, so the number and password of the
        // login above remain.
        Assert.Equal(RetourServeur.ACTION_NON_VALIDE, Recevoir(ActionsServeur.LOGIN, """ "login": {} """));
        Assert.Equal((42, "secret"), (PreferencesJoueur.no_joueur, PreferencesJoueur.mdp));
    }

    [Fact]
    public void A_login_that_fails_half_way_asks_for_all_rules_again()
    {
        Connecter();

        // The player number is valid and the gems are not, so the reading breaks off after it has
        // begun.
        Assert.Throws<FormatException>(() => Recevoir(ActionsServeur.LOGIN, """ "login": {"idj": 1, "nb_gems": "many"} """));
        // Version 0 means that no rules are held, so a half-read login cannot pass for a complete
        // one.
        Assert.Equal(0, Pellomar.Game.Params.ParamsJeu.version_combat);
    }

    [Fact]
    public void A_profile_asks_only_for_what_the_game_does_not_know()
    {
        Connecter();
        using var stage = new Stage();
        List<int> demandes = [];
        var vraie = QuestionsDeClub.InfoJoueur;
        // The question is a static delegate, replaced here to note who is asked about and to
        // answer at once. It is put back after the calls, or later tests would get this answer
        // too.
        QuestionsDeClub.InfoJoueur = (no_joueur, recevoir) =>
        {
            demandes.Add(no_joueur);
            recevoir(Map("""
                {"CLIENT__service_club": {"info_joueur_light": {"data_joueur_light": {"nom": "Malo", "niveau": 9, "logo_club": [3]}, "deck_de_combat": {"fruits": [{"num": 8, "niv": 2}]}}}}
                """));
        };

        ResultatRechercheClub_InfoJoueur moi = new() { no_joueur = ModelJoueur.IDJoueur }, autre = new() { no_joueur = 44 };
        var bot = ResultatRechercheClub_InfoJoueur.FromHistoriquePartieIA(new() { no_joueur = 45 });
        // Only 44 is asked about, and once: the player's own profile comes from local data, the
        // second call finds the first answer, and the bot has no account to ask for.
        foreach (var profil in new[] { moi, autre, autre, bot }) profil.GetInfosJoueur(null);
        QuestionsDeClub.InfoJoueur = vraie;

        Assert.Equal([44], demandes);
        // The club logo holds a single number, so the missing icon reads as 0.
        Assert.Equal(("Malo", 9, 3, 0), (autre.nom, autre.niveau, autre.club_logo_fond, autre.club_logo_icone));
        // Eight cards show that the deck is the player's own, since the answer above holds just
        // one.
        Assert.Equal(8, moi.deck!.fruits.Count);

        // The bot's details come after a delay, as if a server had replied: not yet at 0.4
        // seconds, but there by 4.4.
        stage.Advance(0.4f);
        Assert.False(bot.HasInfos);
        stage.Advance(4);
        Assert.True(bot.HasInfos);
    }
}
