namespace Pellomar.Game.Home.Deck;

// The finger that leads a new player to a first upgrade.
public sealed partial class CarteDeck
{
    internal const string FingerId = "carte_deck";

    private const int perRow = CollectionLayout.PerRow;

    private InfobulleTutoUpgradeCarte? infobulleTuto;
    private bool isInView;

    /// <summary>The place of the deck that has the finger; -1 for none.</summary>
    public static int PosDoigtTuto { get; private set; } = -1;

    /// <summary>Whether the deck's first upgradable card is to open once the next card has dropped in.</summary>
    public static bool MustSelectFisrstCarteUpgradableInDeck { get; set; }

    public static void ResetStatic()
    {
        MustSelectFisrstCarteUpgradableInDeck = false;
        ResetDoigtTuto();
    }

    public static void ResetDoigtTuto() => PosDoigtTuto = -1;

    /// <summary>Shows the finger on this card if it can be upgraded, and no card further to the left has it.</summary>
    public void CheckDoitTuto()
    {
        if (PosInDeck < 0 || IsVide || IsChampi) return;

        var (pos, fingerPos) = (PosInDeck, PosDoigtTuto);
        var chosen = HomeDeckSprite.carte_select_actu is not null;
        if (chosen) infobulleTuto?.Hide();

        var canTake = fingerPos < 0 || pos == fingerPos || ((pos < fingerPos || fingerPos >= perRow - 1) && pos % perRow <= fingerPos % perRow);
        if (chosen || !canTake || !isInView || !ActiveInTree || MenuViewSprite.PageActu != AbsPageHomeSprite.Deck || FicheInfosFruit.HasInfos
            || !MenuViewSprite.IsStepTutoUpgradeCarte())
        {
            HideDoit();
            return;
        }

        if (!modelCarte!.IsUpgradable()) return;

        GestionDoigtTuto.AfficherDoigtTuto(FingerId, this, new(44, 56), scale: 0.85f, delay: 0.2f);
        if (infobulleTuto is null) Add(infobulleTuto = new());
        infobulleTuto.Show(0, -Height / 2 - CardFace.GaugeSpace, pos % perRow);
        PosDoigtTuto = pos;
    }

    /// <summary>Hides the finger if it points at this card.</summary>
    public void HideDoit()
    {
        infobulleTuto?.Hide();
        if (PosInDeck < 0 || PosInDeck != PosDoigtTuto || IsVide || IsChampi) return;

        ResetDoigtTuto();
        GestionDoigtTuto.MasquerDoigtTuto(FingerId);
    }

    // Scrolled out of sight it lets the finger go; back in sight it asks for it again.
    private void UpdateInView()
    {
        var isVisible = PosInDeck >= 0 && !IsCulled && Look.Alpha > 0;
        if (isVisible == isInView) return;

        isInView = isVisible;
        CheckDoitTuto();
    }
}
