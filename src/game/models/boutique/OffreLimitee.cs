using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>An offer that ends. The home screen pops it up, and this device remembers for which deadline it did.</summary>
public abstract class OffreLimitee
{
    private const int dernieresSecondes = 10;

    public CustomEvent OnChange { get; } = new();

    /// <summary>Unix time.</summary>
    public int echeance { get; protected init; }

    /// <summary>The deadline that the offer had when it last popped up; 0 when it never did.</summary>
    public int DejaMontree => Memoire.Reglages.GetInt(CleMontree);

    protected abstract string CleMontree { get; }

    protected abstract IEnumerable<ModelOffreGems> Packs { get; }

    protected virtual bool EnCours => ModelPrincipal.GetTempsRestantTo(echeance) > dernieresSecondes;

    public bool IsDispo() => EnCours && Packs.Any(p => p.actif);

    /// <summary>The store has told a price too.</summary>
    public virtual bool IsDispoAndReady() => EnCours && Packs.Any(p => p.IsReady);

    /// <inheritdoc cref="ModelOffre{T}.Retirer"/>
    public void Retirer()
    {
        foreach (var pack in Packs) pack.Retirer();
    }

    public void RetenirMontree()
    {
        Memoire.Reglages.Set(CleMontree, echeance);
        Memoire.Reglages.Save();
    }
}
