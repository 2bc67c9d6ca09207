using Pellomar.Game.Audio;

namespace Pellomar.Game.Match.Fight;

/// <summary>A shot on its way. Left to itself it follows the lane and bursts on the first enemy; it never bursts twice.</summary>
public abstract class Abs_Projectile : Component
{
    public const string TagJ1 = "projj1";
    public const string TagJ2 = "projj2";

    /// <summary>Below the feet of those who stand nearest: a shot that low has gone into the ground.</summary>
    private const float sousTerre = -0.6f;

    private float reste;
    private bool inscrit;
    private Vector2 _posInit;

    // What the template says.
    /// <summary>World units a second.</summary>
    public float _speed { get; init; } = 8;
    public UnSon monSonImpact { get; init; } = (_IDSon.none, 0);
    public bool doesntTouchTowers { get; init; }

    /// <summary>How far above and below (negative) its start it may get.</summary>
    public (float Haut, float Bas)? MaxEcart { get; init; }

    /// <summary>Its longest flight, in seconds.</summary>
    public float tempsAvantDestructionForcee { get; init; } = 6;

    /// <summary>Seconds from the end of its flight until it may be used again.</summary>
    protected virtual float TempsRepouling => 3.5f;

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

    /// <summary>The match's number for this flight.</summary>
    public int id { get; set; } = -1;

    /// <summary>Where it goes back to; without one it ends for good.</summary>
    public Poule? maPoule { get; set; }

    /// <summary>Its way from the start, along the lane (x) and upwards (y), as its own side counts.</summary>
    public Vector2 possync { get; set; }

    public bool EnVol { get; private set; }

    /// <summary>The shot belongs to the player at this device.</summary>
    protected bool owner => _player == 0;

    protected float Sens => owner ? 1 : -1;

    /// <summary>
    /// Where the feet of its target are on its floor; null when the target has left that floor. The dead are very far away.
    /// </summary>
    protected Vector2? Destination =>
        fruit_cible is { IsDestroyed: false } cible && cible.FloorFruit == floor
            ? cible.Owner.WorldPosition - Owner.Parent!.WorldPosition
            : null;

    private ITirVu? Vue { get; set; }

    /// <summary>Takes side, strength and floor from a fighter.</summary>
    public virtual void Viser(Abs_IA tireur, Abs_IA? cible, int numero)
    {
        _player = tireur.Player;
        _puissance = tireur.Puissance;
        floor = tireur.FloorFruit;
        IDFrom = tireur.NumFruit;
        IDGeniteur = tireur.GetIDTemporaire;
        fruit_cible = cible;
        id = numero;
        PouvoirID = -1;
        LevelPouvoir = -1;
    }

    /// <summary>Lets it go from a place of the world, in a direction.</summary>
    /// <param name="duree">Ends its flight sooner than the template says.</param>
    public void Lancer(Vector2 depart, float cap, float taille, float duree = float.MaxValue)
    {
        var zoneEtage = MapController.getParent(floor);
        if (Owner.Parent != zoneEtage) Owner.SetParent(zoneEtage, keepWorld: false);
        Owner.Tag = owner ? TagJ1 : TagJ2;
        Owner.WorldPosition = depart;
        Owner.Rotation = cap;
        // Pictures look to the right: turned around, they would fly on their backs.
        Owner.Scale = new(taille, Math.Cos(cap * Math.PI / 180) < 0 ? -taille : taille);
        Owner.Active = true;

        EnVol = true;
        reste = Math.Min(duree, tempsAvantDestructionForcee);
        _posInit = Owner.Position;
        possync = Vector2.Zero;
        inscrit = id >= 0 && ControllerCombat.AjouterProjectile(id, this);
        Initialisation();
        Vue ??= Get<ITirVu>();
        Vue?.Partir();
    }

    protected virtual void Initialisation() { }

    protected override void OnUpdate()
    {
        if (!EnVol) return;

        reste -= Time.Delta;
        if (reste <= 0) DoDestroyProj();
        else Deplacement();
    }

    protected virtual void Deplacement()
    {
        possync += new Vector2(_speed * Time.Delta, 0);
        Owner.Position = _posInit + possync * Sens;
        Borner();
    }

    /// <summary>One frame's way, straight ahead.</summary>
    protected void Avancer(float vitesse)
    {
        var (sin, cos) = MathF.SinCos(Owner.Rotation * (MathF.PI / 180));
        Owner.Position += new Vector2(cos, sin) * (vitesse * Time.Delta);
    }

    /// <summary>Turns the short way round until it points at a place of its floor, as seen from here.</summary>
    protected void Tourner(Vector2 vers, float duree, Ease ease = default)
    {
        Owner.KillTweens();
        Owner.RotateTo(Owner.Rotation + MathF.IEEERemainder(Cap(Owner.Position, vers) - Owner.Rotation, 360), duree, ease);
    }

    protected float TempsDeVol(Vector2 vers, float vitesse) => Vector2.Distance(Owner.Position, vers) / vitesse;

    /// <summary>Ends a flight that has got too high or too low.</summary>
    protected void Borner()
    {
        var ecart = Owner.Y - _posInit.Y;
        if (Owner.Y < sousTerre || (MaxEcart is var (haut, bas) && (ecart > haut || ecart < bas))) DoDestroyProj();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (EnVol && Abs_IA.FruitDe(other) is { } ia && ia.FloorFruit == floor && PeutToucher(ia)) _doHit(ia);
    }

    protected virtual bool PeutToucher(Abs_IA ia) =>
        ia.Player != _player && ia.Initialized && (!ia.isCrapauted || _puissance < 0) && !(doesntTouchTowers && ia.IsTower);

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

        Eclater();
        Vue?.Eclater();
        DoDestroyProj();
    }

    protected virtual void Eclater() => SoundManager.CallSound(monSonImpact);

    protected void PopMot(KindOfMomoma mot, Vector2 place) => Vues.Costumier?.Mot(place, mot, floor);

    /// <summary>Ends the flight.</summary>
    protected void DoDestroyProj()
    {
        if (!EnVol) return;

        EnVol = false;
        fruit_cible = null;
        if (inscrit) ControllerCombat.RemoveImpactAtID(id);
        Vue?.Finir();
        Owner.KillTweens();
        if (maPoule is null)
        {
            Owner.Destroy();
            return;
        }

        Owner.Active = false;
        After(TempsRepouling, AddToPoule);
    }

    private void AddToPoule() => maPoule?.Add(Owner);

    /// <summary>The direction from one point to another, in degrees.</summary>
    public static float Cap(Vector2 de, Vector2 vers) => MathF.Atan2(vers.Y - de.Y, vers.X - de.X) * (180 / MathF.PI);
}
