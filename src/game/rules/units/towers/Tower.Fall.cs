using Pellomar.Game.Audio;
using Pellomar.Game.Fight;
using Pellomar.Game.Flow;
using Pellomar.Game.Models;
using Pellomar.Game.Session;
using Pellomar.Game.Util;

namespace Pellomar.Game.Units;

// Its fall: a star for the other side, a blast, and the next tower.
public abstract partial class Tower
{
    private int DegatsExplosionFinale;
    private bool cantdietwice;

    /// <summary>The first lesson is setting up its next scene: no card may be played.</summary>
    public static bool IsEnTutoPause { get; set; }

    /// <summary>A tower leaves only by falling.</summary>
    public override void DieNoSynchro() { }

    public override void DieResync() => base.DieNoSynchro();

    protected override void _doFXMort() { }

    protected override void ChangeToDying()
    {
        AI_brain.DoEmoteMortTour(_isLeft, monFruit.cout_nectar);
        DetruisTour();
        if (NumEtoile > 1) ControllerCombat.KillTowers(_isLeft);
    }

    /// <summary>For an animation that ends in its fall.</summary>
    public void GestionMortTour() => DetruisTour();

    private void DetruisTour()
    {
        if (cantdietwice) return;

        cantdietwice = true;
        if (PartieController.IsFirstLesson && _isRight && !IsQueen) Run(CantDieWhileTutoing());
        else DoDetruisTour();

        if (!PartieController.IsSecondLesson || NumEtoile != 1) return;

        ControllerCombat.KillThemAll();
        PartieController.Tuto2_DeuxiemeEtape();
    }

    private void DoDetruisTour()
    {
        SoundManager.CallSound(_IDSon.MortTour);
        if (NumEtoile == 1) MapController.CallEmoteMyrtille(_isLeft, MyrtilleBordure.TowerFell);
        killfruit();
        // Now and then the bot sends an emote about it a little later.
        if (MultiplayerEventsManager.IsGameServer && PartieController.isIA && GameRandom.Between(0, 100) > 92)
            After(GameRandom.Between(1.65f, 3.75f), () => AI_brain.CallEmoteIA(_isLeft));
        Run(Explode());
        Run(SummonNextTower());
    }

    /// <summary>The figure on top stays in the air a moment, and falls.</summary>
    protected virtual void killfruit() => View?.killfruit();

    private IEnumerator<Wait> Explode()
    {
        yield return Wait.For(0.2f);
        View?.Burst();
        yield return Wait.For(0.1f);
        PopStar();
        View?.DisableTour();
        CameraShake.DoShakeCamera(0.7f, 0.07f);
        if (IsQueen) PartieController.ReineMorte = true;
        yield return Run(ControllerCombat.ExploseToutour(_isLeft, DegatsExplosionFinale, FloorFruit));
    }

    private void PopStar()
    {
        GestionStars.AddStarTo(!_isLeft);
        View?.ThrowStar(_isLeft ? PartieController.StarP2 + 2 : 3 - PartieController.StarP1);
        // The sounds are named after the side that wins the star.
        if (!IsQueen && !PartieController.MortSubiteDone)
            SoundManager.CallSound(_isLeft ? _IDSon.PerteTourEnnemy : _IDSon.PerteTourAlly, 0.35f);
    }

    private IEnumerator<Wait> SummonNextTower()
    {
        yield return Wait.For(1);
        MultiplayerEventsManager.SendPopTour(_isLeft, FloorFruit);
        base.ChangeToDying();
    }

    /// <summary>In the first lesson the guide says a word first, and the field is cleared for the next scene.</summary>
    private IEnumerator<Wait> CantDieWhileTutoing()
    {
        var isFirstTower = NumEtoile == 1;
        var isGuideSpeaking = true;
        MyrtilleBordure.CallTexteMyrtille(
            isFirstTower ? Texts.LessonOneTower : Texts.LessonTwoTowers, AvecObjectif: true, () => isGuideSpeaking = false);
        yield return Wait.Until(() => !isGuideSpeaking);
        if (isFirstTower)
        {
            IsEnTutoPause = true;
            PartieController.CantSendort = true;
            TutoPopUp.CantPlacer = true;
            ControllerCombat.KillThemAll();
        }

        DoDetruisTour();
        yield return Wait.For(0.5f);
        ControllerCombat.KillThemAll();
        if (isFirstTower)
        {
            TutoPopUp.CantPlacer = true;
            GestionnaireStacks.ReinitSpecialTuto();
            PartieController.NoHandFor = 2;
            PartieController.InstancierTutoFraiseCarotte();
            PartieController.InstancierMyrtilleParlante();
        }
        else
        {
            PartieController.InstancierDerniereEtape();
            PartieController.GaugeJ1.SecondsPerUnit = 0;
        }
    }
}
