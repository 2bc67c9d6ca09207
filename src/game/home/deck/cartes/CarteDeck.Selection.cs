/*
 * Turns pointer events on a card into selection, a panel, a sheet or a drag. Toucher receives the
 * events and passes a click to Cliquer, which goes through Select and OuvrirLePanneau to the panel
 * and ends in Confirmer. Deselect undoes the selection on the card, while HomeDeckSprite is told
 * by the methods around it. Once SetCustomData has filled surMesure, the same path runs with
 * another screen's two actions and leaves HomeDeckSprite out.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

// What the pointer does to it.
public sealed partial class CarteDeck
{
    /// <summary>
    /// The first two are seconds. A delay above 0 also makes the panel start at scale zero, so
    /// nothing of it shows while it waits.
    /// </summary>
    private const float ouverture = 0.06f, apresUnInstant = 0.1f, echelleSurMesure = 0.9f;

    /// <summary>
    /// Init empties it, so it has to be set again after each Init, including the one inside
    /// UpdateCarte.
    /// </summary>
    private (string? Texte1, string Texte2, Action Bouton1, Action Bouton2, bool CanUse)? surMesure;
    /// <summary>
    /// Made at the first opening, then kept and only switched off. Its forUpgrade therefore still
    /// tells how it was last opened.
    /// </summary>
    private CarteDeckSelect? CarteSelect;
    /// <summary>
    /// Carries the reason for opening the sheet until ReSelect reads it; Init and Deselect leave it
    /// alone.
    /// </summary>
    private bool IsAfficheForUpgrade;

    public bool IsSelect { get; private set; }

    /// <summary>The card belongs to another screen: the deck page hears nothing of it.</summary>
    public bool CustomCard => surMesure is not null;

    /// <summary>After <see cref="Init"/>: gives its panel another screen's two buttons.</summary>
    /// <param name="textBouton1">Null for "Info".</param>
    /// <param name="canUse">False makes the card and its second button grey.</param>
    public void SetCustomData(string? textBouton1, string texteBouton2, Action bouton1, Action bouton2, bool canUse = true)
    {
        surMesure = (textBouton1, texteBouton2, bouton1, bouton2, canUse);
        corps.Look.Grey = canUse ? 0 : 1;
        // Init may just have marked the card as new, a mark that belongs to the deck page alone.
        Annoncer(false);
        bouton.ChangeScale(echelleSurMesure);
    }

    /// <summary>
    /// Also ends the rocking. CheckDoitTuto comes last because it may show again the bubble that
    /// was just hidden.
    /// </summary>
    public void Deselect()
    {
        IsSelect = false;
        CarteSelect?.Active = false;
        Bercer(false);
        infobulleTuto?.Hide();
        CheckDoitTuto();
    }

    /// <summary>Opens its panel with the upgrade's button beating.</summary>
    public void SelectForUpgrade()
    {
        // An empty place is not clickable, and an undiscovered card has nothing to upgrade.
        if (!clickable || IsADecouvrir) return;

        if (!IsSelect) Select(apresUnInstant, forUpgrade: true);
        Confirmer();
    }

    /// <summary>After its sheet has closed. If it was opened to be upgraded and no longer can be, the next card that can is.</summary>
    public void ReSelect()
    {
        if (!clickable || IsADecouvrir) return;

        // Has to come first: it recomputes _isUpgradable for the next test, and its Deselect
        // clears IsSelect, so that the panel really opens again.
        UpdateCarte();
        if (IsAfficheForUpgrade && !_isUpgradable) HomeDeckSprite.SelectFisrtUpgradableInDeck();
        else if (CarteSelect is { forUpgrade: true }) SelectForUpgrade();
        else Cliquer();
        CancelAfficheForUpgrade();
    }

    /// <summary>
    /// Forgets only the card's own flag; the panel keeps its forUpgrade.
    /// </summary>
    public void CancelAfficheForUpgrade() => IsAfficheForUpgrade = false;

    public void AfficheInfos()
    {
        if (HomeDeckSprite.IsModeSwitchActive()) return;

        Deselect();
        // Can be read after Deselect because the panel still exists. It is false when no panel was
        // ever opened, as for an undiscovered card.
        IsAfficheForUpgrade = CarteSelect is { forUpgrade: true };
        if (IsChampi) HomeDeckSprite.AfficheInfoCarteChampi(modelCarte!.id, this);
        else HomeDeckSprite.AfficheInfoCarteFruit(modelCarte!.id, this);
    }

    public void LanceModeChoisisUnEmplacementDeck()
    {
        if (FicheInfosFruit.HasInfos) return;

        Deselect();
        if (IsChampi) HomeDeckSprite.ModeChoisisUneCarteChampiAMettreDansLeDeck(modelCarte!.id);
        else HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck(modelCarte!.id);
    }

    /// <summary>
    /// Reached by a long press; hands over the card itself where the button's version gives only
    /// its id.
    /// </summary>
    public void LanceModeChoisisUnEmplacementDeck_Drag()
    {
        if (FicheInfosFruit.HasInfos) return;

        Deselect();
        if (IsChampi) HomeDeckSprite.ModeChoisisUneCarteChampiAMettreDansLeDeck_Drag(this);
        else HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck_Drag(this);
    }

    /// <summary>
    /// The panel calls this for a click beside it. Deselect does not report to HomeDeckSprite, so
    /// it is done here.
    /// </summary>
    public void OnClickOutside()
    {
        Deselect();
        if (!CustomCard) HomeDeckSprite.OnDeselectCarte();
    }

    private void Cliquer()
    {
        var carte = modelCarte!;
        if (carte.a_decouvrir)
        {
            // With the player in arena 3, a card of arena 3 opens its sheet, while one of arena 4
            // only gives the message with "4".
            if (carte.arene <= ModelJoueur.arene) AfficheInfos();
            else AffichageInfos.AfficheMessage((IsChampi ? Textes.ChampiTrouveEnArene : Textes.FruitTrouveEnArene).Avec("num", carte.arene));
            return;
        }

        // A second click on a selected card skips this and goes straight to Confirmer.
        if (!IsSelect)
        {
            // Being upgradable is not enough: the card must also be in the deck, unless the
            // tutorial is at its upgrade step.
            IsAfficheForUpgrade = _isUpgradable && (ModelDecksJoueur.IsInDeck(carte) || MenuViewSprite.IsStepTutoUpgradeCarte());
            Select(CustomCard ? apresUnInstant : 0, IsAfficheForUpgrade);
        }

        Confirmer();
    }

    private void Select(float delai, bool forUpgrade)
    {
        if (!CustomCard) SharedObjects.ValiderCarte(modelCarte!.id, IsChampi);
        Annoncer(false);
        IsSelect = true;
        // A rocking card is being chosen as a place, so it is selected without a panel.
        if (!IsModeSelectionCarteDeck) OuvrirLePanneau(delai, forUpgrade);
        if (!CustomCard) HomeDeckSprite.OnSelectCarte(this);
    }

    /// <summary>
    /// The lambdas look up surMesure at the moment of the click, so one panel serves both kinds of
    /// card. The scale cancels the card's own: at Scale.X 0.8 it is 1.1 / 0.8 = 1.375, which
    /// appears as 1.1.
    /// </summary>
    private void OuvrirLePanneau(float delai, bool forUpgrade)
    {
        if (CarteSelect is null)
        {
            Add(CarteSelect = new(
                Width,
                () => (surMesure?.Bouton1 ?? AfficheInfos)(),
                () => (surMesure?.Bouton2 ?? LanceModeChoisisUnEmplacementDeck)(),
                OnClickOutside));
        }

        // The panel is always equally large, even over a card that is drawn smaller.
        var echelle = CustomCard ? echelleSurMesure : 1.1f / Scale.X;
        CarteSelect.Init(modelCarte!, surMesure is { } autre ? (autre.Texte1, autre.Texte2, autre.CanUse) : null);
        CarteSelect.Show(ouverture, delai, forUpgrade, echelle);
    }

    private void Confirmer()
    {
        if (!CustomCard) HomeDeckSprite.ConfirmerSelection(this);
        SoundManager.CallSound(_IDSon.BoutonPositif);
    }

    private sealed class Toucher(CarteDeck carte) : BoutonSpriteTuned
    {
        /// <summary>
        /// Seconds of holding before a drag begins.
        /// </summary>
        private const float appuiLong = 0.5f;

        /// <summary>
        /// Seconds since the press; null when no long press is being timed.
        /// </summary>
        private float? DownTime;

        // The release that ends a long press is not a click.
        private bool consomme;

        /// <summary>
        /// True when this card offers its place and another card is being dragged.
        /// </summary>
        private bool SousUneCarteTenue => carte.IsModeSelectionCarteDeck && HomeDeckSprite.ModeDragSelection;

        protected override void OnPointerEnter()
        {
            if (clickable && SousUneCarteTenue) HomeDeckSprite.CarteDeckOver(carte);
            else base.OnPointerEnter();
        }

        protected override void OnPointerDown()
        {
            consomme = false;
            // Only a discovered card of the collection starts the count; places of the deck and
            // custom cards cannot be dragged out this way.
            DownTime = clickable && carte.PosInDeck < 0 && carte.IsSelectable() && !carte.CustomCard ? 0 : null;
            if (carte.IsZommed) carte.DeZoom();
            else base.OnPointerDown();
        }

        protected override void OnPointerUp() => Lacher();

        protected override void OnPointerExit()
        {
            // Lifting the finger also counts as leaving, but then the dragged card is dropped here: only a finger still down has moved on.
            if (SousUneCarteTenue && Input.IsDown) HomeDeckSprite.CarteDeckOut(carte);
            Lacher();
        }

        protected override void OnPointerClick()
        {
            if (clickable && !consomme) carte.Cliquer();
        }

        protected override void OnUpdate()
        {
            // Stands before the return below, which is taken in nearly every frame, so that
            // scrolling in or out of sight is still noticed.
            carte.Guetter();
            if (DownTime is null || (DownTime += Time.Delta) < appuiLong) return;

            // Stopping the count keeps the drag from starting again in the next frame, with the
            // finger still down.
            DownTime = null;
            consomme = true;
            carte.LanceModeChoisisUnEmplacementDeck_Drag();
        }

        protected override void OnDisable()
        {
            base.OnDisable();
            DownTime = null;
            // The finger's place is static, so a card that goes away has to give it up or it would
            // keep other cards from taking it.
            carte.HideDoit();
            carte.Deselect();
        }

        /// <summary>
        /// Ends the count on release and on leaving alike, so a press that slides off the card
        /// never becomes a drag.
        /// </summary>
        private void Lacher()
        {
            DownTime = null;
            if (carte.IsZommed) carte.DeZoom();
            else Ressort.Relacher();
        }
    }
}
