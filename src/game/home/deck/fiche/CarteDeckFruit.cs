using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The card of the information sheet, with the lights of an upgrade. The older deck page builds its grids of it too.</summary>
public partial class CarteDeckFruit : Element
{
    private const float pulsation = 1.5f;

    private readonly MarquesDUpgrade marques;
    private readonly Image overlay_arriere = Lueurs.Creer(16), overlay_avant = Lueurs.Creer(0), overlay_avant2 = Lueurs.Creer(0);
    private readonly Image rosace_arriere;
    private ModelFruitJoueur? lastUpdateFruit;
    private ParamUpgradeCarte? next_level_carte;
    private bool forceCarteCouleur, sansNiveau, sansCout;

    public CarteDeckFruit() : this(Theme.CarteDuDeck) { }

    public CarteDeckFruit(float largeur) : base("carte")
    {
        Face = new(largeur) { AvecJauge = true };
        Size = Face.Size;
        marques = new(Face.Jauge);
        rosace_arriere = Cadres.Rayons(largeur * 3.4f);
        rosace_arriere.Active = false;
        mode_normal = Disposition.Zone(Width, Height).Avec(overlay_arriere, imageFondChoisisMoi, Face, overlay_avant, overlay_avant2);
        bascule = mode_normal.With(new AnimeCarteDeckModeSelection(degres: 1.5f));
        texteNom = Typo.Blanc(taille: Theme.TexteLegende).SurUneLigne(largeur + 40).A(Align.Top, 0, 48);
        this.Avec(rosace_arriere, mode_normal, texteNom);
        Bouton = With(new Toucher(this) { clickable = false });
    }

    /// <summary>Null for an empty place.</summary>
    public ModelFruitJoueur? modelFruit { get; private set; }

    /// <summary>The card's number; -1 for an empty place.</summary>
    public int ID { get => Bouton.ID; private set => Bouton.ID = value; }

    /// <summary>Its listeners are told the card's number.</summary>
    public Clickable Bouton { get; }

    public bool clickable { get => Bouton.clickable; set => Bouton.clickable = value; }

    public bool isInDeck { get; private set; }

    /// <summary>No gauge.</summary>
    public bool JusteLaCarte { get; private set; }

    /// <summary>The level stands on its foot, unless the screen tells it elsewhere.</summary>
    public bool AvecNiveau { get; init; } = true;

    /// <summary>The cost stands on its corner, unless the screen tells it elsewhere.</summary>
    public bool AvecCout { get; init; } = true;

    public bool upgradableStatus { get; private set; }

    protected FaceDeCarte Face { get; }

    /// <summary>The one for that kind of card.</summary>
    public static CarteDeckFruit Pour(ModelFruitJoueur carte, float largeur) => carte.isChampi()
        ? new CarteDeckChampi(largeur) { AvecNiveau = false }
        : new CarteDeckFruit(largeur) { AvecNiveau = false, AvecCout = false };

    /// <param name="deck">From 0: it is a place of a deck.</param>
    /// <param name="changeCarte">It is the card that waits for a place.</param>
    /// <param name="forceCarteCouleur">In its colours even if it is still to be discovered.</param>
    public void Init(
        ModelFruitJoueur? model, int deck = -1, int position = 0, bool changeCarte = false, bool hideJauge = false,
        bool forceCarteCouleur = false)
    {
        modelFruit = model;
        if (model is null)
        {
            ModeVide();
            return;
        }

        pos = position;
        ID = model.id;
        isInDeck = deck >= 0;
        modeChangeCarte = changeCarte;
        JusteLaCarte = hideJauge || model.a_decouvrir;
        this.forceCarteCouleur = forceCarteCouleur;
        sansCout = false;
        sansNiveau = model.a_decouvrir;
        clickable = true;
        Fermer();
        Redessiner();
    }

    /// <summary>Another card in the same place.</summary>
    public void ReInit(ModelFruitJoueur? model)
    {
        modelFruit = model;
        if (model is null)
        {
            ModeVide();
            return;
        }

        if (model.id != ID)
        {
            ID = model.id;
            forceCarteCouleur = false;
            Fermer();
        }

        UpdateElements();
    }

    /// <summary>Nothing for the record that it has drawn last, even if its values have changed since.</summary>
    public void UpdateElements()
    {
        if (modelFruit is not { } carte || carte == lastUpdateFruit) return;

        var suite = Amelioration.De(lastUpdateFruit = carte);
        upgradableStatus = suite.AssezDeCopies;
        next_level_carte = suite.Palier;

        var montree = carte.Clone();
        montree.a_decouvrir = false;
        Face.AvecJauge = !JusteLaCarte;
        Face.AvecNiveau = AvecNiveau && !sansNiveau;
        Face.AvecCout = AvecCout && !sansCout;
        Face.Montrer(montree).Grise = carte.a_decouvrir && !forceCarteCouleur;
        Face.Jauge.Legende.En(upgradableStatus ? Palette.JaugePrete : Palette.JaugeEnRoute);
        marques.Jouent = suite.Prete && !JusteLaCarte;
        texteNom.Text = carte.a_decouvrir ? Textes.AreneX.Avec("x", carte.arene) : carte.nom;
        MajPanneau(suite);
    }

    public bool isUpgradable() => modelFruit?.IsUpgradable() ?? false;

    public void CacherJaugeEtElixir(bool elixir)
    {
        JusteLaCarte = sansNiveau = true;
        sansCout |= elixir;
        Redessiner();
    }

    public void AfficherJaugeEtElixir()
    {
        JusteLaCarte = sansNiveau = sansCout = false;
        Redessiner();
    }

    /// <summary>Empties the gauge. The copies must be off the card's record already: the count runs down to what is left.</summary>
    /// <param name="perc">From 0 to 100.</param>
    public void UpgradeProgress(float perc)
    {
        var requises = next_level_carte!.GetNBCarteUpgrade(modelFruit!.typeCarte);
        var part = perc / 100;
        Face.Jauge.Montrer(Math.Max(requises + modelFruit.carte - (int)(part * requises), 0), requises).Part = 1 - part;
        marques.Jouent = false;
    }

    public void FlashAvant()
    {
        new Sequence(overlay_avant).Add(overlay_avant.FadeTo(1, 0.3f, Ease.InFlash)).Add(overlay_avant.FadeTo(0, 0.3f, Ease.OutFlash))
            .Start();
        overlay_avant2.Scale = Vector2.One;
        new Sequence(overlay_avant2).Add(overlay_avant2.FadeTo(0.9f, 0.2f)).Add(overlay_avant2.FadeTo(0, 0.3f)).Start();
        overlay_avant2.ScaleTo(3, 0.5f).After(0.2f);
    }

    /// <summary>Rays behind it, and a rim in the colour of its rarity.</summary>
    public void AfficheOverlayDerriere()
    {
        var rarete = modelFruit!.typeCarte;
        overlay_arriere.Tint = rarete == TypeCarte.COMMON ? Palette.Blanc : HelperImagesFruits.GetCouleurRarete(rarete);
        rosace_arriere.Active = true;
        Allumer(rosace_arriere, 0.1f, 0.3f);
        if (rarete == TypeCarte.NON_INVOQUEE) overlay_arriere.Alpha = 0;
        else Allumer(overlay_arriere, 0.2f, 1);

        static void Allumer(Image lumiere, float min, float max)
        {
            lumiere.KillTweens();
            lumiere.Alpha = 0;
            lumiere.FadeTo(max, 0.3f).After(0.2f).Then(() => lumiere.FadeTo(min, pulsation).Loop(backAndForth: true));
        }
    }

    private void Redessiner()
    {
        lastUpdateFruit = null;
        UpdateElements();
    }

    private void ModeVide()
    {
        ID = -1;
        lastUpdateFruit = null;
        Fermer();
        Face.Vider();
        clickable = marques.Jouent = false;
    }
}

/// <summary>A mushroom's: in a deck it is small, and opens larger.</summary>
public sealed class CarteDeckChampi(float largeur = Theme.CarteDuDeck) : CarteDeckFruit(largeur)
{
    protected override float selectedScale => isInDeck ? 1.2f : 1;
}
