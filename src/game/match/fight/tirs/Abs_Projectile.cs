using Pellomar.Game.Audio;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Fight;

/// <summary>A shot on its way. It bursts once, whatever else it touches.</summary>
public abstract class Abs_Projectile : Component
{
    public const string TagJ1 = "projj1";
    public const string TagJ2 = "projj2";

    /// <summary>The dead, and those who change floor, are farther away than that: nobody follows them there.</summary>
    private const float horsDuMonde = 50;

    /// <summary>In seconds.</summary>
    private const float tempsAvantDestructionForcee = 6;

    private float reste;

    // What the template says.
    /// <summary>World units a second.</summary>
    public float _speed { get; init; } = 8;
    public UnSon monSonImpact { get; init; } = (_IDSon.none, 0);

    // What the one who shoots says.
    public int _player { get; set; }

    /// <summary>Below 0 it heals.</summary>
    public int _puissance { get; set; }
    public Abs_IA? fruit_cible { get; set; }
    public Floor floor { get; set; }

    /// <summary>The kind of fighter it comes from, and that very fighter.</summary>
    public int IDFrom { get; set; } = -1;
    public int IDGeniteur { get; set; } = -1;
    public int PouvoirID { get; set; } = -1;
    public int LevelPouvoir { get; set; } = -1;

    /// <summary>Wide blasts, in hundredths of a lane unit.</summary>
    public float zone { get; set; }

    /// <summary>The match's number for this flight.</summary>
    public int id { get; set; } = -1;

    /// <summary>Where it goes back to; without one it ends for good.</summary>
    public ResourceReference? maPoule { get; set; }

    protected bool EnVol { get; private set; }

    protected bool CibleVivante =>
        fruit_cible is { IsDestroyed: false, viesync: > 0 } && fruit_cible.FloorFruit == floor
            && Math.Abs(fruit_cible.WorldX) < horsDuMonde;

    /// <summary>What one sees of it, if anybody looks.</summary>
    public ITirVu? Vue { get; private set; }

    /// <summary>Takes side, strength and floor from a fighter.</summary>
    public void Viser(Abs_IA tireur, Abs_IA? cible, int numero)
    {
        _player = tireur.Player;
        _puissance = tireur.Puissance;
        floor = tireur.FloorFruit;
        zone = tireur.monFruit.attaque_zone;
        IDFrom = tireur.NumFruit;
        IDGeniteur = tireur.GetIDTemporaire;
        fruit_cible = cible;
        id = numero;
        PouvoirID = -1;
        LevelPouvoir = -1;
    }

    /// <summary>Lets it go from a place of the world, in a direction.</summary>
    public void Lancer(Vector2 depart, float cap, float taille)
    {
        var zoneEtage = MapController.getParent(floor);
        if (Owner.Parent != zoneEtage) Owner.SetParent(zoneEtage, keepWorld: false);
        Owner.Tag = _player == 0 ? TagJ1 : TagJ2;
        Owner.WorldPosition = depart;
        Owner.Rotation = cap;
        // Pictures look to the right: turned around, they would fly on their backs.
        Owner.Scale = new(taille, Math.Cos(cap * Math.PI / 180) < 0 ? -taille : taille);
        Owner.Active = true;

        EnVol = true;
        reste = tempsAvantDestructionForcee;
        if (id >= 0) ControllerCombat.AjouterProjectile(id, this);
        Initialisation();
        Vue ??= Get<ITirVu>();
        Vue?.Partir();
    }

    protected virtual void Initialisation() { }

    protected abstract void Deplacement();

    protected override void OnUpdate()
    {
        if (!EnVol) return;

        reste -= Time.Delta;
        if (reste <= 0) DoDestroyProj();
        else Deplacement();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (EnVol && Touche(other) is { } ia && PeutToucher(ia)) _doHit(ia);
    }

    protected virtual bool PeutToucher(Abs_IA ia) => ia.Player != _player && (!ia.isCrapauted || _puissance < 0);

    /// <summary>The fighter behind a box, when it stands on this floor and takes part in the fight.</summary>
    private Abs_IA? Touche(Collider other) =>
        Abs_IA.FruitDe(other) is { Initialized: true } ia && ia.FloorFruit == floor ? ia : null;

    protected virtual void _doHit(Abs_IA ia)
    {
        // Where this device decides, the hit already bursts the shot by its number.
        ia.Hit(_puissance, PouvoirID, LevelPouvoir, id, IDFrom);
        Impact();
    }

    /// <summary>Bursts, if it still flies.</summary>
    public void Impact()
    {
        if (!EnVol) return;

        SoundManager.CallSound(monSonImpact);
        Vue?.Eclater();
        DoDestroyProj();
    }

    /// <summary>Ends the flight.</summary>
    protected void DoDestroyProj()
    {
        if (!EnVol) return;

        EnVol = false;
        fruit_cible = null;
        ControllerCombat.RemoveImpactAtID(id);
        if (maPoule is null) Owner.Destroy();
        else maPoule.ReturnInstanceToPool(Owner);
    }

    /// <summary>The direction from one point to another, in degrees.</summary>
    public static float Cap(Vector2 de, Vector2 vers) => MathF.Atan2(vers.Y - de.Y, vers.X - de.X) * (180 / MathF.PI);
}
