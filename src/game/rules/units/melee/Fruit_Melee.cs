using Pellomar.Game.Audio;
using Pellomar.Game.Fight;

namespace Pellomar.Game.Units;

/// <summary>Strikes whom it meets.</summary>
public class Fruit_Melee : Abs_IA
{
    /// <summary>A blow that reaches more than its target, without a sound of its own.</summary>
    /// <param name="PerFighter">How much wider it is, in hundredths, for each further fighter of the same card.</param>
    /// <param name="Always">Also when its card has no zone; then the blow is heard too.</param>
    /// <param name="HasPower">Its power comes with it.</param>
    public sealed record Splash(
        float Ahead = 0.8f, float PerFighter = 40, float Tolerance = 1, bool Always = false, bool HasPower = false);

    /// <summary>The word that springs from its victim.</summary>
    /// <param name="IsAboveHead">Above the head of a large striker.</param>
    public sealed record HitWord(KindOfMomoma Word, bool IsAboveHead = false, bool EvenInvincible = false);

    /// <summary>How the boxes of those who come together differ, so that they don't all stop on one spot.</summary>
    public enum Formation
    {
        None,
        InLine,
        Wider,
        Farther,
    }

    private (Vector2 Offset, Vector2 Size)? originalBox;

    public ContactRule ContactRule { get; init; } = ContactRule.Common;

    /// <summary>What one hears when it strikes; without any, a common blow.</summary>
    public UnSon[] Sounds { get; init; } = [];

    /// <summary>The common blow is heard before its own sounds.</summary>
    public bool HasCommonSound { get; init; }
    public HitWord? Word { get; init; } = new(KindOfMomoma.Outch);
    public Splash? Zone { get; init; }
    public Formation GroupFormation { get; init; }

    protected override void Initafter()
    {
        if (GroupFormation == Formation.None) return;

        var box = Get<Collider>()!;
        var (offset, size) = originalBox ??= (box.Offset, box.Size);
        if (GroupFormation == Formation.InLine && InGroupe) offset.X = LineFormation.PlaceOf(IdGrp) * 0.12f - 0.3f;
        if (GroupFormation == Formation.Farther) offset.X += IdGrp / 2.5f;
        var extra = new Vector2(GroupFormation == Formation.Wider ? IdGrp * 0.25f : 0, 0);
        box.Offset = offset + extra;
        box.Size = size + extra;
    }

    protected override void OnTriggerEnter(Collider other) => Touch(other);

    /// <summary>Its box, or that of its long arms, has met another.</summary>
    public virtual void Touch(Collider other)
    {
        TargetOnContact(other, ContactRule);
        NoteBlocker(other);
    }

    protected override void SonHitCac()
    {
        if (Sounds.Length == 0 || HasCommonSound) base.SonHitCac();
        foreach (var sound in Sounds) SoundManager.CallSound(sound);
    }

    protected sealed override void HitCac()
    {
        if (Cible is not { } target) return;

        // Before the blow, which may kill the target and take it off the field.
        if (Word is { } word && (word.EvenInvincible || !target.IsInvincible)) target.View?.PopMomoOnMe(word.Word, word.IsAboveHead ? 3 : 1);
        Punch(target);
    }

    protected virtual void Punch(Abs_IA target)
    {
        if (Zone is null || (monFruit.attaque_zone <= 0 && !Zone.Always))
        {
            base.HitCac();
            return;
        }

        if (Zone.Always) SonHitCac();
        ControllerCombat.DegatUniteProches(
            _isLeft, DistanceParcourueX + Zone.Ahead, IdGrp * Zone.PerFighter + monFruit.attaque_zone, Puissance, FloorFruit, isaerien,
            target.syncid, Zone.HasPower ? monFruit.pouvoir : null, NumFruit, toleranceCac: Zone.Tolerance);
    }
}
