using Pellomar.Game.Ancien;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Clan;
using Pellomar.Game.Models;
using Pellomar.Server;

namespace Pellomar.Gallery.Scenes;

/// <summary>The screens that the game no longer leads to.</summary>
public static class OlderScreens
{
    public static SceneObject AncienAccueil() => Ancien(AbsPageHomeSprite.Combat);

    public static SceneObject AncienDeck() => Ancien(AbsPageHomeSprite.Deck);

    public static SceneObject AncienChoixDePlace() => Ancien(AbsPageHomeSprite.Deck, static () => PageHomeDeck.Instance!
        .ModeChoisisUneCarteFruitAMettreDansLeDeck(
            ModelFruitsJoueur.liste_fruits!.First(carte => !ModelDecksJoueur.IsInDeck(carte)).id));

    public static SceneObject AncienneCollection() =>
        Ancien(AbsPageHomeSprite.Deck, static () => PageHomeDeck.Instance!.Owner.GetBelow<ScrollView>()!.GlideTo(new(0, 2900)));

    public static SceneObject AncienClan() => Ancien(AbsPageHomeSprite.Clan);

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

    /// <summary>A server that was full comes back to its lobby, and frees its seats.</summary>
    public static SceneObject AncienLobby()
    {
        var serveur = MultiplayUtilities.A2S = new();
        serveur.SetPlayers(2);
        var places = new Label("", 60);
        var canvas = new Canvas("lobby") { places, new MultiplayLobby() };
        canvas.Add(new Repetition(0.1f, () => places.Text = $"{serveur._ServerInfo._Data.Players} / {serveur._ServerInfo._Data.MaxPlayers}"));
        return canvas;
    }

    /// <summary>Tap a ripe slot for the menu. The drops and the clock are the gallery's doing.</summary>
    public static SceneObject AncienPotager()
    {
        var potager = new GestionStacks();
        var echelle = MenuViewSprite.Taille.X / TailleZoneChampi.BaseWidth;
        var monde = new Element("monde") { Scale = new(echelle), Y = -TailleZoneChampi.Milieu * echelle };
        var canvas = MenuViewSprite.CreerCanvas("potager", out var ecran);
        ecran.Avec(new Image("fonds/combat").FillParent(), monde.Avec(potager.Owner));
        canvas.Add(new Repetition(4, () =>
        {
            potager.monHorloge.TourneLaFleche(3.9f);
            monde.Add(Goutte.Creer().CentreSur(Align.Center, Whim.Between(-600, 600), -200));
        }));
        return canvas;
    }

    /// <summary>The older home on a page, for Margaux.</summary>
    public static SceneObject Ancien(int page, Action? puis = null, Action<Player>? joueur = null)
    {
        Vitrine.Entrer(joueur);
        var accueil = SalleHome.CreerSeule(MenuView.Creer());
        accueil.Add(new Visite(page, puis));
        return accueil;
    }

    private static Action Creee<T>(Action ouvrir) where T : Abs_Fiche, new() => () =>
    {
        RefPopUpsHome.CreerPopUp<T>();
        ouvrir();
    };

    private sealed class Visite(int page, Action? puis) : Component
    {
        protected override void OnStart()
        {
            After(0.2f, () => MenuView.AfficheUnePage(page));
            if (puis is not null) After(1.5f, puis);
        }
    }

    private sealed class Repetition(float periode, Action faire) : Component
    {
        protected override void OnStart()
        {
            faire();
            After(periode, OnStart);
        }
    }
}
