namespace Pellomar.Game.Match.Fight;

/// <summary>The whirl of a shaman.</summary>
public sealed class Vortex : Passage
{
    private Abs_IA? monShaman;

    public bool CanAspire { get; private set; }

    public void Appear(Abs_IA shaman, Vector2 place, float taille)
    {
        monShaman = shaman;
        side = shaman._isLeft;
        Floor = shaman.FloorFruit;
        CanAspire = true;
        Oublier();
        Owner.WorldPosition = place;
        Owner.ScaleTo(taille, 0.15f);
    }

    public void Die()
    {
        if (!CanAspire) return;

        CanAspire = false;
        Owner.ScaleTo(0, 0.15f);
    }

    protected override void OnUpdate()
    {
        if (CanAspire) Rencontrer(Owner.WorldPosition, new(0.9f, 2));
    }

    protected override bool Rencontre(Abs_IA ia)
    {
        if (ia.IsTower) return false;

        ia.CallSwapVortex(monShaman!.syncid);
        return true;
    }
}
