using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The shop, its sections and its sheets.</summary>
public static class HomeShop
{
    private const int jour = 86400;

    private static int Maintenant => (int)TestServer.Current.Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>A player whose shop shows the promotion of three packs, and a new card.</summary>
    public static void TroisPacks(Player joueur)
    {
        var etal = joueur.Part<Stall>();
        etal.WasWelcomed = true;
        etal.Promotion = new("2", "saison", Maintenant + 2 * jour, [new(8), new(9), new(10, Inconnue(TypeCarte.RARE), BonusCopies: 6)]);
        etal.CardOffers["offre_nouvelle_carte_a_debloquer"] =
            new(Pack: 12, Inconnue(TypeCarte.LEGENDARY), Copies: 1, Gems: 450, Maintenant + jour);

        int Inconnue(TypeCarte rarete) =>
            Rules.Shipped.Cards.Last(carte => carte.Rarity == rarete && joueur.Card(carte.Id) is null).Id.Number;
    }

    /// <summary>A player who has been a VIP for some days, with gems due this many seconds from now.</summary>
    public static Action<Player> Abonne(int gemmesDans) => joueur =>
    {
        joueur.VipUntil = Maintenant + 23 * jour;
        joueur.Part<VipGems>().Next = Maintenant + gemmesDans;
    };

    public static SceneObject Boutique() => Page();

    public static SceneObject BoutiquePromotion() => Page(() => Defiler(880), TroisPacks);

    public static SceneObject BoutiquePots() => Page(joueur: SansOffres);

    public static SceneObject BoutiqueGemmes() => Page(HomeBoutiqueSprite.FonceAuxGemmes, SansOffres);

    public static SceneObject BoutiqueFermee() => Page(joueur: joueur => joueur.Wins = 1);

    public static SceneObject AchatDePot() => Page(() => Toucher<Slot_Pots>(1));

    public static SceneObject AchatDeCartes() => Page(() => Toucher<Slot_DailyOffer>(1));

    public static SceneObject AchatDeFleurs() => Page(() => Toucher<Slot_Fleurs>(0));

    public static SceneObject MagasinFictif() => Page(() => Toucher<Slot_Gemmes>(1));

    public static SceneObject Promotion() =>
        Vitrine.Fiche(
            () => FichePromo.AfficherFichePromo(ModelPaiements.OffresPromo[0], ModelPaiements.OffresPromo[0].Offres[2], 2), TroisPacks);

    public static SceneObject OffreDeCarte() =>
        Vitrine.Fiche(() => FichePromo.AfficherFichePromo(ModelPaiements.OffreNouvelleCarte[0], null, 0), TroisPacks);

    public static SceneObject DetailDesOffres() =>
        Vitrine.Fiche(() => GestionFicheDatasPotsPromos.AfficherFicheDatasPromos(ParamsJeu.GetParamAreneMoi(), ("", -1)), TroisPacks);

    public static SceneObject OffreVip() => Vitrine.Fiche(FicheVIP.AfficherFicheVIP);

    public static SceneObject Vip() => Vitrine.Fiche(FicheVIP.AfficherFicheVIP, Abonne(gemmesDans: -60));

    /// <summary>The slots that the page does not use.</summary>
    public static SceneObject PacksCoteACote() => Page(joueur: TroisPacks, puis: () =>
    {
        var packs = new Row(Abs_Slot.Ecart).Avec(new Slot_Promo(0), new Slot_Promo(1), new Slot_Promo(2));
        var vip = ItemPromo.UnePromoVIP();
        HomeBoutiqueSprite.instance!.Zone.Vider();
        HomeBoutiqueSprite.instance.Zone.Add(new Column(Theme.GrandEcart) { packs, vip });
        foreach (var pack in packs.Children.OfType<Slot_Promo>()) pack.InitDatas(ModelPaiements.OffresPromo[0]);
        vip.ZoneTop.Active = false;
        vip.GenererPromo(datas: null, obj: null, ModelPaiements.OffreVIP, id: -1, isFirst: true);
    });

    /// <summary>A player who has bought all that is limited.</summary>
    public static void SansOffres(Player joueur)
    {
        joueur.Part<Stall>().Promotion = new("1", "saison", Maintenant + jour, [new(8, IsSold: true)]);
        foreach (var carte in Rules.Shipped.Cards.Where(carte => joueur.Card(carte.Id) is null)) joueur.AddCards(carte.Id, 1);
    }

    private static SceneObject Page(Action? puis = null, Action<Player>? joueur = null) =>
        Vitrine.Accueil(AbsPageHomeSprite.Boutique, () => HomeBoutiqueSprite.instance!.After(0.5f, () => puis?.Invoke()), joueur);

    private static IEnumerable<T> Tous<T>(SceneObject racine) =>
        racine.Children.SelectMany(enfant => enfant is T trouve ? [trouve] : Tous<T>(enfant));

    private static void Defiler(float hauteur) => Tous<Defilement>(HomeBoutiqueSprite.instance!.Zone).First().Aller(hauteur);

    private static void Toucher<T>(int place) where T : Abs_Slot =>
        Tous<Bouton>(Tous<T>(HomeBoutiqueSprite.instance!.Zone).ElementAt(place)).First().Clic.OnClick?.Invoke();
}
