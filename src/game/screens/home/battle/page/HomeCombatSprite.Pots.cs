/*
 * Opens the free pot and the star pot, and handles the server's reply to pot openings and orders.
 * An opener first checks that nothing is under way, then RequestPot blocks further clicks,
 * prepares the animation and sends the request. The reply reaches ActionPotTerminee_OuvrePot,
 * which lifts the block and plays the prepared animation, cancels it or resets the game.
 * AnimationOuverturePotComplete ends the path. BlockClickOnPot is static and so outlives the page,
 * while the callback belongs to one page.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;
using static Pellomar.Game.Models.FromServicesMenu;

namespace Pellomar.Game.Home.Battle;

// The free pot, the star pot, and the reply to every opening.
public sealed partial class HomeCombatSprite
{
    /// <summary>
    /// Held from the reply until the animation ends. Each reply overwrites it, even with null, so
    /// an action left by an unfinished opening cannot run after a later one.
    /// </summary>
    private Action? callback;

    /// <summary>A bonus pot has been asked for, and the reply is awaited.</summary>
    public static bool BlockClickOnPot { get; private set; }

    /// <summary>
    /// The block is lifted as soon as the reply comes, so the animation has to be tested separately
    /// to cover the time until it ends.
    /// </summary>
    private static bool IsPotBusy => instance is null || BlockClickOnPot || AnimationOuverturePot.IsInProgress;

    public static void OuvrePotGratuit()
    {
        if (IsPotBusy) return;

        if (BonusPots.IsFreePotReady) RequestPot(TypePot.FREE_POT, new PHP_Menu_ActionPotGratuit());
        else ShowRefusal(Texts.PotStillGrowing.With("reste", BonusPots.Duration(BonusPots.SecondsToFreePot)));
    }

    public static void OuvrePotEtoile()
    {
        if (IsPotBusy) return;

        var wait = BonusPots.SecondsToStarPot;
        // The wait is tested before the stars: with 90 seconds left and too few stars, the player
        // is told only of the time. A wait of exactly 0 already allows the opening.
        if (wait > 0) ShowRefusal(Texts.NextPotIn.With("reste", $"<br>{BonusPots.Duration(wait)}"));
        else if (BonusPots.HasEnoughStars) RequestPot(TypePot.STARY_POT, new PHP_Menu_ActionPotEtoile());
        else ShowRefusal(Texts.MissingStars);
    }

    public static void ActionPotTerminee_OuvrePot() => ActionPotTerminee_OuvrePot(null);

    /// <summary>Plays the prepared opening whose reply has just come, or deals with its refusal.</summary>
    /// <param name="callback">Called once, when the opening has been played to its end.</param>
    public static void ActionPotTerminee_OuvrePot(Action? callback)
    {
        if (instance is not { } page) return;

        page.callback = callback;
        // Done before the switch, so that a refusal frees the clicks and the overlay as well as a
        // success.
        Unblock();
        switch (ResultatOuvrePot)
        {
            case ResultatOuverturePot.OK:
                RefreshAll();
                MenuViewSprite.AnimeOuverturePot.StartAnime(AnimationOuverturePotComplete);
                break;
            case ResultatOuverturePot.pas_assez_de_gem:
                GoToGems();
                MenuViewSprite.AnimeOuverturePot.AnnulerOuverture();
                break;
            case var refusal:
                ComportementErreurs.ResetGameFromError($"ActionPotTerminee_OuvrePot ouverture pot impossible : {refusal}", GetErrorCode(refusal));
                break;
        }
    }

    public static void AnimationOuverturePotComplete()
    {
        if (instance is not { } page) return;

        // The callback runs before the refresh, so whatever it changes is already there when the
        // page is redrawn.
        BlockClickOnPot = false;
        Completion.Take(ref page.callback)?.Invoke();
        RefreshAll();
        MenuViewSprite.ForceMajCartes();
    }

    /// <summary>For the reply to an order that does not come from the magic pot's slot.</summary>
    public static void ActionPotTerminee_UpdateView()
    {
        Unblock();
        if (ResultatCommandePot != ResultatCommanderPot.pot_non_commandable) RefreshAll();
        else
            ComportementErreurs.ResetGameFromError(
                "ActionPotTerminee_UpdateView commander pot impossible : pot_non_commandable", ListeErreurs.POT_NOT_ORDERABLE);
    }

    /// <summary>For a reply that cannot be a refusal.</summary>
    public static void ActionPotTerminee_AffichePopup()
    {
        RefreshAll();
        Unblock();
    }

    internal static void GoToGems()
    {
        HomeHeader.OpenBoutiqueGems();
        AffichageInfos.AfficheMessage(Texts.NotEnoughGems);
    }

    /// <summary>
    /// Missing gems never get here, as the caller deals with them first. Any result not listed
    /// takes the general code.
    /// </summary>
    private static int GetErrorCode(ResultatOuverturePot refusal) => refusal switch
    {
        ResultatOuverturePot.pas_de_pot => ListeErreurs.NO_POT,
        ResultatOuverturePot.pot_commandable => ListeErreurs.POT_ORDERABLE,
        ResultatOuverturePot.status_pot_inconnu => ListeErreurs.UNKNOWN_POT_STATUS,
        _ => ListeErreurs.POT_NOT_OPENABLE,
    };

    private static void ShowRefusal(string reason) => AffichageInfos.AfficheMessage(reason, couleur: Palette.Alert);

    private static void RequestPot(TypePot type, PHP_Base request)
    {
        BlockClickOnPot = true;
        ScreenLoader.ShowOverlay();
        // The type is written after the reset, which could otherwise wipe it.
        From_Pots_Ouverture.Reset();
        From_Pots_Ouverture.pot_en_cours_d_ouverture = type;
        MenuViewSprite.AnimeOuverturePot.Prepare(autoHide: true);
        // Captured when the request leaves: reading instance in the reply would give whichever
        // page is current by then.
        var page = instance;
        request.callback_empty = () =>
        {
            // Another home has nothing prepared for that pot.
            if (page.IsAlive()) ActionPotTerminee_OuvrePot();
        };
        ControllerExternalData.SendAction(request);
    }

    private static void Unblock()
    {
        BlockClickOnPot = false;
        ScreenLoader.HideOverlay();
    }

    private static void RefreshAll()
    {
        GameController.UpdateView();
        instance?.UpdatePage(changed: true);
    }
}
