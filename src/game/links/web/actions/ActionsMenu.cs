using Pellomar.Game.Models;
using Pellomar.Game.Util;
using static Pellomar.Game.Models.ModelPrincipal;

namespace Pellomar.Game.Web;

public enum ResultatValidationCombat { OK, ERREUR, PAS_ASSEZ_GEM, ACTION_EN_COURS, PAS_DE_POT_A_OUVRIR }

/// <summary>
/// What the home asks of the server: name, countries, rankings, notifications, the bonus of a match. As in all actions, what can be told
/// here is answered at once, and a request that is dropped or fails never calls its completion.
/// </summary>
public static class ActionsMenu
{
    private const int notificationFreshness = 30;

    /// <summary>Minutes for which a ranking stays fresh: players of the world, of the country, then clans likewise.</summary>
    private static readonly int[] MaxCall = [1, 15, 1, 15];
    private static readonly int[] LastCall = new int[MaxCall.Length];

    /// <summary>When each kind of notification was last fetched.</summary>
    private static readonly int[] LastMajNotifs = new int[3];
    private static Action<bool>? ChangerNomComplete;
    private static Action? RecupPaysComplete;

    public static bool ActionValidationCombatEnCours { get; private set; }

    // What the last validation has brought.
    public static string? validerBonusCombat_status => MatchBonus.Last.Status;
    public static int validerBonusCombat_gemsUsed => MatchBonus.Last.GemsUsed;
    public static int validerBonusCombat_GainBaguette => MatchBonus.Last.WandsGained;
    public static int validerBonusCombat_RecupBaguette => MatchBonus.Last.WandsRecovered;
    public static int validerBonusCombat_PerteBaguette => MatchBonus.Last.WandsLost;
    public static int validerBonusCombat_GainBaguetteTotal => MatchBonus.Last.TotalWands;

    /// <param name="OnComplete">False for a name that is refused, and for a player who may not change theirs any more.</param>
    public static void ChangerNomJoueur(string nouveau_nom, Action<bool>? OnComplete)
    {
        if (ModelJoueur.nom_edite >= PlayerLimits.NameChanges)
        {
            OnComplete?.Invoke(false);
            return;
        }

        ChangerNomComplete = OnComplete;
        ControllerExternalData.SendAction(new PHP_Menu_ChangerNom
        {
            nouveau_nom = nouveau_nom,
            callback_empty = () =>
            {
                Completion.Take(ref ChangerNomComplete)?.Invoke(true);
                WebScreens.Current?.UpdateView();
            },
            callback_fail_status = error =>
            {
                if (error != ServerReply.NameRefused) return false;

                Completion.Take(ref ChangerNomComplete)?.Invoke(false);
                return true;
            },
        });
    }

    public static void GetPays(Action? OnComplete = null)
    {
        if (ModelPays.ListePays.Count > 0 && ModelPays.current_lang == ModelJoueur.Langue
            && ModelPays.current_version == ModelPays.server_version)
        {
            OnComplete?.Invoke();
            return;
        }

        RecupPaysComplete = OnComplete;
        ControllerExternalData.SendAction(new PHP_Menu_GetPays { callback_empty = () => Completion.Take(ref RecupPaysComplete)?.Invoke() });
    }

    public static void GetClassement(int id, Action? OnComplete)
    {
        if (id < 0 || id >= MaxCall.Length) throw new MyException($"[ActionsMenu] GetClassement -> id out of range {id}");
        if (ModelClassement.HasData(id) && GetTempsPasseFrom(LastCall[id]) < MaxCall[id] * 60)
        {
            OnComplete?.Invoke();
            return;
        }

        ControllerExternalData.SendAction(new PHP_Classement { id = id, callback_empty = OnReceived });

        void OnReceived()
        {
            if (ModelClassement.HasData(id)) LastCall[id] = GetTimeStamp();
            OnComplete?.Invoke();
        }
    }

    /// <summary>Fetches one kind of notifications, and marks it as read.</summary>
    /// <param name="id">0 answers of clans, 1 messages of the clan, 2 messages of the game.</param>
    public static void GetNotifs(int id, Action? OnComplete)
    {
        if (id < 0 || id >= LastMajNotifs.Length) throw new MyException($"[ActionsMenu] GetNotifs -> id out of range {id}");

        if (GetTempsPasseFrom(LastMajNotifs[id]) <= notificationFreshness) SetTimeout.Add(MarkRead, GameRandom.Between(0.01f, 0.8f));
        else ControllerExternalData.SendAction(new PHP_Notifs_GetNotifs { id = id, callback_empty = OnReceived });

        // Only the server's answer makes the list fresh: whoever looks again and again for an invitation must get it in the end.
        void OnReceived()
        {
            LastMajNotifs[id] = GetTimeStamp();
            MarkRead();
        }

        void MarkRead()
        {
            ModelNotifsInternes.ValideOuvertureNotifs(id);
            OnComplete?.Invoke();
        }
    }

    /// <param name="achat">True buys the bonus for gems, false declines it.</param>
    public static void ValiderBonusCombat(bool achat, Action<ResultatValidationCombat>? OnComplete)
    {
        if (!BeginValidation(OnComplete)) return;

        if (achat && ModelJoueur.gem < ModelRecompenseEnAttente.validation__cout_gem)
        {
            EndValidation(OnComplete, ResultatValidationCombat.PAS_ASSEZ_GEM);
            return;
        }

        ControllerExternalData.SendAction(new PHP_Menu_ValidationBonusCombat(achat ? 1 : 0)
        {
            callback_empty = () => EndValidation(OnComplete, validerBonusCombat_status switch
            {
                "OK" => ResultatValidationCombat.OK,
                "PAS_ASSEZ_DE_GEM" => ResultatValidationCombat.PAS_ASSEZ_GEM,
                _ => ResultatValidationCombat.ERREUR,
            }),
        });
    }

    /// <summary>Buys the bonus and opens the pot that is growing, for one price.</summary>
    public static void ValiderBonusCombatEtOuverture(Action<ResultatValidationCombat>? OnComplete)
    {
        if (!BeginValidation(OnComplete)) return;

        if (ModelPots.GetEtatPot() is not (EtatPot.UPGRADABLE or EtatPot.EN_COURS))
        {
            EndValidation(OnComplete, ResultatValidationCombat.PAS_DE_POT_A_OUVRIR);
            return;
        }

        if (ModelJoueur.gem < ModelPots.GetCoutGemValidationBonusEtOuverturePot())
        {
            EndValidation(OnComplete, ResultatValidationCombat.PAS_ASSEZ_GEM);
            return;
        }

        From_Pots_Ouverture.pot_en_cours_d_ouverture = ModelPots.pot_magique_type;
        ControllerExternalData.SendAction(new PHP_Menu_ValidationBonusCombat(2)
        {
            callback_empty = () => EndValidation(OnComplete, validerBonusCombat_status switch
            {
                "OK" => ResultatValidationCombat.OK,
                "PAS_ASSEZ_DE_GEM" or "pas_assez_de_gem" => ResultatValidationCombat.PAS_ASSEZ_GEM,
                "pas_de_pot" or "pot_non_ouvrable" => ResultatValidationCombat.PAS_DE_POT_A_OUVRIR,
                _ => ResultatValidationCombat.ERREUR,
            }),
        });
    }

    public static void Reset()
    {
        ChangerNomComplete = null;
        RecupPaysComplete = null;
        ActionValidationCombatEnCours = false;
    }

    internal static void Forget()
    {
        Reset();
        Array.Clear(LastCall);
        Array.Clear(LastMajNotifs);
        MatchBonus.Last = new();
    }

    private static bool BeginValidation(Action<ResultatValidationCombat>? OnComplete)
    {
        if (ActionValidationCombatEnCours)
        {
            OnComplete?.Invoke(ResultatValidationCombat.ACTION_EN_COURS);
            return false;
        }

        ActionValidationCombatEnCours = true;
        MatchBonus.Last = new();
        return true;
    }

    private static void EndValidation(Action<ResultatValidationCombat>? OnComplete, ResultatValidationCombat result)
    {
        ActionValidationCombatEnCours = false;
        OnComplete?.Invoke(result);
    }
}
