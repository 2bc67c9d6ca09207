using Pellomar.Game.Home.Deck;
using Pellomar.Game.Home.Social;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home;

// The finger that shows a new player the way.
public sealed partial class MenuViewSprite
{
    private const string playFingerId = "bouton_play_force";
    private static readonly Vector2 playFingerOffset = new Vector2(0.86f, -0.2f) * Theme.WorldUnit;

    private int posDoigtTuto = none;

    /// <summary>The player has pressed Play: no finger asks for it any more.</summary>
    public bool StopDoigtTutoBoutonPlay { get; set; }

    /// <summary>The lesson waits for a card to be upgraded, and no match starts before that.</summary>
    public static bool IsStepTutoUpgradeCarte() =>
        ModelJoueur.partie_gagne == 2 && !ModelPots.PotEnAttente() && ModelFruitsJoueur.GetStepTutoForceUpgrade();

    /// <summary>Points at a page's element of the bar, whenever that page is not the current one.</summary>
    public static void AfficheDoitTuto(int page)
    {
        Instance?.posDoigtTuto = page;
        Instance?.MajTuto();
    }

    public static void MasquerDoigtTuto() => AfficheDoitTuto(none);

    private void MajTuto()
    {
        if (posDoigtTuto < 0 || posDoigtTuto == PageActu) HomeNavigation.MasquerDoigtTuto();
        else HomeNavigation.AfficherDoigtTuto(posDoigtTuto);
    }

    private void GuideToUpgrade()
    {
        if (IsStepTutoUpgradeCarte())
        {
            ModelFruitsJoueur.ForceUpgradeTuto = true;
            AfficheDoitTuto(AbsPageHomeSprite.Deck);
        }
        else if (posDoigtTuto == AbsPageHomeSprite.Deck) MasquerDoigtTuto();
    }

    private void CheckDoitTutoInactiveTime()
    {
        var idleTime = InactivityChecker.InactiveTime;
        var hintDelay = ModelJoueur.TempsAvantMontrerLaSuiteTuto;
        var threshold = hintDelay * (ModelFruitsJoueur.CartesUpgradableInDeck() > 0 ? 2 : 0.3f);
        var isReadingCard = FicheInfosFruit.HasInfos;
        if (posDoigtTuto == none && idleTime > threshold && !isReadingCard && !GestionDoigtTuto.HasDoigtTuto)
            AfficheDoitTuto(AbsPageHomeSprite.Battle);
        else if (posDoigtTuto == AbsPageHomeSprite.Battle && (idleTime < threshold || isReadingCard)) MasquerDoigtTuto();

        var isBusy = page_actu != AbsPageHomeSprite.Battle || idleTime <= 0.2f * hintDelay || ModelPots.PotEnAttente()
            || GestionFicheChangementPseudo.isOpened || StopDoigtTutoBoutonPlay;
        if (isBusy) GestionDoigtTuto.MasquerDoigtTuto(playFingerId);
        else if (!GestionDoigtTuto.HasDoigtTuto)
            GestionDoigtTuto.AfficherDoigtTuto(playFingerId, PageCombat.BoutonPlay, playFingerOffset);
    }
}
