using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The panel that a <see cref="CarteDeck"/> opens. A click anywhere else closes it.</summary>
public sealed class CarteDeckSelect : CardPanel
{
    private const string fingerId = "carte_select";

    private bool shouldGuide, HasDoigtTuto;

    public CarteDeckSelect(float width, Action AfficheInfos, Action SelectCarte, Action ClickOutside)
        : base(width, AfficheInfos, SelectCarte)
    {
        Active = false;
        Add(new OutsideClickListener(ClickOutside));
    }

    /// <summary>The panel was last opened to have its card upgraded.</summary>
    public bool forUpgrade { get; private set; }

    /// <param name="texts">Another screen's captions for the two buttons, and whether the second may be pressed.</param>
    public void Init(ModelFruitJoueur carte, (string? First, string Second, bool CanUse)? texts)
    {
        var next = CardUpgrade.Of(carte);
        Show(carte);
        if (texts is var (first, second, canUse)) SetButtons(first ?? Texts.CardInfoButton, ButtonColor.Blue, second, canUse);
        else SetButtons(next, withUse: !ModelDecksJoueur.IsInDeck(carte));
        shouldGuide = texts is null && next.HasEnoughCopies;
        boutonInfoUpgrade.Click.vibre = false;
    }

    public void Show(float anim, float delay, bool forUpdate, float scale)
    {
        forUpgrade = forUpdate;
        Active = true;
        this.KillTweens();
        Scale = delay > 0 ? default : new(scale * 1.05f);
        Tween.Number(scale * 1.05f, scale, anim, size => Scale = new(size), Ease.InBack, this).After(delay).Then(ShowOK);
    }

    private void ShowOK()
    {
        HasDoigtTuto = shouldGuide && MenuViewSprite.IsStepTutoUpgradeCarte();
        if (HasDoigtTuto) GestionDoigtTuto.AfficherDoigtTuto(fingerId, boutonInfoUpgrade, new(70, -10), scale: 0.85f);
        boutonInfoUpgrade.Click.vibre = forUpgrade;
    }

    private sealed class OutsideClickListener(Action ClickOutside) : Component<CarteDeckSelect>
    {
        // Not in this frame, in which the click that opened it would also count as one outside.
        protected override void OnEnable() => After(0.001f, ListenClickOutside);

        protected override void OnDisable()
        {
            CancelAll();
            Owner.KillTweens();
            MyClickRaycaster.OnClickAnywhere.RemoveListener(TestClickOutside);
            if (Owner.HasDoigtTuto) GestionDoigtTuto.MasquerDoigtTuto(fingerId);
            Owner.HasDoigtTuto = false;
        }

        private void ListenClickOutside() => MyClickRaycaster.OnClickAnywhere.AddListener(TestClickOutside);

        private void TestClickOutside()
        {
            if (!Owner.Background.IsUnderPointer()) ClickOutside();
        }
    }
}
