/*
 * Plays a clan member whose screen lags behind the server. Each entry of the case table pairs a
 * change made behind the player's back with a click on the outdated screen. The main test holds
 * news back while both run, lets it through, and then checks that no dialog, running action or
 * blocked click remains and that client and server agree on the clan. Two more tests cover a
 * player admitted to one clan while founding or joining another, and a beginner who is put out of
 * a clan entered by a link. The helpers index the clan array, so it must be filled before a case
 * runs.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using Pellomar.Server;
using static Pellomar.Common.ClanEvents;

namespace Pellomar.Tests.Game.Screens.Home;

/// <summary>The player acts on what was true a moment ago. The screen then shows how things stand, and the game does not start again.</summary>
public sealed class StaleStateTests : AtHome
{
    /// <summary>
    /// Positions in the array that LivelyClan returns: the first expels, the second answers
    /// requests, and the third is the member whose profile is opened and who then leaves.
    /// </summary>
    private const int leader = 0, otherLeader = 1, plainMember = 5;

    /// <summary>What happens before the player has heard of it, and what the player then does.</summary>
    private static readonly Dictionary<string, (Action<StaleStateTests> Meanwhile, Action<StaleStateTests> Act)> cases = new()
    {
        ["admits whom another has admitted"] = (late => late.AnswerRequest(Admit), late => late.Click(Request, Texts.Accept)),
        ["admits whom another has turned down"] = (late => late.AnswerRequest(TurnDown), late => late.Click(Request, Texts.Accept)),
        ["turns down whom another has admitted"] = (late => late.AnswerRequest(Admit), late => late.Click(Request, Texts.Decline)),
        ["admits after the last seat has gone"] = (late => late.FillClan(), late => late.Click(Request, Texts.Accept)),
        ["promotes one who has left"] = (late => late.OpenProfile(Texts.Promote), late => late.LeaveThenConfirm(Texts.PromotionYes)),
        ["removes one who has left"] = (late => late.OpenProfile(Texts.Expel), late => late.LeaveThenConfirm(Texts.ExpelYes)),
        ["gives a card after he was removed"] = (late => late.ExpelMe(), late => late.Stage.Click("Give")),
        ["challenges after he was removed"] = (late => late.ExpelMe(), late => late.Stage.Click(Texts.FriendlyDuel)),
        ["gives a card while the link is down, and was removed"] = (late => late.CutLink(), late => late.Stage.Click("Give")),
        ["leaves after he was removed"] = (late => late.ExpelMe(), late => ActionsClub.QuitterLeClub(null)),
    };

    /// <summary>
    /// Set in the before step of EnterHome. Until then it is empty, and a helper that indexes it
    /// would throw.
    /// </summary>
    private TestClient[] clan = [];

    /// <summary>
    /// Hands out names alone, and the test looks the pair of steps up again. Names must differ: the
    /// table is filled through the indexer, so a repeated name would silently replace the earlier
    /// case.
    /// </summary>
    public static TheoryData<string> Cases => [.. cases.Keys];

    /// <summary>
    /// Looked up afresh on each use, in the player's own chat. It throws when no request is on
    /// display, so the sample clan must come with one.
    /// </summary>
    private static Item_Chat_DemandeARejoindre Request =>
        HomeClanSprite.instance!.Content.GetBelow<GestionItemsChat>()!.Items.OfType<Item_Chat_DemandeARejoindre>().Last();

    [Theory]
    [MemberData(nameof(Cases))]
    public void A_leader_who_is_late_is_not_punished(string what)
    {
        EnterHome(AbsPageHomeSprite.Clan, before: () => clan = OtherPlayers.LivelyClan(weekend: false)).Advance(0.5f);

        // News is held back before the first step and let through only after the second, so that
        // the click meets a screen that knows nothing of the change. Letting it through earlier
        // would leave nothing stale to test.
        Server.NewsIsLate = true;
        cases[what].Meanwhile(this);
        cases[what].Act(this);
        Server.NewsIsLate = false;
        Stage.Advance(10);

        Assert.Null(NativeDialogs.Current);
        Assert.False(ActionsClub.ActionEnCours);
        Assert.True(MyClickRaycaster.IsOpen);
        // A negative clan number on the server is raised to 0 before comparing: -1 there has to
        // match 0 on the client.
        Assert.Equal(Math.Max(Server.Read(me => me.Clan), 0), ModelJoueur.no_clan);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_admitted_while_founding_or_joining_another_lands_in_the_clan_that_was_quicker(bool creates)
    {
        // This local hides the constant of the same name: here it is a connected client, not an
        // index.
        var leader = OtherPlayers.Person("Léa").Connect();
        var quicker = 0;
        EnterHome(AbsPageHomeSprite.Clan, before: () =>
        {
            quicker = leader.CreateClan("La Serre", Charter.OnRequest);
            OtherPlayers.Connect();
        });
        ActionsClub.DemanderARejoindreLeClub(quicker, null);
        Stage.Advance(1);

        Server.NewsIsLate = true;
        // The admission answers the last item in the leader's chat, so the player's request must
        // have arrived and nothing may follow it. The second of waiting above gives it time.
        leader.Act(Admit, ("ID_chat_event", leader.LastItem()));
        if (creates) CreateClan();
        else Stage.Click("The Seedlings").Click("Join", 2);
        Server.NewsIsLate = false;
        Stage.Advance(10);

        Assert.Null(NativeDialogs.Current);
        Assert.True(MyClickRaycaster.IsOpen);
        Assert.Contains("La Serre", Stage.ReadTexts());

        void CreateClan()
        {
            Stage.Click("Create a clan").Click("Enter a name").Type("Les Figues");
            Stage.Click("background-").Click("emblem+").Click("Create the clan", 1.5f);
        }
    }

    [Fact]
    public void A_beginner_who_loses_the_clan_of_a_link_sees_the_locked_notice_again()
    {
        var host = OtherPlayers.Person("Léa");
        EnterHome(AbsPageHomeSprite.Clan, player: beginner => beginner.Xp = 0, before: () =>
        {
            host.CreateClan("La Serre");
            OtherPlayers.Connect();
        });
        // These texts are the reference for the last assertion, so they are read before the link
        // changes the page.
        var before = Stage.ReadTexts();
        ComportementLogin.OnDeepLinkReceived($"pellomar://club_request?ami={host.Read(player => player.PublicId)}");
        Stage.Advance(3).FindVisible(Texts.FriendlyDuel);

        host.Act(Expel, ("no_exclu", ModelJoueur.IDJoueur));
        Stage.Advance(5);

        // Proves that the reference itself showed no way to found a clan. Without this, two
        // equally unlocked pages would pass as equal.
        Assert.DoesNotContain("Create a clan", before);
        Assert.Equal(before, Stage.ReadTexts());
    }

    /// <summary>
    /// The event number is read from the request on the player's screen, so the other member
    /// answers the very request that the player is about to click.
    /// </summary>
    private void AnswerRequest(string reply) => clan[otherLeader].Act(reply, ("ID_chat_event", Request.monChat.id_chat_event));

    private void ExpelMe()
    {
        // Expel is sent once per rank, counting down from VicePresident to Member: the loop relies
        // on each Expel costing a rank until the last one puts the player out.
        for (var rank = Rank.VicePresident; rank >= Rank.Member; rank--) clan[leader].Act(Expel, ("no_exclu", ModelJoueur.IDJoueur));
    }

    private void FillClan() => Server.Core.Transact(work => Server.Core.Get<Clans>().Update(work, ModelJoueur.no_clan, room =>
    {
        while (!room.IsFull) room.Enrol(work.Players[OtherPlayers.Person($"Pip {room.Clan.Members.Count}").Id]);
    }));

    private void CutLink()
    {
        // News is released here because the cut link, not the delay, is to keep the expulsion from
        // the player. The link must therefore go before ExpelMe.
        Server.NewsIsLate = false;
        Server.MasterLink!.Dispose();
        ExpelMe();
        Stage.Step();
    }

    private void LeaveThenConfirm(string question)
    {
        // The question is already on screen, opened by OpenProfile. The member leaves between the
        // question and the yes.
        clan[plainMember].Act(Leave);
        Stage.Click(question, 1);
    }

    /// <summary>
    /// Searches below one element because several requests can carry the same caption. Single
    /// throws unless exactly one button fits.
    /// </summary>
    private void Click(Element at, string caption) => Stage.Click(at.AllBelow<Button>().Single(button => button.Text == caption));

    private void OpenProfile(string button)
    {
        Open(() => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = clan[plainMember].Id }, resultat: null));
        Stage.Advance(0.5f).Click(button, 1);
    }
}
