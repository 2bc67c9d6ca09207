/*
 * Starts the payment store on the first visit of the shop and deals with its failure.
 * DemarrerLeMagasin subscribes to both outcomes and starts the store; either outcome unsubscribes
 * both listeners. A failure for want of products or of a known game is retried twice unasked,
 * after which the player is asked.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;

namespace Pellomar.Game.Home;

// The store starts at the first visit of the shop.
public sealed partial class MenuViewSprite
{
    private const int essaisEnSilence = 2;

    private bool FirstTimeOnBoutique = true;
    private int NbRetryConnectBoutique;

    /// <summary>
    /// The visit to the offers is recorded on each entry, the store started only on the first.
    /// </summary>
    private void EntrerDansLaBoutique()
    {
        ModelPaiements.ValideConsultationPromo();
        if (!FirstTimeOnBoutique) return;

        FirstTimeOnBoutique = false;
        if (Liens.Magasin is { IsInit: false }) DemarrerLeMagasin(forceReinit: false);
    }

    private void RetryInitBoutique() => DemarrerLeMagasin(forceReinit: true);

    private void DemarrerLeMagasin(bool forceReinit)
    {
        if (IsDestroyed || Liens.Magasin is not { } magasin) return;

        // Subscribed before the start, so an outcome reported during the call is not missed.
        magasin.OnInitFail.AddListener(OnFailInitPayements);
        magasin.OnInitComplete.AddListener(OublierLeMagasin);
        // Offers are forced from the second counted failure on: the first retry runs with a count
        // of 1, the second with 2.
        magasin.InitialiserBoutique(forceReinit, forceGetOffers: NbRetryConnectBoutique > 1);
    }

    private void OublierLeMagasin()
    {
        Liens.Magasin?.OnInitFail.RemoveListener(OnFailInitPayements);
        Liens.Magasin?.OnInitComplete.RemoveListener(OublierLeMagasin);
    }

    private void OnFailInitPayements()
    {
        OublierLeMagasin();
        switch (Liens.Magasin?.initailisationError)
        {
            case PanneDeMagasin.NeVendPas:
                NativeDialogs.AfficheDialog("", Textes.PasDeMagasin, Textes.PauseBouton, forceAffichage: true);
                break;

            // Not inside this event: the listeners removed here go only at its end, and those of a new try would go with them.
            case PanneDeMagasin.SansProduits or PanneDeMagasin.JeuInconnu when ++NbRetryConnectBoutique <= essaisEnSilence:
                After(0, RetryInitBoutique);
                break;

            // Reached from the third failure on, when the count is 3. A retry the player asks for
            // comes back here if it fails too.
            case PanneDeMagasin.SansProduits or PanneDeMagasin.JeuInconnu:
                NativeDialogs.AfficheDialogueOuiNon(
                    "", Textes.MagasinMuet, Textes.ErreurBouton, Textes.PauseBouton, RetryInitBoutique, forceAffichage: true);
                break;
        }
    }
}
