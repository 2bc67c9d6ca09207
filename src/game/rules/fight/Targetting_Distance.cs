using Pellomar.Game.Params;

namespace Pellomar.Game.Fight;

/// <summary>The eyes of those who strike from afar: a box in front of them. It stands on a child of the fighter, with the box.</summary>
public sealed class Targetting_Distance : Component
{
    /// <summary>No ordinary eyes see a target of another height that is nearer than that.</summary>
    public const float BlindSpot = 1.5f;

    private const float HauteurLDV = 6.5f;

    private float _timeToReassigne;
    private float timeToRefresh;
    private bool resizeDone;
    private float middle;
    private Collider ColliderLDV = null!;
    private Abs_IA _fruit = null!;

    /// <summary>Looks for hurt friends.</summary>
    public bool Heal { get; init; }
    public bool CanTargetBoth { get; init; }

    /// <summary>The box stays as it is, and height does not matter.</summary>
    public bool OnlyNear { get; init; }
    public bool NoResizing { get; init; }

    /// <summary>Its box is a low band around its feet.</summary>
    public bool IsAtypique { get; init; }

    /// <summary>Of two targets it prefers the farther one.</summary>
    public bool LastIsFirst { get; init; }

    /// <summary>These eyes do not leave a tower for a fighter.</summary>
    public bool CantRetargetAfterTower { get; init; }

    /// <summary>Targets of another height must be that far away, and a margin more; <see cref="noNear"/> makes the margin small.</summary>
    public float DistanceMinPasMemeEtage { get; set; }
    public bool noNear { get; init; }

    /// <summary>Enemies nearer than that are not seen.</summary>
    public float _marge { get; init; }

    /// <summary>The nearest place in front of a tower from which it is seen.</summary>
    public float TowerGap => Math.Max(_marge, _fruit.isaerien ? OtherHeightGap : 0);

    private float OtherHeightGap => OnlyNear || NoResizing ? 0 : DistanceMinPasMemeEtage + (noNear ? 0.5f : BlindSpot);

    protected override void OnCreate()
    {
        ColliderLDV = Get<Collider>() ?? throw new InvalidOperationException("The eyes need a box beside them.");
        _fruit = Owner.GetAbove<Abs_IA>() ?? throw new InvalidOperationException("The eyes need a fighter above them.");
    }

    protected override void OnUpdate()
    {
        _timeToReassigne += Time.Delta;
        timeToRefresh -= Time.Delta;
        if (timeToRefresh > 0) return;

        timeToRefresh = 0.2f;
        ColliderLDV.Enabled = false;
        ColliderLDV.Enabled = true;
    }

    /// <summary>Makes the box as long as the fighter's range, once.</summary>
    /// <param name="force">Again, for a fighter whose range is not the same in every life.</param>
    public void ResizeboxLDV(bool force = false)
    {
        if ((resizeDone && !force) || OnlyNear || NoResizing) return;

        resizeDone = true;
        var range = _fruit.monFruit.attaque_distance;
        var (height, offset) = IsAtypique ? (HauteurLDV / 3, 0)
            : _fruit.canAerien ? (HauteurLDV, HauteurLDV / 2.5f)
            : (HauteurLDV / 2, -0.5f);
        if (_fruit.isaerien) offset = -offset;
        ColliderLDV.Size = new Vector2(range, height) / _fruit.SizeFruit;
        ColliderLDV.Offset = new Vector2(range / 2, offset) / _fruit.SizeFruit;
        middle = ColliderLDV.Offset.X;
    }

    /// <summary>Moves the sized box forwards, for this life.</summary>
    public void Shift(float ahead) => ColliderLDV.Offset = ColliderLDV.Offset with { X = middle + ahead / _fruit.SizeFruit };

    protected override void OnTriggerEnter(Collider other)
    {
        if (!_fruit.Initialized || _fruit.Actual_State is Abs_IA.State.None or Abs_IA.State.Spawning || _fruit.DistanceParcourueX < 0) return;
        if (Abs_IA.FruitOf(other) is not { Initialized: true } fighter) return;
        if (fighter == _fruit || fighter.FloorFruit != _fruit.FloorFruit || (fighter.isCrapauted && !Heal)
            || (fighter.CantBeTargettedByFloor && !_fruit.isaerien))
            return;

        var isFriend = fighter.Player == _fruit.Player;
        var distance = Math.Abs(fighter.WorldX - _fruit.WorldX);
        if (isFriend)
        {
            var canHelp = Heal || (CanTargetBoth && (_fruit.Cible is null || _fruit.Cible.Player == _fruit.Player));
            if (!canHelp || fighter.IsTower || fighter.CantBeHealed || fighter.isFullLife) return;
            if (Heal && _fruit.isaerien && (distance < 1.25f || fighter.DistanceParcourueX < _fruit.DistanceParcourueX + 1.25f)) return;

            AssigneCible(fighter, forceSwap: false);
        }
        else if (!Heal && distance >= _marge) AssigneCible(fighter, forceSwap: CanTargetBoth && _fruit.Cible?.Player == _fruit.Player);
    }

    private void AssigneCible(Abs_IA fighter, bool forceSwap)
    {
        var target = _fruit.Cible;
        if (!forceSwap)
        {
            if (target is not null && (!target.IsTower || CantRetargetAfterTower) && _timeToReassigne > 0.1f) return;
            if (!fighter.IsTower
                && (_fruit.IsTowerShooter || (_fruit.monFruit.attaque_type == ParamsJeu.AttaqueType.CIEL && !fighter.isaerien)))
                return;
            if (fighter.viesync <= 0) return;
            if (IsTooNear(fighter)) return;
        }

        if (target is null)
        {
            _timeToReassigne = 0;
            _fruit.AimAt(fighter);
            return;
        }

        var x = Owner.WorldPosition.X;
        var (newDistance, oldDistance) = (Math.Abs(fighter.WorldX - x), Math.Abs(target.WorldX - x));
        if (LastIsFirst ? newDistance > oldDistance : forceSwap || newDistance < oldDistance) _fruit.Cible = fighter;
    }

    private bool IsTooNear(Abs_IA fighter) =>
        fighter.isaerien != _fruit.isaerien && Math.Abs(fighter.WorldX - _fruit.WorldX) < OtherHeightGap;
}
