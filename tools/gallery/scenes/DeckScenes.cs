using Pellomar.Game.Home;
using Pellomar.Game.Home.Deck;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The page of the cards, and their sheet.</summary>
public static class DeckScenes
{
    public static SceneObject Deck() => Page();

    public static SceneObject DeckCollection() => Page(() => Defiler(1200), () => Carte(FruitNom.Poire).SelectForUpgrade());

    public static SceneObject DeckADecouvrir() => Page(() => Defiler(2850));

    public static SceneObject DeckChoix() => Page(() => HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck(FruitNom.Abrico));

    public static SceneObject DeckVerrouille() => Vitrine.Accueil(AbsPageHomeSprite.Deck, joueur: joueur => joueur.Wins = 1);

    /// <summary>After two wins the finger leads to a first upgrade.</summary>
    public static SceneObject DeckPremiereAmelioration() => Vitrine.Accueil(AbsPageHomeSprite.Deck, joueur: Debutante);

    public static SceneObject FicheDeFruit() => Page(() => Carte(FruitNom.Abrico).AfficheInfos());

    public static SceneObject FicheDeChampi() => Page(() => FicheInfosFruit.AfficherPopupInfoChampi(3, 4, addOverlay: true));

    public static SceneObject FicheAvecInfobulle() => Page(
        () => FicheInfosFruit.AfficherPopupInfoFruit(FruitNom.Mamanraisin, 5, addOverlay: true),
        () => Presser(Stage.Current.Voir("i").Parent!.Parent!));

    [ShownAt(11)]
    public static SceneObject CarteQuiGrandit() =>
        Page(() => Carte(FruitNom.Abrico).AfficheInfos(), () => Presser(Stage.Current.Voir("ameliorer")));

    [ShownAt(8)]
    public static SceneObject ChampiQuiGrandit() => Page(
        () => HomeDeckSprite.Instance!.Contenu.AllBelow<CarteDeck>().First(carte => carte.IsUpgradable() && carte.modelCarte!.isChampi())
            .AfficheInfos(),
        () => Presser(Stage.Current.Voir("ameliorer")));

    public static SceneObject FicheDePouvoir() => Page(
        () => FicheInfosFruit.AfficherPopupInfoFruit(FruitNom.Supercerise, 9, addOverlay: true),
        () => Presser(Stage.Current.Voir(Textes.StatPouvoir).Parent!));

    /// <summary>The sheet's card as a page uses it: a place of a deck, one that offers its place, an open one, an empty one.</summary>
    public static SceneObject CartesDePage() => Page(() =>
    {
        var planche = Cadres.Panneau(Theme.LargeurPage, 760);
        MenuViewSprite.Page<HomeDeckSprite>()!.Zone.Add(planche);
        var cartes = Enumerable.Range(0, 4).Select(_ => new CarteDeckFruit()).ToArray();
        foreach (var (i, carte) in cartes.Index())
        {
            planche.Add(carte);
            carte.Init(i < 3 ? ModelFruitsJoueur.GetFruitJoueur(i + 1) : null, deck: i == 0 ? 0 : -1);
            carte.SetPosition((i - 1.5f) * 240, 80, i, anim: false);
        }

        cartes[1].ModeChoisisMoi();
        cartes[2].ModeSelect();
    });

    public static SceneObject CarteSansFleurs() => Page(
        () =>
        {
            ModelJoueur.droplets = 12;
            Carte(FruitNom.Abrico).AfficheInfos();
        },
        () => Presser(Stage.Current.Voir("ameliorer")));

    /// <summary>Two wins, and one card of her deck that has the copies to grow.</summary>
    public static void Debutante(Player joueuse)
    {
        joueuse.Wins = 2;
        foreach (var carte in joueuse.Cards.ToArray())
            joueuse.Put(carte with { Level = Rules.Shipped.Card(carte.Id)!.FirstLevel, Copies = 0 });
        joueuse.AddCards(CardId.Fighter(joueuse.Deck.Fighters[1]), 12);
    }

    private static SceneObject Page(params Action[] etapes)
    {
        var scene = Vitrine.Accueil(AbsPageHomeSprite.Deck, joueur: Collectionneuse);
        foreach (var (i, etape) in etapes.Index())
            Tween.Number(0, 1, Vitrine.Patience + 0.65f + i * 0.5f, _ => { }, owner: scene).Then(etape);
        return scene;

        static void Collectionneuse(Player margaux)
        {
            margaux.Put(new(CardId.Fighter(FruitNom.Abrico), Level: 4, Copies: 63));
            margaux.Put(new(CardId.Fighter(FruitNom.Poire), Level: 6, Copies: 120));
        }
    }

    private static CarteDeck Carte(int fruit) =>
        HomeDeckSprite.Instance!.Contenu.AllBelow<CarteDeck>().First(carte => carte.modelCarte?.modelFruit?.num == fruit);

    private static void Defiler(float hauteur) => HomeDeckSprite.Instance!.Contenu.GetBelow<Defilement>()!.Aller(hauteur);

    private static void Presser(SceneObject bouton) => bouton.Get<Game.Ui.BoutonSprite>()!.OnClick!();
}
