using Pellomar.Game.Match.Fight;

namespace Pellomar.Game.Match.Units;

/// <summary>How a head, a turret or a whole flyer turns towards its target. Angles are degrees above straight ahead.</summary>
/// <param name="Hausse">It aims that far above the target's feet.</param>
public sealed record Visee(float Hausse)
{
    public static readonly Visee Tete = new(0.75f) { Retour = 0.2f };
    public static readonly Visee Myrtille = new(0.75f) { PasDessous = true };
    public static readonly Visee Mangue = new(0) { PasDessous = true, PasDerriere = true };
    public static readonly Visee Banane = new(0) { Repos = -30, PasDessous = true };
    public static readonly Visee Cassis = new(0.5f);
    public static readonly Visee Cerise = new(0.5f) { Repos = -30, PasDerriere = true };

    /// <summary>Its angle while it walks, and the seconds it takes to get there.</summary>
    public float Repos { get; init; }
    public float Retour { get; init; } = 0.25f;

    /// <summary>A walker who is nearly below is not followed.</summary>
    public bool PasDessous { get; init; }

    /// <summary>A flyer who has passed by is not followed.</summary>
    public bool PasDerriere { get; init; }

    /// <summary>The angle from its pivot to the target; null when it keeps the one it has.</summary>
    public float? Vers(Abs_IA ia, Vector2 pivot, Abs_IA cible)
    {
        // The dead, and those who change floor, are that far away.
        const float horsDuMonde = 50;
        var ecart = cible.Owner.WorldPosition - pivot;
        if (ecart.Length() > horsDuMonde) return null;
        if (PasDessous && !cible.isaerien && Math.Abs(cible.WorldX - ia.WorldX) < 1.5f) return null;
        if (PasDerriere && cible.isaerien && cible.GetDistanceXInverse <= ia.DistanceParcourueX) return null;

        return float.RadiansToDegrees(MathF.Atan2(ecart.Y + Hausse, ecart.X * ia.Sens));
    }
}
