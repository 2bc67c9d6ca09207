/*
 * Ties the match's events to the views that show them, and gives the game its hooks for reset,
 * scene change and registration. Wire must run only once, since each += adds its handler again.
 */
using Pellomar.Game.Flow;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Hud;

public sealed class HudModule : GameModule
{
    public override (ResetStep Step, Action Act)[] Reset =>
    [
        (ResetStep.MatchTransitions, GestionTransition.Reinit),
    ];

    public override Action[] SceneChange => [GestionTransition.RefreshTextes];

    public override void Register() => MatchScene.Register();

    public override void Wire()
    {
        MatchEvents.Prepared += () => MyClickRaycaster.EnabledHomeCombat = true;
        MatchEvents.Started += Start;
        MatchEvents.StarWon += AffichageResultat.AfficheResultat;
        MatchEvents.NectarProduced += PartieView.DoGlowPampi;
        MatchEvents.EmoteSent += (isMine, emote) => Emoji_gestion.AppelEmote(isMine, emote);
        MatchEvents.Finished += GestionTransition.LancementFinDePartie;
    }

    /// <summary>
    /// The transition is launched in both cases; isLate then picks PopStackStartPartie in place of
    /// StartPartiePlayFX.
    /// </summary>
    private static void Start(bool isLate)
    {
        GestionTransition.LancementCombat(isLate);
        if (isLate) PartieView.PopStackStartPartie();
        else PartieView.StartPartiePlayFX();
    }
}
