/*
 * Builds gallery scenes of the clan page for a player without a clan, with one, or still locked
 * out. WithoutClan and InClan prepare the test server in their "before" action, then pass on an
 * optional action that opens a sheet or presses a button on the page. Press, Chat and some of the
 * scenes reach into HomeClanSprite.instance, so they work only once that page exists.
 */
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The faces of the clan page, and its sheets.</summary>
public static class ClanScenes
{
    public static SceneObject ClanLocked() => SampleHome.Page(AbsPageHomeSprite.Clan, player: static p => p.Xp = 0);

    public static SceneObject ClanSearch() => WithoutClan();

    public static SceneObject ClanFilters() => WithoutClan(static () => Press(Texts.SearchShow));

    public static SceneObject ClanCreation() => WithoutClan(static () => Press(Texts.CreateAClan));

    public static SceneObject ClanCountries() => WithoutClan(static () => GestionSelectionPays.AppelSelecteurPays(static _ => { }));

    public static SceneObject ClanWeek() => InClan(weekend: false);

    public static SceneObject ClanWeekend() => InClan();

    /// <summary>
    /// The weekday clan with a pot to collect; leaving weekend at its default of true would give
    /// the same scene as ClanTwoPots.
    /// </summary>
    public static SceneObject ClanHarvest() => InClan(weekend: false, pot: true);

    /// <summary>Last week's pot still waits while the next one fills: the wooden panel hangs at its lowest.</summary>
    public static SceneObject ClanTwoPots() => InClan(pot: true);

    public static SceneObject ClanOfBots() => SampleHome.Page(AbsPageHomeSprite.Clan, before: OtherPlayers.BotsClan);

    /// <summary>The player comes back to two new messages.</summary>
    public static SceneObject ClanNews()
    {
        // Filled by "before", which has to run ahead of ComeBack: that one reads mates 1 and 2, so
        // the clan must return at least three.
        TestClient[] mates = [];
        return SampleHome.Page(AbsPageHomeSprite.Clan, ComeBack, before: () => mates = OtherPlayers.LivelyClan(weekend: false));

        void ComeBack()
        {
            // Leaves the clan page first, so that the messages come in while the player is
            // elsewhere. The server clock moves on 5 seconds to set them apart from the older
            // ones.
            MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
            TestServer.Current.Clock.Advance(TimeSpan.FromSeconds(5));
            mates[1].Say("Thank you for the strawberries!");
            mates[2].Say("Any time.");
            // Goes back after a short delay and not in the same step, so the battle page is really
            // shown in between.
            SetTimeout.Add(static () => MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan), 0.2f);
        }
    }

    /// <summary>The reward flies during the second second.</summary>
    public static SceneObject ClanDonation() => InClan(static () => Press(Texts.Give), weekend: false);

    public static SceneObject ClanChallenge() => InClan(static () => Press(Texts.FriendlyDuel), weekend: false);

    /// <summary>
    /// Picks the last of the leader's buttons by its place, so a button added after it would be
    /// pressed instead.
    /// </summary>
    public static SceneObject ClanEditing() => InClan(static () =>
        HomeClanSprite.CreateLeaderButtons().AllBelow<Button>().Last().Click.OnClick!());

    public static SceneObject ClanChronicle() => InClan(static () => Chat.GoTo(0), weekend: false);

    public static SceneObject ClanTyping() => InClan(static () =>
    {
        var input = HomeClanSprite.instance!.Content.GetBelow<InputFieldClan>()!.monInputField;
        input.OpenKeyboard();
        input.text = "My pear has had a long week. Would anybody be so kind as to send her a few friends?";
    });

    public static SceneObject ClanRequest() => InClan(FicheDemandeCartes.AfficherFicheDemandeCartes);

    public static SceneObject ClanMessage() => InClan(GestionFicheMessageClan.AfficherFicheMessageClan);

    public static SceneObject ClanPotByLevel() => InClan(GestionFicheResumePotsClub.AfficherFicheResumePotClub);

    public static SceneObject ClanPot() => InClan(static () =>
    {
        // The order matters: the first call brings the pot's data, and the second takes none of
        // its own.
        GestionFicheInfosPots.AfficherFicheInfosPots(ModelInfoClub.ToResultatRechercheClub());
        GestionFicheInfosPots.AfficherInfos();
    });

    /// <summary>
    /// Feeds in a notification by hand, with the keys that FromDictionary expects. It is addressed
    /// to the player's own id and brings four gifts, 4 + 4 + 2 + 1 = 11 cards, under names of very
    /// different length.
    /// </summary>
    public static SceneObject ClanDonationsReceived() => InClan(static () => NotifDemandeCarte.FromDictionary(new()
    {
        ["no_joueur"] = ModelJoueur.IDJoueur,
        ["no_carte"] = 3,
        ["dons_immediats"] = new JsonList { Gift("Léonie", 4), Gift("Wilhelmina la Grande", 4), Gift("Tom", 2), Gift("Suzon", 1) },
    }));

    /// <summary>
    /// Looked up at each use and not kept, so it follows the page that is there now.
    /// </summary>
    private static GestionItemsChat Chat => HomeClanSprite.instance!.Content.GetBelow<GestionItemsChat>()!;

    private static JsonMap Gift(string name, int cards) => new() { ["nom_display_joueur"] = name, ["nombre_de_carte_donnees"] = cards };

    private static SceneObject WithoutClan(Action? then = null) => SampleHome.Page(AbsPageHomeSprite.Clan, then, before: static () =>
    {
        ActionsMenu.GetPays();
        OtherPlayers.Connect();
    });

    /// <summary>
    /// A weekend without a waiting pot unless told otherwise. The player joins as vice-president, a
    /// rank that matters to ClanEditing, which presses a leader's button.
    /// </summary>
    private static SceneObject InClan(Action? then = null, bool weekend = true, bool pot = false) =>
        SampleHome.Page(AbsPageHomeSprite.Clan, then, before: () =>
        {
            ActionsMenu.GetPays();
            OtherPlayers.LivelyClan(Rank.VicePresident, weekend, pot);
        });

    /// <summary>
    /// Finds the button by the text it shows, so pass the same entry of Texts that the page uses.
    /// First throws when no button bears it. The click action is called directly, with no pointer
    /// involved.
    /// </summary>
    private static void Press(string caption) =>
        HomeClanSprite.instance!.Content.AllBelow<Button>().First(button => button.Text == caption).Click.OnClick!();
}
