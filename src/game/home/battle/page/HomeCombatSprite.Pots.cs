/*
 * Takes a bonus pot from the click to the refreshed page. OuvrePotGratuit and OuvrePotEtoile
 * refuse with a message or call Demander, which locks the pots, prepares the opening and sends the
 * request. The reply reaches ActionPotTerminee_OuvrePot, which unlocks, then plays, cancels or
 * resets according to ResultatOuvrePot. AnimationOuverturePotComplete closes a played opening: it
 * runs the stored callback and refreshes the page.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.FromServicesMenu;

namespace Pellomar.Game.Home.Battle;

// The free pot, the star pot, and the reply to every opening.
public sealed partial class HomeCombatSprite
{
    /// <summary>
    /// Kept from the reply until the end of the animation; the overload without argument stores
    /// null.
    /// </summary>
    private Action? callback;

    /// <summary>A bonus pot has been asked for, and the reply is awaited.</summary>
    public static bool BlockClickOnPot { get; private set; }

    /// <summary>
    /// A missing page counts as busy, so callers stop here and Demander can rely on having one.
    /// </summary>
    private static bool PotOccupe => instance is null || BlockClickOnPot || AnimationOuverturePot.EnCours;

    public static void OuvrePotGratuit()
    {
        if (PotOccupe) return;

        if (PotsBonus.GratuitPret) Demander(TypePot.FREE_POT, new PHP_Menu_ActionPotGratuit());
        else Refuser(Textes.PotPousseEncore.Avec("reste", PotsBonus.Duree(PotsBonus.ResteGratuit)));
    }

    public static void OuvrePotEtoile()
    {
        if (PotOccupe) return;

        // The delay is tested before the stars: a player short of both is told the time left, not
        // the missing stars.
        if (PotsBonus.ResteEtoile > 0) Refuser(Textes.ProchainPotDans.Avec("reste", $"<br>{PotsBonus.Duree(PotsBonus.ResteEtoile)}"));
        else if (PotsBonus.EtoilesReunies) Demander(TypePot.STARY_POT, new PHP_Menu_ActionPotEtoile());
        else Refuser(Textes.EtoilesManquantes);
    }

    public static void ActionPotTerminee_OuvrePot() => ActionPotTerminee_OuvrePot(null);

    /// <summary>Plays the prepared opening whose reply has just come, or deals with its refusal.</summary>
    /// <param name="callback">Called once, when the opening has been played to its end.</param>
    public static void ActionPotTerminee_OuvrePot(Action? callback)
    {
        if (instance is not { } page) return;

        page.callback = callback;
        // Unlocks before looking at the result, so that a refusal does not leave the overlay up.
        Debloquer();
        switch (ResultatOuvrePot)
        {
            case ResultatOuverturePot.OK:
                ToutRafraichir();
                MenuViewSprite.AnimeOuverturePot.StartAnime(AnimationOuverturePotComplete);
                break;
            case ResultatOuverturePot.pas_assez_de_gem:
                EnvoyerAuxGemmes();
                // Demander had already prepared the opening; no StartAnime will follow, so it has
                // to be cancelled.
                MenuViewSprite.AnimeOuverturePot.AnnulerOuverture();
                break;
            // Any other result is treated as an error and resets the game with the code given by
            // Erreur.
            case var refus:
                ComportementErreurs.ResetGameFromError($"ActionPotTerminee_OuvrePot ouverture pot impossible : {refus}", Erreur(refus));
                break;
        }
    }

    public static void AnimationOuverturePotComplete()
    {
        if (instance is not { } page) return;

        var suite = page.callback;
        // Cleared before it is invoked, so that a callback which starts another opening can store
        // its own without losing it here.
        page.callback = null;
        BlockClickOnPot = false;
        // Comes before the refresh, so that the page shows what the callback changed.
        suite?.Invoke();
        ToutRafraichir();
        MenuViewSprite.ForceMajCartes();
    }

    /// <summary>For the reply to an order that does not come from the magic pot's slot.</summary>
    public static void ActionPotTerminee_UpdateView()
    {
        Debloquer();
        if (ResultatCommandePot != ResultatCommanderPot.pot_non_commandable) ToutRafraichir();
        else
            ComportementErreurs.ResetGameFromError(
                "ActionPotTerminee_UpdateView commander pot impossible : pot_non_commandable", ListeErreurs.POT_NON_COMMANDABLE);
    }

    /// <summary>For a reply that cannot be a refusal.</summary>
    public static void ActionPotTerminee_AffichePopup()
    {
        ToutRafraichir();
        Debloquer();
    }

    internal static void EnvoyerAuxGemmes()
    {
        HomeHeader.OpenBoutiqueGems();
        AffichageInfos.AfficheMessage(Textes.PasAssezDeGemmes);
    }

    /// <summary>
    /// Results without a code of their own fall back on POT_NON_OUVRABLE.
    /// </summary>
    private static int Erreur(ResultatOuverturePot refus) => refus switch
    {
        ResultatOuverturePot.pas_de_pot => ListeErreurs.PAS_DE_POT,
        ResultatOuverturePot.pot_commandable => ListeErreurs.POT_COMMANDABLE,
        ResultatOuverturePot.status_pot_inconnu => ListeErreurs.STATUS_POT_INCONNU,
        _ => ListeErreurs.POT_NON_OUVRABLE,
    };

    private static void Refuser(string raison) => AffichageInfos.AfficheMessage(raison, couleur: Palette.Alerte);

    private static void Demander(TypePot type, PHP_Base demande)
    {
        // Locks before anything else, so a second click is stopped by PotOccupe. The type is
        // written after Reset, which therefore cannot undo it, and before Prepare.
        BlockClickOnPot = true;
        ScreenLoader.ShowOverlay();
        From_Pots_Ouverture.Reset();
        From_Pots_Ouverture.pot_en_cours_d_ouverture = type;
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
        // Captures the page that asks: read in the callback, instance could be a newer page.
        var page = instance;
        demande.callback_empty = () =>
        {
            // Another home has nothing prepared for that pot.
            if (page.IsAlive()) ActionPotTerminee_OuvrePot();
        };
        ControllerExternalData.SendAction(demande);
    }

    private static void Debloquer()
    {
        BlockClickOnPot = false;
        ScreenLoader.HideOverlay();
    }

    private static void ToutRafraichir()
    {
        // Runs even without a page; the line after it is then skipped.
        GameController.UpdateView();
        instance?.UpdatePage(changed: true);
    }
}
