using Pellomar.Game.Audio;
using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

/// <summary>Walks along the lane and lays mines.</summary>
public sealed class Mineur : Hazard
{
    /// <summary>Named as the one who brings the mines. No fighter has this number, so they lie where they are laid.</summary>
    private const int nobody = 156441;

    /// <summary>Where it lays its mines, in percent of the lane; at the last place it lays none.</summary>
    public required IReadOnlyList<int> Checkpoints { get; init; }
    public int lvl { get; init; }

    protected override void OnStart()
    {
        PutOnFloor(-HalfMap - 3.5f, -0.25f);
        Grow();
        Owner.Destroy(after: 7.5f);
        Run(DetectionPassageCheckPoint());
    }

    protected override void OnUpdate() => Advance(Speed);

    private IEnumerator<Wait> DetectionPassageCheckPoint()
    {
        var hasPlayedSound = false;
        for (var index = 0; index < Checkpoints.Count - 1;)
        {
            yield return Wait.For(0.125f);
            var progress = (Progress + HalfMap + 1.55f) / Abs_IA.TailleMap;
            if (progress > 0.3f && !hasPlayedSound)
            {
                hasPlayedSound = true;
                SoundManager.CallSound(_IDSon.ChampiMine, 0.95f);
            }

            if (progress > Checkpoints[index] / 100f) SpawnMine(Checkpoints[index++] * (int)Abs_IA.TailleMap);
        }
    }

    private void SpawnMine(int prctmap) => MultiplayerEventsManager.SendPopFruit(
        FruitNom.Mine, delaiSpawn: 0.01f, lvl, fromspell: nobody, side, posx: prctmap, posy: GameRandom.Between(-15, 10), floor: Floor);
}
