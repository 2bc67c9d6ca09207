namespace Pellomar.Game.Match.Fight;

/// <summary>Flies to its target and blows up there: it hurts all who are near.</summary>
public sealed class Projectile_Degats_Zone : Abs_Projectile
{
    public enum Trajet
    {
        /// <summary>Over a hill to a point just behind the target.</summary>
        Arc,

        /// <summary>Straight on, until it has passed the target; its blast reaches air and ground.</summary>
        ToutDroit,

        /// <summary>Straight down.</summary>
        Chute,
    }

    private Vector2 depart;
    private Vector2 arrivee;
    private float duree;
    private float vol;

    public Trajet Chemin { get; init; }

    /// <summary>How high the arc rises, as a share of the way.</summary>
    public float Cloche { get; init; }

    /// <summary>The share of its damage that towers take.</summary>
    public float PourcentDegatSurTour { get; init; } = 1;

    protected override void Initialisation()
    {
        depart = Owner.Position;
        vol = 0;
        if (Chemin == Trajet.Chute) arrivee = depart with { Y = 0 };
        else if (CibleVivante) Suivre();
        else
        {
            DoDestroyProj();
            return;
        }

        duree = Vector2.Distance(depart, arrivee) / _speed;
    }

    private void Suivre()
    {
        var cible = fruit_cible!.Owner.WorldPosition - Owner.Parent!.WorldPosition;
        arrivee = Chemin == Trajet.ToutDroit ? depart with { X = cible.X }
            : new(cible.X + (_player == 0 ? 0.5f : -0.5f), fruit_cible.isaerien ? cible.Y + 0.55f : 0);
    }

    /// <summary>Only what falls bursts on whoever it meets; the others fly over their heads.</summary>
    protected override bool PeutToucher(Abs_IA ia) => Chemin == Trajet.Chute && base.PeutToucher(ia);

    protected override void _doHit(Abs_IA ia)
    {
        Owner.WorldPosition = ia.Owner.WorldPosition;
        Exploser();
    }

    private void Exploser()
    {
        ZoneDeDegat.Exploser(this, auSol: arrivee.Y == 0, partout: Chemin == Trajet.ToutDroit, PourcentDegatSurTour);
        Impact();
    }

    protected override void Deplacement()
    {
        vol += Time.Delta;
        if (Chemin != Trajet.Chute && CibleVivante) Suivre();
        if (vol >= duree)
        {
            Owner.Position = arrivee;
            Exploser();
            return;
        }

        var part = vol / duree;
        var ici = Vector2.Lerp(depart, arrivee, part) + new Vector2(0, 4 * Cloche * Vector2.Distance(depart, arrivee) * part * (1 - part));
        Owner.Rotation = Cap(Owner.Position, ici);
        Owner.Position = ici;
    }
}
