namespace Pellomar.Game.Match.Fight;

/// <summary>Hurts nobody itself: it leaves a blast on the first enemy it touches. On its way it bends towards its target.</summary>
public class Projectile_Degats_Zone : Abs_Projectile
{
    private bool DoneTargetting;

    /// <summary>How far its blast reaches to each side, in hundredths of a lane unit.</summary>
    public float zone { get; set; }
    public float ScaleMultiplicatorZone { get; init; } = 1;

    /// <summary>From the feet of the one it touches to its blast.</summary>
    public Vector2 Recallage { get; init; }

    /// <summary>The share of its damage that towers take.</summary>
    public float PourcentDegatSurTour { get; init; } = 1;

    protected float actualspeed { get; set; }

    public override void Viser(Abs_IA tireur, Abs_IA? cible, int numero)
    {
        base.Viser(tireur, cible, numero);
        zone = tireur.monFruit.attaque_zone;
    }

    protected override void Initialisation()
    {
        DoneTargetting = false;
        actualspeed = _speed;
    }

    protected override void Deplacement()
    {
        if (!DoneTargetting && Destination is { } pieds)
        {
            DoneTargetting = true;
            Run(Virer(pieds - Owner.Position));
        }

        Avancer(actualspeed);
    }

    private IEnumerator<Wait> Virer(Vector2 chemin)
    {
        yield return Wait.For(chemin.Length() / actualspeed * 0.23f);
        Tourner(Owner.Position + chemin, 0.6f, Ease.OutQuad);
        actualspeed *= 0.92f;
    }

    protected override bool PeutToucher(Abs_IA ia) => ia.Player != _player && !ia.isCrapauted;

    protected override void _doHit(Abs_IA ia)
    {
        CreerZone(ia.Owner.WorldPosition + Recallage);
        DoDestroyProj();
    }

    /// <summary>The shot has arrived: the blast, on the ground below it or where it is, and its word.</summary>
    protected void Exploser(bool auSol)
    {
        var place = Owner.Parent!.WorldPosition + (auSol ? Owner.Position with { Y = 0 } : Owner.Position);
        CreerZone(place);
        PopMot(KindOfMomoma.Boom, auSol ? place + Vector2.UnitY : place);
    }

    private void CreerZone(Vector2 place) =>
        ZoneDeDegat.Exploser(owner, floor, place, zone * ScaleMultiplicatorZone, _puissance, IDFrom, PourcentDegatSurTour);
}
