using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Web;

/// <summary>What the rooms below the match launcher may ask of it.</summary>
public interface ILanceurDeParties
{
    /// <summary>When the match on its way was launched, in unix seconds of the device; -1 when there is none.</summary>
    int PartieEnCours { get; }

    /// <summary>The clock of the match runs.</summary>
    bool IsPartieOK { get; }

    ModelInfoDuel? partie_en_attente_ami { get; }
    int id_chat_event_duel_club { get; }

    void AfficheJeuOnline();

    void AfficheJeuOffline();

    void AfficheJeuTuto(int etapeTuto, int dureePartie);

    void LanceDuel(ModelInfoDuel infoDuel, int id_chat_event);

    /// <summary>The other player will not come. Nothing happens unless a duel still waits for them.</summary>
    void RenoncerAuDuel();

    /// <summary>The search for a match for cups has found none that is free: the player waits at home for the next.</summary>
    void AttendreUnePartie();

    void RejoindrePartieEnCours(bool auto, bool force);

    /// <summary>Drops any launch, reads the archive in <see cref="FromGestionPartie.replay"/> and shows it. A damaged one throws.</summary>
    void LancerReplay(ModelInfoDuel infoDuel, int no_joueur, Action<bool> OnComplete);
}

public static class Lanceur
{
    /// <summary>Seconds that sudden death and the way in may add to a match.</summary>
    private const int prolongation = 70;

    /// <summary>Null in a program without screens.</summary>
    public static ILanceurDeParties? Actuel { get; set; }

    /// <summary>A match is on its way or running: its shutters cover the change of scenes.</summary>
    public static bool EnLancement => Actuel is { PartieEnCours: > 0 };

    public static bool HasPartieEnCours =>
        Actuel is { IsPartieOK: true }
            && ModelPrincipal.GetTimeStampDevice() - Actuel.PartieEnCours <= ParamsPartie.DureePartie + prolongation;
}
