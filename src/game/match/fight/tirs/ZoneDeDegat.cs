using Pellomar.Game.Match.Flow;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

/// <summary>A blast: for a moment it hurts every enemy inside, each once.</summary>
public sealed class ZoneDeDegat : Component
{
    private const string poule = "Tirs/Zone";
    private const float ratio = 1.536f;

    /// <summary>The box at scale 1: so wide that a zone of 100 reaches one lane unit to each side.</summary>
    private static readonly Vector2 boite = new(2 / ratio, 2.2f);

    private readonly List<int> MesID = [];
    private float reste;

    public int _puissance { get; set; }
    public Floor Floor { get; set; }
    public int IDFrom { get; set; } = -1;
    public float PourcentDegatSurTour { get; set; } = 1;

    public static void Enregistrer() =>
        ResourceReference.Enregistrer(poule, static () => new SceneObject("zone")
        {
            new Collider(boite.X, boite.Y) { Offset = new(0, 0.7f) },
            new ZoneDeDegat(),
        });

    /// <param name="auSol">It spreads on the ground, else in the air.</param>
    /// <param name="partout">It reaches both.</param>
    public static void Exploser(Abs_Projectile tir, bool auSol, bool partout, float surTours)
    {
        var place = tir.Owner.WorldPosition;
        if (auSol) place.Y = MapController.getParent(tir.floor).WorldPosition.Y;
        Exploser(tir._player == 0, tir.floor, place, tir.zone, tir._puissance, tir.IDFrom, surTours, partout);
    }

    /// <param name="largeur">How far it reaches to each side, in hundredths of a lane unit.</param>
    public static void Exploser(
        bool isleft, Floor floor, Vector2 place, float largeur, int puissance, int from, float surTours = 1, bool partout = false)
    {
        if (RessourcesLoader.GetResourceReference(poule).GetInstance() is not { } objet) return;

        var zone = objet.Get<ZoneDeDegat>()!;
        zone._puissance = puissance;
        zone.Floor = floor;
        zone.IDFrom = from;
        zone.PourcentDegatSurTour = surTours;
        zone.Armer(isleft, place, largeur / 100 * ratio, partout);
    }

    private void Armer(bool isleft, Vector2 place, float taille, bool partout)
    {
        MesID.Clear();
        reste = 0.15f;
        Owner.SetParent(MapController.getParent(Floor), keepWorld: false);
        Owner.WorldPosition = place;
        Owner.Scale = new(taille);
        Owner.Tag = isleft ? Abs_Projectile.TagJ1 : Abs_Projectile.TagJ2;
        var collider = Get<Collider>()!;
        collider.Size = partout ? boite with { Y = 10 / taille } : boite;
        Vues.Costumier?.Souffle(Owner);
    }

    protected override void OnUpdate()
    {
        reste -= Time.Delta;
        if (reste <= 0) RessourcesLoader.GetResourceReference(poule).ReturnInstanceToPool(Owner);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (PartieController.Stop || Abs_IA.FruitDe(other) is not { } ia) return;
        if ((Owner.Tag == Abs_Projectile.TagJ1) == ia._isLeft || ia.FloorFruit != Floor || MesID.Contains(ia.GetIDTemporaire)) return;

        MesID.Add(ia.GetIDTemporaire);
        ia.Frapper(_puissance, PourcentDegatSurTour, IDFrom: IDFrom);
    }
}
