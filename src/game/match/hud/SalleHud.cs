/*
 * Links the match to its HUD by hanging display code on the match events in Brancher, which must
 * run once, since a second call would subscribe the handlers again and make them run twice.
 */
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Ui;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Hud;

public sealed class SalleHud : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset =>
    [
        (EtapeReset.MatchTransitions, GestionTransition.Reinit),
    ];

    public override Action[] ChangementDeScene => [GestionTransition.RefreshTextes];

    public override void Enregistrer() => SceneDeMatch.Enregistrer();

    public override void Brancher()
    {
        EvenementsDePartie.Preparee += () => MyClickRaycaster.EnabledHomeCombat = true;
        EvenementsDePartie.Commencee += Commencer;
        EvenementsDePartie.EtoileGagnee += AffichageResultat.AfficheResultat;
        EvenementsDePartie.NectarProduit += PartieView.DoGlowPampi;
        EvenementsDePartie.EmoteEnvoyee += (joueur, emote) => Emoji_gestion.AppelEmote(joueur, emote);
        EvenementsDePartie.Finie += GestionTransition.LancementFinDePartie;
    }

    /// <summary>
    /// Late joiners get their cards without the countdown during which StartPartiePlayFX holds play
    /// back through PartieController.Rounding.
    /// </summary>
    private static void Commencer(bool enRetard)
    {
        GestionTransition.LancementCombat(enRetard);
        if (enRetard) PartieView.PopStackStartPartie();
        else PartieView.StartPartiePlayFX();
    }
}
