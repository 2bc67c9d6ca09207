using Pellomar.Game.Models;

using Request = Pellomar.Game.Web.PHP_Menu_ActionPot.ActionPot;

namespace Pellomar.Game.Web;

public enum ResultatActionPot
{
    ok,
    action_en_cours,
    pas_assez_de_magic_point,
    pas_assez_de_gem,
    upgrade_max,

    /// <summary>The pot was not in the state that the screen showed.</summary>
    error_ignore,
    error,

    /// <summary>The pot is open: what it brought can be shown.</summary>
    ouvre,

    /// <summary>The slot may begin to move; the outcome follows.</summary>
    pre_ok,
}

/// <summary>The magic pot: ordered and sped up with wands, opened when its time is up or sooner for gems. One action at a time.</summary>
public static class ActionsPots
{
    /// <summary>The completion of the action on its way.</summary>
    public static Action<ResultatActionPot>? ActionEnCours { get; private set; }

    public static bool IsOuverture { get; private set; }

    /// <summary>Does what the pot's state calls for.</summary>
    /// <param name="after">May be called twice: first with <see cref="ResultatActionPot.pre_ok"/>.</param>
    public static void ActionPot(Action<ResultatActionPot> after, bool UseGems = false)
    {
        Action<Action<ResultatActionPot>> step = ModelPots.GetEtatPot() switch
        {
            _ when ActionEnCours is not null => next => next(ResultatActionPot.action_en_cours),
            EtatPot.OUVRABLE => OuvrirPot,
            EtatPot.COMMANDABLE => CommanderPot,
            _ when UseGems => AcheterPot,
            EtatPot.UPGRADABLE => UpgradePot,
            _ => next => next(ResultatActionPot.upgrade_max),
        };
        step(after);
    }

    public static void CommanderPot(Action<ResultatActionPot> after)
    {
        if (ModelJoueur.magic_point < ModelPots.cout_next_clic) after(ResultatActionPot.pas_assez_de_magic_point);
        else Send(Request.COMMANDER, after);
    }

    public static void OuvrirPot(Action<ResultatActionPot> after) => Send(Request.OUVRIR, after);

    public static void AcheterPot(Action<ResultatActionPot> after)
    {
        if (ModelJoueur.gem < ModelPots.GetCoutGemOuverturePot()) after(ResultatActionPot.pas_assez_de_gem);
        else Send(Request.ACHETER, after);
    }

    public static void UpgradePot(Action<ResultatActionPot> after)
    {
        if (ModelJoueur.magic_point < ModelPots.cout_next_clic)
        {
            after(ResultatActionPot.pas_assez_de_magic_point);
            return;
        }

        if (ModelPots.PrepareUpgradePot()) after(ResultatActionPot.pre_ok);
        Send(Request.UPGRADE, after);
    }

    public static void ResetStatics()
    {
        ActionEnCours = null;
        IsOuverture = false;
    }

    private static void Send(Request request, Action<ResultatActionPot> after)
    {
        IsOuverture = request is Request.OUVRIR or Request.ACHETER;
        if (IsOuverture) From_Pots_Ouverture.pot_en_cours_d_ouverture = ModelPots.pot_magique_type;
        ActionEnCours = after;
        ControllerExternalData.SendAction(new PHP_Menu_ActionPot { action = request, callback_empty = () => OnReply(request) });
    }

    private static void OnReply(Request request)
    {
        if (request == Request.COMMANDER) ActionEnCours?.Invoke(ResultatActionPot.pre_ok);
        if (ActionEnCours is not { } after) return;

        var result = FromServicesMenu.status_action_pot switch
        {
            "OK" => IsOuverture ? ResultatActionPot.ouvre : ResultatActionPot.ok,
            "pas_assez_de_magic_point" => ResultatActionPot.pas_assez_de_magic_point,
            "pas_assez_de_gem" => ResultatActionPot.pas_assez_de_gem,
            "pot_upgrade_max" => ResultatActionPot.upgrade_max,
            "pas_de_pot" or "pot_non_commandable" or "pot_non_ouvrable" => ResultatActionPot.error_ignore,
            _ => ResultatActionPot.error,
        };
        ActionEnCours = null;
        IsOuverture = false;
        after(result);
    }
}
