namespace Pellomar.Game.Fight;

/// <summary>A blast that spares no tower and lasts until its animation ends it. It needs a box and a shot's tag. No card uses it.</summary>
public sealed class ZoneDegatPrincesse : Component
{
    private readonly List<int> MesID = [];

    public int _puissance { get; set; }
    public Floor Floor { get; set; }

    public void Desarme() => Get<Collider>()?.Enabled = false;

    public void Detruismoi() => Owner.Destroy();

    protected override void OnTriggerEnter(Collider other) => ZoneDeDegat.GetNewEnemy(Owner, Floor, MesID, other)?.Hit(_puissance);
}
