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
    public static SceneObject ClanVerrouille() => SampleHome.Page(AbsPageHomeSprite.Clan, player: static p => p.Xp = 0);

    public static SceneObject ClanRecherche() => WithoutClan();

    public static SceneObject ClanFiltres() => WithoutClan(static () => Press(Textes.SearchShow));

    public static SceneObject ClanCreation() => WithoutClan(static () => Press(Textes.CreateAClan));

    public static SceneObject ClanPays() => WithoutClan(static () => GestionSelectionPays.AppelSelecteurPays(static _ => { }));

    public static SceneObject ClanSemaine() => InClan(weekend: false);

    public static SceneObject ClanWeekEnd() => InClan();

    public static SceneObject ClanRecolte() => InClan(weekend: false, pot: true);

    /// <summary>Last week's pot still waits while the next one fills: the wood is at its lowest.</summary>
    public static SceneObject ClanDeuxPots() => InClan(pot: true);

    public static SceneObject ClanDeBots() => SampleHome.Page(AbsPageHomeSprite.Clan, before: Company.BotsClan);

    /// <summary>The player comes back to two new messages.</summary>
    public static SceneObject ClanNouvelles()
    {
        TestClient[] mates = [];
        return SampleHome.Page(AbsPageHomeSprite.Clan, ComeBack, before: () => mates = Company.LivelyClan(weekend: false));

        void ComeBack()
        {
            MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Battle);
            TestServer.Current.Clock.Advance(TimeSpan.FromSeconds(5));
            mates[1].Say("Thank you for the strawberries!");
            mates[2].Say("Any time.");
            SetTimeout.Add(static () => MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan), 0.2f);
        }
    }

    /// <summary>The reward flies during the second second.</summary>
    public static SceneObject ClanDon() => InClan(static () => Press(Textes.Give), weekend: false);

    public static SceneObject ClanDefi() => InClan(static () => Press(Textes.FriendlyDuel), weekend: false);

    public static SceneObject ClanModification() => InClan(static () =>
        HomeClanSprite.CreateLeaderTools().AllBelow<Bouton>().Last().Click.OnClick!());

    public static SceneObject ClanChronique() => InClan(static () => Chat.GoTo(0), weekend: false);

    public static SceneObject ClanSaisie() => InClan(static () =>
    {
        var input = HomeClanSprite.instance!.Content.GetBelow<InputFieldClan>()!.monInputField;
        input.OpenKeyboard();
        input.text = "My pear has had a long week. Would anybody be so kind as to send her a few friends?";
    });

    public static SceneObject ClanDemande() => InClan(FicheDemandeCartes.AfficherFicheDemandeCartes);

    public static SceneObject ClanMessage() => InClan(GestionFicheMessageClan.AfficherFicheMessageClan);

    public static SceneObject ClanPotParNiveau() => InClan(GestionFicheResumePotsClub.AfficherFicheResumePotClub);

    public static SceneObject ClanPot() => InClan(static () =>
    {
        GestionFicheInfosPots.AfficherFicheInfosPots(ModelInfoClub.ToResultatRechercheClub());
        GestionFicheInfosPots.AfficherInfos();
    });

    public static SceneObject ClanDonsRecus() => InClan(static () => NotifDemandeCarte.FromDictionary(new()
    {
        ["no_joueur"] = ModelJoueur.IDJoueur,
        ["no_carte"] = 3,
        ["dons_immediats"] = new JsonList { Gift("Léonie", 4), Gift("Wilhelmina la Grande", 4), Gift("Tom", 2), Gift("Suzon", 1) },
    }));

    private static GestionItemsChat Chat => HomeClanSprite.instance!.Content.GetBelow<GestionItemsChat>()!;

    private static JsonMap Gift(string name, int cards) => new() { ["nom_display_joueur"] = name, ["nombre_de_carte_donnees"] = cards };

    private static SceneObject WithoutClan(Action? then = null) => SampleHome.Page(AbsPageHomeSprite.Clan, then, before: static () =>
    {
        ActionsMenu.GetPays();
        Company.Connect();
    });

    private static SceneObject InClan(Action? then = null, bool weekend = true, bool pot = false) =>
        SampleHome.Page(AbsPageHomeSprite.Clan, then, before: () =>
        {
            ActionsMenu.GetPays();
            Company.LivelyClan(Rank.VicePresident, weekend, pot);
        });

    private static void Press(string caption) =>
        HomeClanSprite.instance!.Content.AllBelow<Bouton>().First(button => button.Texte == caption).Click.OnClick!();
}
