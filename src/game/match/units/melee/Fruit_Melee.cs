using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>Strikes whom it meets.</summary>
public class Fruit_Melee : Abs_IA
{
    /// <summary>A blow that reaches more than its target, without a sound of its own.</summary>
    /// <param name="ParRang">How much wider it is, in hundredths, for each further fighter of the same card.</param>
    /// <param name="Toujours">Also when its card has no zone; then the blow is heard too.</param>
    /// <param name="AvecPouvoir">Its power comes with it.</param>
    public sealed record Eclaboussure(
        float Devant = 0.8f, float ParRang = 40, float Tolerance = 1, bool Toujours = false, bool AvecPouvoir = false);

    /// <summary>The word that springs from its victim.</summary>
    /// <param name="Haut">Above the head of a large striker.</param>
    public sealed record Cri(KindOfMomoma Mot, bool Haut = false, bool MemeInvincible = false);

    /// <summary>How the boxes of those who come together differ, so that they don't all stop on one spot.</summary>
    public enum Rang
    {
        Aucun,
        EnFile,
        PlusLarge,
        PlusLoin,
    }

    private (Vector2 Offset, Vector2 Size)? gabarit;

    public Contact Contact { get; init; } = Contact.Commun;

    /// <summary>What one hears when it strikes; without any, a common blow.</summary>
    public UnSon[] Sons { get; init; } = [];

    /// <summary>The common blow is heard before its own sounds.</summary>
    public bool AvecCoupCommun { get; init; }
    public Cri? Mot { get; init; } = new(KindOfMomoma.Outch);
    public Eclaboussure? Zone { get; init; }
    public Rang EnGroupe { get; init; }

    protected override void Initafter()
    {
        if (EnGroupe == Rang.Aucun) return;

        var boite = Get<Collider>()!;
        var (offset, size) = gabarit ??= (boite.Offset, boite.Size);
        if (EnGroupe == Rang.EnFile && InGroupe) offset.X = Files.Place(IdGrp) * 0.12f - 0.3f;
        if (EnGroupe == Rang.PlusLoin) offset.X += IdGrp / 2.5f;
        var enPlus = new Vector2(EnGroupe == Rang.PlusLarge ? IdGrp * 0.25f : 0, 0);
        boite.Offset = offset + enPlus;
        boite.Size = size + enPlus;
    }

    protected override void OnTriggerEnter(Collider other) => Toucher(other);

    /// <summary>Its box, or that of its long arms, has met another.</summary>
    public virtual void Toucher(Collider other)
    {
        PrendreAuContact(other, Contact);
        NoterBloqueur(other);
    }

    protected override void SonHitCac()
    {
        if (Sons.Length == 0 || AvecCoupCommun) base.SonHitCac();
        foreach (var son in Sons) SoundManager.CallSound(son);
    }

    protected sealed override void HitCac()
    {
        if (Cible is not { } cible) return;

        // Before the blow, which may kill the target and take it off the field.
        if (Mot is { } cri && (cri.MemeInvincible || !cible.IsInvincible)) cible.Vue?.PopMomoOnMe(cri.Mot, cri.Haut ? 3 : 1);
        Cogner(cible);
    }

    protected virtual void Cogner(Abs_IA cible)
    {
        if (Zone is null || (monFruit.attaque_zone <= 0 && !Zone.Toujours))
        {
            base.HitCac();
            return;
        }

        if (Zone.Toujours) SonHitCac();
        ControllerCombat.DegatUniteProches(
            _isLeft, DistanceParcourueX + Zone.Devant, IdGrp * Zone.ParRang + monFruit.attaque_zone, Puissance, FloorFruit, isaerien,
            cible.syncid, Zone.AvecPouvoir ? monFruit.pouvoir : null, NumFruit, toleranceCac: Zone.Tolerance);
    }
}
