/*
 * Drives four summoned units through shared hooks: Init places them or starts their sound, and
 * Move advances them. All but the bomber pass a box to Rencontrer from Move and answer for a unit
 * in Rencontre. Shots go through LanceProjectile, with the effect itself in DoLanceProjectile,
 * except for the plane, which calls Hit directly. Ovni and Zeus can end by creating a successor on
 * the other floor, so an unfinished job is carried on by a new object.
 */
using System.Numerics;
using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>Sweeps a stretch of the lane with its guns; towers take their share.</summary>
public sealed class Avion : Abs_Invocations
{
    /// <summary>How far ahead of it the shots land.</summary>
    public float Devant { get; init; }
    public required Func<float> SurTours { get; init; }
    public _IDSon Moteur { get; init; }

    protected override void Init()
    {
        base.Init();
        SoundManager.CallSound(Moteur, 0.6f);
    }

    protected override void Move()
    {
        base.Move();
        var impact = Owner.X + Sens * Devant;
        // Zone is a full width in hundredths, so 300 lets the guns fire while the impact is within
        // 1.5 units of Centre.
        var tire = Math.Abs(impact - Centre) <= Zone / 200f;
        Vue?.Tirer(tire);
        if (tire) Rencontrer(new(impact, Owner.WorldPosition.Y - 3), new(0.6f, 4));
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        ia.Hit(ia.IsTower ? (int)(Puissance * SurTours()) : Puissance, -1, -1, -1, -1);
        return true;
    }

    private VueEngin? Vue => Owner.Get<VueEngin>();
}

/// <summary>Drops one bomb.</summary>
public sealed class Bombardier : Abs_Invocations
{
    private bool Shot;

    protected override void Init()
    {
        base.Init();
        SoundManager.CallSound(_IDSon.MoteurBombardier, 0.5f);
    }

    protected override void Move()
    {
        base.Move();
        // Centre is turned by Sens to match the direction of flight: with Centre 4 and Sens 1, the
        // bomb goes once Avance reaches 2.5.
        if (Shot || Avance < Centre * Sens - 1.5f) return;

        Shot = true;
        LanceProjectile(null);
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        Owner.Get<VueEngin>()?.Tirer(true);
        Run(Tomber());
    }

    private IEnumerator<Wait> Tomber()
    {
        yield return Wait.For(0.6f);
        SoundManager.CallSound(_IDSon.ExplosionCactus);
        // The blast is centred on Centre, not on the bomber, which may have flown on during the
        // 0.6 seconds.
        ZoneDeDegat.Exploser(side, Floor, MapController.getParent(Floor).WorldPosition + new Vector2(Centre, 0), Zone / 2f, Puissance, -1, ControllerCombat.PourcentTour_Bombardier);
    }
}

/// <summary>Takes the first enemy it meets away. Over its own floor without a catch, it tries the other one.</summary>
public sealed class Ovni : Abs_Invocations
{
    private bool _shot;

    protected override void Init() => Placer(-Sens * (Abs_IA.TailleMap / 2 + (EstSuite ? 4.8f : 6.8f)), 5.08f);

    protected override void Move()
    {
        base.Move();
        if (!_shot) Rencontrer(Owner.WorldPosition, new(0.5f, 6));
        // Past 11 without a catch it is replaced only on its own floor, so the successor on the
        // other floor does not call a third.
        if (Avance <= 11 || !isOnOwnerFloor || _shot) return;

        ControllerCombat.CreeMonAbsInvoc(side, -1, -1, suite, 7, Floor == Floor.up ? Floor.bottom : Floor.up);
        Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        // One sweep may meet several units; _shot makes sure that only the first is taken.
        if (ia.IsTower || _shot) return false;

        (_shot, canMovement) = (true, false);
        SoundManager.CallSound(_IDSon.OvniSwap, 0.65f);
        LanceProjectile(ia);
        Run(Repartir());
        return true;
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        Owner.Get<VueEngin>()?.Tirer(true);
        cible?.Run(cible.DoSwappedOvni());
    }

    private IEnumerator<Wait> Repartir()
    {
        yield return Wait.For(1.35f);
        canMovement = true;
        Owner.Get<VueEngin>()?.Tirer(false);
    }
}

/// <summary>A cloud that comes from the enemy's end and strikes one after the other.</summary>
public sealed class Zeus : Abs_Invocations
{
    protected override void Init() => Placer(Sens * (Abs_IA.TailleMap / 2 + (EstSuite ? 2 : 4)), 5.58f);

    protected override void Move()
    {
        // base.Move is not called: this one travels against Sens, from the far end back.
        if (canMovement) Owner.X -= Sens * Speed * Time.Delta;
        if (NbIte > 0) Rencontrer(Owner.WorldPosition, new(0.6f, 6));
        if (Avance >= -10) return;

        // The strikes left and the power go over to the new cloud, so the two floors share one
        // NbIte.
        if (NbIte > 0 && !isOnOwnerFloor) ControllerCombat.CreeMonAbsInvoc(side, NbIte, Puissance, suite, 1, Floor == Floor.up ? Floor.bottom : Floor.up);
        Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        if (ia.IsTower || ia.isCrapauted || NbIte <= 0) return false;

        LanceProjectile(ia);
        return true;
    }

    public override void DoLanceProjectile(Abs_IA? cible, int id, Floor floor)
    {
        if (cible is null) return;

        // Counted only for a real target; Rencontre refuses further units once it reaches zero.
        NbIte--;
        var foudre = GestionnairePoolingProjectile.Prendre("Foudre");
        (foudre._player, foudre._puissance, foudre.floor, foudre.fruit_cible, foudre.id) = (side ? 0 : 1, Puissance, floor, cible, id);
        (foudre.IDFrom, foudre.PouvoirID, foudre.LevelPouvoir) = (-1, -1, -1);
        foudre.Lancer(Owner.WorldPosition, -90, 1);
        Owner.Get<VueEngin>()?.Tirer(true);
    }
}
