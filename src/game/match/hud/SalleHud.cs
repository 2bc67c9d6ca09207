using Pellomar.Game.Match.Flow;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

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
        ViewManager.Parties = this;

        EvenementsDePartie.Preparee += () => MyClickRaycaster.EnabledHomeCombat = true;
        EvenementsDePartie.Commencee += Commencer;
        EvenementsDePartie.EtoileGagnee += PartieView.AfficheResultat;
        EvenementsDePartie.EmoteEnvoyee += (joueur, emote) => Emoji_gestion.AppelEmote(joueur, emote);
        EvenementsDePartie.Finie += GestionTransition.LancementFinDePartie;
        EvenementsDePartie.Reglee += LancementPartieClient.PartieTerminee;
        EvenementsDePartie.Abandonnee += LancementPartieClient.FinPartieEntrainement;
    }

    bool ILanceurDeParties.EnLancement => LancementPartieClient.PartieEnCours > 0;

    void ILanceurDeParties.AfficheJeuOffline() => LancementPartieClient.AfficheJeuOffline();

    private static void Commencer(bool enRetard)
    {
        GestionTransition.LancementCombat(enRetard);
        if (enRetard) PartieView.PopStackStartPartie();
        else PartieView.StartPartiePlayFX();
    }
}
