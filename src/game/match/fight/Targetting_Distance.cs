using Pellomar.Game.Params;

namespace Pellomar.Game.Match.Fight;

/// <summary>The eyes of those who strike from afar: a box in front of them. It stands on a child of the fighter, with the box.</summary>
public sealed class Targetting_Distance : Component
{
    /// <summary>No ordinary eyes see a target of another height that is nearer than that.</summary>
    public const float AngleMort = 1.5f;

    private const float HauteurLDV = 6.5f;

    private float _timeToReassigne;
    private float prochain;
    private bool resizeDone;
    private float milieu;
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
    public float EcartDesTours => Math.Max(_marge, _fruit.isaerien ? EcartAutreHauteur : 0);

    private float EcartAutreHauteur => OnlyNear || NoResizing ? 0 : DistanceMinPasMemeEtage + (noNear ? 0.5f : AngleMort);

    protected override void OnCreate()
    {
        ColliderLDV = Get<Collider>() ?? throw new InvalidOperationException("The eyes need a box beside them.");
        _fruit = Owner.GetAbove<Abs_IA>() ?? throw new InvalidOperationException("The eyes need a fighter above them.");
    }

    protected override void OnUpdate()
    {
        _timeToReassigne += Time.Delta;
        prochain -= Time.Delta;
        if (prochain > 0) return;

        prochain = 0.2f;
        ColliderLDV.Enabled = false;
        ColliderLDV.Enabled = true;
    }

    /// <summary>Makes the box as long as the fighter's range, once.</summary>
    /// <param name="encore">Again, for a fighter whose range is not the same in every life.</param>
    public void ResizeboxLDV(bool encore = false)
    {
        if ((resizeDone && !encore) || OnlyNear || NoResizing) return;

        resizeDone = true;
        var portee = _fruit.monFruit.attaque_distance;
        var (hauteur, decalage) = IsAtypique ? (HauteurLDV / 3, 0)
            : _fruit.canAerien ? (HauteurLDV, HauteurLDV / 2.5f)
            : (HauteurLDV / 2, -0.5f);
        if (_fruit.isaerien) decalage = -decalage;
        ColliderLDV.Size = new Vector2(portee, hauteur) / _fruit.SizeFruit;
        ColliderLDV.Offset = new Vector2(portee / 2, decalage) / _fruit.SizeFruit;
        milieu = ColliderLDV.Offset.X;
    }

    /// <summary>Moves the sized box forwards, for this life.</summary>
    public void Decaler(float devant) => ColliderLDV.Offset = ColliderLDV.Offset with { X = milieu + devant / _fruit.SizeFruit };

    protected override void OnTriggerEnter(Collider other)
    {
        if (!_fruit.Initialized || _fruit.Actual_State is Abs_IA.State.None or Abs_IA.State.Spawning || _fruit.DistanceParcourueX < 0) return;
        if (Abs_IA.FruitDe(other) is not { Initialized: true } autre) return;
        if (autre == _fruit || autre.FloorFruit != _fruit.FloorFruit || (autre.isCrapauted && !Heal)
            || (autre.CantBeTargettedByFloor && !_fruit.isaerien))
            return;

        var ami = autre.Player == _fruit.Player;
        var loin = Math.Abs(autre.WorldX - _fruit.WorldX);
        if (ami)
        {
            var peutAider = Heal || (CanTargetBoth && (_fruit.Cible is null || _fruit.Cible.Player == _fruit.Player));
            if (!peutAider || autre.IsTower || autre.CantBeHealed || autre.isFullLife) return;
            if (Heal && _fruit.isaerien && (loin < 1.25f || autre.DistanceParcourueX < _fruit.DistanceParcourueX + 1.25f)) return;

            AssigneCible(autre, forceSwap: false);
        }
        else if (!Heal && loin >= _marge) AssigneCible(autre, forceSwap: CanTargetBoth && _fruit.Cible?.Player == _fruit.Player);
    }

    private void AssigneCible(Abs_IA autre, bool forceSwap)
    {
        var cible = _fruit.Cible;
        if (!forceSwap)
        {
            if (cible is not null && (!cible.IsTower || CantRetargetAfterTower) && _timeToReassigne > 0.1f) return;
            if (!autre.IsTower
                && (_fruit.IsTowerShooter || (_fruit.monFruit.attaque_type == ParamsJeu.AttaqueType.CIEL && !autre.isaerien)))
                return;
            if (autre.viesync <= 0) return;
            if (TropPres(autre)) return;
        }

        if (cible is null)
        {
            _timeToReassigne = 0;
            _fruit.Viser(autre);
            return;
        }

        var x = Owner.WorldPosition.X;
        var (nouvelle, ancienne) = (Math.Abs(autre.WorldX - x), Math.Abs(cible.WorldX - x));
        if (LastIsFirst ? nouvelle > ancienne : forceSwap || nouvelle < ancienne) _fruit.Cible = autre;
    }

    private bool TropPres(Abs_IA autre) =>
        autre.isaerien != _fruit.isaerien && Math.Abs(autre.WorldX - _fruit.WorldX) < EcartAutreHauteur;
}
