namespace Pellomar.Game.Match.Fight;

/// <summary>Flies ahead and strikes the first enemy in its way.</summary>
public class Projectile_Degats_Simple : Abs_Projectile
{
    /// <summary>How tightly it turns after its target; 0 flies straight on.</summary>
    public float Agilite { get; init; } = 2.5f;

    protected override void Deplacement()
    {
        var ici = Owner.Position;
        if (Agilite > 0 && fruit_cible is not null)
        {
            if (!CibleVivante)
            {
                DoDestroyProj();
                return;
            }

            // Both stand under the same floor, or the target under its spawn point, which is as high.
            var but = fruit_cible.Owner.WorldPosition + new Vector2(0, 0.44f) - Owner.Parent!.WorldPosition;
            var ecart = MathF.IEEERemainder(Cap(ici, but) - Owner.Rotation, 360);
            // Whom it could not strike, because he is a toad or healed by now, it passes and flies on.
            if (Math.Abs(ecart) < 120) Owner.Rotation += ecart * MathF.Min(1, Agilite * _speed * Time.Delta / Vector2.Distance(ici, but));
        }

        var (sin, cos) = MathF.SinCos(Owner.Rotation * (MathF.PI / 180));
        Owner.Position = ici + new Vector2(cos, sin) * (_speed * Time.Delta);
        // Into the ground.
        if (Owner.Y < -0.3f) DoDestroyProj();
    }
}
