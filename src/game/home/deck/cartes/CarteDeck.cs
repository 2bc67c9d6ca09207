/*
 * Builds a card and keeps its state: the record it shows, its place, and whether it rocks or is
 * enlarged. Init is the way in: it stores the place, lets Maj fill the face and derive the rest
 * from it, then clears any selection. Position is animated on the element itself, while zoom and
 * rocking act on the inner corps. The record lives in the face, so modelCarte changes only when
 * Maj fills or empties that.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Deck;

/// <summary>A card of the deck or of the collection. A click opens its panel; held down, one of the collection can be dragged.</summary>
public sealed partial class CarteDeck : Element
{
    private readonly Element corps;
    private readonly FaceDeCarte face;
    private readonly Image plaque = Lueurs.Creer(12);
    private readonly MarquesDUpgrade marques;
    private readonly AnimeCarteDeckModeSelection animeCarteSelect;
    private readonly SortGroup sortingGroup;
    private readonly Toucher bouton;
    /// <summary>
    /// _isUpgradable is worked out by Maj and stays as it was until the next Init or UpdateCarte.
    /// </summary>
    private bool _isUpgradable, IsZommed;

    public CarteDeck(float largeur = Theme.CarteDuDeck) : base("carte-deck")
    {
        face = new(largeur) { AvecJauge = true };
        // Set before corps, which takes its size from Width and Height.
        Size = face.Size;
        marques = new(face.Jauge);
        Add(corps = Disposition.Zone(Width, Height).Avec(plaque, face));
        animeCarteSelect = corps.With(new AnimeCarteDeckModeSelection());
        sortingGroup = corps.With(new SortGroup { Order = 5, Enabled = false });
        bouton = corps.With(new Toucher(this));
    }

    /// <summary>Null for an empty place.</summary>
    public ModelFruitJoueur? modelCarte => face.Carte;

    /// <summary>Its place in the deck; -1 in the collection.</summary>
    public int PosInDeck { get; private set; } = -1;

    public bool clickable { get => bouton.clickable; set => bouton.clickable = value; }

    public bool IsVide => modelCarte is null;

    public bool IsADecouvrir => modelCarte is { a_decouvrir: true };

    /// <summary>The card rocks: it offers its place to another.</summary>
    public bool IsModeSelectionCarteDeck { get; private set; }

    /// <summary>Where it is, or is going.</summary>
    public Vector2 Place { get; private set; }

    /// <summary>
    /// Needs a card: on an empty place it throws, so callers test for one first.
    /// </summary>
    private bool IsChampi => modelCarte!.isChampi();

    /// <param name="idCarte">Below 1 for an empty place.</param>
    public void Init(int idCarte, bool isChampi, int posDeck)
    {
        // The order matters: Deselect ends in CheckDoitTuto, which judges the new place and the
        // new card.
        PosInDeck = posDeck;
        surMesure = null;
        Maj(idCarte > 0 ? ModelFruitsJoueur.GetCarteJoueur(idCarte, isChampi) : null);
        Deselect();
    }

    /// <summary>Reads the player's record anew.</summary>
    public void UpdateCarte()
    {
        // Does nothing on an empty place; otherwise it also closes the panel and drops custom
        // buttons, as Init does.
        if (modelCarte is { } carte) Init(carte.id, IsChampi, PosInDeck);
    }

    /// <summary>Level, copies and flowers all allow it.</summary>
    public bool IsUpgradable() => _isUpgradable;

    public bool IsSelectable() => modelCarte is { a_decouvrir: false };

    public float GetScrollPosition() => -Place.Y;

    public void SetPosition(float x, float y, bool anim)
    {
        // The same target again leaves a running move undisturbed.
        if (Place == new Vector2(x, y)) return;

        Place = new(x, y);
        this.KillTweens();
        if (anim) this.MoveTo(Place, 0.25f, Ease.OutFlash);
        else Position = Place;
    }

    public void ModeSelectionCarteDeck()
    {
        Deselect();
        // After Deselect, which would stop the rocking.
        Bercer(true);
    }

    public void StopModeSelectionCarteDeck()
    {
        // Without the test, a card that is merely selected would lose its panel.
        if (IsModeSelectionCarteDeck) Deselect();
    }

    public void Zoom()
    {
        if (IsZommed) return;

        IsZommed = sortingGroup.Enabled = true;
        // Rocking stops while the card is enlarged; DeZoom resumes it only if the card still
        // offers its place.
        animeCarteSelect.Stop();
        corps.KillTweens();
        corps.ScaleTo(bouton.baseScale * 1.25f, 0.1f, Ease.OutBack);
    }

    public void DeZoom()
    {
        if (!IsZommed) return;

        IsZommed = sortingGroup.Enabled = false;
        animeCarteSelect.IsPlaying = IsModeSelectionCarteDeck;
        corps.KillTweens();
        corps.ScaleTo(bouton.baseScale, 0.1f, Ease.InBack);
    }

    private void Bercer(bool oui)
    {
        // Keeps a repeated call from restarting the pulse.
        if (oui == IsModeSelectionCarteDeck) return;

        IsModeSelectionCarteDeck = animeCarteSelect.IsPlaying = oui;
        plaque.Appeler(oui);
    }

    private void Maj(ModelFruitJoueur? carte)
    {
        // The face goes first, because IsSelectable and IsChampi below read the card from it.
        if (carte is null) face.Vider();
        else face.Montrer(carte);

        // An undiscovered card stays clickable, so that Cliquer can open its sheet or name its
        // arena.
        clickable = carte is not null;
        // IsSelectable is false for null, which keeps the right-hand side from being evaluated
        // without a card.
        marques.Jouent = _isUpgradable = IsSelectable() && Amelioration.De(carte!).Prete;
        Annoncer(IsSelectable() && SharedObjects.IsNouvelleCarte(carte!.id, IsChampi));
        if (carte is { a_decouvrir: true } && carte.arene > ModelJoueur.arene) face.Legende = Textes.AreneNum.Avec("NUM", carte.arene);
    }

    private void Annoncer(bool nouvelle) => face.Nouvelle = bouton.vibre = nouvelle;
}
