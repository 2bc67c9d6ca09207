using Pellomar.Game.Ancien;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Battle;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The screens that the game no longer leads to.</summary>
public static class OlderScreens
{
    /// <summary>The whole game around the older home, from its start.</summary>
    public static SceneObject AncienJeu()
    {
        TestServer.Speak(Vitrine.Langue);
        TestServer.Current.SignUp(Someone.InArena(5, "Margaux"));
        return new("ancien-jeu") { KeepAcrossScenes = true, Contents = { new AutreAccueil() } };
    }

    public static SceneObject AncienAccueil() => Ancien(AbsPageHomeSprite.Combat);

    public static SceneObject AncienDeck() => Ancien(AbsPageHomeSprite.Deck);

    public static SceneObject AncienChoixDePlace() => Ancien(AbsPageHomeSprite.Deck, static () =>
    {
        var horsDuDeck = ModelFruitsJoueur.liste_fruits!.First(carte => !ModelDecksJoueur.IsInDeck(carte));
        PageHomeDeck.Instance!.ModeChoisisUneCarteFruitAMettreDansLeDeck(horsDuDeck.id);
    });

    public static SceneObject AncienneCollection() =>
        Ancien(AbsPageHomeSprite.Deck, static () => PageHomeDeck.Instance!.Owner.GetBelow<ScrollView>()!.GlideTo(new(0, 2900)));

    public static SceneObject AncienClan() => Ancien(AbsPageHomeSprite.Clan);

    public static SceneObject AncienneBoutique() => Ancien(AbsPageHomeSprite.Boutique);

    public static SceneObject AncienneIle() => Ancien(AbsPageHomeSprite.Ile);

    public static SceneObject AncienFormulaireDeClan() =>
        Vitrine.Accueil(AbsPageHomeSprite.Clan, static () => MenuViewSprite.Page<HomeClanSprite>()!.AfficherFormulaireCreationClan());

    public static SceneObject AncienLancement() => Vitrine.Fiche(static () =>
    {
        FormulaireAncien.Creer<FormulaireLancementPartieMultiplay>();
        FormulaireLancementPartieMultiplay.AfficherFormulaire();
    });

    public static SceneObject AncienEnvoi() => Vitrine.Fiche(static () => FormulaireAncien.Creer<DebugSendMessageUI>()!.EnableMe());

    public static SceneObject AncienCourrier() =>
        Vitrine.Accueil(puis: Creee<GestionFicheMessagerie>(GestionFicheMessagerie.AfficherFicheMessagerie), avant: () => Company.Inbox());

    public static SceneObject AncienneLettre() => Vitrine.Fiche(Creee<GestionFicheLectureMessage>(static () =>
        GestionFicheLectureMessage.AfficherFicheLectureMessage(
            new(1, "Your pot", "We found it behind the shed, and have watered it.", heure_expedition: 0, lu: true, moi: false, note: 0))));

    public static SceneObject AncienneEcriture() =>
        Vitrine.Fiche(Creee<GestionFicheEcritureMessage>(GestionFicheEcritureMessage.AfficherFicheEcritureMessage));

    public static SceneObject AncienNiveau() => Vitrine.Fiche(Creee<GestionFicheLVLUP>(GestionFicheLVLUP.AfficherFicheLVLUP));

    /// <summary>The four older buttons of the bonus pots, over the battle page, which opens their pots for them.</summary>
    public static SceneObject AnciensBoutonsDePot() => Vitrine.Fiche(static () =>
    {
        var gratuit = new HomeCombatFreePot();
        var etoile = new HomeCombatStaryPot();
        var gratuitDuCanvas = new PotsGratuits();
        var etoileDuCanvas = new PotEtoile();
        var boutons = new Column(Theme.GrandEcart)
        {
            new Row(Theme.Ecart) { new VignetteDePot(TypePot.FREE_POT) { gratuit }, new VignetteDePot(TypePot.STARY_POT) { etoile } },
            new Row(Theme.Ecart)
            {
                new VignetteDePot(TypePot.FREE_POT, haut: true) { gratuitDuCanvas },
                new VignetteDePot(TypePot.STARY_POT, haut: true) { etoileDuCanvas },
            },
        };
        RefPopUpsHome.instance!.SousLesFiches.Add(Cadres.Panneau(Theme.LargeurPage, 680).Avec(boutons));
        etoileDuCanvas.UpdateElement();
        gratuit.OnClick += HomeCombatSprite.OuvrePotGratuit;
        etoile.OnClick += HomeCombatSprite.OuvrePotEtoile;
        gratuitDuCanvas.AddClickListener(HomeCombatSprite.OuvrePotGratuit);
        etoileDuCanvas.AddClickListener(HomeCombatSprite.OuvrePotEtoile);
    });

    /// <summary>A server that was full comes back to its lobby, and frees its seats.</summary>
    public static SceneObject AncienLobby()
    {
        MultiplayUtilities.A2S = new();
        MultiplayUtilities.A2S.SetPlayers(2);
        return MultiplayLobby.Creer();
    }

    /// <summary>Tap a ripe slot and choose a mushroom; touch its drops to gather them.</summary>
    public static SceneObject AncienPotager()
    {
        var potager = new GestionStacks();
        potager.Owner.Add(new PotagerController(potager));
        var echelle = MenuViewSprite.Taille.X / TailleZoneChampi.BaseWidth;
        var monde = new Element("monde") { Scale = new(echelle), Y = -TailleZoneChampi.Milieu * echelle };
        var decor = new Column(Theme.Ecart) { Etiquette.Enseigne(Textes.PotagerAncien), Icones.Creer("ile/chateau", 620) };
        var canvas = MenuViewSprite.CreerCanvas("potager", out var ecran);
        ecran.Avec(new Image("fonds/ile").FillParent(), decor.CentreSur(Align.Center, 0, 280), monde.Avec(potager.Owner));
        return canvas.Apres(0.5f, () =>
        {
            foreach (var (i, etat) in Enum.GetValues<champiState>().Index())
            {
                potager.SlotsJ2[i].PopMonChampi(i + 1);
                potager.SlotsJ2[i]._stateChampi = etat;
                potager.SlotsJ2[i].BarreVerte.Part = 1 - i * 0.3f;
            }
        });
    }

    /// <summary>The button leafs through the grounds.</summary>
    public static SceneObject AncienFond()
    {
        var fond = new Image().FillParent();
        var decors = fond.With(new ChangeFond([.. PagesDeLAccueil.Fonds]));
        var canvas = MenuViewSprite.CreerCanvas("fonds", out var ecran);
        ecran.Avec(fond, new Bouton(Textes.AutreDecor, Teinte.Or, decors.ChangeArene, 560));
        return canvas;
    }

    /// <summary>The older home on a page, for Margaux.</summary>
    public static SceneObject Ancien(int page, Action? puis = null, Action<Player>? joueur = null)
    {
        Vitrine.Entrer(joueur);
        return SalleHome.CreerSeule(MenuView.Creer()).Apres(0.2f, () => MenuView.AfficheUnePage(page)).Apres(1.5f, () => puis?.Invoke());
    }

    private static Action Creee<T>(Action ouvrir) where T : Abs_Fiche, new() => () =>
    {
        RefPopUpsHome.CreerPopUp<T>();
        ouvrir();
    };

    private sealed class AutreAccueil : Component
    {
        protected override void OnStart()
        {
            Engine.Scenes.Register(ScenesDuJeu.Accueil, MenuView.Creer);
            Stage.Scenes.Load(ScenesDuJeu.Depart);
        }

        protected override void OnDestroy() => new SalleHome().Enregistrer();
    }
}
