using Pellomar.Game.Match.Flow;

namespace Pellomar.Game.Match.Fight;

/// <summary>A blast: for a moment it hurts every enemy inside, each once.</summary>
public sealed class ZoneDeDegat : Component
{
    private const float ratio = 1.536f;
    private const float duree = 0.15f;

    // However wide it is, it stays among those of one height: it reaches all of them, and none of the others.
    private const float hauteur = 3, milieu = 0.5f;

    private static readonly Poule poule = new("Zone", static () => new("zone") { new Collider(), new ZoneDeDegat() });

    private readonly List<int> MesID = [];
    private float reste;
    private int _puissance;
    private Floor Floor;
    private int IDFrom;
    private float PourcentDegatSurTour;
    private float Delay;

    /// <param name="largeur">How far it reaches to each side, in hundredths of a lane unit.</param>
    /// <param name="Delay">Above 0 its hits come a moment after the touch.</param>
    public static void Exploser(
        bool isleft, Floor floor, Vector2 place, float largeur, int puissance, int from, float surTours = 1, float Delay = 0)
    {
        var zone = poule.Get<ZoneDeDegat>();
        zone._puissance = puissance;
        zone.Floor = floor;
        zone.IDFrom = from;
        zone.PourcentDegatSurTour = surTours;
        zone.Delay = Delay;
        zone.Armer(isleft, place, Math.Max(1, largeur) / 100 * ratio);
    }

    private void Armer(bool isleft, Vector2 place, float taille)
    {
        MesID.Clear();
        reste = duree;
        Owner.SetParent(MapController.getParent(Floor), keepWorld: false);
        Owner.WorldPosition = place;
        Owner.Scale = new(taille);
        Owner.Tag = isleft ? Abs_Projectile.TagJ1 : Abs_Projectile.TagJ2;
        var boite = Get<Collider>()!;
        boite.Size = new(2 / ratio, hauteur / taille);
        boite.Offset = new(0, milieu / taille);
        Vues.Costumier?.Souffle(Owner);
    }

    // The blast leaves a frame late: even the longest frame gives its box one chance.
    protected override void OnUpdate()
    {
        if (reste <= 0) poule.Add(Owner);
        reste -= Time.Delta;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (PartieController.Stop || Premier(Owner, Floor, MesID, other) is not { } ia) return;

        var degats = ia.IsTower ? (int)(PourcentDegatSurTour * _puissance) : _puissance;
        if (Delay > 0) ia.DoHitDelayed(degats, 0.25f, IDFrom);
        else ia.Hit(degats, IDFrom: IDFrom);
    }

    /// <summary>The enemy behind a box, if it stands on the zone's floor and is met for the first time.</summary>
    internal static Abs_IA? Premier(SceneObject zone, Floor floor, List<int> connus, Collider other)
    {
        if (Abs_IA.FruitDe(other) is not { } ia || (zone.Tag == Abs_Projectile.TagJ1) == ia._isLeft) return null;
        if (ia.FloorFruit != floor || connus.Contains(ia.GetIDTemporaire)) return null;

        connus.Add(ia.GetIDTemporaire);
        return ia;
    }
}
