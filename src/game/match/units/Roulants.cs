/*
 * Moves three things along the lane: OnStart places each towards its own side's end, and OnUpdate
 * advances it by Sens and Speed and decides when it is destroyed. The log and the whirl pass a box
 * to Rencontrer every frame, and Rencontre applies the damage and the push. The miner meets
 * nobody; it turns its position into a share of the lane and sends one mine for each checkpoint it
 * passes, except the last.
 */
using System.Numerics;
using Pellomar.Engine;

namespace Pellomar.Game;

/// <summary>Rolls over its floor, hurts all on foot and pushes them back.</summary>
public sealed class Buche : Passage
{
    private float reste = 12.5f;

    public int PrctTerre { get; init; }

    protected override void OnStart()
    {
        Placer(-Sens * (Abs_IA.TailleMap / 2 + 0.5f), 0.25f);
        SoundManager.CallSound(_IDSon.BucheMove, 0.6f);
    }

    protected override void OnUpdate()
    {
        Owner.X += Sens * Speed * Time.Delta;
        Rencontrer(Owner.WorldPosition, new(0.9f, 1.5f));
        reste -= Time.Delta;
        // Time and distance both end it, so a slow log stops after 12.5 seconds wherever it is.
        if (reste <= 0 || Math.Abs(Owner.X) > 12) Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        if (ia.isaerien) return false;

        // The tower's share is cut to a whole number: 55 at 0.5 gives 27.
        ia.Hit(ia.IsTower ? (int)(Puissance * ControllerCombat.PourcentTour_Buche) : Puissance, -1, -1, -1, -1);
        if (!ia.CantBeMoved) ia.DoMeGo(PrctTerre, Speed * 0.6f, 0);
        return true;
    }
}

/// <summary>Whirls over its floor, then over the other one.</summary>
public sealed class Tornado : Passage
{
    private float reste;

    public int PrctAir { get; init; }
    public int PrctTerre { get; init; }
    public float DureeEtourdissement { get; init; }

    protected override void OnStart()
    {
        Placer(-Sens * Abs_IA.TailleMap / 2, 2.25f);
        // The time is not renewed at the crossing: one that starts on its own floor has 10 seconds
        // for both.
        reste = isOnOwnerFloor ? 10 : 6.5f;
        Run(LanceSonTornade());
    }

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
        Owner.X += Sens * Speed * Time.Delta;
        Rencontrer(Owner.WorldPosition, new(0.9f, 4));
        if (Owner.X * Sens > 10 && isOnOwnerFloor)
        {
            Floor = Floor == Floor.up ? Floor.bottom : Floor.up;
            Placer(-Sens * 10, 2.25f);
        }

        reste -= Time.Delta;
        if (reste <= 0) Owner.Destroy();
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        ia.Hit(ia.IsTower ? (int)(Puissance * ControllerCombat.PourcentTour_Tornade) : Puissance, -1, -1, -1, -1);
        // Ninjas are light, even in the middle of a jump.
        if (!ia.IsTower && (!ia.CantBeMoved || ia.NumFruit is 34 or 35)) ia.DoMeGo(ia.isaerien ? PrctAir : PrctTerre, Speed * 0.6f, DureeEtourdissement);
        return true;
    }
}

/// <summary>Walks along the lane and lays mines.</summary>
public sealed class Mineur : Passage
{
    /// <summary>No fighter has this number: the mines lie where they are laid.</summary>
    private const int personne = 156441;
    private int Index;

    public required IReadOnlyList<int> Checkpoints { get; init; }
    public int lvl { get; init; }

    protected override void OnStart() => Placer(-Sens * (Abs_IA.TailleMap / 2 + 3.5f), -0.25f);

    protected override void OnUpdate()
    {
        Owner.X += Sens * Speed * Time.Delta;
        // The offset makes it start just below zero: with a lane of 20 and Sens 1 it is placed at
        // -13.5, which gives -1.95 / 20, about -0.1.
        var progres = (Owner.X * Sens + Abs_IA.TailleMap / 2 + 1.55f) / Abs_IA.TailleMap;
        // The last point only ends the way.
        if (Index >= Checkpoints.Count - 1 || progres > 1.3f)
        {
            if (progres > 1.3f) Owner.Destroy();
            return;
        }

        if (progres <= Checkpoints[Index] / 100f) return;

        if (Index == 0) SoundManager.CallSound(_IDSon.ChampiMine, 0.95f);
        // The place comes from the checkpoint, not from the walker, in hundredths of a lane unit:
        // 50 on a lane of 20 sends 1000. Index moves on by one per frame, so checkpoints passed
        // together are served in successive frames.
        MultiplayerEventsManager.SendPopFruit(61, 0.01f, lvl, personne, side, 0, Checkpoints[Index++] * (int)Abs_IA.TailleMap, Chance.Between(-15, 10), -1, false, Floor, null, -1, 0);
    }

    protected override bool Rencontre(Abs_IA ia) => false;
}
