/*
 * Drives two fingers of the tutorial: one on the bar, aimed at the page in posDoigtTuto, and one
 * on the Play button, known by the key doigtDeJouer. MajTuto shows or hides the first according to
 * the current page. GuiderVersLAmelioration aims it at the deck, while CheckDoitTutoInactiveTime
 * aims it at the battle page and handles the Play finger from the time without input.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

// The finger that shows a new player the way.
public sealed partial class MenuViewSprite
{
    private const string doigtDeJouer = "bouton_play_force";
    private static readonly Vector2 surJouer = new Vector2(0.86f, -0.2f) * Theme.UniteMonde;

    /// <summary>
    /// Kept when the target page is reached: the finger is merely hidden then, and comes back if
    /// the player leaves that page.
    /// </summary>
    private int posDoigtTuto = aucune;

    /// <summary>The player has pressed Play: no finger asks for it any more.</summary>
    public bool StopDoigtTutoBoutonPlay { get; set; }

    /// <summary>No match starts before a card has been upgraded.</summary>
    public static bool IsStepTutoUpgradeCarte() =>
        ModelJoueur.partie_gagne == 2 && !ModelPots.PotEnAttente() && ModelFruitsJoueur.GetStepTutoForceUpgrade();

    /// <summary>Points at a page's element of the bar, whenever that page is not the current one.</summary>
    public static void AfficheDoitTuto(int page)
    {
        Instance?.posDoigtTuto = page;
        Instance?.MajTuto();
    }

    public static void MasquerDoigtTuto() => AfficheDoitTuto(aucune);

    private void MajTuto()
    {
        if (posDoigtTuto < 0 || posDoigtTuto == PageActu) HomeNavigation.MasquerDoigtTuto();
        else HomeNavigation.AfficherDoigtTuto(posDoigtTuto);
    }

    private void GuiderVersLAmelioration()
    {
        if (IsStepTutoUpgradeCarte())
        {
            ModelFruitsJoueur.ForceUpgradeTuto = true;
            // The target is withdrawn below only if it is still the deck, so a finger aimed at
            // another page is left alone.
            AfficheDoitTuto(AbsPageHomeSprite.Deck);
        }
        else if (posDoigtTuto == AbsPageHomeSprite.Deck) MasquerDoigtTuto();
    }

    private void CheckDoitTutoInactiveTime()
    {
        var attente = InactivityChecker.InactiveTime;
        var patience = ModelJoueur.TempsAvantMontrerLaSuiteTuto;
        // With a patience of 10 seconds the finger waits 20 while the deck has upgradable cards,
        // and 3 otherwise.
        var seuil = patience * (ModelFruitsJoueur.CartesUpgradableInDeck() > 0 ? 2 : 0.3f);
        var litUneCarte = Liens.FicheDeCarteOuverte?.Invoke() ?? false;
        if (posDoigtTuto == aucune && attente > seuil && !litUneCarte && !GestionDoigtTuto.HasDoigtTuto)
            AfficheDoitTuto(AbsPageHomeSprite.Combat);
        else if (posDoigtTuto == AbsPageHomeSprite.Combat && (attente < seuil || litUneCarte)) MasquerDoigtTuto();

        // The Play finger needs the battle page, more than a fifth of the patience without input
        // (2 seconds out of 10), no waiting pot and no open name sheet. Pressing Play rules it out
        // until StopDoigtTutoBoutonPlay is reset.
        var occupe = page_actu != AbsPageHomeSprite.Combat || attente <= 0.2f * patience || ModelPots.PotEnAttente()
            || Liens.FichePseudoOuverte?.Invoke() == true || StopDoigtTutoBoutonPlay;
        if (occupe) GestionDoigtTuto.MasquerDoigtTuto(doigtDeJouer);
        else if (!GestionDoigtTuto.HasDoigtTuto && PageCombat is IPageCombat combat)
            GestionDoigtTuto.AfficherDoigtTuto(doigtDeJouer, combat.BoutonPlay, surJouer);
    }
}
