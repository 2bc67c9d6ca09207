/*
 * Takes the client through logins, cached rules and single server replies, and checks what its
 * static models and stored preferences hold afterwards. LogIn runs a whole login, while Receive
 * and UpdateModels hand over a reply written in the test. Tests of what survives a restart log in,
 * wipe the models with Forget, load again and compare. WriteRules turns the rules into one JSON
 * text, so that two states can be compared as strings.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;
using static Pellomar.Game.Models.ModelPrincipal;
using static Pellomar.Game.Models.ParamServeur;

namespace Pellomar.Tests.Game.Data.Models;

public class LoginTests : FreshModels
{
    [Fact]
    public void A_login_made_of_the_games_own_data_fills_every_model()
    {
        LogIn();

        Assert.Equal([1, 2, 3, 4, 12, 29, 30, 56], ModelFruitsJoueur.liste_fruits!.Select(c => c.id));
        Assert.Equal(["English", "Français"], ModelLangue.ListeLangues.Select(l => l.nom));
        Assert.Equal(8, DeckJoueur.FromMoi().fruits.Count);
        Assert.InRange(ModelDecksJoueur.GetCoutElixir(), 1, 10);
        Assert.False(ModelJoueur.MustShowAnimePassageNiveau || ModelJoueur.MustShowAnimePassageArene);
        Assert.Equal(ParamsBoutique.OffresPots.Length, ModelPaiements.OffresPot.Count);
        // Every fruit and mushroom of the rules must have an entry on the player's side, including
        // those not yet owned.
        Assert.All(ParamsJeu.params_fruits, f => Assert.NotNull(ModelFruitsJoueur.GetFruitJoueur(f.no_fruit)));
        Assert.All(ParamsJeu.liste_champis, c => Assert.NotNull(ModelFruitsJoueur.GetChampiJoueur(c.num)));
    }

    [Fact]
    public void The_rules_come_back_from_the_cache_and_are_not_sent_again()
    {
        LogIn();
        var rules = WriteRules();

        // Without this, the comparison would pass on the values still in memory even if the file
        // were never read.
        ParamsJeu.Forget();
        ParamsJeu.FromLocalFile();

        Assert.Equal(rules, WriteRules());

        JsonMap? login = null;
        // The client now holds the rules, so the reply should leave out "param". The callback has
        // to run before SendActionAndWait returns, because login is read right after it.
        ControllerExternalData.SendActionAndWait(new PHP_Login { callback_data = reply => login = reply.GetDictionary("login") });
        Assert.DoesNotContain("param", login!.Keys);
    }

    [Fact]
    public void A_damaged_cache_leads_to_a_full_download()
    {
        LogIn();
        var rules = WriteRules();
        var cache = Path.Combine(ParamPath, "params_jeu.af");
        var text = File.ReadAllText(cache);
        // Changes exactly one character and keeps the length. Swapping 'a' for 'b' and anything
        // else for 'a' guarantees a difference whatever stands at index 200.
        File.WriteAllText(cache, text[..200] + (text[200] == 'a' ? 'b' : 'a') + text[201..]);

        ParamsJeu.Forget();
        ParamsJeu.FromLocalFile();
        // A damaged cache must give no rules at all rather than some of them; the login that
        // follows then has to bring the full set.
        Assert.Empty(ParamsJeu.params_fruits);
        LogIn();

        Assert.Equal(rules, WriteRules());
        Assert.False(ComportementErreurs.PreventResetGame);
    }

    [Fact]
    public void What_a_player_has_reached_is_there_at_the_next_start()
    {
        LogIn();
        // These changes are made on the server's player after the client has logged in, so the
        // models can learn of them only through the second login.
        Server.Change(player =>
        {
            player.Name = "Zoé";
            player.Wins = 12;
            player.AddCups(340);
            player.AddCards(CardId.Fighter(3), 7);
            player.Deck.Fighters[0] = 0;
            player.Part<PotsState>().Growing = TypePot.RARE_POT;
            player.Part<PotsState>().SpeedUps = 2;
        });

        // Clears the three models, so that nothing left from the first login can satisfy the
        // checks.
        ModelJoueur.Forget();
        ModelFruitsJoueur.Forget();
        ModelPots.Forget();
        LogIn();

        Assert.Equal(("Zoé", 12, 340), (ModelJoueur.nom, ModelJoueur.partie_gagne, ModelJoueur.coupe));
        Assert.Equal(7, ModelFruitsJoueur.GetFruitJoueur(3)!.carte);
        // Fighter 0 of the deck was set to 0, which marks an empty place, so the first free place
        // is index 0.
        Assert.Equal(0, ModelDecksJoueur.GetCurrentDeck().GetPlaceDispoFruit());
        Assert.Equal((TypePot.RARE_POT, 2), (ModelPots.pot_magique_type, ModelPots.pot_magique_clicks));
    }

    [Fact]
    public void The_server_opens_a_match_against_a_bot()
    {
        LogIn();

        ControllerExternalData.SendActionAndWait(new PHP_GS_Partie_StartPartie { type_de_partie = "entrainement" });

        Assert.True(ParamsPartie.IsHote && ParamsPartie.PartieAdversaire.isIA);
        Assert.NotEmpty(ModelsFruits.fruits_deck);
    }

    /// <summary>
    /// 1800000000 is the clock when nothing has set it. An id written as text, "7", still matches
    /// 7. A missing id, another id or an hour of 0 leaves the clock alone, though the last of these
    /// still counts as a success.
    /// </summary>
    [Theory]
    [InlineData("""{"xml_id": "7", "heure": 1700000000}""", RetourServeur.SUCCESS, 1700000000)]
    [InlineData("""{"heure": 1700000000}""", RetourServeur.NO_XML_ID, 1800000000)]
    [InlineData("""{"xml_id": 8, "heure": 1700000000}""", RetourServeur.WRONG_XML, 1800000000)]
    [InlineData("""{"xml_id": 7, "heure": 0}""", RetourServeur.SUCCESS, 1800000000)]
    public void Only_the_expected_reply_sets_the_clock(string reply, RetourServeur expected, int time)
    {
        Assert.Equal(expected, UpdateModels(ActionsServeur.SERVICE_GET_TEXTES, Map(reply), 7));
        Assert.Equal(time, Now);
    }

    [Fact]
    public void Another_account_forgets_the_password_of_the_one_before()
    {
        Receive(ActionsServeur.LOGIN, """ "login": {"idj": 17, "passe": "secret-17"} """);
        // The same account without a password keeps the stored one. The reply below names account
        // 42, so the password of 17 must go, from the settings file's keys as well as from memory.
        Receive(ActionsServeur.LOGIN, """ "login": {"idj": 17} """);
        Assert.Equal("secret-17", PreferencesJoueur.mdp);

        Receive(ActionsServeur.LOGIN, """ "login_session": {"idj": 42} """);
        Assert.Equal((42, ""), (PreferencesJoueur.no_joueur, PreferencesJoueur.mdp));
        Assert.False(DeviceStore.Settings.Has("mdp"));
    }

    /// <summary>
    /// The four secret fields are masked by name at any depth shown here, inside a list too, while
    /// the account number stays readable.
    /// </summary>
    [Fact]
    public void A_logged_reply_does_not_open_the_account() =>
        Assert.Equal(
            """{"login":{"idj":17,"passe":"***"},"forms":[{"mdp":"***","session":"***","nouveau_mdp":"***"}]}""",
            SecretMask.Write(Map("""{"login": {"idj": 17, "passe": "a"}, "forms": [{"mdp": "b", "session": "c", "nouveau_mdp": "d"}]}""")));

    /// <summary>
    /// The host has to match as a whole: localhost.jeu.example merely begins like the local machine
    /// and is moved to https. A relative address has no scheme to change and is kept.
    /// </summary>
    [Theory]
    [InlineData("http://jeu.example/menu.php", "https://jeu.example/menu.php")]
    [InlineData("http://localhost:5080/menu.php", "http://localhost:5080/menu.php")]
    [InlineData("http://127.0.0.1/menu.php", "http://127.0.0.1/menu.php")]
    [InlineData("http://localhost.jeu.example/menu.php", "https://localhost.jeu.example/menu.php")]
    [InlineData("menu.php", "menu.php")]
    public void Only_this_machine_is_reached_without_encryption(string received, string kept)
    {
        Receive(ActionsServeur.INIT, $$$""" "init": {"assets": {"url_textes": "t", "version_textes": "1"}, "services": {"services_menu": "{{{received}}}"}} """);
        // The address of a service is stored at the index given by its enum value.
        Assert.Equal(kept, ACTIONS_URLS[(int)ActionsServeur.SERVICES_MENU]);
    }

    /// <summary>Every value that a match or a screen can read.</summary>
    private static string WriteRules() => Json.Write(new object[]
    {
        ParamsJeu.params_fruits, ParamsJeu.liste_champis, ParamsJeu.params_tours, ParamsJeu.params_arenes, ParamsJeu.liste_niveaux,
        ParamsJeu.liste_pouvoirs.ConvertAll(p => (object)p), ParamsJeu.carte_to_upgrade, ParamsJeu.flower_pots, ParamsJeu.paliers_minutes,
        ParamsBoutique.OffresPots, ParamsBoutique.OffresFleurs, ParamsChampionnat.paliers, ParamsIleAuxChampis.Rules,
        ParamsJeu.version_combat, ParamsJeu.version_general, ParamsJeu.version_fruits_general, ParamsBoutique.Version,
    });
}
