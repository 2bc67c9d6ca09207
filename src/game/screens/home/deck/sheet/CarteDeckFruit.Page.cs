using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>What a <see cref="CarteDeckFruit"/>, and the sheet that it opens, ask of the page that it lies on.</summary>
public interface ICardPage
{
    void ClickOutsideCard();

    /// <summary>Takes back <see cref="ClickOutsideCard"/>: the press was on a card after all.</summary>
    void CancelClickOutside();

    void ModeChoisisUneCarteFruitAMettreDansLeDeck(int id);

    void ModeChoisisUneCarteChampiAMettreDansLeDeck(int id);

    void StartPlacingCard(int id, bool isMushroom)
    {
        if (isMushroom) ModeChoisisUneCarteChampiAMettreDansLeDeck(id);
        else ModeChoisisUneCarteFruitAMettreDansLeDeck(id);
    }

    void AfficheInfoCarteFruit(int id);

    void AfficheInfoCarteChampi(int id);

    /// <returns>Whether it goes ahead; if not, the player has been told why.</returns>
    bool Upgrade(int id, bool isChampi);

    /// <summary>Sends this much experience flying from there into the header.</summary>
    void LancerGainXpUpgrade(int nb, Element start);
}

// Its life on a page: the panel of buttons, the offer of its place, its ways in and out.
public partial class CarteDeckFruit
{
    private readonly Element mode_normal;
    private readonly Image imageFondChoisisMoi = Glows.Create(12);
    private readonly AnimeCarteDeckModeSelection rocking;
    private readonly Label texteNom;
    private CardPanel? mode_select;
    private Tween? _animEnCours;
    private bool _selected, modeChangeCarte;
    private float _posy;

    /// <summary>The page that the card lies on; null on the information sheet.</summary>
    public ICardPage? Page { get; set; }

    /// <summary>Its index in its zone.</summary>
    public int pos { get; private set; }

    /// <summary>The card offers its place to a new one.</summary>
    public bool choisisMoi { get; private set; }

    /// <summary>More steps of delay before <see cref="In"/>.</summary>
    public int offsetDelayIn { get; set; }

    /// <summary>Somebody else moves its scale: <see cref="SetScale"/> is ignored.</summary>
    public bool Anime { get; set; }

    protected virtual float selectedScale => 1;

    public void ModeSelect()
    {
        if (modelFruit is not { a_decouvrir: false } card || _selected) return;

        if (mode_select is null) Add(mode_select = new(Width, AfficheInfos, LanceModeChoisisUnEmplacementDeck));
        _selected = mode_select.Active = true;
        clickable = mode_normal.Active = false;
        UpdatePanel(CardUpgrade.Of(card));
        mode_select.Scale = Vector2.One;
        new Sequence(mode_select).Add(mode_select.ScaleTo(selectedScale + 0.05f, 0.11f)).Add(mode_select.ScaleTo(selectedScale, 0.09f))
            .Start();
    }

    public void ModeDeselect()
    {
        if (_selected && modelFruit is { a_decouvrir: false })
        {
            ClosePanel();
            clickable = true;
            UpdateElements();
        }

        _selected = false;
    }

    public void ModeChoisisMoi()
    {
        if (modelFruit is not { a_decouvrir: false } || choisisMoi) return;

        ModeDeselect();
        _selected = choisisMoi = rocking.IsPlaying = true;
        imageFondChoisisMoi.SetPulsing(true);
        ForceAfficheNom();
    }

    /// <summary>Takes no clicks, and shows the arena where the card is found.</summary>
    public void ModeADecouvrir()
    {
        ClosePanel();
        clickable = false;
        UpdateElements();
        ForceAfficheNom();
    }

    public void ForceAfficheNom() => texteNom.Active = true;

    public void SetPosition(float x, float y, int position, bool anim)
    {
        pos = position;
        _posy = y;
        if (anim) this.MoveTo(new Vector2(x, y), 0.25f, Ease.OutFlash);
        else if (_animEnCours is { IsDone: false })
        {
            X = x;
            _animEnCours.ChangeEnd(new(y));
        }
        else Position = new(x, y);
    }

    public void SetScale(float scale)
    {
        if (Anime) return;

        Button.baseScale = scale;
        Scale = new(scale);
    }

    /// <summary>Drops into its place in a deck, after those before it.</summary>
    public void In()
    {
        clickable = false;
        if (modelFruit is null)
        {
            this.FadeAllTo(1, 0.3f);
            return;
        }

        var delay = (pos + offsetDelayIn + 1) * 0.05f;
        this.KillTweens();
        Look.Alpha = 0;
        Y = _posy + Theme.WorldUnit;
        _animEnCours = this.MoveYTo(_posy, 0.3f, Ease.OutBack);
        _animEnCours.After(delay).Then(() => clickable = true);
        this.FadeAllTo(1, 0.3f).After(delay);
    }

    public void Out()
    {
        if (ActiveInTree && modelFruit is not null)
        {
            _animEnCours?.Complete();
            this.KillTweens();
            this.FadeAllTo(0, 0.1f);
        }
        else Look.Alpha = 0;

        clickable = false;
    }

    private void ClosePanel()
    {
        _selected = choisisMoi = rocking.IsPlaying = texteNom.Active = false;
        imageFondChoisisMoi.SetPulsing(false);
        mode_select?.Active = false;
        mode_normal.Active = true;
    }

    private void UpdatePanel(CardUpgrade next) => mode_select?.Show(modelFruit!).SetButtons(next, withUse: !isInDeck);

    private void LanceModeChoisisUnEmplacementDeck()
    {
        ModeDeselect();
        Page?.StartPlacingCard(ID, modelFruit!.isChampi());
    }

    private void AfficheInfos()
    {
        ModeDeselect();
        if (modelFruit!.isChampi()) Page?.AfficheInfoCarteChampi(ID);
        else Page?.AfficheInfoCarteFruit(ID);
    }

    private sealed class TouchArea(CarteDeckFruit card) : Clickable
    {
        protected override void OnEnable()
        {
            card.Redraw();
            base.OnEnable();
        }

        protected override void OnPointerDown()
        {
            if (card.modeChangeCarte)
            {
                card.Page?.ClickOutsideCard();
                return;
            }

            base.OnPointerDown();
            if (card.Page is { } page) After(0.1f, page.CancelClickOutside);
        }

        protected override void OnUpdate()
        {
            if (!card._selected || card.modeChangeCarte || !Input.IsDown) return;
            if ((card.mode_select is { Active: true } panel ? panel.Background : (Element)card).IsUnderPointer()) return;

            card.ModeDeselect();
            card.Page?.ClickOutsideCard();
        }
    }
}
