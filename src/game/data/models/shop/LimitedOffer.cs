using Pellomar.Game.Util;

namespace Pellomar.Game.Models;

/// <summary>An offer that ends. The home screen pops it up, and this device remembers for which deadline it did.</summary>
public abstract class LimitedOffer
{
    private const int lastSeconds = 10;

    public CustomEvent OnChange { get; } = new();

    /// <summary>Unix time.</summary>
    public int echeance { get; protected init; }

    /// <summary>The deadline that the offer had when it last popped up; 0 when it never did.</summary>
    public int LastShownDeadline => DeviceStore.Settings.GetInt(ShownKey);

    protected abstract string ShownKey { get; }

    protected abstract IEnumerable<ModelOffreGems> Packs { get; }

    protected virtual bool IsInProgress => ModelPrincipal.GetTempsRestantTo(echeance) > lastSeconds;

    public bool IsDispo() => IsInProgress && Packs.Any(p => p.actif);

    /// <summary>As <see cref="IsDispo"/>, and the store has told a price.</summary>
    public virtual bool IsDispoAndReady() => IsInProgress && Packs.Any(p => p.IsReady);

    /// <inheritdoc cref="ModelOffer{T}.Remove"/>
    public void Remove()
    {
        foreach (var pack in Packs) pack.Remove();
    }

    public void RememberShown()
    {
        DeviceStore.Settings.Set(ShownKey, echeance);
        DeviceStore.Settings.Save();
    }
}
