using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The card of the information sheet, with the lights of an upgrade. The older deck page builds its grids of it too.</summary>
public partial class CarteDeckFruit : Element
{
    private const float pulseTime = 1.5f;

    private readonly UpgradeMarks marks;
    private readonly Image overlay_arriere = Glows.Create(16), overlay_avant = Glows.Create(0), overlay_avant2 = Glows.Create(0);
    private readonly Image rosace_arriere;
    private ModelFruitJoueur? lastUpdateFruit;
    private ParamUpgradeCarte? next_level_carte;
    private bool forceCarteCouleur, hidesLevel, hidesCost;

    public CarteDeckFruit() : this(Theme.DeckCardWidth) { }

    public CarteDeckFruit(float width) : base("card")
    {
        Face = new(width) { HasGauge = true };
        Size = Face.Size;
        marks = new(Face.Gauge);
        rosace_arriere = Frames.Rays(width * 3.4f);
        rosace_arriere.Active = false;
        mode_normal = Arrange.Zone(Width, Height).With(overlay_arriere, imageFondChoisisMoi, Face, overlay_avant, overlay_avant2);
        rocking = mode_normal.Attach(new AnimeCarteDeckModeSelection(degrees: 1.5f));
        texteNom = TextPresets.White(size: Theme.CaptionText).OnOneLine(width + 40).At(Align.Top, 0, 48);
        this.With(rosace_arriere, mode_normal, texteNom);
        Button = Attach(new TouchArea(this) { clickable = false });
    }

    /// <summary>Null for an empty place.</summary>
    public ModelFruitJoueur? modelFruit { get; private set; }

    /// <summary>The card's number; -1 for an empty place.</summary>
    public int ID { get => Button.ID; private set => Button.ID = value; }

    /// <summary>Its listeners are told the card's number.</summary>
    public Clickable Button { get; }

    public bool clickable { get => Button.clickable; set => Button.clickable = value; }

    public bool isInDeck { get; private set; }

    /// <summary>The card is shown without its gauge.</summary>
    public bool JusteLaCarte { get; private set; }

    /// <summary>The card shows its level at its foot; false where the screen shows it elsewhere.</summary>
    public bool HasLevel { get; init; } = true;

    /// <summary>The card shows its cost on its corner; false where the screen shows it elsewhere.</summary>
    public bool HasCost { get; init; } = true;

    public bool upgradableStatus { get; private set; }

    protected CardFace Face { get; }

    /// <summary>Creates the information sheet's card for a fighter or a mushroom.</summary>
    public static CarteDeckFruit For(ModelFruitJoueur card, float width) => card.isChampi()
        ? new CarteDeckChampi(width) { HasLevel = false }
        : new CarteDeckFruit(width) { HasLevel = false, HasCost = false };

    /// <param name="deck">The number of the deck that it is a place of; -1 for none.</param>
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
        hidesCost = false;
        hidesLevel = model.a_decouvrir;
        clickable = true;
        ClosePanel();
        Redraw();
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
            ClosePanel();
        }

        UpdateElements();
    }

    /// <summary>Draws the card. The record that was drawn last is not drawn again, even if its values have changed since.</summary>
    public void UpdateElements()
    {
        if (modelFruit is not { } card || card == lastUpdateFruit) return;

        var next = CardUpgrade.Of(lastUpdateFruit = card);
        upgradableStatus = next.HasEnoughCopies;
        next_level_carte = next.Rule;

        var shown = card.Clone();
        shown.a_decouvrir = false;
        Face.HasGauge = !JusteLaCarte;
        Face.HasLevel = HasLevel && !hidesLevel;
        Face.HasCost = HasCost && !hidesCost;
        Face.Show(shown).IsGreyed = card.a_decouvrir && !forceCarteCouleur;
        Face.Gauge.Caption.In(upgradableStatus ? Palette.ReadyGauge : Palette.FillingGauge);
        marks.IsPlaying = next.IsReady && !JusteLaCarte;
        texteNom.Text = card.a_decouvrir ? Texts.ArenaX.With("x", card.arene) : card.nom;
        UpdatePanel(next);
    }

    public bool isUpgradable() => modelFruit?.IsUpgradable() ?? false;

    public void CacherJaugeEtElixir(bool elixir)
    {
        JusteLaCarte = hidesLevel = true;
        hidesCost |= elixir;
        Redraw();
    }

    public void AfficherJaugeEtElixir()
    {
        JusteLaCarte = hidesLevel = hidesCost = false;
        Redraw();
    }

    /// <summary>Empties the gauge. The copies must be off the card's record already: the count runs down to what is left.</summary>
    /// <param name="perc">From 0 to 100.</param>
    public void UpgradeProgress(float perc)
    {
        var required = next_level_carte!.GetNBCarteUpgrade(modelFruit!.typeCarte);
        var fraction = perc / 100;
        Face.Gauge.Show(Math.Max(required + modelFruit.carte - (int)(fraction * required), 0), required).Fraction = 1 - fraction;
        marks.IsPlaying = false;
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
        var rarity = modelFruit!.typeCarte;
        overlay_arriere.Tint = rarity == TypeCarte.COMMON ? Palette.White : HelperImagesFruits.GetCouleurRarete(rarity);
        rosace_arriere.Active = true;
        LightUp(rosace_arriere, 0.1f, 0.3f);
        if (rarity == TypeCarte.NON_INVOQUEE) overlay_arriere.Alpha = 0;
        else LightUp(overlay_arriere, 0.2f, 1);

        static void LightUp(Image light, float min, float max)
        {
            light.KillTweens();
            light.Alpha = 0;
            light.FadeTo(max, 0.3f).After(0.2f).Then(() => light.FadeTo(min, pulseTime).Loop(backAndForth: true));
        }
    }

    private void Redraw()
    {
        lastUpdateFruit = null;
        UpdateElements();
    }

    private void ModeVide()
    {
        ID = -1;
        lastUpdateFruit = null;
        ClosePanel();
        Face.Clear();
        clickable = marks.IsPlaying = false;
    }
}

/// <summary>The card of a mushroom. In a deck it is small, and its panel opens larger.</summary>
public sealed class CarteDeckChampi(float width = Theme.DeckCardWidth) : CarteDeckFruit(width)
{
    protected override float selectedScale => isInDeck ? 1.2f : 1;
}
