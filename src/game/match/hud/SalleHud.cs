using Pellomar.Game.Match.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Match.Hud;

public sealed class SalleHud : Salle, ILanceurDeParties
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.MatchTransitions, GestionTransition.Reinit),
        (EtapeReset.MatchLauncher, LancementPartieClient.Reset),
    ];

    public override void Enregistrer() => SceneDeMatch.Enregistrer();

    public override void Brancher()
    {
        Lanceur.Actuel = this;

        EvenementsDePartie.Preparee += () => MyClickRaycaster.EnabledHomeCombat = true;
        EvenementsDePartie.Commencee += Commencer;
        EvenementsDePartie.EtoileGagnee += AffichageResultat.AfficheResultat;
        EvenementsDePartie.NectarProduit += PartieView.DoGlowPampi;
        EvenementsDePartie.EmoteEnvoyee += (joueur, emote) => Emoji_gestion.AppelEmote(joueur, emote);
        EvenementsDePartie.Finie += GestionTransition.LancementFinDePartie;
        EvenementsDePartie.Reglee += LancementPartieClient.PartieTerminee;
        EvenementsDePartie.Abandonnee += LancementPartieClient.FinPartieEntrainement;
    }

    int ILanceurDeParties.PartieEnCours => LancementPartieClient.PartieEnCours;

    bool ILanceurDeParties.IsPartieOK => LancementPartieClient.IsPartieOK;

    ModelInfoDuel? ILanceurDeParties.partie_en_attente_ami => null;

    int ILanceurDeParties.id_chat_event_duel_club => -1;

    void ILanceurDeParties.AfficheJeuOffline() => LancementPartieClient.AfficheJeuOffline();

    private static void Commencer(bool enRetard)
    {
        GestionTransition.LancementCombat(enRetard);
        if (enRetard) PartieView.PopStackStartPartie();
        else PartieView.StartPartiePlayFX();
    }
}
