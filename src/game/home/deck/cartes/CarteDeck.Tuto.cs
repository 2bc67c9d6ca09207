namespace Pellomar.Game.Home.Deck;

// The finger that leads a new player to a first upgrade.
public sealed partial class CarteDeck
{
    internal const string Doigt = "carte_deck";

    private const int parRang = Rangement.ParRang;

    private InfobulleTutoUpgradeCarte? infobulleTuto;
    private bool enVue;

    /// <summary>The place of the deck that has the finger; -1 for none.</summary>
    public static int PosDoigtTuto { get; private set; } = -1;

    /// <summary>The next card to drop into the deck has the first one that can grow opened.</summary>
    public static bool MustSelectFisrstCarteUpgradableInDeck { get; set; }

    public static void ResetStatic()
    {
        MustSelectFisrstCarteUpgradableInDeck = false;
        ResetDoigtTuto();
    }

    public static void ResetDoigtTuto() => PosDoigtTuto = -1;

    /// <summary>Takes the finger if it can grow, and no card further to the left has it.</summary>
    public void CheckDoitTuto()
    {
        if (PosInDeck < 0 || IsVide || IsChampi) return;

        var (pos, tenant) = (PosInDeck, PosDoigtTuto);
        var choisie = HomeDeckSprite.carte_select_actu is not null;
        if (choisie) infobulleTuto?.Hide();

        var peut = tenant < 0 || pos == tenant || ((pos < tenant || tenant >= parRang - 1) && pos % parRang <= tenant % parRang);
        if (choisie || !peut || !enVue || !ActiveInTree || MenuViewSprite.PageActu != AbsPageHomeSprite.Deck || FicheInfosFruit.HasInfos
            || !MenuViewSprite.IsStepTutoUpgradeCarte())
        {
            HideDoit();
            return;
        }

        if (!modelCarte!.IsUpgradable()) return;

        GestionDoigtTuto.AfficherDoigtTuto(Doigt, this, new(44, 56), scale: 0.85f, delay: 0.2f);
        if (infobulleTuto is null) Add(infobulleTuto = new());
        infobulleTuto.Show(0, -Height / 2 - FaceDeCarte.PlaceDeLaJauge, pos % parRang);
        PosDoigtTuto = pos;
    }

    /// <summary>Gives the finger up, if it has it.</summary>
    public void HideDoit()
    {
        infobulleTuto?.Hide();
        if (PosInDeck < 0 || PosInDeck != PosDoigtTuto || IsVide || IsChampi) return;

        ResetDoigtTuto();
        GestionDoigtTuto.MasquerDoigtTuto(Doigt);
    }

    // Scrolled out of sight it lets the finger go; back in sight it asks for it again.
    private void Guetter()
    {
        var vue = PosInDeck >= 0 && !IsCulled && Look.Alpha > 0;
        if (vue == enVue) return;

        enVue = vue;
        CheckDoitTuto();
    }
}
