/*
 * Shows one card and moves it between resting, selected, rocking and zoomed. Init loads it: it
 * sets the place, clears another screen's buttons, reads the record through Maj and deselects.
 * After that TouchArea turns pointer events into a click, a drag or the end of a zoom, and
 * CarteInDeck calls Init again when a deck place changes its card. The outer element carries
 * position and fade, while the inner body is scaled and rocked.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>A card of the deck or of the collection. A click opens its panel; held down, one of the collection can be dragged.</summary>
public sealed partial class CarteDeck : Element
{
    private readonly Element body;
    private readonly CardFace face;
    private readonly Image glow = Glows.Create(12);
    private readonly UpgradeMarks marks;
    private readonly AnimeCarteDeckModeSelection animeCarteSelect;
    private readonly SortGroup sortingGroup;
    private readonly TouchArea touchArea;
    private bool _isUpgradable, IsZommed;

    public CarteDeck(float width = Theme.DeckCardWidth) : base("deck-card")
    {
        face = new(width) { HasGauge = true };
        Size = face.Size;
        marks = new(face.Gauge);
        Add(body = Arrange.Zone(Width, Height).With(glow, face));
        animeCarteSelect = body.Attach(new AnimeCarteDeckModeSelection());
        sortingGroup = body.Attach(new SortGroup { Order = 5, Enabled = false });
        touchArea = body.Attach(new TouchArea(this));
    }

    /// <summary>Null for an empty place.</summary>
    public ModelFruitJoueur? modelCarte => face.Card;

    /// <summary>Its place in the deck; -1 in the collection.</summary>
    public int PosInDeck { get; private set; } = -1;

    public bool clickable { get => touchArea.clickable; set => touchArea.clickable = value; }

    public bool IsVide => modelCarte is null;

    public bool IsADecouvrir => modelCarte is { a_decouvrir: true };

    /// <summary>The card rocks: it offers its place to another.</summary>
    public bool IsModeSelectionCarteDeck { get; private set; }

    /// <summary>Where it is, or is going.</summary>
    public Vector2 TargetPosition { get; private set; }

    /// <summary>
    /// Throws on an empty place, so test for a card first.
    /// </summary>
    private bool IsChampi => modelCarte!.isChampi();

    /// <param name="idCarte">Below 1 for an empty place.</param>
    public void Init(int idCarte, bool isChampi, int posDeck)
    {
        PosInDeck = posDeck;
        custom = null;
        Maj(idCarte > 0 ? ModelFruitsJoueur.GetCarteJoueur(idCarte, isChampi) : null);
        // Comes last because it ends in CheckDoitTuto, which reads the place and the card set
        // above to decide on the tutorial finger.
        Deselect();
    }

    /// <summary>Reads the player's record anew.</summary>
    public void UpdateCarte()
    {
        // Going through Init also closes the panel and drops custom buttons; an empty place is
        // left alone.
        if (modelCarte is { } card) Init(card.id, IsChampi, PosInDeck);
    }

    /// <summary>Level, copies and flowers all allow it.</summary>
    public bool IsUpgradable() => _isUpgradable;

    public bool IsSelectable() => modelCarte is { a_decouvrir: false };

    public float GetScrollPosition() => -TargetPosition.Y;

    public void SetPosition(float x, float y, bool anim)
    {
        // Compares with the target, not with Position, so a repeated call lets a running move
        // finish, even when anim is false.
        if (TargetPosition == new Vector2(x, y)) return;

        TargetPosition = new(x, y);
        this.KillTweens();
        if (anim) this.MoveTo(TargetPosition, 0.25f, Ease.OutFlash);
        else Position = TargetPosition;
    }

    public void ModeSelectionCarteDeck()
    {
        Deselect();
        SetRocking(true);
    }

    public void StopModeSelectionCarteDeck()
    {
        // Without this test a card that is merely selected would lose its panel.
        if (IsModeSelectionCarteDeck) Deselect();
    }

    public void Zoom()
    {
        if (IsZommed) return;

        IsZommed = sortingGroup.Enabled = true;
        animeCarteSelect.Stop();
        body.KillTweens();
        body.ScaleTo(touchArea.baseScale * 1.25f, 0.1f, Ease.OutBack);
    }

    public void DeZoom()
    {
        if (!IsZommed) return;

        IsZommed = sortingGroup.Enabled = false;
        // Rocking resumes only if the card still offers its place, which may have ended during the
        // zoom.
        animeCarteSelect.IsPlaying = IsModeSelectionCarteDeck;
        body.KillTweens();
        body.ScaleTo(touchArea.baseScale, 0.1f, Ease.InBack);
    }

    private void SetRocking(bool yes)
    {
        if (yes == IsModeSelectionCarteDeck) return;

        IsModeSelectionCarteDeck = animeCarteSelect.IsPlaying = yes;
        glow.SetPulsing(yes);
    }

    private void Maj(ModelFruitJoueur? carte)
    {
        // The face goes first, since modelCarte, and through it IsSelectable and IsChampi below,
        // reads the card from it.
        if (carte is null) face.Clear();
        else face.Show(carte);

        // An undiscovered card stays clickable: Click then opens its sheet or names its arena.
        clickable = carte is not null;
        // IsSelectable is false for null, so the right side runs only with a card.
        marks.IsPlaying = _isUpgradable = IsSelectable() && CardUpgrade.Of(carte!).IsReady;
        SetNew(IsSelectable() && SharedObjects.IsNouvelleCarte(carte!.id, IsChampi));
        if (carte is { a_decouvrir: true } && carte.arene > ModelJoueur.arene) face.Caption = Texts.ArenaNumber.With("NUM", carte.arene);
    }

    private void SetNew(bool isNew) => face.IsNew = touchArea.vibre = isNew;
}
