/*
 * Runs the client's actions for names, countries, rankings, notifications, pots, combat bonuses
 * and mail against the test server, and checks both what the callbacks hear and what is posted.
 * The constructor logs in and then empties the post log, so that counts begin at zero. A typical
 * test scripts coming answers with Ligne.Next, calls an action with Noter as its callback, moves
 * the stage on so that answers arrive, and compares the collected texts. The script has to be in
 * place before the call it serves.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Web;

public sealed class ActionsTests : AvecServeur
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so the list starts empty and holds the
    /// callbacks' values in the order they ran.
    /// </summary>
    private readonly List<string> reponses = [];

    public ActionsTests()
    {
        Serveur.LogIn();
        Ligne.Posts.Clear();
    }

    [Fact]
    public void A_refused_name_is_no_error_and_a_third_one_is_not_asked_for()
    {
        // Four names give four callbacks but three posts, so one reply comes without a request;
        // Léa stays as the last accepted name. Waiting inside the loop lets one answer settle
        // before the next name is tried.
        foreach (var nom in (string[])["<>", "Zoé", "Léa", "Max"])
        {
            ActionsMenu.ChangerNomJoueur(nom, Noter);
            Patienter();
        }

        Assert.Equal("False True True False", string.Join(' ', reponses));
        Assert.Equal(("Léa", 3, null), (ModelJoueur.nom, Ligne.Posts.Count, Dialogue));
    }

    [Fact]
    public void Countries_are_fetched_once_in_the_players_language()
    {
        ActionsMenu.GetPays();
        Patienter();
        // No wait follows, so the callback must run within this call, from the countries already
        // fetched.
        ActionsMenu.GetPays(() => Noter(ModelPays.GetByIso2("DE")!.NomPays));

        Assert.Equal([ModelJoueur.Langue == "fr" ? "Allemagne" : "Germany"], reponses);
        Assert.Single(Ligne.Posts);
    }

    [Theory]
    [InlineData("[]", 1, 2)]
    [InlineData("""[[1, "Zoé", 10, 0, "", 0, 0, 1, 1, 1]]""", 58, 1)]
    [InlineData("""[[1, "Zoé", 10, 0, "", 0, 0, 1, 1, 1]]""", 61, 2)]
    public void A_ranking_is_fetched_again_when_it_is_old_or_empty(string lignes, int secondes, int posts)
    {
        var classement = new JsonMap { ["json"] = lignes };
        Ligne.Next(Service.Rankings, times: 2).Answer(new() { ["classement_demande"] = 0, ["classement"] = new JsonList { classement } });
        ActionsMenu.GetClassement(0, null);
        // This delivers the first answer and also ages it: lines are still used after 58 seconds
        // and fetched again after 61, while an empty ranking is fetched again after a single
        // second.
        Scene.Advance(secondes);
        ActionsMenu.GetClassement(0, null);

        Assert.Equal(posts, Ligne.Posts.Count);
    }

    [Fact]
    public void Each_kind_of_notifications_has_its_own_freshness_which_a_look_does_not_renew()
    {
        Ligne.Next(Service.Notifications, times: 9).Answer([]);
        // Genre 0 is asked for at 0, 24 and 36 seconds and genre 1 at 12, yet only three posts may
        // result. If a look at 24 seconds renewed the age, the call at 36 would find data 12
        // seconds old and the third post would be missing.
        foreach (var genre in (int[])[0, 1, 0, 0])
        {
            ActionsMenu.GetNotifs(genre, () => Noter(genre));
            Scene.Advance(12);
        }

        Assert.Equal(["0", "1", "0", "0"], reponses);
        Assert.Equal(["0", "1", "0"], Ligne.Posts.Select(post => post.Form.Demand));
    }

    /// <param name="reste">Seconds until the pot is ready; null for an empty slot.</param>
    [Theory]
    [InlineData(null, 3, false, "OK", "13 pre_ok ok")]
    [InlineData(null, 3, true, "pot_non_commandable", "13 pre_ok error_ignore")]
    [InlineData(null, 9, false, "OK", "pas_assez_de_magic_point")]
    [InlineData(600, 3, false, "OK", "pre_ok 16 ok")]
    [InlineData(600, 3, false, "pot_upgrade_max", "pre_ok 16 upgrade_max")]
    [InlineData(600, 0, false, "OK", "upgrade_max")]
    [InlineData(600, 0, true, "OK", "14 ouvre")]
    [InlineData(86000, 3, true, "OK", "pas_assez_de_gem")]
    [InlineData(-1, 3, true, "OK", "15 ouvre")]
    [InlineData(-1, 3, false, "autre chose", "15 error")]
    public void The_pots_state_decides_what_is_asked_and_answered(int? reste, int cout, bool gems, string status, string attendu)
    {
        Planter(reste, cout);
        ModelJoueur.gem = 50;
        Ligne.Next(Service.Menu).Answer(new() { ["status_transaction"] = status });

        ActionsPots.ActionPot(Noter, gems);
        // The demands are inserted between the call and the wait, so a word before the number was
        // reported inside ActionPot and one after it came with the answer. With 600 seconds left,
        // "pre_ok 16 ok" announces success before posting; an empty slot gives "13 pre_ok ok",
        // announced only once the server has replied.
        reponses.AddRange(Ligne.Posts.Select(post => post.Form.Demand));
        Patienter();

        Assert.Equal(attendu, string.Join(' ', reponses));
    }

    [Fact]
    public void One_pot_action_runs_at_a_time_and_a_reset_forgets_it()
    {
        Planter(reste: null);
        Ligne.Next(Service.Menu).Answer(new() { ["status_transaction"] = "OK" });
        ActionsPots.ActionPot(Noter);
        // Refused at once with action_en_cours because the first call still waits for its answer.
        // After the reset that answer reaches no callback, which leaves the refusal as the only
        // entry.
        ActionsPots.ActionPot(Noter);
        ActionsPots.ResetStatics();
        Patienter();

        Assert.Equal(["action_en_cours"], reponses);
    }

    [Theory]
    [InlineData(false, 600, 9, "OK", ResultatValidationCombat.PAS_ASSEZ_GEM)]
    [InlineData(false, 600, 10, "OK", ResultatValidationCombat.OK)]
    [InlineData(false, 600, 10, "pas_de_pot", ResultatValidationCombat.ERREUR)]
    [InlineData(true, -1, 0, "OK", ResultatValidationCombat.PAS_DE_POT_A_OUVRIR)]
    [InlineData(true, 600, 11, "OK", ResultatValidationCombat.PAS_ASSEZ_GEM)]
    [InlineData(true, 600, 12, "pas_de_pot", ResultatValidationCombat.PAS_DE_POT_A_OUVRIR)]
    [InlineData(true, 600, 12, "OK", ResultatValidationCombat.OK)]
    public void The_bonus_is_checked_here_first_and_then_by_the_server(
        bool avecPot, int reste, int gems, string status, ResultatValidationCombat attendu)
    {
        Planter(reste);
        // Validation costs 10 gems. With a pot that has 600 seconds left, opening it adds 2, so 11
        // gems fail and 12 pass. A pot that is already due gives PAS_DE_POT_A_OUVRIR even with 0
        // gems.
        ModelJoueur.gem = gems;
        ModelRecompenseEnAttente.FromPHP_recompense(new() { ["status"] = "a_valider_client", ["validation__cout_gem"] = 10 });
        Ligne.Next(Service.Menu).Answer(new() { [avecPot ? "status_transaction" : "status"] = status });

        if (avecPot) ActionsMenu.ValiderBonusCombatEtOuverture(Noter);
        else ActionsMenu.ValiderBonusCombat(achat: true, Noter);
        Patienter();

        Assert.Equal([$"{attendu}"], reponses);
        Assert.False(ActionsMenu.ActionValidationCombatEnCours);
    }

    [Fact]
    public void The_mailbox_is_fetched_when_it_is_old_has_news_or_was_written_to()
    {
        Ligne.Next(Service.Mailbox, times: 9).Answer(new() { ["status"] = "OK", ["messages"] = new JsonList() });
        Action[] avant =
        [
            () => { },
            () => Attendre(50),
            () => Attendre(10),
            () => ActionsMessagerie.EnvoyerMessage("a", "b", null),
            () => ModelJoueur.messages_crm_non_lus = 1,
        ];
        foreach (var faire in avant)
        {
            faire();
            Patienter();
            // Noter records the number of list requests made by the time the messages are handed
            // over, so a repeated number means a kept list. Sending a message is not counted
            // itself, but makes the next call fetch again.
            ActionsMessagerie.GetMessages(() => Noter(Ligne.Count(Service.Mailbox, MailboxRequest.List)));
            Patienter();
        }

        Assert.Equal("1 1 2 3 4", string.Join(' ', reponses));
    }

    /// <summary>
    /// The sum binds tighter than ??, so a null reste makes the whole sum null and the due time 0.
    /// A reste of -1 gives a pot that was due a second ago.
    /// </summary>
    private static void Planter(int? reste, int cout = 3) => ModelPots.FromPHP_data_pot(new()
    {
        ["pot_magique_type"] = (int)(reste is null ? TypePot.NONE : TypePot.GOLDEN_POT),
        ["pot_magique_echeance"] = Maintenant + reste ?? 0,
        ["cout_next"] = cout,
        ["reduc_next"] = 50,
    });

    private void Noter<T>(T reponse) => reponses.Add($"{reponse}");
}
