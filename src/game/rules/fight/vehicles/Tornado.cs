/*
 * The entrance clip calls CanMove, and from then on OnUpdate moves the whirl; its strip strikes
 * enemies even before that. On the floor of its own side's towers, Move fades it out past the
 * lane's end and Respawn starts it again on the other floor. There isOnOwnerFloor is false, so it
 * does not change floors again.
 */
using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>Whirls over its floor and, when that is the floor of its own towers, then over the other one.</summary>
public sealed class Tornado : Hazard
{
    private const float height = 2.25f;

    private static readonly Clip entrance = new("entrance", 0.45f) { { 0.9f, static it => it.Get<Tornado>()?.CanMove() } };

    private bool _canMove;
    private bool isFading;

    public int PrctAir { get; init; }
    public int PrctTerre { get; init; }
    public float DureeEtourdissement { get; init; }

    protected override void OnStart()
    {
        PutOnFloor(-HalfMap, height);
        Grow();
        Play(entrance);
        // Chosen by the first floor: a whirl that has two to cross gets 10 seconds, otherwise 6.5.
        Owner.Destroy(after: isOnOwnerFloor ? 10 : 6.5f);
        Run(LanceSonTornade());
    }

    public void CanMove() => _canMove = true;

    private static IEnumerator<Wait> LanceSonTornade()
    {
        while (true)
        {
            SoundManager.CallSound(_IDSon.TornadeMove, 0.6f);
            yield return Wait.For(1.7f);
        }
    }

    protected override void OnUpdate()
    {
        if (_canMove) Move();
        Sweep(ahead: 0, halfWidth: 0.5f);
    }

    private void Move()
    {
        Advance(Speed);
        if (!isOnOwnerFloor || Progress <= HalfMap) return;

        // Move gets here on each frame past the lane's end, but the fade must start only once.
        if (!isFading) View?.Fade(0, 1.25f);
        isFading = true;
        if (Progress > 12) Respawn();
    }

    private void Respawn()
    {
        // Floor changes first because PutOnFloor picks the parent from it. The met list is kept,
        // so an enemy already struck is not struck again over here.
        Floor = Floor.Other;
        PutOnFloor(-10, height);
        View?.Fade(1, 1);
    }

    /// <summary>Ninjas are light, even in the middle of a jump.</summary>
    private static bool CanRepulse(Abs_IA ia) =>
        !ia.IsTower && (!ia.CantBeMoved || ia.WhatAmI == AI_brain.type_Unite.Ninja);

    protected override bool AttaqueCible(Abs_IA ia)
    {
        ia.TakeBlow(Puissance, ControllerCombat.PourcentTour_Tornade);
        if (CanRepulse(ia)) ia.DoMeGo(ia.isaerien ? PrctAir : PrctTerre, Speed * 0.6f, DureeEtourdissement);
        return true;
    }
}
