using Pellomar.Game.Params;

namespace Pellomar.Game.Models;

/// <summary>The timed pot's slot: empty, waiting (with or without the chance to speed it up), or ready.</summary>
public enum EtatPot { COMMANDABLE, UPGRADABLE, EN_COURS, OUVRABLE }

/// <summary>The pots that wait at home. Times are unix seconds.</summary>
public static class ModelPots
{
    /// <summary>When the free pot can next be opened.</summary>
    public static int pot_gratuit { get; private set; }
    public static int pot_etoile_nb_etoile { get; private set; }
    public static int pot_etoile_heure_next { get; private set; }

    public static TypePot pot_magique_type { get; private set; }
    public static int pot_magique_echeance { get; private set; }
    public static int pot_magique_echeance_avant_upgrade { get; private set; }
    public static int pot_magique_clicks { get; private set; }

    /// <summary>What the next order brings.</summary>
    public static TypePot pot_magique_type_next { get; private set; }

    /// <summary>Magic points that the next speed-up costs.</summary>
    public static int cout_next_clic { get; private set; }

    /// <summary>The percentage of the remaining time that the next speed-up keeps.</summary>
    public static int reduction_next_clic { get; private set; }

    /// <summary>Gems saved when the match bonus is validated and the pot opened together.</summary>
    public static int reduc_ouverture_et_bonus { get; private set; }

    /// <summary>A block without the timed pot empties its slot.</summary>
    public static void FromPHP_data_pot(JsonMap? data_pot)
    {
        if (data_pot is null) return;
        pot_gratuit = data_pot.GetInt("pot_bonus", pot_gratuit);
        pot_etoile_nb_etoile = data_pot.GetInt(pot_etoile_nb_etoile, "pot_etoile", "etoile");
        pot_etoile_heure_next = data_pot.GetInt(pot_etoile_heure_next, "pot_etoile", "heure_next");
        pot_magique_type = (TypePot)data_pot.GetInt("pot_magique_type");
        pot_magique_echeance = data_pot.GetInt("pot_magique_echeance");
        pot_magique_clicks = data_pot.GetInt("pot_magique_clicks");
        pot_magique_type_next = (TypePot)data_pot.GetInt("pot_magique_type_next");
        cout_next_clic = data_pot.GetInt("cout_next");
        reduction_next_clic = data_pot.GetInt("reduc_next");
        reduc_ouverture_et_bonus = data_pot.GetInt("reduc_ouverture_et_bonus");
    }

    public static EtatPot GetEtatPot() =>
        pot_magique_type <= TypePot.NONE ? EtatPot.COMMANDABLE
        : GetTempsRestantOuverture() <= 0 ? EtatPot.OUVRABLE
        : cout_next_clic <= 0 || pot_magique_type <= TypePot.FREE_POT ? EtatPot.EN_COURS
        : EtatPot.UPGRADABLE;

    public static bool PotEnAttente() =>
        ModelJoueur.pot_recolte == 0 || (pot_magique_type > TypePot.NONE && pot_magique_echeance > 0 && pot_magique_clicks > 0);

    public static bool PotGratuitOuvrable() => pot_magique_type == TypePot.FREE_POT && GetEtatPot() == EtatPot.OUVRABLE;

    /// <summary>The first matches show no timed pot before the free one has come.</summary>
    public static bool MustHidePot() =>
        ModelJoueur.partie_gagne <= 10 && pot_magique_type != TypePot.FREE_POT && pot_magique_type_next == TypePot.FREE_POT;

    public static int GetCoutGem() => pot_magique_echeance == 0 ? 0 : ParamsJeu.GetPrixDeblocagePot(GetTempsRestantOuverture());

    public static int GetCoutGemVIP() => Prices.GetVipPrice(GetCoutGem());

    public static int GetCoutGemOuverturePot() => ModelJoueur.IsVIP ? GetCoutGemVIP() : GetCoutGem();

    public static int GetCoutGemValidationBonusEtOuverturePot() =>
        Prices.GetPotAndBonusPrice(GetCoutGemOuverturePot(), ModelRecompenseEnAttente.validation__cout_gem, reduc_ouverture_et_bonus);

    public static int GetTempsTotalOuverture() =>
        pot_magique_type == TypePot.NONE ? 0 : ParamsJeu.GetTempsOuverturePot((int)pot_magique_type);

    public static int GetTempsRestantOuverture() => GetTimeLeft(pot_magique_echeance);

    public static int GetTempsRestantOuvertureAvantUpgrade() => GetTimeLeft(pot_magique_echeance_avant_upgrade);

    /// <summary>Speeds the pot up here, before the server is asked: its answer replaces these values.</summary>
    public static bool PrepareUpgradePot()
    {
        if (GetEtatPot() != EtatPot.UPGRADABLE || ModelJoueur.magic_point < cout_next_clic) return false;

        var remaining = Prices.GetTimeLeftAfterSpeedUp(GetTempsRestantOuverture(), reduction_next_clic);
        pot_magique_echeance_avant_upgrade = pot_magique_echeance;
        pot_magique_echeance = ModelPrincipal.GetTimeStamp() + remaining;
        pot_magique_clicks++;
        ModelJoueur.magic_point -= cout_next_clic;
        return true;
    }

    public static void Forget()
    {
        pot_gratuit = pot_etoile_nb_etoile = pot_etoile_heure_next = pot_magique_echeance_avant_upgrade = 0;
        FromPHP_data_pot([]);
    }

    private static int GetTimeLeft(int deadline) => deadline == 0 ? 0 : ModelPrincipal.GetTempsRestantTo(deadline);
}
