/*
 * Drives the menu, pot and mailbox actions of a logged-in player against scripted server answers
 * and compares what the callbacks report with what was posted. A test prepares the model and the
 * next answer, calls an action, lets time pass and then reads the replies list and Line.Posts.
 * xUnit builds a new instance for each case, so the replies begin empty and the constructor's
 * login is repeated. Note turns callback values into text in order of arrival, and Plant puts the
 * pot into the wanted state.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Tests.Game.Links.Web;

public sealed class ActionsTests : WithServer
{
    private readonly List<string> replies = [];

    /// <summary>
    /// The login makes posts of its own, so they are cleared here and the counts in the tests begin
    /// at zero.
    /// </summary>
    public ActionsTests()
    {
        Server.LogIn();
        Line.Posts.Clear();
    }

    [Fact]
    public void A_refused_name_is_no_error_and_a_third_one_is_not_asked_for()
    {
        foreach (var name in (string[])["<>", "Zoé", "Léa", "Max"])
        {
            ActionsMenu.ChangerNomJoueur(name, Note);
            WaitASecond();
        }

        // Four calls make three posts: "<>" is refused, "Zoé" and "Léa" are accepted, and "Max" is
        // answered False without a request. A refusal reaches the callback alone, so no dialogue
        // stands open.
        Assert.Equal("False True True False", string.Join(' ', replies));
        Assert.Equal(("Léa", 3, null), (ModelJoueur.nom, Line.Posts.Count, Dialog));
    }

    [Fact]
    public void Countries_are_fetched_once_in_the_players_language()
    {
        ActionsMenu.GetPays();
        WaitASecond();
        // No time passes between this call and the assertions, so the callback has to run at once
        // from the countries already held.
        ActionsMenu.GetPays(() => Note(ModelPays.GetByIso2("DE")!.NomPays));

        Assert.Equal([ModelJoueur.Langue == "fr" ? "Allemagne" : "Germany"], replies);
        Assert.Single(Line.Posts);
    }

    /// <summary>
    /// A filled ranking still serves after 58 seconds and is fetched again after 61, while an empty
    /// one is fetched again after a single second.
    /// </summary>
    [Theory]
    [InlineData("[]", 1, 2)]
    [InlineData("""[[1, "Zoé", 10, 0, "", 0, 0, 1, 1, 1]]""", 58, 1)]
    [InlineData("""[[1, "Zoé", 10, 0, "", 0, 0, 1, 1, 1]]""", 61, 2)]
    public void A_ranking_is_fetched_again_when_it_is_old_or_empty(string rows, int seconds, int posts)
    {
        // The rows are passed as JSON text inside the answer, not as a nested list.
        var ranking = new JsonMap { ["json"] = rows };
        Line.Next(Service.Rankings, times: 2).Answer(new() { ["classement_demande"] = 0, ["classement"] = new JsonList { ranking } });
        ActionsMenu.GetClassement(0, null);
        Stage.Advance(seconds);
        ActionsMenu.GetClassement(0, null);

        Assert.Equal(posts, Line.Posts.Count);
    }

    /// <summary>
    /// The calls fall at 0, 12, 24 and 36 seconds for kinds 0, 1, 0, 0. With a limit between 24 and
    /// 36 seconds, the look at 24 is served from memory and the one at 36 posts again. Had the look
    /// at 24 renewed the list, it would be 12 seconds old at 36 and the third post would be
    /// missing.
    /// </summary>
    [Fact]
    public void Each_kind_of_notifications_has_its_own_freshness_which_a_look_does_not_renew()
    {
        Line.Next(Service.Notifications, times: 9).Answer([]);
        foreach (var kind in (int[])[0, 1, 0, 0])
        {
            ActionsMenu.GetNotifs(kind, () => Note(kind));
            Stage.Advance(12);
        }

        Assert.Equal(["0", "1", "0", "0"], replies);
        Assert.Equal(["0", "1", "0"], Line.Posts.Select(post => post.Form.RequestKind));
    }

    /// <param name="remaining">Seconds until the pot is ready; null for an empty slot.</param>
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
    public void The_pots_state_decides_what_is_asked_and_answered(int? remaining, int cost, bool gems, string status, string expected)
    {
        // A null remaining is an empty slot, a positive one a pot still brewing and -1 a pot that
        // is ready. Rows whose expected text holds no number are refused before anything is
        // posted, and their scripted answer stays unused.
        Plant(remaining, cost);
        ModelJoueur.gem = 50;
        Line.Next(Service.Menu).Answer(new() { ["status_transaction"] = status });

        ActionsPots.ActionPot(Note, gems);
        // The request kinds are added between the immediate replies and the later ones, so the
        // expected text shows the order: "pre_ok 16 ok" reports pre_ok before the server has
        // answered, "13 pre_ok ok" only afterwards.
        replies.AddRange(Line.Posts.Select(post => post.Form.RequestKind));
        WaitASecond();

        Assert.Equal(expected, string.Join(' ', replies));
    }

    [Fact]
    public void One_pot_action_runs_at_a_time_and_a_reset_forgets_it()
    {
        Plant(remaining: null);
        Line.Next(Service.Menu).Answer(new() { ["status_transaction"] = "OK" });
        ActionsPots.ActionPot(Note);
        // The second call is turned down at once with action_en_cours. The reset then drops the
        // first call while its answer is under way, so neither pre_ok nor ok is ever noted.
        ActionsPots.ActionPot(Note);
        ActionsPots.ResetStatics();
        WaitASecond();

        Assert.Equal(["action_en_cours"], replies);
    }

    /// <summary>
    /// The bonus costs 10 gems, so 9 are too few and 10 suffice. Opening a pot with 600 seconds
    /// left adds 2, so 11 fail and 12 pass. A pot that is already ready gives PAS_DE_POT_A_OUVRIR
    /// even with 0 gems, so the pot is checked before the gems.
    /// </summary>
    [Theory]
    [InlineData(false, 600, 9, "OK", ResultatValidationCombat.PAS_ASSEZ_GEM)]
    [InlineData(false, 600, 10, "OK", ResultatValidationCombat.OK)]
    [InlineData(false, 600, 10, "pas_de_pot", ResultatValidationCombat.ERREUR)]
    [InlineData(true, -1, 0, "OK", ResultatValidationCombat.PAS_DE_POT_A_OUVRIR)]
    [InlineData(true, 600, 11, "OK", ResultatValidationCombat.PAS_ASSEZ_GEM)]
    [InlineData(true, 600, 12, "pas_de_pot", ResultatValidationCombat.PAS_DE_POT_A_OUVRIR)]
    [InlineData(true, 600, 12, "OK", ResultatValidationCombat.OK)]
    public void The_bonus_is_checked_here_first_and_then_by_the_server(
        bool withPot, int remaining, int gems, string status, ResultatValidationCombat expected)
    {
        Plant(remaining);
        ModelJoueur.gem = gems;
        ModelRecompenseEnAttente.FromPHP_recompense(new() { ["status"] = "a_valider_client", ["validation__cout_gem"] = 10 });
        // The two actions read their result from different fields. The same "pas_de_pot" gives
        // ERREUR for the bonus alone and PAS_DE_POT_A_OUVRIR with a pot.
        Line.Next(Service.Menu).Answer(new() { [withPot ? "status_transaction" : "status"] = status });

        if (withPot) ActionsMenu.ValiderBonusCombatEtOuverture(Note);
        else ActionsMenu.ValiderBonusCombat(achat: true, Note);
        WaitASecond();

        Assert.Equal([$"{expected}"], replies);
        // The flag has to be down after local refusals and server errors too, not just after a
        // success.
        Assert.False(ActionsMenu.ActionValidationCombatEnCours);
    }

    [Fact]
    public void The_mailbox_is_fetched_when_it_is_old_has_news_or_was_written_to()
    {
        Line.Next(Service.Mailbox, times: 9).Answer(new() { ["status"] = "OK", ["messages"] = new JsonList() });
        // Every step is followed by one look at the mailbox. The list is about 52 seconds old at
        // the second look and still serves; at the third it is about 64 and is fetched. A sent
        // message and an unread count then each force a fetch of a young list.
        Action[] before =
        [
            () => { },
            () => WaitFor(50),
            () => WaitFor(10),
            () => ActionsMessagerie.EnvoyerMessage("a", "b", null),
            () => ModelJoueur.messages_crm_non_lus = 1,
        ];
        foreach (var act in before)
        {
            act();
            WaitASecond();
            // The count is taken when the callback runs and covers list requests alone, so the
            // sent message does not raise it.
            ActionsMessagerie.GetMessages(() => Note(Line.Count(Service.Mailbox, MailboxRequest.List)));
            WaitASecond();
        }

        Assert.Equal("1 1 2 3 4", string.Join(' ', replies));
    }

    /// <summary>
    /// Addition binds tighter than ??, so a null remaining makes the whole sum null and the due
    /// time 0. A negative remaining gives a due time in the past.
    /// </summary>
    private static void Plant(int? remaining, int cost = 3) => ModelPots.FromPHP_data_pot(new()
    {
        ["pot_magique_type"] = (int)(remaining is null ? TypePot.NONE : TypePot.GOLDEN_POT),
        ["pot_magique_echeance"] = Now + remaining ?? 0,
        ["cout_next"] = cost,
        ["reduc_next"] = 50,
    });

    /// <summary>
    /// Being generic, it fits callbacks of text, truth values and enums alike; a null is noted as
    /// empty text.
    /// </summary>
    private void Note<T>(T reply) => replies.Add($"{reply}");
}
