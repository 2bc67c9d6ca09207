using Pellomar.Game.Models;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home.Deck;

/// <summary>The panel that a <see cref="CarteDeck"/> opens. A click anywhere else closes it.</summary>
public sealed class CarteDeckSelect : PanneauDeCarte
{
    private const string doigt = "carte_select";

    private bool guide, HasDoigtTuto;

    public CarteDeckSelect(float largeur, Action AfficheInfos, Action SelectCarte, Action ClickOutside)
        : base(largeur, AfficheInfos, SelectCarte)
    {
        Active = false;
        Add(new Ecoute(ClickOutside));
    }

    /// <summary>The panel was last opened to have its card upgraded.</summary>
    public bool forUpgrade { get; private set; }

    /// <param name="textes">Another screen's captions for the two buttons, and whether the second may be pressed.</param>
    public void Init(ModelFruitJoueur carte, (string? Premier, string Second, bool CanUse)? textes)
    {
        var suite = Amelioration.De(carte);
        Montrer(carte);
        if (textes is var (premier, second, canUse)) Proposer(premier ?? Textes.CarteInfo, Teinte.Bleu, second, canUse);
        else Proposer(suite, avecUtiliser: !ModelDecksJoueur.IsInDeck(carte));
        guide = textes is null && suite.AssezDeCopies;
        boutonInfoUpgrade.Clic.vibre = false;
    }

    public void Show(float anim, float delay, bool forUpdate, float echelle)
    {
        forUpgrade = forUpdate;
        Active = true;
        this.KillTweens();
        Scale = delay > 0 ? default : new(echelle * 1.05f);
        Tween.Number(echelle * 1.05f, echelle, anim, taille => Scale = new(taille), Ease.InBack, this).After(delay).Then(ShowOK);
    }

    private void ShowOK()
    {
        HasDoigtTuto = guide && MenuViewSprite.IsStepTutoUpgradeCarte();
        if (HasDoigtTuto) GestionDoigtTuto.AfficherDoigtTuto(doigt, boutonInfoUpgrade, new(70, -10), scale: 0.85f);
        boutonInfoUpgrade.Clic.vibre = forUpgrade;
    }

    private sealed class Ecoute(Action ClickOutside) : Component<CarteDeckSelect>
    {
        // Not in this frame, in which the click that opened it would also count as one outside.
        protected override void OnEnable() => After(0.001f, ListenClickOutside);

        protected override void OnDisable()
        {
            CancelAll();
            Owner.KillTweens();
            MyClickRaycaster.OnClickAnywhere.RemoveListener(TestClickOutside);
            if (Owner.HasDoigtTuto) GestionDoigtTuto.MasquerDoigtTuto(doigt);
            Owner.HasDoigtTuto = false;
        }

        private void ListenClickOutside() => MyClickRaycaster.OnClickAnywhere.AddListener(TestClickOutside);

        private void TestClickOutside()
        {
            if (!Owner.Fond.EstSousLePointeur()) ClickOutside();
        }
    }
}
