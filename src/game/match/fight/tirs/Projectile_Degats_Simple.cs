namespace Pellomar.Game.Match.Fight;

/// <summary>
/// Flies ahead and strikes the first enemy in its way. Just after its start it turns towards where its target is then, once: whoever
/// moves on, or dies, leaves it to the next.
/// </summary>
public class Projectile_Degats_Simple : Abs_Projectile
{
    /// <summary>The dead are moved far off the field: a target beyond this distance is one of them.</summary>
    protected const float horsDuMonde = 1000;

    /// <summary>Above the feet of its target.</summary>
    protected const float auCorps = 0.44f;

    private bool bDoneTargetting;
    private Vector2 vPosDest;

    /// <summary>The shot takes aim again and again, unless its target has become a toad.</summary>
    public bool RetargetLoop { get; init; }

    protected override float TempsRepouling => 5.5f;

    protected virtual float HauteurVisee => auCorps;

    /// <summary>The share of its flight after which it first turns.</summary>
    protected virtual float PremiereVisee => 1f / 18;

    /// <summary>Seconds until it takes aim again; null when it does not.</summary>
    protected virtual float? ProchaineVisee => RetargetLoop && fruit_cible is { isCrapauted: false } ? 0.1f : null;

    protected virtual float DureeDuVirage(float vol) => vol * 8 / 9;

    protected override void Initialisation()
    {
        bDoneTargetting = false;
        vPosDest = Vector2.Zero;
    }

    protected override void Deplacement()
    {
        if (!bDoneTargetting && Destination is { } pieds)
        {
            bDoneTargetting = true;
            vPosDest = pieds + new Vector2(0, HauteurVisee);
            Run(Retarget(TempsDeVol(vPosDest, _speed) * PremiereVisee));
        }

        if (Math.Abs(vPosDest.X) > horsDuMonde) DoDestroyProj();
        Avancer(_speed);
        Borner();
    }

    private IEnumerator<Wait> Retarget(float premier)
    {
        for (float? delai = premier; delai is { } attente; delai = ProchaineVisee)
        {
            yield return Wait.For(attente);
            if (Destination is not { } pieds) yield break;

            vPosDest = pieds + new Vector2(0, HauteurVisee);
            Tourner(vPosDest, DureeDuVirage(TempsDeVol(vPosDest, _speed)), Ease.OutQuad);
        }
    }
}

/// <summary>Bursts into an effect of its own, without a sound.</summary>
public sealed class ProjectileDegatSimpleWithFXCollision : Projectile_Degats_Simple
{
    protected override void Eclater() { }
}
