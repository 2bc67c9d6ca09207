using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes whom it meets.</summary>
public class Fruit_Melee : Abs_IA
{
    /// <summary>A blow that reaches more than its target.</summary>
    /// <param name="ParRang">How much wider it is, in hundredths, for each further fighter of the same card.</param>
    /// <param name="AvecPouvoir">Its power comes with it.</param>
    public sealed record Eclaboussure(float Devant = 0.8f, float ParRang = 40, float Tolerance = 1, bool AvecPouvoir = false);

    /// <summary>What one hears when it strikes; without any, a common blow.</summary>
    public UnSon[] Sons { get; init; } = [];

    /// <summary>The word that springs from its victim.</summary>
    public KindOfMomoma? Mot { get; init; } = KindOfMomoma.Outch;
    public Eclaboussure? Zone { get; init; }

    protected override void OnTriggerEnter(Collider other) => PrendreAuContact(other);

    protected override void SonHitCac()
    {
        if (Sons.Length == 0) base.SonHitCac();
        foreach (var son in Sons) SoundManager.CallSound(son);
    }

    protected override void HitCac()
    {
        if (Cible is not { } cible) return;

        // Before the blow: it may be the last.
        if (Mot is { } mot && !cible.IsInvincible) cible.Vue?.PopMomoOnMe(mot);
        if (Zone is null || monFruit.attaque_zone <= 0)
        {
            base.HitCac();
            return;
        }

        SonHitCac();
        ControllerCombat.DegatUniteProches(_isLeft, DistanceParcourueX + Zone.Devant, IdGrp * Zone.ParRang + monFruit.attaque_zone,
            Puissance, FloorFruit, isaerien,
            cible.syncid, Zone.AvecPouvoir ? monFruit.pouvoir : null, NumFruit, 1, Zone.Tolerance);
    }
}
