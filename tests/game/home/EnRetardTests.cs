/*
 * Plays out races between the player's screen and the server in a clan. The server's news is held
 * back, someone else changes the clan, the player acts on the outdated screen, and the news is
 * then let through. Afterwards no native dialog may be up, clicks must get through and the screen
 * must agree with the server. The table cas supplies the pairs of steps for the first test; the
 * helpers at the end act either as other members, through clan, or as the player, through Stage.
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

namespace Pellomar.Tests.Game.Home;

/// <summary>The player acts on what was true a moment ago. The screen then shows how things stand, and the game does not start again.</summary>
public sealed class EnRetardTests : AlAccueil
{
    /// <summary>
    /// Indices into clan, so they depend on the order in which Company.LivelyClan returns its
    /// members.
    /// </summary>
    private const int chef = 0, autreChef = 1, simpleMembre = 5;

    /// <summary>What happens before the player has heard of it, and what the player then does.</summary>
    private static readonly Dictionary<string, (Action<EnRetardTests> Entretemps, Action<EnRetardTests> Geste)> cas = new()
    {
        ["admits whom another has admitted"] = (late => late.Trancher(Admit), late => late.Cliquer(Demande, Textes.Accepter)),
        ["admits whom another has turned down"] = (late => late.Trancher(TurnDown), late => late.Cliquer(Demande, Textes.Accepter)),
        ["turns down whom another has admitted"] = (late => late.Trancher(Admit), late => late.Cliquer(Demande, Textes.Refuser)),
        ["admits after the last seat has gone"] = (late => late.Remplir(), late => late.Cliquer(Demande, Textes.Accepter)),
        ["promotes one who has left"] = (late => late.Profil(Textes.Promouvoir), late => late.Partir(Textes.PromotionOui)),
        ["removes one who has left"] = (late => late.Profil(Textes.Exclure), late => late.Partir(Textes.ExclureOui)),
        ["gives a card after he was removed"] = (late => late.Exclure(), late => late.Stage.Click("Give")),
        ["challenges after he was removed"] = (late => late.Exclure(), late => late.Stage.Click(Textes.DuelAmical)),
        ["gives a card while the link is down, and was removed"] = (late => late.Couper(), late => late.Stage.Click("Give")),
        ["leaves after he was removed"] = (late => late.Exclure(), late => ActionsClub.QuitterLeClub(null)),
    };

    /// <summary>
    /// Filled by the avant callback of Entrer, as the clan must exist before the page is built.
    /// Helpers that index it fail before that.
    /// </summary>
    private TestClient[] clan = [];

    /// <summary>
    /// The theory is given the names alone; the test looks the two actions up in cas by that name.
    /// </summary>
    public static TheoryData<string> Cas => [.. cas.Keys];

    /// <summary>
    /// Searched afresh at each use, so it follows what the chat shows at that moment. It takes the
    /// last request and throws if there is none.
    /// </summary>
    private static Item_Chat_DemandeARejoindre Demande =>
        HomeClanSprite.instance!.Contenu.GetBelow<GestionItemsChat>()!.Items.OfType<Item_Chat_DemandeARejoindre>().Last();

    [Theory]
    [MemberData(nameof(Cas))]
    public void A_leader_who_is_late_is_not_punished(string quoi)
    {
        Entrer(AbsPageHomeSprite.Clan, avant: () => clan = Company.LivelyClan(weekend: false)).Advance(0.5f);

        // Must come before the first step: the second is meant to click on a screen that has not
        // yet heard of it.
        Serveur.NewsIsLate = true;
        cas[quoi].Entretemps(this);
        cas[quoi].Geste(this);
        Serveur.NewsIsLate = false;
        Stage.Advance(10);

        Assert.Null(NativeDialogs.Affiche);
        Assert.False(ActionsClub.ActionEnCours);
        Assert.True(MyClickRaycaster.Ouvert);
        // The server's Clan may be negative for a player without a clan, while no_clan is expected
        // to be 0, hence the Max.
        Assert.Equal(Math.Max(Serveur.Read(moi => moi.Clan), 0), ModelJoueur.no_clan);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_admitted_while_founding_or_joining_another_lands_in_the_clan_that_was_quicker(bool fonde)
    {
        var chef = Company.Person("Léa").Connect();
        var quicker = 0;
        Entrer(AbsPageHomeSprite.Clan, avant: () =>
        {
            quicker = chef.Found("La Serre", Charter.OnRequest);
            Company.Connect();
        });
        // Sent while news still flows, so that the request is the chef's last item when it is
        // admitted below.
        ActionsClub.DemanderARejoindreLeClub(quicker, null);
        Stage.Advance(1);

        Serveur.NewsIsLate = true;
        // The player is now in La Serre on the server, but his screen still offers to found or
        // join a clan. That second wish must lose.
        chef.Act(Admit, ("ID_chat_event", chef.LastItem()));
        if (fonde) Fonder();
        else Stage.Click("The Seedlings").Click("Join", 2);
        Serveur.NewsIsLate = false;
        Stage.Advance(10);

        Assert.Null(NativeDialogs.Affiche);
        Assert.True(MyClickRaycaster.Ouvert);
        Assert.Contains("La Serre", Stage.ReadTexts());

        void Fonder()
        {
            Stage.Click("Create a clan").Click("Enter a name").Type("Les Figues");
            Stage.Click("fond-").Click("embleme+").Click("Create the clan", 1.5f);
        }
    }

    [Fact]
    public void A_beginner_who_loses_the_clan_of_a_link_sees_the_locked_notice_again()
    {
        var hote = Company.Person("Léa");
        // Without experience the page shows a beginner something other than "Create a clan". These
        // texts are kept in avant and must come back word for word after the expulsion.
        Entrer(AbsPageHomeSprite.Clan, joueur: debutant => debutant.Xp = 0, avant: () =>
        {
            hote.Found("La Serre");
            Company.Connect();
        });
        var avant = Stage.ReadTexts();
        // The link carries the host's public number and takes even the beginner into her clan; the
        // visible friendly duel proves it before she expels him.
        ComportementLogin.OnDeepLinkReceived($"pellomar://club_request?ami={hote.Read(elle => elle.PublicId)}");
        Stage.Advance(3).FindVisible(Textes.DuelAmical);

        hote.Act(Expel, ("no_exclu", ModelJoueur.IDJoueur));
        Stage.Advance(5);

        Assert.DoesNotContain("Create a clan", avant);
        Assert.Equal(avant, Stage.ReadTexts());
    }

    private void Trancher(string reponse) => clan[autreChef].Act(reponse, ("ID_chat_event", Demande.monChat.id_chat_event));

    private void Exclure()
    {
        // Sends Expel once per rank from VicePresident down to Member, so the outcome does not
        // rest on a single call. The rank counts the rounds and is not sent.
        for (var rang = Rank.VicePresident; rang >= Rank.Member; rang--) clan[chef].Act(Expel, ("no_exclu", ModelJoueur.IDJoueur));
    }

    /// <summary>
    /// Enrols newcomers within one transaction until the room is full. The member count grows with
    /// each one and so gives the next a new name.
    /// </summary>
    private void Remplir() => Serveur.Core.Transact(work => Serveur.Core.Get<Clans>().Visit(work, ModelJoueur.no_clan, room =>
    {
        while (!room.IsFull) room.Enrol(work.Players[Company.Person($"Pip {room.Clan.Members.Count}").Id]);
    }));

    /// <summary>
    /// Here the closed link, not late news, keeps the player uninformed. It has to be closed before
    /// the expulsion, or word of it could still arrive.
    /// </summary>
    private void Couper()
    {
        Serveur.NewsIsLate = false;
        Serveur.MasterLink!.Dispose();
        Exclure();
        Stage.Step();
    }

    /// <summary>
    /// The question is already on screen, opened by Profil. The member leaves between question and
    /// answer.
    /// </summary>
    private void Partir(string question)
    {
        clan[simpleMembre].Act(Leave);
        Stage.Click(question, 1);
    }

    /// <summary>
    /// Looks for the caption below the given element alone, since other requests may carry the same
    /// buttons. Single throws if there is none or more than one.
    /// </summary>
    private void Cliquer(Element ou, string legende) => Stage.Click(ou.AllBelow<Bouton>().Single(bouton => bouton.Texte == legende));

    private void Profil(string bouton)
    {
        Ouvrir(() => GestionFicheJoueur.AfficherFicheJoueur(new() { no_joueur = clan[simpleMembre].Id }, resultat: null));
        Stage.Advance(0.5f).Click(bouton, 1);
    }
}
