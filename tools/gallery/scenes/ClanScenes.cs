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
    public static SceneObject ClanVerrouille() => Vitrine.Accueil(AbsPageHomeSprite.Clan, joueur: static p => p.Xp = 0);

    public static SceneObject ClanRecherche() => SansClan();

    public static SceneObject ClanFiltres() => SansClan(static () => Presser(Textes.RechercheAfficher));

    public static SceneObject ClanCreation() => SansClan(static () => Presser(Textes.CreerUnClan));

    public static SceneObject ClanPays() => SansClan(static () => GestionSelectionPays.AppelSelecteurPays(static _ => { }));

    public static SceneObject ClanSemaine() => EnClan(weekEnd: false);

    public static SceneObject ClanWeekEnd() => EnClan();

    public static SceneObject ClanRecolte() => EnClan(weekEnd: false, pot: true);

    /// <summary>Last week's pot still waits while the next one fills: the wood is at its lowest.</summary>
    public static SceneObject ClanDeuxPots() => EnClan(pot: true);

    public static SceneObject ClanDeBots() => Vitrine.Accueil(AbsPageHomeSprite.Clan, avant: Company.BotsClan);

    /// <summary>The player comes back to two new messages.</summary>
    public static SceneObject ClanNouvelles()
    {
        TestClient[] camarades = [];
        return Vitrine.Accueil(AbsPageHomeSprite.Clan, Revenir, avant: () => camarades = Company.LivelyClan(weekend: false));

        void Revenir()
        {
            MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Combat);
            TestServer.Current.Clock.Advance(TimeSpan.FromSeconds(5));
            camarades[1].Say("Thank you for the strawberries!");
            camarades[2].Say("Any time.");
            SetTimeout.Add(static () => MenuViewSprite.AfficheUnePage(AbsPageHomeSprite.Clan), 0.2f);
        }
    }

    /// <summary>The reward flies during the second second.</summary>
    public static SceneObject ClanDon() => EnClan(static () => Presser(Textes.Donner), weekEnd: false);

    public static SceneObject ClanDefi() => EnClan(static () => Presser(Textes.DuelAmical), weekEnd: false);

    public static SceneObject ClanModification() => EnClan(static () =>
        HomeClanSprite.CreerOutilsDuChef().AllBelow<Bouton>().Last().Clic.OnClick!());

    public static SceneObject ClanChronique() => EnClan(static () => Chat.Aller(0), weekEnd: false);

    public static SceneObject ClanSaisie() => EnClan(static () =>
    {
        var saisie = HomeClanSprite.instance!.Contenu.GetBelow<InputFieldClan>()!.monInputField;
        saisie.OpenKeyboard();
        saisie.text = "My pear has had a long week. Would anybody be so kind as to send her a few friends?";
    });

    public static SceneObject ClanDemande() => EnClan(FicheDemandeCartes.AfficherFicheDemandeCartes);

    public static SceneObject ClanMessage() => EnClan(GestionFicheMessageClan.AfficherFicheMessageClan);

    public static SceneObject ClanPotParNiveau() => EnClan(GestionFicheResumePotsClub.AfficherFicheResumePotClub);

    public static SceneObject ClanPot() => EnClan(static () =>
    {
        GestionFicheInfosPots.AfficherFicheInfosPots(ModelInfoClub.ToResultatRechercheClub());
        GestionFicheInfosPots.AfficherInfos();
    });

    public static SceneObject ClanDonsRecus() => EnClan(static () => NotifDemandeCarte.FromDictionary(new()
    {
        ["no_joueur"] = ModelJoueur.IDJoueur,
        ["no_carte"] = 3,
        ["dons_immediats"] = new JsonList { Don("Léonie", 4), Don("Wilhelmina la Grande", 4), Don("Tom", 2), Don("Suzon", 1) },
    }));

    private static GestionItemsChat Chat => HomeClanSprite.instance!.Contenu.GetBelow<GestionItemsChat>()!;

    private static JsonMap Don(string nom, int cartes) => new() { ["nom_display_joueur"] = nom, ["nombre_de_carte_donnees"] = cartes };

    private static SceneObject SansClan(Action? puis = null) => Vitrine.Accueil(AbsPageHomeSprite.Clan, puis, avant: static () =>
    {
        ActionsMenu.GetPays();
        Company.Connect();
    });

    private static SceneObject EnClan(Action? puis = null, bool weekEnd = true, bool pot = false) =>
        Vitrine.Accueil(AbsPageHomeSprite.Clan, puis, avant: () =>
        {
            ActionsMenu.GetPays();
            Company.LivelyClan(Rank.VicePresident, weekEnd, pot);
        });

    private static void Presser(string legende) =>
        HomeClanSprite.instance!.Contenu.AllBelow<Bouton>().First(bouton => bouton.Texte == legende).Clic.OnClick!();
}
