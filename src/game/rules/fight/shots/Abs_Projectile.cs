using Pellomar.Game.Audio;

namespace Pellomar.Game.Fight;

/// <summary>A shot on its way. Left to itself it follows the lane and bursts on the first enemy; it never bursts twice.</summary>
public abstract class Abs_Projectile : Component
{
    public const string TagJ1 = "projj1";
    public const string TagJ2 = "projj2";

    /// <summary>Below the feet of those who stand nearest: a shot that low has gone into the ground.</summary>
    private const float undergroundY = -0.6f;

    private float remaining;
    private bool isRegistered;
    private Vector2 _posInit;

    // What the template says.
    /// <summary>World units a second.</summary>
    public float _speed { get; init; } = 8;
    public UnSon monSonImpact { get; init; } = (_IDSon.none, 0);
    public bool doesntTouchTowers { get; init; }

    /// <summary>How far above and below (negative) its start it may get.</summary>
    public (float Top, float Bottom)? MaxEcart { get; init; }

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

    public bool IsInFlight { get; private set; }

    /// <summary>The shot belongs to the player at this device.</summary>
    protected bool owner => _player == 0;

    protected float Direction => owner ? 1 : -1;

    /// <summary>
    /// Where the feet of its target are on its floor; null when the target has left that floor. The dead are very far away.
    /// </summary>
    protected Vector2? Destination =>
        fruit_cible is { IsDestroyed: false } target && target.FloorFruit == floor
            ? target.Owner.WorldPosition - Owner.Parent!.WorldPosition
            : null;

    private IShotView? View { get; set; }

    /// <summary>Takes side, strength and floor from a fighter.</summary>
    public virtual void Prepare(Abs_IA shooter, Abs_IA? target, int number)
    {
        _player = shooter.Player;
        _puissance = shooter.Puissance;
        floor = shooter.FloorFruit;
        IDFrom = shooter.NumFruit;
        IDGeniteur = shooter.GetIDTemporaire;
        fruit_cible = target;
        id = number;
        PouvoirID = -1;
        LevelPouvoir = -1;
    }

    /// <summary>Lets it go from a place of the world, in a direction.</summary>
    /// <param name="duration">Ends its flight sooner than the template says.</param>
    public void Launch(Vector2 start, float heading, float size, float duration = float.MaxValue)
    {
        var floorArea = MapController.getParent(floor);
        if (Owner.Parent != floorArea) Owner.SetParent(floorArea, keepWorld: false);
        Owner.Tag = owner ? TagJ1 : TagJ2;
        Owner.WorldPosition = start;
        Owner.Rotation = heading;
        // Pictures look to the right: turned around, they would fly on their backs.
        Owner.Scale = new(size, Math.Cos(heading * Math.PI / 180) < 0 ? -size : size);
        Owner.Active = true;

        IsInFlight = true;
        remaining = Math.Min(duration, tempsAvantDestructionForcee);
        _posInit = Owner.Position;
        possync = Vector2.Zero;
        isRegistered = id >= 0 && ControllerCombat.AddProjectile(id, this);
        Initialisation();
        View ??= Get<IShotView>();
        View?.Launch();
    }

    protected virtual void Initialisation() { }

    protected override void OnUpdate()
    {
        if (!IsInFlight) return;

        remaining -= Time.Delta;
        if (remaining <= 0) DoDestroyProj();
        else Deplacement();
    }

    protected virtual void Deplacement()
    {
        possync += new Vector2(_speed * Time.Delta, 0);
        Owner.Position = _posInit + possync * Direction;
        CheckHeight();
    }

    /// <summary>Moves the shot straight ahead for one frame, at a speed in world units a second.</summary>
    protected void Advance(float speed)
    {
        var (sin, cos) = MathF.SinCos(Owner.Rotation * (MathF.PI / 180));
        Owner.Position += new Vector2(cos, sin) * (speed * Time.Delta);
    }

    /// <summary>Turns the short way round until it points at a place of its floor, as seen from here.</summary>
    protected void Turn(Vector2 to, float duration, Ease ease = default)
    {
        Owner.KillTweens();
        Owner.RotateTo(Owner.Rotation + MathF.IEEERemainder(GetHeading(Owner.Position, to) - Owner.Rotation, 360), duration, ease);
    }

    protected float GetFlightTime(Vector2 to, float speed) => Vector2.Distance(Owner.Position, to) / speed;

    /// <summary>Ends a flight that has got too high or too low.</summary>
    protected void CheckHeight()
    {
        var offset = Owner.Y - _posInit.Y;
        if (Owner.Y < undergroundY || (MaxEcart is var (top, bottom) && (offset > top || offset < bottom))) DoDestroyProj();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (IsInFlight && Abs_IA.FruitOf(other) is { } unit && unit.FloorFruit == floor && CanHit(unit)) _doHit(unit);
    }

    protected virtual bool CanHit(Abs_IA unit) =>
        unit.Player != _player && unit.Initialized && (!unit.isCrapauted || _puissance < 0) && !(doesntTouchTowers && unit.IsTower);

    protected virtual void _doHit(Abs_IA ia)
    {
        // Where this device decides, the hit already bursts the shot by its number.
        ia.Hit(_puissance, PouvoirID, LevelPouvoir, id, IDFrom);
        Impact();
    }

    /// <summary>Bursts, if it still flies.</summary>
    public void Impact()
    {
        if (!IsInFlight) return;

        Burst();
        View?.Burst();
        DoDestroyProj();
    }

    protected virtual void Burst() => SoundManager.CallSound(monSonImpact);

    protected void ShowWord(KindOfMomoma word, Vector2 place) => Views.Factory?.ShowWord(place, word, floor);

    /// <summary>Ends the flight.</summary>
    protected void DoDestroyProj()
    {
        if (!IsInFlight) return;

        IsInFlight = false;
        fruit_cible = null;
        if (isRegistered) ControllerCombat.RemoveImpactAtID(id);
        View?.Finish();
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
    public static float GetHeading(Vector2 from, Vector2 to) => MathF.Atan2(to.Y - from.Y, to.X - from.X) * (180 / MathF.PI);
}
