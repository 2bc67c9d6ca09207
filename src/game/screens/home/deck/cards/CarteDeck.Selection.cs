using Pellomar.Game.Audio;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

// What the pointer does to a card.
public sealed partial class CarteDeck
{
    private const float openingDuration = 0.06f, shortDelay = 0.1f, customScale = 0.9f;

    private (string? Text1, string Text2, Action Button1, Action Button2, bool CanUse)? custom;
    private CarteDeckSelect? CarteSelect;
    private bool IsAfficheForUpgrade;

    public bool IsSelect { get; private set; }

    /// <summary>The card belongs to another screen: the deck page hears nothing of it.</summary>
    public bool CustomCard => custom is not null;

    /// <summary>After <see cref="Init"/>: gives its panel another screen's two buttons.</summary>
    /// <param name="textBouton1">Null for "Info".</param>
    /// <param name="canUse">False makes the card and its second button grey.</param>
    public void SetCustomData(string? textBouton1, string texteBouton2, Action bouton1, Action bouton2, bool canUse = true)
    {
        custom = (textBouton1, texteBouton2, bouton1, bouton2, canUse);
        body.Look.Grey = canUse ? 0 : 1;
        SetNew(false);
        touchArea.ChangeScale(customScale);
    }

    public void Deselect()
    {
        IsSelect = false;
        CarteSelect?.Active = false;
        SetRocking(false);
        infobulleTuto?.Hide();
        CheckDoitTuto();
    }

    /// <summary>Opens its panel with the upgrade's button beating.</summary>
    public void SelectForUpgrade()
    {
        if (!clickable || IsADecouvrir) return;

        if (!IsSelect) Select(shortDelay, forUpgrade: true);
        Confirm();
    }

    /// <summary>
    /// Opens its panel again after its sheet has closed. If it was opened for an upgrade and another is not possible, the deck's first
    /// upgradable card opens instead.
    /// </summary>
    public void ReSelect()
    {
        if (!clickable || IsADecouvrir) return;

        UpdateCarte();
        if (IsAfficheForUpgrade && !_isUpgradable) HomeDeckSprite.SelectFisrtUpgradableInDeck();
        else if (CarteSelect is { forUpgrade: true }) SelectForUpgrade();
        else Click();
        CancelAfficheForUpgrade();
    }

    public void CancelAfficheForUpgrade() => IsAfficheForUpgrade = false;

    public void AfficheInfos()
    {
        if (HomeDeckSprite.IsModeSwitchActive()) return;

        Deselect();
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

    public void LanceModeChoisisUnEmplacementDeck_Drag()
    {
        if (FicheInfosFruit.HasInfos) return;

        Deselect();
        if (IsChampi) HomeDeckSprite.ModeChoisisUneCarteChampiAMettreDansLeDeck_Drag(this);
        else HomeDeckSprite.ModeChoisisUneCarteFruitAMettreDansLeDeck_Drag(this);
    }

    public void OnClickOutside()
    {
        Deselect();
        if (!CustomCard) HomeDeckSprite.OnDeselectCarte();
    }

    private void Click()
    {
        var card = modelCarte!;
        if (card.a_decouvrir)
        {
            if (card.arene <= ModelJoueur.arene) AfficheInfos();
            else AffichageInfos.AfficheMessage((IsChampi ? Texts.MushroomFoundInArena : Texts.FruitFoundInArena).With("num", card.arene));
            return;
        }

        if (!IsSelect)
        {
            IsAfficheForUpgrade = _isUpgradable && (ModelDecksJoueur.IsInDeck(card) || MenuViewSprite.IsStepTutoUpgradeCarte());
            Select(CustomCard ? shortDelay : 0, IsAfficheForUpgrade);
        }

        Confirm();
    }

    private void Select(float delai, bool forUpgrade)
    {
        if (!CustomCard) SharedObjects.ValiderCarte(modelCarte!.id, IsChampi);
        SetNew(false);
        IsSelect = true;
        if (!IsModeSelectionCarteDeck) OpenPanel(delai, forUpgrade);
        if (!CustomCard) HomeDeckSprite.OnSelectCarte(this);
    }

    private void OpenPanel(float delay, bool forUpgrade)
    {
        if (CarteSelect is null)
        {
            Add(CarteSelect = new(
                Width,
                () => (custom?.Button1 ?? AfficheInfos)(),
                () => (custom?.Button2 ?? LanceModeChoisisUnEmplacementDeck)(),
                OnClickOutside));
        }

        // The panel is always equally large, even over a card that is drawn smaller.
        var scale = CustomCard ? customScale : 1.1f / Scale.X;
        CarteSelect.Init(modelCarte!, custom is { } other ? (other.Text1, other.Text2, other.CanUse) : null);
        CarteSelect.Show(openingDuration, delay, forUpgrade, scale);
    }

    private void Confirm()
    {
        if (!CustomCard) HomeDeckSprite.ConfirmSelection(this);
        SoundManager.CallSound(_IDSon.BoutonPositif);
    }

    private sealed class TouchArea(CarteDeck card) : BoutonSpriteTuned
    {
        private const float longPress = 0.5f;

        private float? DownTime;

        // The release that ends a long press is not a click.
        private bool isConsumed;

        private bool IsUnderHeldCard => card.IsModeSelectionCarteDeck && HomeDeckSprite.ModeDragSelection;

        protected override void OnPointerEnter()
        {
            if (clickable && IsUnderHeldCard) HomeDeckSprite.CarteDeckOver(card);
            else base.OnPointerEnter();
        }

        protected override void OnPointerDown()
        {
            isConsumed = false;
            DownTime = clickable && card.PosInDeck < 0 && card.IsSelectable() && !card.CustomCard ? 0 : null;
            if (card.IsZommed) card.DeZoom();
            else base.OnPointerDown();
        }

        protected override void OnPointerUp() => Release();

        protected override void OnPointerExit()
        {
            // Lifting the finger also counts as leaving, but then the dragged card is dropped here: only a finger still down has moved on.
            if (IsUnderHeldCard && Input.IsDown) HomeDeckSprite.CarteDeckOut(card);
            Release();
        }

        protected override void OnPointerClick()
        {
            if (clickable && !isConsumed) card.Click();
        }

        protected override void OnUpdate()
        {
            card.UpdateInView();
            if (DownTime is null || (DownTime += Time.Delta) < longPress) return;

            DownTime = null;
            isConsumed = true;
            card.LanceModeChoisisUnEmplacementDeck_Drag();
        }

        protected override void OnDisable()
        {
            base.OnDisable();
            DownTime = null;
            card.HideDoit();
            card.Deselect();
        }

        private void Release()
        {
            DownTime = null;
            if (card.IsZommed) card.DeZoom();
            else Feedback.Release();
        }
    }
}
