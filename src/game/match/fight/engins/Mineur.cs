using Pellomar.Game.Audio;
using Pellomar.Game.Match.Session;

namespace Pellomar.Game.Match.Fight;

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
        var progres = (Owner.X * Sens + Abs_IA.TailleMap / 2 + 1.55f) / Abs_IA.TailleMap;
        // The last point only ends the way.
        if (Index >= Checkpoints.Count - 1 || progres > 1.3f)
        {
            if (progres > 1.3f) Owner.Destroy();
            return;
        }

        if (progres <= Checkpoints[Index] / 100f) return;

        if (Index == 0) SoundManager.CallSound(_IDSon.ChampiMine, 0.95f);
        MultiplayerEventsManager.SendPopFruit(
            61, 0.01f, lvl, personne, side, 0, Checkpoints[Index++] * (int)Abs_IA.TailleMap, Chance.Between(-15, 10), -1, false, Floor,
            null, -1, 0);
    }

    protected override bool Rencontre(Abs_IA ia) => false;
}
